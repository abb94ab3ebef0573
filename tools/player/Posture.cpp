#include "Posture.h"

#include <fmt/format.h>

#include <cmath>

#include "core/state/GameSetting.h"
#include "engine/stage/Stage.h"
#include "engine/time/Tween.h"
#include "engine/touch/Button.h"
#include "kitchens/common/Place.h"
#include "kitchens/common/Tray.h"
#include "level/CountTimeOrder.h"
#include "ui/effects/AnimationButton.h"

namespace {
bool IsSame(const Posture::Pose& one, const Posture::Pose& other) {
    constexpr float kAskew = 0.3f;  // degrees
    constexpr float kSwollen = 0.01f;
    return std::abs(one.turn - other.turn) < kAskew && std::abs(one.scale.x - other.scale.x) < kSwollen &&
           std::abs(one.scale.y - other.scale.y) < kSwollen;
}

std::string Text(const Posture::Pose& pose) {
    return fmt::format("{:.1f} degrees and {:.2f} x {:.2f} times as large", pose.turn, pose.scale.x, pose.scale.y);
}

// Whether the thing can be seen. What waits beside the screen, or has shrunk to nothing, may stand as it likes.
bool IsSeen(const Object& thing) {
    const Vec2 at = thing.CanvasPosition();
    return thing.scale.x != 0 && thing.scale.y != 0 && std::abs(at.x) < Canvas::width / 2 &&
           std::abs(at.y) < Canvas::kHeight / 2;
}

// Whether the thing has to come back to its pose. All that a finger is meant for has to, and the orders. People, and
// windows with their shows, move as they like.
bool HasHome(const Object& thing) {
    const bool isOnStation = thing.name == "Food" || thing.name == "Full" || thing.name == "Clock";
    return thing.Get<Button>() || thing.Get<Tray>() || thing.Get<Place>() || thing.Get<CountTimeOrder>() ||
           (isOnStation && thing.GetAbove<Place>());
}

template <class Each>
void ForAllShown(const Object& top, const Each& each) {
    for (const auto& child : top.Everything()) {
        if (!child->IsActive()) continue;
        if (!child->name.empty()) each(*child);
        ForAllShown(*child, each);
    }
}

std::string PathOf(const Object& thing) {
    std::string path = thing.name;
    for (const Object* above = thing.Parent(); above && above->Parent() && above->Parent()->Parent();
         above = above->Parent())
        if (!above->name.empty()) path.insert(0, above->name + "/");
    return path;
}
}  // namespace

void Posture::Look(const Complain& complain) {
    if (std::exchange(scene_, &Stage::Scene()) != &Stage::Scene()) stands_.clear();
    ForAllShown(Stage::Scene(), [&](const Object& thing) {
        Stand& stand = stands_[&thing];
        if (stand.thing.Get() != &thing) stand = {.thing = thing, .hasHome = HasHome(thing)};
        const auto* button = thing.Get<AnimationButton>();
        if (!stand.hasHome || (button && button->isTap)) return;
        // While the player decorates the view comes nearer, and the stations grow with the room.
        if (GameSetting.isDecorate && !thing.Get<Button>()) return;
        const Pose now{thing.turn, thing.scale * (button ? 1 / button->Rest() : 1)};
        const bool rests = std::exchange(stand.last, now) == now && IsSeen(thing);
        if (!rests || stand.isTold || (stand.home && IsSame(now, *stand.home))) return;
        if (Tween::IsRunning(thing, Tween::Angle | Tween::Size)) return;
        if (!stand.home) {
            stand.home = now;
            return;
        }
        stand.isTold = true;
        complain(PathOf(thing) + " stands askew", fmt::format("{} instead of {}", Text(now), Text(*stand.home)));
    });
}
