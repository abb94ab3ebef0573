#include "Trials.h"

#include <fmt/format.h>
#include <unistd.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <ctime>
#include <fstream>
#include <stdexcept>

#include "Game.h"
#include "Veteran.h"
#include "Yardstick.h"
#include "boosters/BoostFixError.h"
#include "boot/EasyDownloaderExample.h"
#include "core/state/GameSetting.h"
#include "core/streets/Streets.h"
#include "engine/picture/Pictures.h"
#include "engine/picture/Window.h"
#include "engine/sound/Sounds.h"
#include "engine/stage/Scenes.h"
#include "engine/stage/Stage.h"
#include "engine/store/Chance.h"
#include "engine/store/Files.h"
#include "engine/store/LargePages.h"
#include "engine/store/Preferences.h"
#include "engine/touch/Touch.h"
#include "events/gifts/LuckyBox.h"
#include "kitchens/common/KitchenTeacher.h"
#include "level/Congratualation.h"
#include "level/GameManage.h"
#include "level/GameWin.h"
#include "level/LevelState.h"
#include "level/NeedBuyCus.h"
#include "level/PauseGameControll.h"
#include "scenes/Everything.h"
#include "scenes/Household.h"
#include "scenes/tryouts/MadeUp.h"
#include "tools/player/Cook.h"
#include "tools/player/Hand.h"

