#include "Journey.h"

#include <SDL.h>
#include <fmt/format.h>
#include <fmt/ranges.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <cstdio>
#include <deque>
#include <set>
#include <tuple>

#include "Monkey.h"
#include "Newcomer.h"
#include "Purse.h"
#include "ads/EventLog.h"
#include "ads/SupportTracking.h"
#include "boot/EasyDownloaderExample.h"
#include "core/screen/GameSupportUI.h"
#include "core/state/GameSetting.h"
#include "core/state/LessonFlag.h"
#include "core/state/Streets.h"
#include "core/state/UpgradeLesson.h"
#include "core/storage/PreferenceKeys.h"
#include "core/support/Links.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/GameUtils.h"
#include "core/wallet/TimerHeart.h"
#include "decoration/DecorateNews.h"
#include "engine/picture/Window.h"
#include "engine/stage/Scenes.h"
#include "engine/stage/Stage.h"
#include "engine/store/Chance.h"
#include "engine/store/Files.h"
#include "engine/store/Log.h"
#include "engine/store/Preferences.h"
#include "engine/store/WallClock.h"
#include "engine/touch/Keys.h"
#include "engine/touch/Touch.h"
#include "events/happiness/UIDailyHappiness.h"
#include "kitchens/burger/TutorialController.h"
#include "level/GameManage.h"
#include "scenes/Everything.h"
#include "scenes/Household.h"
#include "upgrades/UpgradeManage.h"

namespace {
constexpr float kStep = 1.0f / 30;
constexpr double kPatience = 120;  // seconds without any progress: nobody plays on
constexpr int kTries = 15;         // of one level
constexpr float kLooksAround = 5;  // on the map, at the end
constexpr double kFirstLook = 12;
constexpr double kSitting = 400;
constexpr double kUntilNext = 3 * 3600;
constexpr unsigned kLongest = 300;      // seconds of the machine's time, for a sitting
constexpr int kSittings = 2;            // at most, for each level and star
constexpr std::size_t kRemembers = 10;  // taps
constexpr DateTime kFirstDay{2024, 5, 17, 18, 30};

// The player's folder, for as long as the journey takes.
class Folder {
public:
    Folder() { std::filesystem::create_directories(path); }
    ~Folder() {
        std::error_code ignored;
        std::filesystem::remove_all(path, ignored);
    }
    Folder(const Folder&) = delete;
    Folder& operator=(const Folder&) = delete;

    const std::filesystem::path path = std::filesystem::temp_directory_path() / fmt::format("tavolin-{}", getpid());
};

// How a sitting ended.
enum End { Arrived, Stuck, PutAway };

int StarsOf(int level) { return Preferences::GetInt("LevelUp" + std::to_string(level)); }

// From a start of the game until the player has come far enough, or puts it away: in the middle of whatever is going
// on.
class Sitting {
public:
    Sitting(const Trip& trip, double before, double length)
        : trip_(trip), before_(before), length_(length), player_(*trip.skill) {
        player_.curiosity = trip.curiosity;
        player_.shops = trip.shops;
        UpgradeManage::bought.Listen([this] { TellPurchase(); });
        DecorateNews::levelRose.Listen(
            [this] { fmt::print("{:>6.0f} s    decorated, {} coins left\n", Now(), GameConstan::GetCoin()); });
        player_.beforeTap = [this](std::string_view what) { Remember(what); };
    }

    End Play() {
        OpenHouse();
        Scenes::Enter(kBootScene);
        while (seconds_ < kLooksAround || player_.level != 0) {
            Step();
            const bool isOnMap = Scenes::Current() == GameSupportUI::kMapScene;
            if (isOnMap) VisitMap();
            else seconds_ = 0;
            if (!isOnMap || player_.level != 0) player_.Play(kStep);
            WatchEvening();
            if (!GetsOn()) return Stuck;
            if (Time::real > length_) return PutAway;
        }
        return HasCollected() ? Arrived : Stuck;
    }

