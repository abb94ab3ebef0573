/*
 * Draws one goal as a ticket and handles its claim. UpgradeStateItem derives the whole look from
 * the goal, so it can be called after any change of score, language or day. A claim is booked
 * first and shown afterwards: ClickBtnClaim tells the listeners, starts the animation and lets
 * Refesh redraw the ticket a second later. In between, isClaim blocks both redraws and second
 * claims.
 */
#include "events/cabinet/DailyItem.h"

#include <fmt/format.h>

#include <algorithm>

#include "core/rules/Deeds.h"
#include "core/sound/SoundManager.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/SupportEndless.h"
#include "engine/picture/Image.h"
#include "engine/stage/Drawing.h"
#include "engine/text/Text.h"
#include "engine/time/Tween.h"
#include "engine/touch/Button.h"
#include "events/Payout.h"
#include "events/cabinet/Emblems.h"
#include "events/cabinet/MapAlerts.h"
#include "ui/effects/AnimationButton.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/GoodsTray.h"

// Lays the goods out from left to right and then moves the row back by half its width. Amounts 250
// and 3 put the icons at 42 and 146; the total is 176, less the last gap 162, so a shift of 81
// leaves them at -39 and 65. Goods with an amount of zero or less take no space.
void ShowGoods(Object& row, const ModelReward& reward) {
    constexpr float kIcon = 42;
    constexpr float kDigit = 16;
    constexpr float kGap = 14;
    while (Object* old = row.Child(0)) old->Destroy();
    float width = 0;
    for (const ShownGood& good : kGoods) {
        const int amount = reward[good.good];
        if (amount <= 0) continue;
        AddGood(row, "screens/goals-good", good, amount).position.x = width + kIcon;
        width += kIcon + kDigit * static_cast<float>(std::to_string(amount).size()) + kGap;
    }
    for (int i = 0; Object* good = row.Child(i); ++i) good->position.x -= (width - kGap) / 2;
}

namespace {
// Once the player knows night shifts, a goal for which they don't count says so.
std::string WordsOf(const DailyObject& goal) {
    const Counted* counted = Deeds::ForGoal(static_cast<int>(goal.dailyType));
    // CountsAt(true) asks about night. A goal without a Counted entry keeps its plain name.
    const bool isByDay = counted && !counted->CountsAt(true) && GameConstan::Knows(Feature::NightShift);
    return isByDay ? LocalizationText::Format("by-day", goal.Name()) : goal.Name();
}

// The reward lies on the goal's ticket, one picture for each kind; coins are a heap.
void ServeReward(Object& row, const ModelReward& reward) {
    constexpr float kApart = 82;
    while (Object* old = row.Child(0)) old->Destroy();
    for (const ShownGood& good : kGoods) {
        if (reward[good.good] <= 0) continue;
        Object& served = AddGood(row, "screens/tray-good-packed", good, reward[good.good]);
        if (good.good == &ModelReward::coin) served["Icon"].Get<Image>()->Show("events/coin-heap");
    }
    // Centres the pictures on the row: three lie at -82, 0 and 82, two at -41 and 41.
    const float middle = static_cast<float>(row.ChildCount() - 1) / 2;
    for (int i = 0; Object* good = row.Child(i); ++i) good->position.x = kApart * (static_cast<float>(i) - middle);
}
}  // namespace

DailyItem& DailyItem::DailyCreat(const DailyObject& goal, Object& rail, int place) {
    static constexpr std::array kPapers = {"events/ticket", "events/ticket-normal", "events/ticket-hard"};
    Object& ticket = rail[fmt::format("Place{}", place)].AddChild("Ticket");
    Drawing::Build("screens/goals-ticket", ticket);
    // The place picks both the slot on the rail and the paper. Any place other than 0 to 2 makes
    // at() throw.
    ticket["Paper"].GetOrAdd<Image>().Show(kPapers.at(static_cast<std::size_t>(place)));
    Emblem::Of(goal.dailyType).ShowOn(ticket);
    ticket["txtName"].GetOrAdd<Text>().isParagraph = true;  // a long goal breaks before it shrinks
    auto& item = ticket.Add<DailyItem>(goal);
    ticket["btnClaim"].Add<AnimationButtonScale>();
    ticket["btnClaim"].Add<Button>([&item] { item.ClickBtnClaim(); });
    ticket["Paper"].Add<Button>([&item] { item.Follow(); });
    item.UpgradeStateItem();
    return item;
}

void DailyItem::UpgradeStateItem() {
    // While the reward flies, a redraw would rebuild the very pictures that are moving. Refesh
    // catches up on whatever changed meanwhile.
    if (isClaim) return;
    const bool isComplete = goal.IsClaimed();
    object["txtName"].GetOrAdd<Text>().Show(WordsOf(goal));
    Payout::ShowCount(object["bgProgress"], goal.Score(), goal.level2);
    // The ticket shows one of three things: the progress bar while the goal is open, the button
    // once it can be claimed, the stamp after the claim.
    object["bgProgress"].Show(!isComplete && !goal.IsClaimable());
    object["btnClaim"].Show(goal.IsClaimable());
    object["txtRewardUI"].Show(!isComplete);
    ServeReward(object["rewardParent"], goal.TodaysReward());  // the reward grows with the streets
    object["rewardParent"].Show(!isComplete);
    object["txtTicket"].Show(!isComplete && goal.reward.tickets > 0 && !GameConstan::Knows(Feature::NightShift));
    object["Stamp"].Show(isComplete);
}

void DailyItem::ClickBtnClaim() {
    if (isClaim || !goal.IsClaimable()) return;
    isClaim = true;
    // Claim runs before the listeners are called, so the page counts the rewards and days as they
    // stand after it. The flag is set earlier still, because the listeners may ask for a redraw.
    claimed(DailyData::Claim(goal));
    SoundManager::Daily_Complete();

    Object& reward = object["rewardParent"];
    object["btnClaim"].Hide();
    for (const char* words : {"txtRewardUI", "txtTicket"}) object[words].Hide();
    Tween::MoveBy(reward, {0, 60}, 1.2f).Real();
    Tween::Scale(reward, 1.15f, 0.4f).As(Ease::OutBack).Real();
    Tween::FadeAll(reward, 0, 0.25f).Delay(0.75f).Real();
    Payout::Stars(reward);
    Payout::FlyToPurse(reward, Payout::Money::Coins, goal.TodaysReward().coin);
    Payout::FlyToPurse(reward, Payout::Money::Gems, goal.reward.whisk);
    // The fade starts after 0.75 seconds and lasts 0.25, so the reward has vanished just when the
    // ticket is redrawn.
    After(1, &DailyItem::Refesh, Clock::Real);
}

void DailyItem::Follow() {
    if (!goal.IsClaimable() && !goal.IsClaimed()) isFollowed();
}

void DailyItem::Refesh() {
    // This must come first, since UpgradeStateItem returns at once while the flag is set.
    isClaim = false;
    UpgradeStateItem();
    // If the popup was closed meanwhile, the ticket is up to date but the stamp isn't animated.
    if (!object.IsActive()) return;
    Payout::Stamp(object["Stamp"]);
    After(
        0.16f, [this] { Swing(3); }, Clock::Real);
}

void DailyItem::Swing(float degrees) {
    // The ticket jumps to the full angle at once and then springs back to 0, so a new swing needs
    // no particular starting position.
    object.turn = degrees;
    Tween::Value(object, degrees, 0, 1.6f, [this](float turn) { object.turn = turn; }).As(Ease::OutElastic).Real();
}