namespace {
constexpr float kFrame = 1.0f / 60;
constexpr float kSlowFrame = 1.0f / 30;
constexpr bool kHasty = false;
constexpr int kLongest = 600;  // seconds: no level lasts so long
constexpr int kRound = 600;    // frames: ten seconds, from the raw food to the smoke

double Millis() {
    timespec now{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &now);
    return static_cast<double>(now.tv_sec) * 1e3 + static_cast<double>(now.tv_nsec) / 1e6;
}

template <class Work>
double Timed(Work work, int times = 1) {
    const double start = Millis();
    for (int i = 0; i < times; ++i) work();
    return (Millis() - start) / times;
}

double Megabytes() {
    double pages = 0;
    std::ifstream("/proc/self/statm").ignore(64, ' ') >> pages;
    return pages * static_cast<double>(sysconf(_SC_PAGESIZE)) / 1e6;
}

void Tell(std::string_view row, double figure) { fmt::print("{} {}\n", row, figure); }

void Demand(bool isSo, const char* otherwise) {
    if (!isSo) throw std::runtime_error(otherwise);
}

void Step(float seconds = kFrame) {
    Scenes::Step();
    Stage::Step(seconds);
    Preferences::Commit();
}

void Draw() {
    Window::Draw();
    Window::Show();
}

void Pass(float seconds) {
    for (float passed = 0; passed < seconds; passed += kFrame) Step();
}

// With all of its sheets read from the disk, as behind the loading screen.
void Enter(int scene) {
    Demand(Scenes::Load(scene), "the game is on its way to another scene");
    Scenes::AllowEntry();
    while (Scenes::IsLoading()) Scenes::Step();
    Step();
    if (KitchenTeacher* lesson = Kitchen::instance ? Kitchen::instance->Lesson() : nullptr) lesson->Skip();
}

// Returns how long that took, up to its first picture.
double Show(int scene) {
    return Timed([scene] {
        Enter(scene);
        Draw();
    });
}

void OpenGame() {
    LargePages::UseForHeap();
    Chance::Seed(1);
    Pictures::Open(Files::Assets());
    RegisterEverything();
    Preferences::Open(Files::Player() / "progress.db");
    BecomeVeteran();
    OpenHouse();
    Preferences::Commit();
}

void OpenWithWindow(int width = 1365, int height = 768) {
    OpenGame();
    Demand(Window::Open({.width = width, .height = height, .isSeen = false}), "no window opens");
    Sounds::Open();
    Show(kBootScene);
    EasyDownloaderExample::instance->object.Destroy();  // or it would lead on by itself
}

double ShowStreet(const Restaurant& restaurant) {
    const double millis = Show(ToStreet(restaurant));
    Demand(&ShownRestaurant() == &restaurant, "the map shows another street");
    return millis;
}

// A picture of every fourth frame of a round; `move` comes before each.
template <class Move>
double MeanDrawing(Move move) {
    constexpr int kPictures = kRound / 4;
    double millis = 0;
    for (int i = 0; i < kPictures; ++i) {
        move(i);
        Step(4 * kFrame);
        millis += Timed(Draw);
    }
    return millis / kPictures;
}

double MeanDrawing() {
    return MeanDrawing([](int) {});
}

double MeanLogic() {
    return Timed([] { Step(); }, kRound);
}

void Yardstick(const Restaurant&) {
    Pictures::Open(Files::Assets());
    BuildYardstick(0);
    Tell("yardstick-logic", Timed([] { Stage::Step(kFrame); }, 100 * kRound));
    Window::Open({.isSeen = false});
    BuildYardstick(12);
    Draw();
    Tell("yardstick-drawing", MeanDrawing());
}

// At its busiest: the counter is full of guests, and the kitchen of food.
void Crowd() {
    Pen<LevelSetup>.isFinish = 1;  // nothing is forbidden
    Pass(14);
    FillKitchen();
    Demand(GameManage::instance->door.Guests().size() > 0, "nobody has come");
}

void InKitchen(const Restaurant& restaurant) {
    OpenWithWindow();
    ShowStreet(restaurant);
    Tell("entering-kitchen", Show(ToLastLevel(restaurant)));
    Crowd();
    Draw();
    Tell("kitchen-drawing", MeanDrawing());
    Enter(ToLastLevel(restaurant));
    Crowd();
    Tell("kitchen-logic", MeanLogic());
    Demand(LevelState::IsInPlay(), "the kitchen stands still");
}

// A finger drags the street to and fro.
void OnMap(const Restaurant& restaurant) {
    OpenWithWindow();
    Tell("entering-map", ShowStreet(restaurant));
    Pass(3);
    Tell("map-logic", MeanLogic());
    Touches::Press(1, {300, 200});
    Tell("map-drawing", MeanDrawing([](int i) {
             Touches::Move(1, {300 * std::cos(static_cast<float>(i) / 20), 200});
         }));
    Tell("entering-upgrades", Show(ToUpgrades(restaurant)));
    ShowStreet(restaurant);
    Tell("entering-decorating", Show(ToDecorating(restaurant)));
}

bool IsOver(const GameManage& level) {
    return std::ranges::any_of(std::array{level.verdict._gameWin, level.verdict._CusBuy, level.verdict._CusBuyTime,
                                          level.verdict.popupBuyError},
                               [](const Ref<Object>& popup) { return popup && popup->IsShown(); });
}

// One frame of a level, with what a finger does in it.
template <class Finger>
void TellFrame(const Finger& finger) {
    fmt::print(" {}", Timed([&] {
                   finger();
                   Step(kSlowFrame);
                   Draw();
               }));
}

void Watch(int seconds) {
    for (int i = 0; i < 30 * seconds; ++i) TellFrame([] {});
}

// The stars, the box of the third one, and the praise for a restaurant's last level.
void Celebrate() {
    Watch(8);
    Demand(GameWin::intance && GameWin::intance->LuckyBox->IsShown(), "the level isn't won with its lucky box");
    for (int taps = 0; taps < 2; ++taps) {
        TellFrame([] { GameWin::intance->LuckyBox->Get<LuckyBox>()->Tap(); });
        Watch(2);
    }
    TellFrame([] { GameWin::intance->Great(); });
    Watch(3);
    Demand(Stage::Scene().GetBelow<Congratualation>(), "nobody congratulates");
}

// The robot plays, from the goal's popup to the last one, and makes a pause on the way.
void WholeLevel(const Restaurant& restaurant) {
    OpenWithWindow();
    ShowStreet(restaurant);
    Show(ToLastLevel(restaurant));
    GameManage& level = *GameManage::instance;
    Hand hand(kHasty);
    Cook cook(kSkills.front(), 0, hand);
    fmt::print("longest-frame");
    const auto play = [&](int seconds) {
        for (int i = 0; i < 30 * seconds; ++i) TellFrame([&] { cook.Work(kSlowFrame); });
    };
    play(20);
    TellFrame([&] { level.PauseGame(); });
    Watch(2);
    TellFrame([&] { level.popupPause->Get<PauseGameControll>()->ContinusGame(); });
    for (int seconds = 0; !IsOver(level); ++seconds) {
        Demand(seconds < kLongest, "the level doesn't end");
        play(1);
    }
    Celebrate();
    fmt::print("\n");
}

// Nobody cooks, and whatever help is offered is turned down. Only the end is drawn.
void LostLevel(const Restaurant& restaurant) {
    OpenWithWindow();
    ShowStreet(restaurant);
    Show(ToLastLevel(restaurant));
    GameManage& level = *GameManage::instance;
    for (int frames = 0; !IsOver(level) && !level.verdict._gameLose->IsShown(); ++frames) {
        Demand(frames < 30 * kLongest, "the level doesn't end");
        Step(kSlowFrame);
        if (frames % 150 == 0) Draw();  // so that the kitchen's own letters are there
    }
    fmt::print("longest-lost-frame");
    Watch(3);
    TellFrame([&] {
        for (const Ref<Object>& offer : {level.verdict._CusBuy, level.verdict._CusBuyTime})
            if (offer->IsShown()) offer->Get<NeedBuyCus>()->Quit();
        if (level.verdict.popupBuyError->IsShown()) level.verdict.popupBuyError->Get<BoostFixError>()->Quit();
    });
    Watch(4);
    Demand(level.verdict._gameLose->IsShown(), "the level isn't lost");
    fmt::print("\n");
}

// The kitchen is built and played as the robot does it, evening after evening. Levels differ in length, so the time of
// the play itself is reckoned for a hundred seconds.
void WithoutWindow(const Restaurant& restaurant) {
    constexpr int kEvenings = 5;
    OpenGame();
    double millis = 0;
    for (int i = 0; i < kEvenings; ++i) {
        millis += Timed([&] { Enter(ToLastLevel(restaurant)); });
        Hand hand(kHasty);
        Cook cook(kSkills.front(), 0, hand);
        float seconds = 0;
        const double play = Timed([&] {
            for (; !IsOver(*GameManage::instance); seconds += kSlowFrame) {
                Demand(seconds < kLongest, "the level doesn't end");
                cook.Work(kSlowFrame);
                Step(kSlowFrame);
            }
        });
        millis += play * 100 / seconds;
    }
    Tell("without-window", millis / kEvenings);
}

// The game itself, counted from the birth of the process, and closed after one frame.
void Start(const Restaurant&) {
    const Options options{.isSoftware = true};
    Game game(options);
    Stage::WhenFrameEnds(Window::AskToClose);
    Demand(game.Play() == 0, "the game doesn't start");
    Tell("first-picture", Millis());
}

// The pictures count, too: without a graphics chip they lie in the process's own memory.
void Memory(const Restaurant&) {
    Demand(std::filesystem::exists(Files::Assets() / "art-2"), "it needs pictures of -DTAVOLIN_SHARPNESS=1,2");
    OpenWithWindow(2560, 1440);
    const auto look = [] {
        for (int i = 0; i < 5; ++i) {
            Pass(1);
            Draw();
        }
    };
    for (const Restaurant& restaurant : Restaurants) {
        ShowStreet(restaurant);
        look();
        Show(ToLastLevel(restaurant));
        Crowd();
        look();
    }
    Tell("memory-kitchen", Megabytes());
    ShowStreet(Restaurants.back());
    look();
    Tell("memory-map", Megabytes());
}

constexpr Trial kTrials[] = {
    {"yardstick", Yardstick, false}, {"kitchen", InKitchen, true},   {"map", OnMap, true},
    {"level", WholeLevel, true},     {"robot", WithoutWindow, true}, {"start", Start, false},
    {"lost", LostLevel, true},       {"memory", Memory, false},
};
}  // namespace

std::span<const Trial> Trials() { return kTrials; }
