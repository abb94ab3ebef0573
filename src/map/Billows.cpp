/*
 * Builds a bank of clouds that swell up at an edge of the window, then carries it to the opposite
 * place, where it has shrunk away and is destroyed.
 */
#include "map/Billows.h"

#include "engine/picture/Image.h"
#include "engine/time/Tween.h"

namespace {
constexpr float kSwells = 0.14f;

struct Billow {
    Vec2 at;  // the cloud's place; far clouds stand above near ones
    // A negative width mirrors the picture.
    Vec2 size;
};
constexpr Billow kBillows[] = {
    {{-10, 380}, {1.15f, 1.15f}}, {{28, 290}, {-1.05f, 1.05f}}, {{-30, 190}, {1.2f, 1.2f}},
    {{24, 95}, {-1, 1}},          {{-16, 0}, {1.25f, 1.25f}},   {{30, -100}, {-1.05f, 1.05f}},
    {{-26, -195}, {1.2f, 1.2f}},  {{18, -290}, {-1.1f, 1.1f}},  {{-8, -385}, {1.3f, 1.3f}}};
}  // namespace

Object& Billows::Gather(Object& window, float edge, Colour light) {
    Object& bank = window.AddChild("Billows");
    bank.position.x = edge;
    for (const Billow& one : kBillows) {
        Object& billow = bank.AddChild();
        billow.position = one.at;
        billow.scale = {};
        auto& puff = billow.Add<Image>();
        puff.ShowNative("map/parts/puff");
        puff.colour = light;
        Tween::Scale(billow, one.size, kSwells).Real();
    }
    return bank;
}

void Billows::GoBy(Object& bank, Colour light, float seconds) {
    bank.ToFront();
    // From x 500 the bank goes to -500, so one that stands at 0 wouldn't move.
    Tween::MoveX(bank, -bank.position.x, seconds).As(Ease::InOutCubic).Real().Then([&bank] { bank.Destroy(); });
    for (const auto& billow : bank.Everything()) {
        Tween::Tint(*billow, light, seconds).Real();
        // The shrinking takes the last 0.14 seconds: in a move of 1 second it starts at 0.86. So
        // seconds should be no less than kSwells.
        Tween::Wait(*billow, seconds - kSwells).Real().Then([&billow = *billow] {
            Tween::Scale(billow, 0, kSwells).As(Ease::InQuad).Real();
        });
    }
}
