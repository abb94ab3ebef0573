/*
 * Shows how a night shift went and hands out its reward. OnEnable fills in the round, the reason
 * for the end and the moons; OnStart adds up the score and sets a timer that lets the last moon
 * light up before the chest comes. CreatBoxReward gives the chest, and its callback puts the goods
 * in the chest's place. A night without a reached round gets advice and no chest.
 */
#include "endless/FinishEndless.h"

#include <fmt/format.h>

#include "ads/QuenorAnalyticsManager.h"
#include "core/screen/GameSupportUI.h"
#include "core/sound/BackgroudMusic.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/wallet/SupportEndless.h"
#include "endless/RoundPrizes.h"
#include "engine/time/Tween.h"
#include "level/BrokenRule.h"
#include "ui/bar/Counter.h"
#include "ui/effects/Bursts.h"
#include "ui/effects/Tie.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/localisation/TranslatedText.h"
#include "ui/popups/Goods.h"
#include "ui/popups/UIManager.h"

namespace {
// Seconds before the first round lights up, from one round to the next, and until the chest hides them all.
constexpr float kLook = 0.3f, kNextRound = 0.15f, kSeen = 1.2f;

// The text about what helps against that mishap the next time.
const char* AdviceFor(const LevelRule* broken) {
    // Compares addresses, so the rule has to be the very object in GoalTypes, not a copy. No
    // broken rule at all gets the general tip.
    if (broken == &GoalTypes::NoBurn) return "TipText9";
    return broken == &GoalTypes::NoLeaving ? "TipText7" : "TipText22";
}
}  // namespace

FinishEndless::FinishEndless() {
    guests = {object["character"]};
    Tie(*btnGreat, [this] { ClickGreat(); });
}

std::string FinishEndless::StageLine(int stage) {
    return fmt::format("{} - {}", LocalizationText::GetText("night-shift"),
                       LocalizationText::Format("round-number", stage));
}

void FinishEndless::OnEnable() {
    instance = *this;
    LevelPopup::OnEnable();
    const int stage = GameSetting.LevelEndless;
    // The button and the goods stay hidden until CreatBoxReward and ShowNumberReward bring them,
    // so the player can't leave before the chest.
    btnGreat->Hide();
    groupReward->Hide();
    Advice->Show(stage < 1);
    txtNoRound->Show(stage < 1);
    txtReward->object.Show(stage >= 1);
    txtReward->Show(StageLine(stage));
    // Null when the night ended without a mishap; then the line with the reason is left out.
    const LevelRule* broken = BrokenRule::Find();
    txtWhy->object.Show(broken != nullptr);
    if (broken) Translate::SetTextItem(txtWhy.Get(), broken->failure);
    Translate::SetTextItem(Advice->Get<Text>(), AdviceFor(broken));
    Prize->Show(stage >= 1);
    LightRounds();
}

// The rounds light up one after the other, so the player sees how far the night went before the chest comes. The rounds
// that stay dark show what waits there.
void FinishEndless::LightRounds() {
    RoundPrizes::Show(*Prizes);
    for (const auto& [i, moon] : Rounds->Numbered("Round")) {
        Object& lit = moon;
        // Numbers below the reached round shine: after round 3 these are 0, 1 and 2.
        lit.Show(i < GameSetting.LevelEndless);
        lit.scale = {};
        // Moon 2 starts after 0.3 + 2 × 0.15 = 0.6 s. OnStart counts with the same constants, so a
        // change here moves the chest too.
        Tween::Scale(lit, 1, 0.3f).As(Ease::OutBack).Delay(kLook + kNextRound * static_cast<float>(i)).Real();
    }
}

void FinishEndless::OnStart() {
    SetTextScore();
    const int stage = GameSetting.LevelEndless;
    // For round 3 this makes 0.3 + 0.45 + 1.2 = 1.95 s, about a second after the last moon has
    // grown. Without a round there are no moons to wait for, and 0.3 s are enough.
    After(stage < 1 ? kLook : kLook + kNextRound * static_cast<float>(stage) + kSeen, &FinishEndless::CreatBoxReward,
          Clock::Real);
    if (BackgroudMusic::Intance) BackgroudMusic::Intance->Sound_GameWin();
    QuenorAnalyticsManager::Endless_level_played(SupportEndless::chosen->indexRestaurant, GameSetting.LevelEndless);
}

void FinishEndless::SetTextScore() {
    const int coins = GameSetting.Current_Coins;
    // Rounded down: 250 coins at 7% bring 1750 / 100 = 17, and the score becomes 267.
    coinBonus = coins * GameSetting.PercentTotalCoin / 100;
    coinReward = coins + coinBonus;
    txtHightScore->Show(SupportEndless::GetHightScoreEndless());
    // The stored record has already risen during the night, so it would never be beaten here;
    // toBeat_ holds the older one. The coins are compared without the bonus, as EndlessManager
    // stores them without it too. An equal score is no record.
    if (coins > toBeat_) {
        Translate::SetTextItem(txtLabelHightScore.Get(), "night-record");
        Best->Show("interface/parts/row-lit");
        Best->object.AddChild().Add<Particles>(Bursts::kStars);
    }
    txtScore->Show(coinReward);
}

void FinishEndless::CreatBoxReward() {
    // Shown before the check below, since a night without a reward also needs its way out.
    btnGreat->Show();
    if (GameSetting.LevelEndless < 1) return;
    // Kept in a member because ShowNumberReward reads it later, when the chest calls back.
    reward_ = SupportEndless::Reward(GameSetting.LevelEndless, coinReward);
    // One above this popup's own order, or above 0 if it has none, so the chest isn't covered by
    // the popup.
    UIManager::Instance().CreateGiftBoxAutoDestroy(object, reward_, Why::Night, object.drawOrder.value_or(0) + 1,
                                                   [this] { ShowNumberReward(); });
    SupportEndless::NotePaid();
}

// What was won stands side by side in the middle: the fewer, the larger.
void FinishEndless::ShowNumberReward() {
    constexpr float kApart = 90;
    std::vector<Object*> won;
    for (const auto& [good, icon] : kGoods) {
        Object* row = groupReward->Child(icon);
        // A good for which the layout has no place is passed over, though it still belongs to the
        // reward.
        if (!row) continue;
        const int count = reward_[good];
        row->Show(count >= 1);
        if (count < 1) continue;
        const bool isMoney = good == &ModelReward::coin || good == &ModelReward::whisk;
        Counter::OnPlayCountEffect(0, count, isMoney ? 1.5f : 1, (*row)["txtCount"].GetOrAdd<Text>());
        won.push_back(row);
    }
    // Centred on 0: two goods stand at -45 and 45, three at -90, 0 and 90.
    for (std::size_t i = 0; i < won.size(); ++i)
        won[i]->position.x = kApart * (static_cast<float>(i) - static_cast<float>(won.size() - 1) / 2);
    // One good gets 1.3, two to four get 1.2, more get 1. The scale is that of the group, so the
    // gaps grow as well: 90 becomes 108 at 1.2.
    const float size = won.size() <= 1 ? 1.3f : won.size() <= 4 ? 1.2f : 1;
    groupReward->scale = {size, size};
    (*Prize)["Chest"].Hide();
    groupReward->Show();
}

void FinishEndless::ClickGreat() {
    // The first tap sets the flag and goes on; later ones return, so the map is loaded once.
    if (std::exchange(isLeaving_, true)) return;
    SoundManager::SoundButtonClick();
    GameSupportUI::OnLoadNextScene(GameSupportUI::kMapScene);
}