    // A sensible player takes over now and then, so that levels are won, too; and at the end has to find the map.
    End Romp() {
        constexpr double kTurn = 45, kWayHome = 400;
        OpenHouse();
        Scenes::Enter(kBootScene);
        Monkey monkey;
        monkey.beforeTap = player_.beforeTap;
        while (Time::real < length_) {
            Step();
            player_.level = std::min(GameConstan::GetLevelOpen(), Restaurants.back().lastLevel);
            if (static_cast<int>(Time::real / kTurn) % 3 == 1) player_.Play(kStep);
            else monkey.Play(kStep);
            if (const auto wrong = monkey.WhatIsWrong(); wrong && !Complain(*wrong)) return Stuck;
        }
        Touches::LetGo();
        player_.level = 0;
        while (!IsHome()) {
            Step();
            player_.Play(kStep);
            if (Time::real > length_ + kWayHome && !Complain("A dead end")) return Stuck;
        }
        return Arrived;
    }

private:
    static bool IsHome() {
        const Object* settings = Scenes::Current() == GameSupportUI::kMapScene ? FindButton("btnSettings") : nullptr;
        return settings && !LessonFlag::AnyRaised();
    }
    static const Object* FindButton(std::string_view name) {
        const std::vector<const Object*> buttons = ButtonsInReach();
        const auto found = std::ranges::find_if(buttons, [name](const Object* one) { return one->name == name; });
        return found == buttons.end() ? nullptr : *found;
    }

    // One of these changes as long as the player gets on.
    using Standing = std::tuple<int, int, int, int, int, int, int>;

    static void Step() {
        Scenes::Step();
        Stage::Step(kStep);
        Preferences::Commit();
        Keys::down.clear();
        WallClock::Advance(kStep);
    }

    // Star by star, as the game opens them.
    int NextLevel() const {
        for (int stars = 1; stars <= trip_.stars; ++stars)
            for (int level = 1; level <= trip_.until; ++level)
                if (StarsOf(level) < stars) return IsOutOfReach(level) ? EasiestStarBefore(level) : level;
        return 0;
    }

    static bool IsOutOfReach(int level) {
        const Restaurant& restaurant = RestaurantOfLevel(level);
        return !Street::IsOpen(restaurant) && GameConstan::GetStar() < Street::Of(restaurant).stars;
    }

    // In the restaurant that is best remembered.
    static int EasiestStarBefore(int level) {
        for (int stars = 2; stars <= 3; ++stars)
            for (int id = RestaurantOfLevel(level).id - 2; id >= 0; --id) {
                const Restaurant& restaurant = Restaurants[static_cast<std::size_t>(id)];
                for (int old = restaurant.firstLevel; old <= restaurant.lastLevel; ++old)
                    if (StarsOf(old) < stars) return old;
            }
        return level;
    }

    double Now() const { return before_ + Time::real; }

    void VisitMap() {
        if (seconds_ == 0) player_.level = NextLevel();
        seconds_ += kStep;
        if (seconds_ > kLooksAround && GameConstan::GetHeart() == 0) WaitForHearts();
    }

    // The game is put away, and taken out again much later.
    void WaitForHearts() const {
        fmt::print("{:>6.0f} s  no heart left: an hour's pause\n", Now());
        TimerHeart::intance->OnAway(true);
        WallClock::Advance(3600);
        TimerHeart::intance->OnAway(false);
    }

    void TellPurchase() const {
        const DragProductUpgrade& tile = *SetInfoProduct::instance->dragProduct;
        fmt::print("{:>6.0f} s    bought {} {}, {} coins left\n", Now(), tile.NameItem(), tile.ware.Rank(),
                   GameConstan::GetCoin());
    }

    void WatchEvening() {
        const Ref<GameManage>& level = GameManage::instance;
        const bool isWon = level && level->_gameWin->IsShown();
        const bool isOver = isWon || (level && level->_gameLose->IsShown());
        if (isOver == std::exchange(isOver_, isOver) || !isOver) return;
        tries_ = isWon ? 0 : tries_ + 1;
        const bool isCoins = GameSetting.LevelCoin();
        fmt::print(
            "{:>6.0f} s  level {:>2} - {}  {:<4}  {:>3} of {:>3} {:<6}  {} hearts {:>5} coins {:>3} gems {:>2} stars\n",
            Now(), GameSetting.Num_Levels, GameSetting.Num_Class, isWon ? "won" : "lost",
            isCoins ? GameSetting.Current_Coins : GameSetting.Current_Cus, GameSetting.STAR1,
            isCoins ? "coins" : "guests", GameConstan::GetHeart(), GameConstan::GetCoin(), GameConstan::GetGem(),
            GameConstan::GetStar());
    }

