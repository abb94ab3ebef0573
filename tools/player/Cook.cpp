/*
 * Turns passing time into taps while a level is in play. Work lets a wait run down; then a pending
 * second tap goes first, and otherwise Best asks the recipes and falls back on coins. The chosen
 * thing may first be looked at, or be swapped by a slip, before Tap presses and releases at the
 * point where the hand aims. Each of these ways sets the next wait.
 */
#include "Cook.h"

#include "Finger.h"
#include "Hand.h"
#include "Wishes.h"
#include "core/state/GameSetting.h"
#include "core/state/GoalTypes.h"
#include "engine/store/Chance.h"
#include "engine/touch/Touch.h"
#include "level/GameManage.h"
#include "level/LevelState.h"

namespace {
constexpr int kFinger = 1;
constexpr float kSecondTap = 0.2f;
constexpr float kGlance = 0.1f;  // until an idle player looks again

bool Happens(float chance) { return Chance::Range(0.0f, 1.0f) < chance; }
}  // namespace

// A form of 0 gives 0.8 of the skill's reaction and 1 gives 1.25: an average 0.5 seconds becomes
// 0.4 to 0.625.
Cook::Cook(const Skill& skill, float form, Hand& hand)
    : skill_(skill), hand_(hand), recipes_(*Kitchen::instance), reaction_(skill.reaction * (0.8f + 0.45f * form)) {}

void Cook::Work(float seconds) {
    if (!LevelState::IsInPlay()) return;
    wait_ -= seconds;
    if (wait_ > 0) return;

    if (again_) {
        Tap(*again_);
        again_ = nullptr;
        wait_ = reaction_;
        return;
    }
    Object* thing = Best();
    if (!thing) {
        idle += kGlance;
        if (WishesAtCounter().empty()) alone += kGlance;
        wait_ = kGlance;
        return;
    }
    if (LooksFirst(*thing)) return;
    // No slip while a second tap is pending, or the two taps would meet different things.
    if (!again_ && Happens(skill_.slips)) thing = recipes_.Anything();
    Tap(*thing);
    wait_ = again_ ? kSecondTap : reaction_ * Chance::Range(0.75f, 1.25f) * (Happens(skill_.dreams) ? 3.0f : 1.0f);
}

Object* Cook::Best() {
    const auto* goal = GameSetting.Goal();
    const bool mayBin = !GameSetting.endsWithMishap && !(goal && goal->Has(GameSupport::NO_TRASH));
    const Recipes::Tap best = recipes_.Best(WishesAtCounter(), mayBin);
    if (best.isTwice) again_ = best.thing;
    if (best.thing) return best.thing;
    for (const Ref<Object>& tip : GameManage::instance->door.coins)
        if (tip->IsShown()) return tip.Get();
    return nullptr;
}

// A beginner looks at a thing before tapping it for the first time. Coins explain themselves.
bool Cook::LooksFirst(const Object& thing) {
    const bool isCoin = std::ranges::count(GameManage::instance->door.coins, &thing, &Ref<Object>::Get) > 0;
    // The insertion comes last, so coins and players who never look leave known_ untouched.
    if (skill_.looks == 0 || isCoin || !known_.insert(&thing).second) return false;
    wait_ = skill_.looks;
    // After the look Best chooses afresh, so a second tap planned now would be out of date.
    again_ = nullptr;
    return true;
}

void Cook::Tap(Object& thing) {
    const Object* target = TouchablePartOf(thing);
    if (!target) return;
    const Vec2 middle = MiddleOf(*target);
    ++taps;
    // Only counted: the tap is still made, and whatever lies on top gets it.
    if (!IsWithin(Touches::Topmost(middle), thing)) ++covered;
    const Vec2 at = hand_.Aim(middle);
    Touches::Press(kFinger, at);
    Touches::Release(kFinger, at);
}
