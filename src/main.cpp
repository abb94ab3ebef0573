#include <fmt/format.h>

#include "Game.h"
#include "Options.h"
#include "numbers/LevelCard.h"

int main(int count, char** words) {
    const auto options = Options::Read(count, words);
    if (!options) return 2;
    Game game(*options);
    if (options->level > 0) {
        const std::string card = LevelCard(options->level, options->starClass);
        fmt::print("{}", card);
        return card.empty() ? 1 : 0;
    }
    return options->picture.empty() ? game.Play() : game.Photograph();
}
