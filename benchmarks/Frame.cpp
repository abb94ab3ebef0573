// How long a frame takes: the yardstick is a scene of 500 objects, 300 of them pictures, with 60 running tweens and 40
// timers; the second one adds 12 walking figures. Times are for one frame, on one core.
#include <benchmark/benchmark.h>

#include <fstream>

#include "core/rules/Restaurants.h"
#include "core/state/GameSetting.h"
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
#include "engine/touch/Touch.h"
#include "numbers/LevelReader.h"
#include "scenes/Everything.h"

namespace {
constexpr float kFrame = 1.0f / 60;

class Ticker final : public Component {
public:
    void OnStart() override { Every(0.1f, 0.5f, &Ticker::Tick); }
    void Tick() { ++ticks_; }

private:
    int ticks_ = 0;
};

void BuildYardstick(int walkers) {
    constexpr const char* kPictures[] = {"parts/coin", "parts/bun-top", "parts/tomato", "parts/plate", "parts/heart"};
    Stage::Build([&](Object& scene) {
        Object& canvas = scene.AddChild("Canvas");
        int pictures = 0;
        for (int group = 0; group < 50; ++group) {
            Object& tray = canvas.AddChild("Tray" + std::to_string(group));
            tray.position = {static_cast<float>(group % 10) * 126 - 567, static_cast<float>(group / 10) * 140 - 280};
            for (int i = 0; i < 9; ++i) {
                Object& thing = tray.AddChild("Thing" + std::to_string(i));
                thing.position = {static_cast<float>(i % 3) * 34 - 34, static_cast<float>(i / 3) * 34 - 34};
                if (pictures >= 300 || i >= 6) continue;
                thing.Add<Image>().ShowNative(kPictures[++pictures % 5]);
            }
        }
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
        Object& thing = canvas["Tray" + std::to_string(i % 50)]["Thing" + std::to_string(1 + i / 50)];
        if (i % 2) Tween::Scale(thing, 1.1f, 0.6f).Forever(true);
        else Tween::MoveBy(thing, {0, 8}, 0.6f).Forever(true);
    }
}

void Logic(benchmark::State& state) {
    BuildYardstick(static_cast<int>(state.range(0)));
    for (auto _ : state) Stage::Step(kFrame);
    Stage::Clear();
}
BENCHMARK(Logic)->ArgName("walkers")->Arg(0)->Arg(12)->Unit(benchmark::kMicrosecond);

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

// The burger kitchen at its busiest: four guests wait, and every pan is on the fire.
void OpenBusyKitchen() {
    constexpr int kLevel = 15;
    GameSetting = {};
    GameSetting.Num_Levels = kLevel;
    GameSetting.Num_Class = 3;
    LevelReader::LoadInfoGameplay(kLevel);
    Scenes::Enter(RestaurantOfLevel(kLevel).KitchenScene());
    while (Scenes::IsLoading()) Scenes::Step();
    const auto tap = [](const char* name) {
        const Object* button = Stage::Find(name);
        if (!button) return;
        Touches::Press(1, button->CanvasPosition());
        Touches::Release(1, button->CanvasPosition());
    };
    for (float passed = 0; passed < 18; passed += kFrame) Stage::Step(kFrame);
    for (int i = 0; i < 4; ++i) tap("BtnMeat");
    for (int i = 0; i < 4; ++i) tap("BtnBun");
}

void BusyKitchen(benchmark::State& state) {
    constexpr int kFrames = 600;
    const bool isDrawn = state.range(0) != 0;
    Preferences::Open(":memory:");
    for (const char* lesson :
         {"TutorialDay1", "TutorialTimeBar", "TutorialCombo", "TutorialRushHour", "TutorialBaconCheese",
          "TutorialTimer", "TutorialTomato", "TutorialBurn", "TutorialTrash", "TutorialCustomer"})
        Preferences::SetInt(lesson, 1);
    Window::Open({.isSeen = false});
    int frame = 0;
    for (auto _ : state) {
        if (frame++ % kFrames == 0) {
            state.PauseTiming();
            OpenBusyKitchen();
            state.ResumeTiming();
        }
        Stage::Step(kFrame);
        if (!isDrawn) continue;
        Window::Draw();
        Window::Show();
    }
    Stage::Clear();
    Window::Close();
    Preferences::Close();
}
BENCHMARK(BusyKitchen)->ArgName("drawn")->Arg(0)->Arg(1)->Unit(benchmark::kMicrosecond);

// From a cold start to the first picture; entering again, with everything loaded; and what the process holds then.
void FirstPicture(benchmark::State& state) {
    for (auto _ : state) {
        Pictures::Open(Files::Assets());
        Window::Open({.isSeen = false});
        Scenes::Enter(kBootScene);
        while (Scenes::IsLoading()) Scenes::Step();
        Stage::Step(kFrame);
        Window::Draw();
        Window::Show();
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
    for (auto _ : state) {
        Scenes::Enter(kBootScene);
        while (Scenes::IsLoading()) Scenes::Step();
        Stage::Step(kFrame);
        Window::Draw();
        Window::Show();
    }
    std::ifstream("/proc/self/statm").ignore(64, ' ') >> state.counters["MB"].value;
    state.counters["MB"].value *= 4096.0 / 1e6;
    Stage::Clear();
    Window::Close();
    Pictures::Close();
}
BENCHMARK(EnterScene)->Unit(benchmark::kMillisecond);
}  // namespace

int main(int count, char** words) {
    benchmark::Initialize(&count, words);
    if (count > 1) Files::SetAssets(words[1]);
    RegisterEverything();
    Pictures::Open(Files::Assets());
    benchmark::RunSpecifiedBenchmarks();
    return 0;
}
