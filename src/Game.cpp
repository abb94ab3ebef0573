#include "Game.h"

#include <SDL.h>
#include <fmt/format.h>
#include <fmt/ranges.h>

#include <algorithm>
#include <array>
#include <cstdlib>
#include <functional>

#include "ads/EventLog.h"
#include "boot/PlayersLanguage.h"
#include "core/state/GameSetting.h"
#include "core/storage/GameDatabase.h"
#include "core/storage/PreferenceKeys.h"
#include "core/storage/SaveLimits.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/GameUtils.h"
#include "engine/picture/Pictures.h"
#include "engine/picture/Window.h"
#include "engine/sound/Sounds.h"
#include "engine/stage/Drawing.h"
#include "engine/stage/Scenes.h"
#include "engine/stage/Stage.h"
#include "engine/store/Chance.h"
#include "engine/store/Files.h"
#include "engine/store/LargePages.h"
#include "engine/store/Log.h"
#include "engine/store/Preferences.h"
#include "engine/store/Trouble.h"
#include "level/GameManage.h"
#include "numbers/LevelReader.h"
#include "scenes/Everything.h"
#include "scenes/Household.h"
#include "scenes/PretendServices.h"
#include "scenes/tryouts/TryOut.h"
#include "ui/popups/Troubles.h"

namespace {
// The longest step that the game takes in one frame. After a hiccup it goes on where it was, rather than jump.
constexpr float kLongestStep = 0.1f;
constexpr float kPhotographStep = 1.0f / 60;

const Scene* FirstScene(const std::string& wanted) {
    if (wanted.empty()) return Scenes::Find(kBootScene);
    const bool isNumber = wanted.find_first_not_of("0123456789") == std::string::npos;
    return isNumber ? Scenes::Find(std::atoi(wanted.c_str())) : Scenes::Find(wanted);
}

// How much two names are alike, by the pairs of letters that they share. So a part of a name finds the whole, too.
float Likeness(std::string_view one, std::string_view other) {
    int shared = 0;
    for (std::size_t i = 0; i + 1 < one.size(); ++i) shared += other.find(one.substr(i, 2)) != std::string_view::npos;
    return static_cast<float>(shared) / static_cast<float>(one.size() + other.size());
}

void NameNearestScenes(const std::string& wanted) {
    std::vector<std::string> names;
    for (const auto& [number, scene] : Scenes::All()) names.push_back(scene.name);
    std::ranges::stable_sort(names, std::greater(), [&](const auto& name) { return Likeness(wanted, name); });
    names.resize(std::min<std::size_t>(names.size(), 5));
    Log::Error("There is no scene \"{}\". Perhaps you mean one of these: {}. --scene '?' lists all.", wanted,
               fmt::join(names, ", "));
}

// Waits for the next frame where no graphics chip keeps the game to the screen's pace. Otherwise the game would spend a
// whole core on pictures that no player sees.
void KeepPace(Uint64 frameBegan) {
    SDL_RendererInfo renderer{};
    SDL_GetRendererInfo(Window::Renderer(), &renderer);
    if (renderer.flags & SDL_RENDERER_PRESENTVSYNC) return;
    constexpr Uint64 kFrame = 16;  // milliseconds
    const Uint64 passed = (SDL_GetPerformanceCounter() - frameBegan) * 1000 / SDL_GetPerformanceFrequency();
    if (passed < kFrame) SDL_Delay(static_cast<Uint32>(kFrame - passed));
}

// Whether the game has its drawings. A single one may be missing or damaged: the game goes on without it.
bool HasScreens() {
    return std::ranges::any_of(std::array{"screens/boot", "screens/map", "screens/kitchen-burger"},
                               [](const char* screen) { return !Drawing::PicturesOf(screen).empty(); });
}

// A start in a kitchen (--scene) plays its first level.
int FirstLevelIn(const Scene* scene) {
    for (const Restaurant& restaurant : Restaurants)
        if (scene && scene->number == restaurant.KitchenScene()) return restaurant.firstLevel;
    return 0;
}

// Pictures that were taken one after the other, four in a row.
class Strip {
public:
    explicit Strip(int pictures) : columns_(std::min(pictures, 4)), rows_((pictures + columns_ - 1) / columns_) {}
    ~Strip() { SDL_FreeSurface(all_); }
    Strip(const Strip&) = delete;
    Strip& operator=(const Strip&) = delete;

    void Add(SDL_Surface* picture) {
        const int width = picture->w, height = picture->h;
        if (!all_)
            all_ = SDL_CreateRGBSurfaceWithFormat(0, width * columns_, height * rows_, 32, SDL_PIXELFORMAT_RGBA32);
        SDL_Rect place{width * (added_ % columns_), height * (added_ / columns_), width, height};
        SDL_SetSurfaceBlendMode(picture, SDL_BLENDMODE_NONE);
        SDL_BlitSurface(picture, nullptr, all_, &place);
        SDL_FreeSurface(picture);
        ++added_;
    }
    bool Save(const std::filesystem::path& file) const { return Window::Save(all_, file); }

private:
    int columns_, rows_;
    int added_ = 0;
    SDL_Surface* all_ = nullptr;
};
}  // namespace

