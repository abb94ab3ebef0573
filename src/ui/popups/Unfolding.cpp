/*
 * Lets the parts of a panel grow to their usual size, one after another from the top down. Begin
 * ends an earlier run, waits, sorts the parts by height and gives each to Raise with a longer
 * delay.
 */
#include "ui/popups/Unfolding.h"

#include <algorithm>

#include "engine/stage/Object.h"

namespace {
constexpr float kFirst = 0.14f;
constexpr float kNext = 0.06f;
constexpr float kTogether = 0.24f;  // seconds for all parts together, however many there are
constexpr float kGrows = 0.3f;
constexpr float kFromSize = 0.74f;

bool IsLeftAlone(const Object& part) {
    return part.name.empty() || !part.IsShown() || part.scale == Vec2{} || Tween::IsRunning(part, Tween::Size);
}
}  // namespace

// The parts come up a moment later, once the popup has filled in what it shows.
void Unfolding::Begin(Object& panel) {
    // Parts still growing from an earlier opening have to end first, or IsLeftAlone would pass
    // them over.
    for (Tween& before : running_) before.Finish();
    running_.clear();
    Tween::Wait(panel, 0).Real().Then([this, &panel] {
        std::vector<Object*> parts;
        for (const auto& part : panel.Everything())
            if (!IsLeftAlone(*part)) parts.push_back(part.get());
        std::ranges::stable_sort(parts, std::greater(), [](const Object* part) { return part->position.y; });
        // Up to 4 parts start 0.06 seconds apart, 8 parts 0.03. The max keeps an empty panel from
        // a division by zero.
        const float step = std::min(kNext, kTogether / static_cast<float>(std::max<std::size_t>(parts.size(), 1)));
        float wait = kFirst;
        for (Object* part : parts) {
            Raise(*part, wait);
            wait += step;
        }
    });
}

void Unfolding::Raise(Object& part, float wait) {
    const Vec2 usual = part.scale;
    part.scale = usual * kFromSize;
    running_.push_back(Tween::Scale(part, usual, kGrows).As(Ease::OutBack).Delay(wait).Real());
}
