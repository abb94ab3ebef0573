#include "kitchens/common/Badges.h"

#include "engine/picture/Image.h"
#include "engine/stage/Object.h"
#include "engine/time/Tween.h"
#include "ui/effects/Bursts.h"
#include "ui/effects/Motions.h"

namespace {
constexpr float kSize = 36;

// Puts a badge into the lower left corner of the place's box, where it covers neither food nor clock. Null: the place
// has this badge already.
Object* Pin(Object& place, const char* name, const char* picture) {
    if (place.Child(name)) return nullptr;
    const Object& box = place["Tap"];
    Object& badge = place.AddChild(name);
    badge.position = box.position + Vec2{box.rect.left + kSize / 2, box.rect.bottom + kSize / 2};
    badge.rect = Rect::Around({}, {kSize, kSize});
    badge.Add<Image>(picture).catchesTouch = false;
    return &badge;
}
}  // namespace

void Badges::NoBurning(Object& pan, bool pops) {
    if (Object* badge = Pin(pan, "NoBurn", "interface/icons/no-burn"); badge && pops) badge->Add<NotFireAnimation>();
}

// The badge goes after a moment, as the plates are for food. The coin above the kitchen says the same all evening.
void Badges::DoubleCoins(Object& plate) {
    constexpr float kIsSeen = 3;
    if (Object* badge = Pin(plate, "Double", "interface/icons/double-coins"))
        Tween::Scale(*badge, 0, 0.3f).As(Ease::InBack).Delay(kIsSeen);
}

Task NotFireAnimation::StartAnimation() {
    object.scale = {};
    co_await EndOfFrame();
    object.scale = {0.8f, 0.8f};
    object.AddChild("Stars").Add<Particles>(Bursts::kStars).clock = Clock::Real;
    Tween::Scales(object, {{{1.1f, 1.1f}, 0.5f}, {{0.9f, 0.9f}, 0.5f}, {{1, 1}, 0.2f}}, Clock::Real);
}
