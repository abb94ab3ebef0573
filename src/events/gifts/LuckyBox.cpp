/*
 * Draws a surprise, pays it and then lets the player uncover it. OnStart draws and pays before
 * anything is tapped, so ShowReward and ClosePopup only play the scene and hand nothing out. A tap
 * goes to ShowReward while the box is closed and to ClosePopup afterwards, and GoOn decides
 * whether either step may happen. At holds the choice itself and takes its rolls as arguments, so
 * the same rolls and settings give the same kind of surprise.
 */
#include "events/gifts/LuckyBox.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <numeric>

#include "core/rules/LuckyPrize.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/Purse.h"
#include "engine/store/Chance.h"
#include "engine/time/Tween.h"
#include "numbers/Presents.h"
#include "ui/effects/Motions.h"
#include "ui/effects/Tie.h"
#include "ui/popups/Earplug.h"
#include "ui/popups/Goods.h"

namespace {
constexpr std::string_view kLesson = "TutorialLuckyBox";
constexpr float kJump = 170;  // canvas units that the surprise jumps from the rim of the box

LuckyBox::Surprise SomeCoins() {
    return {&ModelReward::coin, Presents::Coins(GameSetting.rewardLuckyBox[LuckyPrize::Coins])};
}

// A player who doesn't know the booster yet gets coins.
LuckyBox::Surprise IfKnown(Booster booster, int amount) {
    // The fallback takes the coin amount from the settings, not the amount meant for the booster:
    // 3 boosters don't turn into 3 coins.
    return GameConstan::Has(booster) ? LuckyBox::Surprise{booster, amount} : SomeCoins();
}
}  // namespace

LuckyBox::LuckyBox() {
    Tie(*btnClaim, [this] { ClosePopup(); });
}

LuckyBox::Surprise LuckyBox::At(int roll, int secondRoll) {
    using enum LuckyPrize::Kind;
    constexpr std::array kForEvening{Booster::DoubleCoins, Booster::FastCooking, Booster::NoBurning};
    auto upTo = GameSetting.percentRewardLuckyBox;
    // Turns the shares into upper bounds: 20, 30, 50 become 20, 50, 100, against which one roll
    // can be compared.
    std::partial_sum(upTo.begin(), upTo.end(), upTo.begin());
    // The position is also the LuckyPrize::Kind, so the percentages, the amounts and the enum must
    // keep the same order. The limit keeps a position past the end at Groceries, the highest kind
    // used here.
    const auto drawn = std::min<std::ptrdiff_t>(Chance::Taken(upTo, roll) - upTo.begin(), Groceries);
    const int amount = GameSetting.rewardLuckyBox.at(static_cast<std::size_t>(drawn));
    switch (static_cast<LuckyPrize::Kind>(drawn)) {
        case FewGems:
        case ManyGems: return {&ModelReward::whisk, amount};
        case Coins: break;
        // Splits the second roll into three nearly equal parts: 0 to 33 give index 0, 34 to 66
        // give 1 and 67 to 99 give 2. A roll of 100 would give 3, and at() would throw.
        case ForEvening: return IfKnown(kForEvening.at(static_cast<std::size_t>(secondRoll * 3 / 100)), amount);
        case Lollipops: return IfKnown(Booster::Lollipop, amount);
        case HappyHours: return IfKnown(Booster::HappyHour, amount);
        case Groceries: return IfKnown(Booster::Groceries, amount);
    }
    return SomeCoins();
}

void LuckyBox::randomLuckyBox() {
    // Sets the flag and reads its old value in one step, so a second call neither pays again nor
    // changes the picture.
    if (std::exchange(isPaid_, true)) return;
    const int roll = Chance::Range(0, 100);
    const Surprise surprise = At(roll, Chance::Range(0, 100));
    ModelReward reward;
    reward[surprise.good] = surprise.amount;
    Purse::Give(reward, Why::TreasureBox);
    Icon->Show(fmt::format("interface/icons/{}", IconOf(surprise.good)));
    numberClaim->Show(fmt::format("x{}", surprise.amount));
}

void LuckyBox::OnStart() {
    randomLuckyBox();
    Tutorial->Show(!GameConstan::Knows(kLesson));
    Tutorial->scale = {};  // the hand points once the box has landed
    Tween::Scale(*Tutorial, 1, 0.25f).As(Ease::OutBack).Delay(0.8f).Real();
    SoundManager::PlaySound(object, "soundActive");
    object.alpha = 0;
    Tween::FadeAll(object, 1, 0.2f).Real();
    BounceIn();
}

void LuckyBox::ShowReward() {
    if (!GoOn(Opened)) return;
    Earplug::PutIn(object).TakeOutAfter(Calm::kMoney);
    GameConstan::Learn(kLesson);
    Tutorial->Hide();
    SoundManager::Sound_Open_Gift();
    Jump();
}

Task LuckyBox::Jump() {
    Tween::Scales(*iconLuckyBox, {{{0.88f, 1.16f}, 0.08f}, {{1.06f, 0.94f}, 0.14f}, {{1, 1}, 0.14f}}, Clock::Real);
    Tween::Stop(*Lid);
    Tween::MoveX(*Lid, -290, 0.7f).Real();
    Tween::Turn(*Lid, 378, 0.7f).Real();
    // The height follows a curve while MoveX carries the lid sideways: halfway it is at from + 225
    // - 70 = from + 155, and at the end at from - 140. Linear easing leaves the shape to the
    // formula.
    Tween::Value(*Lid, 0, 1, 0.7f,
                 [&lid = *Lid, from = Lid->position.y](float part) {
                     lid.position.y = from + 900 * part * (1 - part) - 140 * part;
                 })
        .As(Ease::Linear)
        .Real();
    Confetti->Show();

    Spring->Show();
    PopIn(*iconReward, 0.3f);
    // Spring and surprise share one value, which keeps them together. The surprise starts kJump
    // below its resting height, and the elastic easing carries both a little past their goal
    // before they settle.
    Tween::Value(*this, 0, 1, 1.4f,
                 [this, top = iconReward->position.y](float part) {
                     Spring->scale.y = part;
                     iconReward->position.y = top - kJump * (1 - part);
                 })
        .As(Ease::OutElastic)
        .Real();

    co_await RealSeconds(0.2f);
    PopIn(*btnClaim, 0.15f);
}

void LuckyBox::ClosePopup() {
    if (GoOn(Claimed)) Leave();
}
