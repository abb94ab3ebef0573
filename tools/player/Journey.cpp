#include "Journey.h"

#include <SDL.h>
#include <fmt/format.h>
#include <fmt/ranges.h>

#include <cstdio>
#include <deque>
#include <set>
#include <tuple>

#include "Newcomer.h"
#include "Purse.h"
#include "ads/EventLog.h"
#include "ads/SupportTracking.h"
#include "boosters/TimerHeart.h"
#include "boot/EasyDownloaderExample.h"
#include "core/GameConstan.h"
#include "core/GameSetting.h"
#include "core/GameSupportUI.h"
#include "core/LessonFlag.h"
#include "core/PreferenceKeys.h"
#include "engine/Chance.h"
#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Preferences.h"
#include "engine/Scenes.h"
#include "engine/Stage.h"
#include "engine/WallClock.h"
#include "engine/Window.h"
#include "level/GameManage.h"
#include "scenes/Everything.h"
#include "scenes/Household.h"
#include "ui/tutorials/TutorialController.h"

namespace {
constexpr float kStep = 1.0f / 30;
constexpr double kPatience = 120;       // seconds without any progress: nobody plays on
constexpr int kTries = 15;              // of one level
constexpr float kLooksAround = 5;       // on the map, at the end
constexpr std::size_t kRemembers = 10;  // taps
constexpr DateTime kFirstDay{2024, 5, 17, 18, 30};

// All that a new player leaves on the device, for as long as the journey takes.
class Diary {
public:
    Diary() : folder_(std::filesystem::temp_directory_path() / fmt::format("tavolin-journey-{}", getpid())) {
        Files::SetPlayer(folder_);
        Preferences::Open(Files::Player() / "progress.db");
        EventLog::Open(Files::Player() / "events.log");
    }
    ~Diary() {
        Stage::Clear();
        Preferences::Close();
        std::error_code ignored;
        std::filesystem::remove_all(folder_, ignored);
    }
    Diary(const Diary&) = delete;
    Diary& operator=(const Diary&) = delete;

private:
    std::filesystem::path folder_;
};

int StarsOf(int level) { return Preferences::GetInt("LevelUp" + std::to_string(level)); }

class Journey {
public:
    explicit Journey(const Trip& trip) : trip_(trip), player_(*trip.skill) {
        player_.beforeTap = [this](std::string_view what) { Remember(what); };
    }

    bool Go() {
        OpenHouse();
        Scenes::Enter(kBootScene);
        while (seconds_ < kLooksAround || player_.level != 0) {
            Step();
            player_.Play(kStep);
            WatchEvening();
            if (Scenes::Current() == GameSupportUI::kMapScene) VisitMap();
            else seconds_ = 0;
            if (!GetsOn()) return false;
        }
        return true;
    }

private:
    // One of these changes as long as the player gets on.
    using Standing = std::tuple<int, int, int, int, int, int>;

    static void Step() {
        Scenes::Step();
        Stage::Step(kStep);
        Preferences::Commit();
        WallClock::Advance(kStep);
    }

    // Star by star, as the game opens them.
    int NextLevel() const {
        for (int stars = 1; stars <= trip_.stars; ++stars)
            for (int level = 1; level <= trip_.until; ++level)
                if (StarsOf(level) < stars) return level;
        return 0;
    }

    void VisitMap() {
        if (seconds_ == 0) {
            player_.level = NextLevel();
            if (player_.level != 0) GoShopping(player_.level);
        }
        seconds_ += kStep;
        if (seconds_ > kLooksAround && GameConstan::GetHeart() == 0) WaitForHearts();
    }

    // The game is put away, and taken out again much later.
    static void WaitForHearts() {
        fmt::print("{:>6.0f} s  no heart left: an hour's pause\n", Time::real);
        TimerHeart::intance->OnAway(true);
        WallClock::Advance(3600);
        TimerHeart::intance->OnAway(false);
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
            Time::real, GameSetting.Num_Levels, GameSetting.Num_Class, isWon ? "won" : "lost",
            isCoins ? GameSetting.Current_Coins : GameSetting.Current_Cus, GameSetting.STAR1,
            isCoins ? "coins" : "guests", GameConstan::GetHeart(), GameConstan::GetCoin(), GameConstan::GetGem(),
            GameConstan::GetStar());
    }

    bool GetsOn() {
        const Standing now{Scenes::Current(),
                           GameSetting.Current_Coins,
                           SupportTracking.total_cus,
                           SupportTracking.cus_out_hungry,
                           TutorialController::CurrentStep,
                           GameConstan::GetStar()};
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
        taps_.push_back(fmt::format("{} ({:.0f} s)", what, Time::real));
        if (taps_.size() > kRemembers) taps_.pop_front();
        if (!trip_.pictures.empty())
            Photograph(trip_.pictures / fmt::format("{:05.0f}-level-{}-{}.png", Time::real, player_.level, what));
    }

    static void Photograph(const std::filesystem::path& file) {
        Window::Draw();
        SDL_Surface* picture = Window::Picture();
        Window::Save(picture, file);
        SDL_FreeSurface(picture);
    }

    const Trip& trip_;
    Newcomer player_;
    float seconds_ = 0;  // on the map
    std::deque<std::string> taps_;
    Standing standing_{};
    double since_ = 0;
    bool isOver_ = false;
    int tries_ = 0;
};
}  // namespace

bool Travel(const Trip& trip) {
    std::setvbuf(stdout, nullptr, _IOLBF, BUFSIZ);  // a crash leaves all lines behind
    std::set<std::string, std::less<>> complaints;
    Log::SendTo([&complaints](Log::Level level, std::string_view text) {
        if (level == Log::Level::Info || !complaints.emplace(text).second) return;
        fmt::print("{:>6.0f} s  {}\n", Time::real, text);
    });
    PreferenceKeys::WatchOver();
    EasyDownloaderExample::patience = 0.5f;
    WallClock::Set(kFirstDay);
    Chance::Seed(trip.seed);
    if (!trip.pictures.empty()) {
        std::filesystem::create_directories(trip.pictures);
        if (!Window::Open({.isSeen = false})) return false;
    }
    const Diary diary;
    return Journey(trip).Go() && complaints.empty();
}
