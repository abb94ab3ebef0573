/*
 * Drives the night's part of the top bar. OnStart rearranges the shared TopBar, and from then on
 * each landed coin signal redraws the coins, the progress and the goal. A finished round plays its
 * effects from GameSetting.LevelEndless, and a mishap plays on its badge before the customer is
 * removed.
 */
#include "endless/TopBarEndless.h"

#include <algorithm>

#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/wallet/SupportEndless.h"
#include "endless/ComboEndless.h"
#include "engine/stage/Template.h"
#include "engine/time/Tween.h"
#include "level/Door.h"
#include "level/FlyingCoins.h"
#include "level/TopBar.h"
#include "ui/effects/Bursts.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/localisation/TranslatedText.h"

namespace {
// Rounds count from 1 and the list from 0, so round 3 reads entry 2. Round 0 pays nothing, which
// lets the first round be compared with it.
int GemsOf(int round) {
    return round < 1 ? 0 : SupportEndless::chosen->List_Reward.at(static_cast<std::size_t>(round - 1)).whisk;
}
}  // namespace

void TopBarEndless::OnCreate() {
    FlyingCoins::Landed.Listen(*this, [this] { ShowCoins(); });
}

void TopBarEndless::SetStageEndlessStart() {
    constexpr float kThirdBadge = 24;  // the third badge takes this much room from the combo
    TopBar& bar = *object.GetAbove<TopBar>();
    bar.IconCus->Hide();
    bar.IconTimer->Hide();
    bar.iconCoins->Show(FlyingCoins::Picture());
    // The shift is added to the present place, so running this twice would move the combo bar
    // twice.
    bar.barCombo->position.x += kThirdBadge;
    ShowCoins();
    if (!GameSetting.isTutorial()) PlayEffectLevelUp(LocalizationText::GetText("night-shift"));
}

void TopBarEndless::ShowCoins() {
    TopBar& bar = *object.GetAbove<TopBar>();
    const int coins = FlyingCoins::Seen();
    bar.txtCoins->Show(coins);
    // At least 1, so that a missing goal never divides by zero. The bar stops at full: 150 coins
    // of 200 fill 0.75 of it, 250 fill it whole.
    const auto goal = static_cast<float>(std::max(SupportEndless::GoalEndless(), 1));
    Tween::Fill(bar.imgCoin->object, std::min(static_cast<float>(coins) / goal, 1.0f), 0.3f);
    // Where no round follows, the best night is what is left to beat.
    const bool hasNext = GameSetting.LevelEndless < SupportEndless::kLastStage && SupportEndless::GoalEndless() > 0;
    Translate::SetTextItem(txtStageEndless.Get(), hasNext ? "next-round" : "night-best");
    txtGoalEndless->Show(hasNext ? SupportEndless::GoalEndless() : SupportEndless::GetHightScoreEndless());
}

void TopBarEndless::PlayEffectRoundUpEndless() {
    // LevelEndless must already hold the round that was just reached, since the number, the words
    // and the gems all follow from it.
    const int stage = GameSetting.LevelEndless;
    txtRound->Show(stage);
    txtRound->object.Parent()->Show();
    if (stage == SupportEndless::kLastStage) object.GetAbove<TopBar>()->imgCoin->Show("interface/parts/bar-fill-green");

    Tween::Scales(*groupEndless, {{{1.2f, 1.2f}, 0.3f}, {{0.85f, 0.85f}, 0.2f}, {{1, 1}, 0.1f}}, Clock::Real);
    flareEndless->AddChild().Add<Particles>(Bursts::kStars);
    SoundManager::PlayOnBeat("goal_reached");
    PlayEffectLevelUp(LocalizationText::Format("round-done", stage));
    // The rewards are totals for the night, so only the difference is cheered: 5 gems after 2 make
    // 3.
    CheerGems(GemsOf(stage) - GemsOf(stage - 1));
}

// The gems that a new round adds to the night's reward rise below the sign with its number.
void TopBarEndless::CheerGems(int more) const {
    constexpr float kBelow = 430;
    const Template* cheer = Template::Find("Prefab/gamePlay/ComboEndless");
    if (more < 1 || !cheer) return;
    const Vec2 sign = flareEndless->Place().at;
    cheer->Copy(*groupEndless, sign - Vec2{0, kBelow}).Get<ComboEndless>()->numGem = more;
}

void TopBarEndless::PlayEffectLevelUp(std::string_view words) {
    txtLevelUp->Show(words);
    objLevelUp->scale = {};
    objLevelUp->Show();
    // The middle step goes from full size to full size and so merely holds the ribbon for 1.5
    // seconds. With growing and shrinking it is hidden after 2.1 seconds.
    Tween::Scales(*objLevelUp, {{{1, 1}, 0.35f, Ease::OutBack}, {{1, 1}, 1.5f}, {{}, 0.25f, Ease::InBack}}, Clock::Real,
                  [this] { objLevelUp->Hide(); });
}

// The steps are chained, so the customer leaves only when the badge has shaken, grown, shown its
// error icon and shrunk back, about 1.3 seconds in all. The badges must be filled in beforehand,
// in the order of TypeError.
void TopBarEndless::PlayEffectError(LevelRun::TypeError why) {
    Object& badge = *badges.at(why);
    Tween::ShakeTurn(badge, 30, 10, 0.6f).Real().Then([&badge] {
        Tween::Scale(badge, 1.3f, 0.35f).Real().Then([&badge] {
            badge["iconError"].Show();
            Tween::Scale(badge, 1, 0.35f).Real().Then([&badge] { badge.GetAbove<Door>()->RemoveCustomer(); });
        });
    });
}