    // Nobody gets through the first restaurant without these.
    bool HasCollected() const {
        if (trip_.from > 1 || trip_.until < Restaurants.front().lastLevel) return true;
        const auto anyOf = [](const char* keys) {
            return std::ranges::any_of(PreferenceKeys::Family(keys),
                                       [](const auto& key) { return Preferences::GetInt(key) > 0; });
        };
        for (const char* keys :
             {"DailyBonus", "LevelDoneType{61}", "ScoreLevel{3}Type19", "SpineWhell_Open", "DecorateBurgerUsecar"})
            if (!anyOf(keys)) return Complain(fmt::format("Nothing was ever collected for {}", keys));
        return true;
    }

    bool GetsOn() {
        const Standing now{Scenes::Current(),
                           GameSetting.Current_Coins,
                           SupportTracking.total_cus,
                           SupportTracking.cus_out_hungry,
                           TutorialController::CurrentStep,
                           GameConstan::GetStar(),
                           ItemHappiness::CountDone()};
        if (now != standing_) {
            standing_ = now;
            since_ = Time::real;
        }
        if (tries_ >= kTries)
            return Complain(fmt::format("Level {} was lost {} times", GameSetting.Num_Levels, tries_));
        return Time::real - since_ < kPatience || Complain(fmt::format("Nothing has happened for {:.0f} s", kPatience));
    }

    bool Complain(const std::string& what) const {
        std::vector<std::string> buttons;
        for (const Object* button : ButtonsInReach()) buttons.push_back(button->name);
        const Scene* scene = Scenes::Find(Scenes::Current());
        fmt::print("\n{}: scene \"{}\", level {}, {}time scale {}.\n  Last taps: {}\n  In reach: {}\n", what,
                   scene ? scene->name : "", GameSetting.Num_Levels, LessonFlag::AnyRaised() ? "a lesson runs, " : "",
                   Time::scale, fmt::join(taps_, ", "), fmt::join(buttons, ", "));
        if (!Window::Renderer()) Window::Open({.isSeen = false});
        Photograph("journey-stuck.png");
        return false;
    }

    void Remember(std::string_view what) {
        taps_.push_back(fmt::format("{} ({:.0f} s)", what, Now()));
        if (taps_.size() > kRemembers) taps_.pop_front();
        if (!trip_.pictures.empty())
            Photograph(trip_.pictures / fmt::format("{:05.0f}-level-{}-{}.png", Now(), player_.level, what));
    }

    static void Photograph(const std::filesystem::path& file) {
        Window::Draw();
        SDL_Surface* picture = Window::Picture();
        Window::Save(picture, file);
        SDL_FreeSurface(picture);
    }