Game::Game(const Options& options) : options_(options) {
    LargePages::UseForHeap();
    if (!options.assets.empty()) Files::SetAssets(options.assets);
    if (!options.player.empty()) Files::SetPlayer(options.player);
    else if (options.hasPretendServices) Files::SetPlayer(Files::Player() / "pretend");  // the real save stays as it is
    if (options.seed) Chance::Seed(*options.seed);
    if (options.hasPretendServices) PlugInPretendServices();
    Pictures::Open(Files::Assets());
    RegisterEverything();
    first_ = FirstScene(options.scene);
    level_ = options.play > 0 ? options.play : FirstLevelIn(first_);
    if (level_ > 0) first_ = Scenes::Find(RestaurantOfLevel(level_).KitchenScene());
#ifndef NDEBUG
    PreferenceKeys::WatchOver();
#endif
}

Game::~Game() {
    Stage::Clear();
    Preferences::Close();
    Sounds::Close();
    Window::Close();
    Pictures::Close();
    SDL_Quit();
}

void Game::ListScenes() {
    for (const auto& [number, scene] : Scenes::All()) fmt::print("{:>4}  {}\n", number, scene.name);
}

// If the save is in use or files are missing, the window opens all the same, to say why the game can't begin.
void Game::OpenStores(bool keepsProgress) {
    Preferences::Open(":memory:");
    if (keepsProgress && !Files::ClaimPlayer()) {
        Log::Error("{}: another copy of the game is running on it", Files::Player().string());
        Trouble::Report(Trouble::RunsTwice, Files::Player());
        canPlay_ = false;
    } else if (keepsProgress) {
        Preferences::Open(Files::Player() / "progress.db");
        MendImpossibleNumbers();
    }
    if (!canPlay_) return;
    const char* missing = !ConnectDB().IsOpen() ? GameConstan::dataName : !HasScreens() ? "screens" : nullptr;
    if (!missing) return;
    Trouble::Report(Trouble::GameFile, Files::Assets() / missing);
    canPlay_ = false;
}

bool Game::Begin() {
    if (!canPlay_) {
        SpeakPlayersLanguage();
        return true;
    }
    if (level_ > 0) {
        if (GameConstan::GetLevelOpen() < level_) GameUtils::SetLevel(level_, 1);  // as a player who has come so far
        if (!LevelReader::LoadInfoGameplay(level_, options_.starClass)) return false;
    }
    if (!first_) {
        NameNearestScenes(options_.scene);
        return false;
    }
    OpenHouse();
    return Scenes::Enter(first_->number);
}

void Game::Step(float seconds) {
    const int scene = Scenes::Current();
    Scenes::Step();
    if (Scenes::Current() != scene) Preferences::KeepCopy();
    TellOfTrouble();
    Stage::Step(seconds);
    Preferences::Commit();  // before the player sees what was won
}

int Game::Play() {
    // A try-out, or a level begun at once, makes up the progress that it needs. What is made up must not replace the
    // player's own.
    const bool isMadeUp = level_ > 0 || (first_ && first_->number >= TryOut::kFirst);
    OpenStores(!isMadeUp || !options_.player.empty());
    if (canPlay_) EventLog::Open(Files::Player() / "events.log");
    if (!Window::Open({.width = options_.width, .height = options_.height, .isSoftware = options_.isSoftware}))
        return 1;
    Sounds::Open();
    if (!Begin()) return 1;
    auto last = SDL_GetPerformanceCounter();
    while (Window::Listen() && (canPlay_ || Trouble::Untold())) {
        const auto now = SDL_GetPerformanceCounter();
        const auto passed =
            static_cast<float>(now - std::exchange(last, now)) / static_cast<float>(SDL_GetPerformanceFrequency());
        Step(std::min(passed, kLongestStep) * options_.speed);
        Sounds::Pause(Window::IsAway());
        if (Window::IsHidden()) {
            SDL_Delay(100);
            continue;
        }
        Window::Draw();
        Window::Show();
        KeepPace(now);
    }
    return canPlay_ ? 0 : 1;
}

int Game::Photograph() {
    OpenStores(!options_.player.empty());
    // Where there is a display, the graphics chip draws, so the picture is exactly what a player sees.
    const bool hasDisplay = std::getenv("DISPLAY") || std::getenv("WAYLAND_DISPLAY");
    if (!Window::Open(
            {.width = options_.width, .height = options_.height, .isSeen = hasDisplay && !options_.isSoftware}))
        return 1;
    if (!Begin()) return 1;

    const int frames = std::max(options_.frames, 1);
    Strip strip(frames);
    float until = options_.after;
    float passed = 0;
    for (int frame = 0; frame < frames; ++frame, until += options_.every) {
        for (; passed < until; passed += kPhotographStep) Step(kPhotographStep * options_.speed);
        Window::Draw();
        strip.Add(Window::Picture());
    }
    return strip.Save(options_.picture) && canPlay_ ? 0 : 1;
}
