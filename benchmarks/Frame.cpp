// How long a frame takes: the yardstick is a scene of 500 objects, 300 of them pictures, with 60 running tweens and 40
// timers; the second one adds 12 walking figures. Times are for one frame, on one core.
#include <benchmark/benchmark.h>

#include <fstream>

#include "core/rules/Restaurants.h"
#include "core/state/GameSetting.h"
#include "core/state/KitchenItems.h"
#include "core/wallet/GameUtils.h"
#include "engine/picture/Figure.h"
#include "engine/picture/Image.h"
#include "engine/picture/Pictures.h"
#include "engine/picture/Window.h"
#include "engine/stage/Drawing.h"
#include "engine/stage/Object.h"
#include "engine/stage/Scenes.h"
#include "engine/stage/Stage.h"
#include "engine/store/Files.h"
#include "engine/store/Preferences.h"
#include "engine/time/Tween.h"
#include "kitchens/common/Kitchen.h"
#include "kitchens/common/KitchenTeacher.h"
#include "kitchens/common/Place.h"
#include "level/GameManage.h"
#include "numbers/LevelReader.h"
#include "scenes/Everything.h"
#include "upgrades/Wares.h"

namespace {
constexpr float kFrame = 1.0f / 60;

// Tick does next to nothing, so what a Ticker adds to a frame is mainly the cost of its timer.
class Ticker final : public Component {
public:
    void OnStart() override { Every(0.1f, 0.5f, &Ticker::Tick); }
    void Tick() { ++ticks_; }

private:
    int ticks_ = 0;
};

// 50 trays with 9 things each make the 500 objects, the canvas and the walkers not counted. The
// names given here are the paths by which timers and tweens find their things, so a change to one
// needs the other.
void BuildYardstick(int walkers) {
    constexpr const char* kPictures[] = {"parts/coin", "parts/star", "parts/gem", "parts/coins", "parts/heart"};
    Stage::Build([&](Object& scene) {
        Object& canvas = scene.AddChild("Canvas");
        int pictures = 0;
        for (int group = 0; group < 50; ++group) {
            Object& tray = canvas.AddChild("Tray" + std::to_string(group));
            // Ten columns and five rows around the middle: tray 23 is in column 3 and row 2, at x
            // = 3 * 126 - 567 = -189 and y = 2 * 140 - 280 = 0.
            tray.position = {static_cast<float>(group % 10) * 126 - 567, static_cast<float>(group / 10) * 140 - 280};
            for (int i = 0; i < 9; ++i) {
                Object& thing = tray.AddChild("Thing" + std::to_string(i));
                thing.position = {static_cast<float>(i % 3) * 34 - 34, static_cast<float>(i / 3) * 34 - 34};
                // Six things of each tray get a picture, 6 * 50 = 300; the last three stay bare
                // objects.
                if (pictures >= 300 || i >= 6) continue;
                // Counted up before use, so the first thing shows the star, and the fifth comes
                // round to the coin. Neighbours thus differ in picture.
                thing.Add<Image>().ShowNative(kPictures[++pictures % 5]);
            }
        }
        // Timers sit on Thing0, and the tweens below take Thing1 and Thing2, so no thing carries
        // both.
        for (int i = 0; i < 40; ++i) canvas["Tray" + std::to_string(i)]["Thing0"].Add<Ticker>();
        for (int i = 0; i < walkers; ++i) {
            Object& walker = canvas.AddChild("Walker" + std::to_string(i));
            walker.position = {static_cast<float>(i) * 110 - 600, -100};
            Drawing::Build("figures/milo", walker);
            walker.Add<Figure>().Play("walk+happy");
        }
    });
    Object& canvas = Stage::Scene()["Canvas"];
    for (int i = 0; i < 60; ++i) {
        // The first 50 tweens take Thing1 of each tray, the last ten Thing2 of trays 0 to 9: i =
        // 53 is Thing2 of Tray3. No thing gets two tweens, and odd and even share them out as 30
        // that scale and 30 that move.
        Object& thing = canvas["Tray" + std::to_string(i % 50)]["Thing" + std::to_string(1 + i / 50)];
        if (i % 2) Tween::Scale(thing, 1.1f, 0.6f).Forever(true);
        else Tween::MoveBy(thing, {0, 8}, 0.6f).Forever(true);
    }
}

// Needs no window, as nothing is drawn. Building and clearing lie outside the loop, so steps alone
// are timed, all on one scene that runs on.
void Logic(benchmark::State& state) {
    BuildYardstick(static_cast<int>(state.range(0)));
    for (auto _ : state) Stage::Step(kFrame);
    Stage::Clear();
}
BENCHMARK(Logic)->ArgName("walkers")->Arg(0)->Arg(12)->Unit(benchmark::kMicrosecond);

// One turn is a whole frame: the step is timed along with the drawing, so Logic's figure is
// contained in this one.
void DrawBySoftware(benchmark::State& state) {
    Window::Open({.isSeen = false});
    BuildYardstick(static_cast<int>(state.range(0)));
    for (auto _ : state) {
        Stage::Step(kFrame);
        Window::Draw();
        Window::Show();
    }
    state.counters["batches"] = Window::Batches();
    Stage::Clear();
    Window::Close();
}
BENCHMARK(DrawBySoftware)->ArgName("walkers")->Arg(0)->Arg(12)->Unit(benchmark::kMillisecond);

// Somebody who has learnt and bought everything, before the restaurant's hardest evening.
void ChooseLastLevel(const Restaurant& restaurant) {
    // The reset must come first, as it would wipe the level and class set further down.
    GameSetting = {};
    // One past the last level of the last restaurant, so that the tutorials of all levels lie
    // behind the player.
    GameUtils::SetTutorialByLevel(Restaurants.back().lastLevel + 1);
    for (const char* hint : {"TutorialBurn", "TutorialCustomer", "TutorialCustomerAngry"}) Preferences::SetInt(hint, 1);
    for (const Ware& ware : WaresOf(restaurant)) Preferences::SetInt(ware.Item().key, ware.LevelAt(Ware::kBest));
    GameSetting.Num_Levels = restaurant.lastLevel;
    GameSetting.Num_Class = 3;
    LevelReader::LoadInfoGameplay(restaurant.lastLevel);
    CountPansAndDishes(restaurant);
}

// Returns when the scene's first picture has been shown, so a caller that times it measures
// loading, first step and drawing together.
void Show(int scene) {
    Scenes::Enter(scene);
    while (Scenes::IsLoading()) Scenes::Step();
    Stage::Step(kFrame);
    Window::Draw();
    Window::Show();
}

// At its busiest: guests wait, every plate is full and every pan on the fire.
void OpenBusyKitchen(const Restaurant& restaurant) {
    ChooseLastLevel(restaurant);
    // Has to follow ChooseLastLevel, which resets GameSetting.
    GameSetting.isFinish = 1;  // nothing is forbidden
    Show(restaurant.KitchenScene());
    // Fetched after Show, since entering the scene is what puts this restaurant's kitchen there.
    Kitchen& kitchen = *Kitchen::instance;
    if (KitchenTeacher* lesson = kitchen.Lesson()) lesson->Skip();
    // About 840 steps, run without drawing, give the guests time to come.
    for (float passed = 0; passed < 14; passed += kFrame) Stage::Step(kFrame);
    for (Place* place : kitchen.AllPlaces()) {
        // What already holds food is left alone.
        if (place->Holds() != 0) continue;
        const Foods all = kitchen.plan.Reaching(place->row.name);
        // Starts with everything that can reach this place, and narrows to a dish of tonight if
        // one can be made from that. When several fit, the last in the menu wins.
        Foods foods = all;
        for (const Dish& dish : kitchen.menu.dishes)
            if (dish.IsOnTonight() && HasAll(all, dish.madeOf)) foods = dish.madeOf;
        place->Put(foods, {});
    }
}

// Drawn and undrawn runs share this loop, so the difference between the two figures is the price
// of drawing.
void BusyKitchen(benchmark::State& state) {
    constexpr int kFrames = 600;
    const Restaurant& restaurant = Restaurants.at(static_cast<std::size_t>(state.range(0)));
    const bool isDrawn = state.range(1) != 0;
    state.SetLabel(std::string(restaurant.place));
    Preferences::Open(":memory:");
    Window::Open({.isSeen = false});
    int frame = 0;
    for (auto _ : state) {
        // Frame 0 opens the kitchen before anything is stepped, and with 1200 iterations frame 600
        // opens it anew. Without that the second round would measure food long burnt. The clock is
        // stopped meanwhile.
        if (frame++ % kFrames == 0) {
            state.PauseTiming();
            OpenBusyKitchen(restaurant);
            state.ResumeTiming();
        }
        Stage::Step(kFrame);
        if (!isDrawn) continue;
        Window::Draw();
        Window::Show();
    }
    state.counters["guests"] = static_cast<double>(GameManage::instance->_List_Player.size());
    // A level that has ended would give figures that are too good, so the run is marked as failed
    // instead.
    if (GameSetting._gameState != LevelRun::isPlaying) state.SkipWithError("the kitchen stands still");
    Stage::Clear();
    Window::Close();
    Preferences::Close();
}
// Whole rounds of ten seconds, from the raw food to the smoke.
BENCHMARK(BusyKitchen)
    ->ArgNames({"kitchen", "drawn"})
    ->ArgsProduct({benchmark::CreateDenseRange(0, 8, 1), {0, 1}})
    ->Iterations(1200)
    ->Unit(benchmark::kMicrosecond);

// From the first screen to the kitchen's first picture, with its sheets read from the disk.
void EnterKitchen(benchmark::State& state) {
    const Restaurant& restaurant = Restaurants.at(static_cast<std::size_t>(state.range(0)));
    state.SetLabel(std::string(restaurant.place));
    Preferences::Open(":memory:");
    Window::Open({.isSeen = false});
    for (auto _ : state) {
        state.PauseTiming();
        // Going back to the first screen makes each turn a real change of scene; this and the
        // choice of level aren't timed.
        Show(kBootScene);
        ChooseLastLevel(restaurant);
        state.ResumeTiming();
        Show(restaurant.KitchenScene());
    }
    // Read before the scene is cleared and the window closed, while the kitchen's pictures are
    // still held.
    state.counters["picture MB"] = static_cast<double>(Pictures::TextureBytes()) / 1e6;
    Stage::Clear();
    Window::Close();
    Preferences::Close();
}
BENCHMARK(EnterKitchen)->ArgName("kitchen")->DenseRange(0, 8)->Iterations(5)->Unit(benchmark::kMillisecond);

// From a cold start to the first picture; entering again, with everything loaded; and what the process holds then.
void FirstPicture(benchmark::State& state) {
    // Opening is part of what is timed, closing isn't. Each turn closes everything it opened, so
    // that the next one starts cold again.
    for (auto _ : state) {
        Pictures::Open(Files::Assets());
        Window::Open({.isSeen = false});
        Show(kBootScene);
        state.PauseTiming();
        Stage::Clear();
        Window::Close();
        Pictures::Close();
        state.ResumeTiming();
    }
}
BENCHMARK(FirstPicture)->Unit(benchmark::kMillisecond);

void EnterScene(benchmark::State& state) {
    Pictures::Open(Files::Assets());
    Window::Open({.isSeen = false});
    for (auto _ : state) Show(kBootScene);
    // The second number of statm is the resident size in pages; ignore skips the first one. It is
    // read here because the scene, window and pictures are still open.
    std::ifstream("/proc/self/statm").ignore(64, ' ') >> state.counters["MB"].value;
    // Pages of 4096 bytes, told in millions of bytes: 25000 pages become 102.4.
    state.counters["MB"].value *= 4096.0 / 1e6;
    Stage::Clear();
    Window::Close();
    Pictures::Close();
}
BENCHMARK(EnterScene)->Unit(benchmark::kMillisecond);
}  // namespace

int main(int count, char** words) {
    // Takes the library's own flags out of `words` and lowers `count`, so what is left in words[1]
    // is the folder of the assets. That folder must be set before Pictures opens it.
    benchmark::Initialize(&count, words);
    if (count > 1) Files::SetAssets(words[1]);
    RegisterEverything();
    Pictures::Open(Files::Assets());
    benchmark::RunSpecifiedBenchmarks();
    return 0;
}
