#include <SDL.h>
#include <fmt/format.h>

#include <algorithm>

#include "Game.h"
#include "Options.h"
#include "engine/stage/Canvas.h"
#include "numbers/LevelCard.h"

namespace {
// How sharp the pictures must be that the build draws: for the window as it opens, or for the full screen. The finest
// pictures take long, so they are drawn only for a window that needs them.
std::string SharpnessFor(const Options& options) {
    const auto set = [](int width, int height) {
        const float pixels =
            std::min(static_cast<float>(height) / Canvas::kHeight, static_cast<float>(width) / Canvas::kNarrowest);
        for (const float sharpness : {1.0f, 1.5f, 2.0f})
            if (sharpness >= pixels * 0.93f) return sharpness;  // as Pictures::Fit chooses
        return 3.0f;
    };
    const float window = set(options.width, options.height);
    SDL_DisplayMode screen{};
    if (options.picture.empty() && SDL_Init(SDL_INIT_VIDEO) == 0) SDL_GetDesktopDisplayMode(0, &screen);
    SDL_Quit();
    return fmt::format("{},{}", window, std::min(set(screen.w, screen.h), 2.0f));
}
}  // namespace

int main(int count, char** words) {
    const auto options = Options::Read(count, words);
    if (!options) return 2;
    if (options->asksHelp) return Options::Help(stdout), 0;
    if (options->asksSharpness) return fmt::print("{}\n", SharpnessFor(*options)), 0;
    Game game(*options);
    if (options->scene == "?") return Game::ListScenes(), 0;
    if (options->level > 0) {
        const std::string card = LevelCard(options->level, options->starClass);
        fmt::print("{}", card);
        return card.empty() ? 1 : 0;
    }
    return options->picture.empty() ? game.Play() : game.Photograph();
}
