#include "ui/effects/Hover.h"

#include <algorithm>
#include <vector>

#include "core/screen/GameSupportUI.h"
#include "engine/stage/Graphic.h"
#include "engine/stage/Object.h"
#include "engine/touch/Button.h"

namespace {
constexpr float kLargest = 420;  // units: what is wider than any button is a popup's shade, or the popup itself

struct Tinted {
    Ref<Graphic> part;
    Colour before, now;
};
std::vector<Tinted> tinted;

bool IsSmall(const Object& thing) {
    return (!thing.Picture() || thing.rect.width <= kLargest) &&
           std::ranges::all_of(thing.Everything(), [](const auto& part) { return IsSmall(*part); });
}

std::uint8_t Part(int channel, int of) { return static_cast<std::uint8_t>(channel * of / 255); }

void Tint(const Object& thing, Colour tint) {
    if (Graphic* part = thing.Picture()) {
        const Colour was = part->colour;
        part->colour = {Part(was.r, tint.r), Part(was.g, tint.g), Part(was.b, tint.b), was.a};
        tinted.push_back({*part, was, part->colour});
    }
    for (const auto& child : thing.Everything()) Tint(*child, tint);
}
}  // namespace

// A part that has got another colour meanwhile keeps it.
void Hover::Answer(Object* pointedAt) {
    for (const Tinted& one : std::exchange(tinted, {}))
        if (one.part && one.part->colour == one.now) one.part->colour = one.before;
    if (!pointedAt || !IsSmall(*pointedAt)) return;
    const Button* button = pointedAt->Get<Button>();
    if (!button || button->interactable) Tint(*pointedAt, GameSupportUI::HexToColor("E0E0E0"));
}
