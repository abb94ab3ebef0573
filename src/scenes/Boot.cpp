#include "scenes/Boot.h"

#include "boot/EasyDownloaderExample.h"
#include "core/sound/BackgroudMusic.h"
#include "core/sound/Loudness.h"
#include "engine/sound/Sounds.h"
#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "engine/time/Task.h"
#include "engine/time/Tween.h"

namespace {
// A layer drifts to and fro by a measure of its own, so that the street has depth.
void Drift(Object& layer, Vec2 way, float seconds) {
    Tween::Move(layer, layer.position + way, seconds).As(Ease::InOutSine).Forever(true);
}

class Title final : public Component {
public:
    void OnStart() override { DropIn(); }

private:
    // The letters fall one after the other, each landing with a plop of its own and making its neighbours hop.
    Task DropIn() {
        const auto letters = object.Numbered("Letter");
        for (const auto& [i, letter] : letters) letter.get().scale = {};
        co_await Seconds(0.4f);
        for (const auto& [i, letter] : letters) {
            Land(letter, i);
            co_await Seconds(0.09f);
        }
        co_await Seconds(1.2f);
        Wave();
    }

    void Land(Object& letter, int number) {
        const Vec2 place = letter.position;
        letter.position = place + Vec2{0, 260};
        letter.scale = {0.8f, 1.25f};
        Tween::Move(letter, place, 0.28f).As(Ease::InQuad).Then([this, &letter, number] {
            Sounds::Play("letter-" + std::to_string(number + 1), 0.6f * Loudness::volumSound);
            Tween::Scales(letter,
                          {{{1.25f, 0.75f}, 0.07f}, {{0.9f, 1.12f}, 0.12f}, {{1.04f, 0.97f}, 0.1f}, {{1, 1}, 0.1f}},
                          Clock::Game);
            if (number > 0) Hop(object["Letter" + std::to_string(number - 1)], 5);
        });
    }

    static void Hop(Object& letter, float high) {
        const Vec2 place = letter.position;
        Tween::MoveY(letter, place.y + high, 0.1f).Then([&letter, place] {
            Tween::MoveY(letter, place.y, 0.16f).As(Ease::OutBounce);
        });
    }

    // Now and then a wave runs through the finished name.
    Task Wave() {
        for (;;) {
            for (const auto& [i, letter] : object.Numbered("Letter")) {
                Hop(letter, 14);
                co_await Seconds(0.07f);
            }
            co_await Seconds(5);
        }
    }
};
}  // namespace

void Boot(Object& canvas) {
    Drift(canvas["Clouds"], {46, 0}, 26);
    Drift(canvas["Balloon"], {-30, 26}, 9);
    Drift(canvas["Far"], {10, 0}, 18);
    Drift(canvas["Front"], {-8, 0}, 18);
    canvas["Title"].Add<Title>();
    PlayOwnMusic(canvas, "music/boot");

    auto& start = canvas.AddChild("Start").Add<EasyDownloaderExample>();
    Object& bar = canvas["Loading"];
    start.stepsBack = {bar, canvas["Greeter"]};  // the chef himself holds the terms
    start.process = bar["Fill"];
    start.processtxt = bar["Percent"].Get<Text>();
    start.loadingTxt = bar["Tip"].Get<Text>();
}
