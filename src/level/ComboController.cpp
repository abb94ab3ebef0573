/*
 * Shows the sign for a combo, chooses its reward by the combo's number and holds the coins until
 * they are paid. The number has to be set while the sign is hidden, since OnEnable reads it. The
 * coins leave by one of two ways, when the sign has shrunk or when counting begins, and both go
 * through Pay, which empties numberCoins. A longer combo empties it earlier through TakeBack.
 */
#include "level/ComboController.h"

#include <fmt/format.h>

#include <cmath>

#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "engine/picture/Particles.h"
#include "engine/sound/HeardFrom.h"
#include "engine/text/Text.h"
#include "engine/time/Tween.h"
#include "level/LevelNews.h"
#include "level/StarEffect.h"
#include "level/Tonight.h"
#include "ui/effects/Bursts.h"

namespace {
struct Reward {
    // Points at a field of the economy, so the amount is read from GameSetting when the sign
    // appears.
    int Economy::*coins;
    const char* sound;  // each combo rings higher than the one before
    COMBO_TYPE type;
};
// Sorted by combo, since OnEnable takes entry numberCombo - 3: a combo of 4 finds entry 1.
constexpr Reward kRewards[] = {{&Economy::rewardCombo3, "comboX3", COMBO_TYPE::COMBO_3},
                               {&Economy::rewardCombo4, "comboX4", COMBO_TYPE::COMBO_4},
                               {&Economy::rewardCombo5, "comboX5", COMBO_TYPE::COMBO_5}};
constexpr Vec2 kBetweenGuests{116, 114};  // above the sign that says "closed"
constexpr float kSize = 0.8f;             // the cheer fits between two heads
constexpr float kLeaving = 0.25f;
}  // namespace

void ComboController::OnCreate() {
    LevelNews::Counting.Listen(*this, [this] { Pay(); });
}

void ComboController::OnEnable() {
    textCombo->Show(fmt::format("x{}", numberCombo));
    for (int number = 3; number <= 5; ++number)
        if (Object* burst = conbo->Child(fmt::format("idle{}", number))) burst->Show(number == numberCombo);
    // Other numbers would read outside the table. numberCoins keeps its 0, so such a sign pays
    // nothing.
    if (numberCombo < 3 || numberCombo > 5) return textCoin->Show("");
    const Reward& reward = kRewards[numberCombo - 3];
    numberCoins = GameSetting.*reward.coins;
    textCoin->Show(fmt::format("+{}", numberCoins));
    Tonight::CountCombo(reward.type);
    const HeardFrom guest(object.CanvasPosition().x);
    SoundManager::Play(reward.sound, numberCombo);  // a dish between two cheers sounds like a pat, ever higher
}

void ComboController::OnStart() {
    object.SetIndex(0);  // no star of the cheer hides the face of a glad guest
    // Moves the sign towards the middle: a guest at x = 200 has it at 84, one at -200 at -84.
    object.position += Vec2{std::copysign(kBetweenGuests.x, -object.position.x), kBetweenGuests.y};
    object.scale = {kSize, kSize};
    conbo->scale = {};
    Tween::Scales(*conbo, {{{1.25f, 1.25f}, 0.16f}, {{1, 1}, 0.25f, Ease::OutBack}}, Clock::Game);
    object.AddChild().Add<Particles>(Bursts::kStars);
    DestroyObject();
}

Task ComboController::DestroyObject() {
    // 2.25 seconds of waiting and 0.25 of shrinking make 2.5 in all.
    co_await Seconds(2.5f - kLeaving);
    Shrink();
}

void ComboController::TakeBack() {
    // Has to come before Shrink, which pays whatever is left when it ends.
    numberCoins = 0;
    Shrink();
}

void ComboController::Shrink() {
    Tween::Scale(object, 0, kLeaving).As(Ease::InBack).Then([this] {
        // Once the level is decided, the end of the sign no longer pays; then only the news of
        // counting does.
        if (!GameSetting.IsDecided()) Pay();
        object.Destroy();
    });
}

void ComboController::Pay() {
    if (numberCoins == 0) return;
    Tonight::Count(&LevelRun::numCombo, numberCoins);
    StarEffect::FlyCoins(object.CanvasPosition(), numberCoins);
    Tonight::Earn(std::exchange(numberCoins, 0));
}
