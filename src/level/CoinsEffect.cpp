/*
 * Drops a coin on the counter whenever the tip is shown, and pays it out once. A tap, the timer or
 * the news that counting begins all end in Take, which moves the amount out of bonus, sends it to
 * the evening's earnings and tells the Door that the place is free. The Door reads bonus to see
 * whether a place is taken, so it has to be set before the coin is shown.
 */
#include "level/CoinsEffect.h"

#include <fmt/format.h>

#include <algorithm>
#include <utility>

#include "core/screen/Layer.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "engine/sound/HeardFrom.h"
#include "engine/stage/Template.h"
#include "engine/text/Text.h"
#include "engine/time/Tween.h"
#include "level/BonusController.h"
#include "level/Door.h"
#include "level/LessonRules.h"
#include "level/LevelNews.h"
#include "level/LevelState.h"
#include "level/StarEffect.h"
#include "level/Tonight.h"

void CoinsEffect::OnCreate() {
    // Drop moves the object, so its resting place is noted once, before the first fall.
    rest_ = object.position;
    LevelNews::Counting.Listen(*this, [this] {
        if (bonus > 0) Take();
    });
}

void CoinsEffect::OnEnable() {
    Drop();
    After(1, &CoinsEffect::DestroyCoins);
}

// The tip jumps out of the customer's hand, and settles on the counter.
void CoinsEffect::Drop() {
    constexpr float kHand = 50, kLands = 0.16f;
    object.position = rest_ + Vec2{0, kHand};
    object.scale = {0.4f, 0.4f};
    Tween::MoveY(object, rest_.y, 0.45f).As(Ease::OutBounce);
    Tween::Scale(object, 1, 0.2f).As(Ease::OutBack);
    After(kLands, [this] {
        const HeardFrom counter(object.CanvasPosition().x);
        SoundManager::Play("coin_drop");
    });
    fell_ = Time::now;
}

bool CoinsEffect::Rings() const {
    constexpr double kRings = 0.4;
    // A coin that never fell has -1 here and counts as silent.
    return Time::now - fell_ < kRings;
}

void CoinsEffect::OnPress(const Touch&) {
    if (GameSetting.state != LevelState::Playing) return;
    // A tip that reaches the bar while its coin still rings on the counter makes no second sound.
    const auto rings = [](const Ref<Object>& coin) { return coin->Get<CoinsEffect>()->Rings(); };
    // The tapped coin is among those asked, so a tap within 0.4 seconds of its own fall is silent
    // too.
    if (std::ranges::none_of(object.GetAbove<Door>()->coins, rings)) SoundManager::Sound_cash();
    Take();
}

void CoinsEffect::DestroyCoins() {
    // While a lesson keeps the tips or play is halted, the coin asks again every second instead of
    // paying.
    if (!LessonRules::Any(&LessonRules::KeepsTips) && GameSetting.state == LevelState::Playing) return Take();
    Cancel(&CoinsEffect::DestroyCoins);
    After(1, &CoinsEffect::DestroyCoins);
}

void CoinsEffect::Take() {
    Cancel(&CoinsEffect::DestroyCoins);
    // Emptied first: a second call for the same tip finds nothing to pay, and TakeTip at the end
    // sees a counter without this coin.
    const int coins = std::exchange(bonus, 0);
    Tonight::Count(&LevelRun::numTip, coins);
    StarEffect::FlyCoins(object.CanvasPosition(), coins);
    Tonight::Earn(coins);

    constexpr Vec2 kCounterEdge{0, -8};
    if (const Template* drawn = Template::Find("Prefab/Bonus")) {
        Object& label = drawn->Copy(*object.Parent(), rest_ + kCounterEdge);
        label.drawOrder = Layer::OnItsWay;
        label.Get<BonusController>()->textCoin->Show(fmt::format("+{}", coins));
    }

    object.Hide();
    object.GetAbove<Door>()->TakeTip(id);
}
