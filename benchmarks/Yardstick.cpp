/*
 * Builds a fixed scene whose cost can be compared between runs: a grid of pictures, with timers
 * and endless tweens on some of them, and as many walking figures as asked for. Objects are made
 * inside the Stage's build step, and the tweens are attached afterwards to things found again by
 * name.
 */
#include "Yardstick.h"

#include "engine/picture/Figure.h"
#include "engine/picture/Image.h"
#include "engine/stage/Drawing.h"
#include "engine/stage/Object.h"
#include "engine/stage/Stage.h"
#include "engine/time/Tween.h"

namespace {
class Ticker final : public Component {
public:
    void OnStart() override { Every(0.1f, 0.5f, &Ticker::Tick); }
    void Tick() { ++ticks_; }

private:
    int ticks_ = 0;
};
}  // namespace

void BuildYardstick(int walkers) {
    constexpr const char* kPictures[] = {"parts/coin", "parts/star", "parts/gem", "parts/coins", "parts/heart"};
    Stage::Build([&](Object& scene) {
        Object& canvas = scene.AddChild("Canvas");
        int pictures = 0;
        for (int group = 0; group < 50; ++group) {
            Object& tray = canvas.AddChild("Tray" + std::to_string(group));
            // Trays lie evenly about the middle, x from -567 to 567 and y from -280 to 280.
            tray.position = {static_cast<float>(group % 10) * 126 - 567, static_cast<float>(group / 10) * 140 - 280};
            for (int i = 0; i < 9; ++i) {
                Object& thing = tray.AddChild("Thing" + std::to_string(i));
                thing.position = {static_cast<float>(i % 3) * 34 - 34, static_cast<float>(i / 3) * 34 - 34};
                // Both limits are reached together: 50 trays with six pictures each.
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
        // i / 50 is 0 for the first fifty and 1 for the last ten, which choose Thing1 and Thing2.
        Object& thing = canvas["Tray" + std::to_string(i % 50)]["Thing" + std::to_string(1 + i / 50)];
        if (i % 2) Tween::Scale(thing, 1.1f, 0.6f).Forever(true);
        else Tween::MoveBy(thing, {0, 8}, 0.6f).Forever(true);
    }
}