    const Trip& trip_;
    const double before_;  // seconds that were played already
    const double length_;
    Newcomer player_;
    float seconds_ = 0;  // on the map
    std::deque<std::string> taps_;
    Standing standing_{};
    double since_ = 0;
    bool isOver_ = false;
    int tries_ = 0;
};

// The save of somebody who has won each level before this one once, and has shopped on the way.
End ComeAsFarAs(const Trip& trip, const std::filesystem::path& folder) {
    Preferences::Open(folder / "progress.db");
    GameUtils::SetLevel(trip.from, 1);
    Preferences::SetInt("PlayerStar", trip.from - RestaurantOfLevel(trip.from).firstLevel);  // the others opened it
    GameConstan::SetCoin(CoinsLeftAt(trip.from));
    for (const Restaurant& restaurant : Restaurants)
        if (restaurant.firstLevel <= trip.from && trip.from > UpgradeLesson::kLevel && trip.shops)
            BuyUpgrades(std::min(trip.from, restaurant.lastLevel), 1, Upgrades::Own);
    Preferences::Commit();
    return Arrived;
}

End SitDown(const Trip& trip, const std::filesystem::path& folder, double before, double length,
            End (Sitting::*play)() = &Sitting::Play) {
    std::set<std::string, std::less<>> complaints;
    Log::SendTo([&complaints](Log::Level level, std::string_view text) {
        const bool isKnown = level == Log::Level::Info || text.ends_with("is not built yet");
        if (!isKnown && complaints.emplace(text).second) fmt::print("          {}\n", text);
    });
    PreferenceKeys::WatchOver();
    EasyDownloaderExample::patience = 0.5f;
    Links::opened = [](const std::string&) {};
    Files::SetPlayer(folder);
    Preferences::Open(folder / "progress.db");
    EventLog::Open(folder / "events.log");
    if (!trip.pictures.empty() && !Window::Open({.isSeen = false})) return Stuck;
    const End end = (Sitting(trip, before, length).*play)();
    return complaints.empty() ? end : Stuck;
}

// Every start of the game is a new one, and it ends without a goodbye: what isn't on the disk then is lost.
template <class Play>
End InOwnProcess(Play&& play) {
    std::fflush(stdout);
    const pid_t process = fork();
    if (process == 0) {
        alarm(kLongest);
        const End end = play();
        std::fflush(stdout);
        _exit(end);
    }
    int status = 0;
    waitpid(process, &status, 0);
    if (WIFEXITED(status)) return static_cast<End>(WEXITSTATUS(status));
    fmt::print("The game {}.\n", WTERMSIG(status) == SIGALRM ? "hangs" : "crashed");
    return Stuck;
}
}  // namespace

bool Travel(const Trip& trip) {
    std::setvbuf(stdout, nullptr, _IOLBF, BUFSIZ);  // a crash leaves all lines behind
    std::filesystem::create_directories(trip.pictures.empty() ? "." : trip.pictures);
    const Folder folder;
    if (trip.from > 1 && InOwnProcess([&] { return ComeAsFarAs(trip, folder.path); }) != Arrived) return false;
    double played = 0;
    for (int sitting = 0; sitting <= kSittings * trip.stars * (trip.until - trip.from + 2); ++sitting) {
        // Many look at a game for a moment only, and come back later.
        const double length = sitting == 0 ? kFirstLook : kSitting;
        const End end = InOwnProcess([&] {
            Chance::Seed(1000 * trip.seed + static_cast<std::uint64_t>(sitting));
            WallClock::Set(kFirstDay + sitting * kUntilNext);
            return SitDown(trip, folder.path, played, length);
        });
        if (end != PutAway) return end == Arrived;
        played += length;
    }
    fmt::print("Level {} is still not won.\n", trip.until);
    return false;
}

bool Romp(std::uint64_t seed, int seeds) {
    constexpr std::array kSaves = {1, 15, 5, 41, 8, 131, 10, 170, 16, 250, 13, 101, 221, 71, 191};
    constexpr double kLength = 300;
    std::setvbuf(stdout, nullptr, _IOLBF, BUFSIZ);
    int failed = 0;
    for (const std::uint64_t end = seed + static_cast<std::uint64_t>(seeds); seed < end; ++seed) {
        const Trip trip{.skill = &kSkills[0], .seed = seed, .from = kSaves[(seed - 1) % kSaves.size()]};
        const Folder folder;
        End how = trip.from > 1 ? InOwnProcess([&] { return ComeAsFarAs(trip, folder.path); }) : Arrived;
        // The second sitting finds whatever the first has left.
        for (int sitting = 0; sitting < 2 && how == Arrived; ++sitting)
            how = InOwnProcess([&] {
                Chance::Seed(1000 * seed + static_cast<std::uint64_t>(sitting));
                WallClock::Set(kFirstDay + static_cast<double>(seed % 7) * 86400 + sitting * kUntilNext);
                return SitDown(trip, folder.path, 0, kLength, &Sitting::Romp);
            });
        if (how == Arrived) continue;
        ++failed;
        fmt::print("It went wrong from level {} on: player --monkey --seed {}\n\n", trip.from, seed);
    }
    fmt::print("monkey: {} passed, {} failed\n", seeds - failed, failed);
    return failed == 0;
}
