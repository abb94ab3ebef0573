#include "map/Billows.h"

#include "engine/picture/Image.h"
#include "engine/time/Tween.h"

namespace {
constexpr float kSwells = 0.14f;

struct Billow {
    Vec2 at;  // from the far ones above to the near ones below
    Vec2 size;
};
constexpr Billow kBillows[] = {
    {{-10, 380}, {1.15f, 1.15f}}, {{28, 290}, {-1.05f, 1.05f}}, {{-30, 190}, {1.2f, 1.2f}},
    {{24, 95}, {-1, 1}},          {{-16, 0}, {1.25f, 1.25f}},   {{30, -100}, {-1.05f, 1.05f}},
    {{-26, -195}, {1.2f, 1.2f}},  {{18, -290}, {-1.1f, 1.1f}},  {{-8, -385}, {1.3f, 1.3f}}};
}  // namespace

void Billows::GoBy(Object& window, float from, float seconds) {
    Object& bank = window.AddChild("Billows");
    bank.position.x = from;
    Tween::MoveX(bank, -from, seconds).As(Ease::InOutCubic).Real().Then([&bank] { bank.Destroy(); });
    for (const Billow& one : kBillows) {
        Object& billow = bank.AddChild();
        billow.position = one.at;
        billow.scale = {};
        billow.Add<Image>().ShowNative("map/parts/puff");
        Tween::Scales(billow, {{one.size, kSwells}, {one.size, seconds - 2 * kSwells}, {{}, kSwells, Ease::InQuad}},
                      Clock::Real);
    }
}
