/*
 * Follows the three daily goals from the picking through the playing to the reward, on the real
 * map and with real clicks. DailyData holds the list of goals and the day's pick, DailyTaskControl
 * their scores, and each arrival on the map shows them as tickets. Most tests therefore change
 * something first and arrive afterwards, as the tickets are read after that. The clock decides
 * when goals are picked anew and when the streak of full days breaks. Goals are told apart by
 * their numbers.
 */
#include <set>

#include "core/wallet/Purse.h"
#include "core/wallet/SupportEndless.h"
#include "endless/PopupGoalEndless.h"
#include "events/cabinet/DailyGoalsPage.h"
#include "events/cabinet/DailyTaskProgress.h"
#include "events/cabinet/Emblems.h"
#include "events/cabinet/GoalsPopup.h"
#include "events/cabinet/MapAlerts.h"
#include "tests/events/EveryDay.h"
#include "upgrades/Affordable.h"
#include "upgrades/Wares.h"

namespace {
// Goals by their numbers, as their day and the game's numbers have them.
constexpr int kBuyAnUpgrade = 3, kBuyTwoUpgrades = 12, kDecorate = 21, kServeMany = 22, kWinMany = 23, kGroceries = 24;
constexpr int kReachARound = 28, kBurgersAtNight = 29, kLobstersAtNight = 36, kManyLobstersAtNight = 58;
constexpr int kReachTheThirdRound = 50, kManyCakesAtNight = 52;

class DailyGoalsTest : public EveryDay {
protected:
    using Numbers = std::set<int>;
    // So many coins that the price of a ware is no reason for a goal to be left out.
    static constexpr int kRich = 1000000;

    static std::vector<DailyType> PickAnew() {
        // Makes today count as not picked yet, so that Today() draws again without moving the
        // clock.
        DailyData::isPicked.Forget();
        return DailyData::Today();
    }
    // The daily goals that get picked on some day, of those that these tests know. A new goal needs no line here.
    static Numbers AllThatArePicked() {
        // Leaves out goals without a day, which are in no pool, and those that the player can't
        // reach now. Nothing is drawn here, so the result doesn't depend on luck.
        Numbers picked;
        for (const DailyObject& goal : DailyData::listDaily)
            if (goal.dailyType <= DailyType::Type59 && !goal.day.empty() && DailyData::CanBeReached(goal))
                picked.insert(static_cast<int>(goal.dailyType));
        return picked;
    }

    void ClaimAllThree() {
        Arrive(0.2f);
        ReachTodaysGoals();
        // The second arrival builds the map with the goals reached, which brings the claim
        // buttons.
        Arrive(0.2f);
        Stage::FindComponent<GoalsPopup>()->ClickButton();
        for (const auto& ticket : Tickets()) Click(*ticket, "btnClaim");
    }
    // This is the day's hard goal, and a tap on its ticket leads to where it is reached.
    void FollowHardGoal(int goal) {
        // Has to be set before the arrival, which makes the tickets from it.
        DailyData::hard = goal;
        Arrive();
        Stage::FindComponent<GoalsPopup>()->ActivePopup(GoalsPopup::DailyGoals);
        Run(1);
        // The third ticket is the hard goal's.
        Click(*Tickets()[2], "Paper");
    }
    static int Streak() { return GameData::totalDaysCompleteDailyGoal; }
};

TEST_F(DailyGoalsTest, OnlyWhatThePlayerHasLearntIsPicked) {
    DailyData::Load();
    // The lists below start without this lesson, which is one of the cases further down.
    GameConstan::Forget(Feature::HappyTeam);
    EXPECT_EQ(AllThatArePicked(), (Numbers{4, 5, 6, 9, 13, 14, 15, 18, 22, 23, 26}));

    HasWon(14);
    Purse::Set(&ModelReward::coin, kRich);
    // What an advanced player gets without any of the lessons below. Each case adds its own goals
    // to this set.
    const Numbers withoutLessons{2, 4, 5, 6, 9, 11, 13, 14, 15, 18, 20, 22, 23, 26, 38, 49};
    EXPECT_EQ(AllThatArePicked(), withoutLessons);

    const std::pair<Opening, Numbers> lessons[] = {
        {Booster::DoubleCoins, {1, 10, 19}},       {Feature::Upgrades, {3, 12}}, {Feature::FirstPiece, {21}},
        {About(Booster::Lollipop).practice, {17}}, {Booster::HappyHour, {16}},   {Feature::HappyTeam, {7}}};
    for (const auto& [lesson, opens] : lessons) {
        GameConstan::Learn(lesson);
        // Fills up the stock, so that a goal is missing for want of the lesson and not of the
        // booster.
        for (const Booster booster : {Booster::NoBurning, Booster::HappyHour, Booster::Lollipop})
            Purse::Change({.boosters = {{booster, 4}}}, Why::Makers);
        Numbers expected = withoutLessons;
        expected.insert(opens.begin(), opens.end());
        EXPECT_EQ(AllThatArePicked(), expected) << lesson.lesson;
        // Otherwise the next case would still have this one's goals.
        GameConstan::Forget(lesson);
    }
}

TEST_F(DailyGoalsTest, WhatIsReachedAtNightNeedsThatKitchensNightShiftAndATicket) {
    DailyData::Load();
    HasWon(245, 3);
    GameConstan::Learn(Feature::NightShift);
    // One ticket is there from the start, so the first check fails only for want of a night shift.
    Purse::Change({.tickets = 1}, Why::Makers);
    for (const int goal : {kReachARound, kLobstersAtNight, kManyLobstersAtNight})
        EXPECT_FALSE(AllThatArePicked().contains(goal)) << "no night shift is bought";
    SupportEndless::SetKeyUnlockEndless(Restaurants.at(GameSupport::SEAFOOD - 1).Endless());
    // Kept from the time with a ticket. The last line looks at it again after the ticket is gone.
    const Numbers late = AllThatArePicked();
    for (const int goal : {kReachARound, kLobstersAtNight, kManyLobstersAtNight})
        EXPECT_TRUE(late.contains(goal)) << goal;
    EXPECT_FALSE(late.contains(kBurgersAtNight)) << "the diner's is shut";
    Purse::Change({.tickets = -1}, Why::Makers);
    EXPECT_FALSE(AllThatArePicked().contains(kReachARound)) << "there is no ticket";
    // Too few stars are left; no videos; in no pool; the last restaurant has no endless mode yet.
    for (const int goal : {5, 14, 23, 8, 27, 37}) EXPECT_FALSE(late.contains(goal)) << goal;
}

TEST_F(DailyGoalsTest, NobodyIsAskedToBuyAnUpgradeThatCannotBeHad) {
    DailyData::Load();
    HasWon(245, 3);
    Purse::Set(&ModelReward::coin, kRich);
    GameConstan::Learn(Feature::Upgrades);
    GameConstan::SetlevelUnlock(250);
    // Puts each ware at its last level, as a player has it who has bought everything.
    for (const Restaurant& restaurant : Restaurants)
        for (const KitchenItem& item : KitchenItems(restaurant)) Preferences::SetInt(item.key, item.levels.back());
    for (const int goal : {kBuyAnUpgrade, kBuyTwoUpgrades})
        EXPECT_FALSE(AllThatArePicked().contains(goal)) << "nothing is left to buy";
    // One ware is below its best again, and that is enough for the goal.
    Preferences::SetInt("SoupUp2", 2);
    EXPECT_TRUE(AllThatArePicked().contains(kBuyAnUpgrade));
    Purse::Set(&ModelReward::coin, 0);
    EXPECT_FALSE(AllThatArePicked().contains(kBuyAnUpgrade)) << "there is no money for it";
}

TEST_F(DailyGoalsTest, AShopThatIsBoughtEmptyCountsForItsTrophyAndAsksForNoMore) {
    HasWon(249);
    Purse::Set(&ModelReward::coin, kRich);
    GameConstan::Learn(Feature::Upgrades);
    DailyData::Load();
    for (const Restaurant& restaurant : Restaurants) {
        // Opens one street after the other. The earlier ones are bought empty by then, so what is
        // asked for must come from the new one.
        GameConstan::SetlevelUnlock(restaurant.lastLevel);
        const bool isAsked = restaurant.id != GameSupport::ICE_CREAM;  // eight full kitchens are enough
        EXPECT_EQ(AllThatArePicked().contains(kBuyAnUpgrade), isAsked) << restaurant.place;
        for (const Ware& ware : WaresOf(restaurant))
            for (int rank = 1; rank < Ware::kBest; ++rank)
                if (const auto offer = ware.Next()) ware.Raise(*offer);
        EXPECT_TRUE(AchievementData::UpgradeComplete(restaurant)) << restaurant.place;
        const Numbers picked = AllThatArePicked();
        EXPECT_FALSE(picked.contains(kBuyAnUpgrade) || picked.contains(kBuyTwoUpgrades)) << restaurant.place;
    }
}

TEST_F(DailyGoalsTest, EachHasAPictureOfItsOwn) {
    // A goal that shows this star counts as one without a picture of its own.
    const std::string star = Emblem::Of(AchievementType::Type12).icon;
    for (int number = 1; number <= kDailyGoals; ++number)
        EXPECT_NE(Emblem::Of(static_cast<DailyType>(number)).icon, star)
            << "Type" << number << " has no row in core/rules/Deeds.h";
}

TEST_F(DailyGoalsTest, ExclusionsHoldAndAnEmptyPoolAsksForGuests) {
    HasWon(14);
    DailyData::Load();
    Numbers picked;
    // The draw is random, and 200 days are meant to bring up each goal that can be picked at least
    // once. Only then can the two sets be equal.
    for (int day = 0; day < 200; ++day) {
        const auto goals = PickAnew();
        for (const DailyType one : goals) {
            picked.insert(static_cast<int>(one));
            // Goes through the pairs both ways, so it's enough if one of the two names the other.
            for (const DailyType other : goals)
                EXPECT_EQ(std::ranges::count(DailyData::Of(one).excludeID, static_cast<int>(other)), 0);
        }
    }
    EXPECT_EQ(picked, AllThatArePicked()) << "each has its day, and no other";
    EXPECT_EQ(DailyData::Of(DailyType::Type5).excludeID, (std::vector{14, 23, 15, 26}));

    HasWon(1);  // little is known yet: guests, levels and coins
    for (int day = 0; day < 60; ++day) {
        int forGuests = 0;
        for (const DailyType goal : PickAnew())
            forGuests += std::ranges::count(Numbers{4, 13, 22}, static_cast<int>(goal)) > 0;
        // Goals 4, 13 and 22 all ask for guests, and a day should have one of them at most.
        EXPECT_LE(forGuests, 1);
    }
    EXPECT_TRUE(DailyData::Of(DailyType::ServeGuests).excludeID.empty());

    // Puts each goal out of reach, so all three pools are empty. Guests are then asked for three
    // times, though this breaks the rule above.
    for (DailyObject& goal : DailyData::listDaily) goal.unlockAt = 999;
    EXPECT_EQ(PickAnew(), (std::vector{DailyType::Type4, DailyType::Type13, DailyType::Type22}));
}

TEST_F(DailyGoalsTest, TheVeryFirstEveningCountsForTheFirstGoals) {
    DailyTaskControl::SetScoreDaily(DailyType::ServeGuests, 9);
    Arrive(0.2f);
    // The first pick must keep what was served before there were any goals. The next day's pick
    // clears it.
    EXPECT_EQ(DailyTaskControl::GetScoreDaily(DailyType::ServeGuests), 9);
    WallClock::Advance(kDay);
    Arrive(0.2f);
    EXPECT_EQ(DailyTaskControl::GetScoreDaily(DailyType::ServeGuests), 0);
}

TEST_F(DailyGoalsTest, ARewardIsPaidOnce) {
    Arrive(0.2f);
    // The first arrival has drawn the goals, and the hard one is replaced by a known one. The
    // arrival after it shows the new ticket.
    DailyData::hard = kServeMany;
    Arrive(0.2f);
    ReachTodaysGoals();
    // Fixes the booster that would otherwise be drawn for goal 22. It comes out as DoubleCoins,
    // with 1 added to the 3 in stock.
    Preferences::SetInt("RandomBoostType22", 4);
    GameConstan::Learn(Booster::DoubleCoins);
    GameConstan::SetLevelOpen(4);
    Arrive(0.2f);
    ClickOnMap("LowerRight/btnDailyGoals");
    EXPECT_EQ(DailyData::toClaim.Get(), 3);
    Click(*Tickets()[2], "btnClaim");
    // Calls the handler itself, because the button may be gone after the first click while a
    // second tap is still on its way.
    Tickets()[2]->ClickBtnClaim();
    Arrive(0.2f);  // as after a kill
    Tickets()[2]->ClickBtnClaim();
    const ModelReward& reward = DailyData::Of(DailyType::ServeManyGuests).reward;
    EXPECT_EQ(GameConstan::GetCoin(), reward.coin);
    EXPECT_EQ(GameConstan::GetGem(), reward.whisk);
    EXPECT_EQ(GameConstan::GetBooster(Booster::DoubleCoins), 3 + 1);
    EXPECT_EQ(GameConstan::GetBooster(Booster::Lollipop), 0);
    EXPECT_EQ(DailyData::toClaim.Get(), 2);
    // One of three goals is claimed, and a day counts only when all are.
    EXPECT_EQ(Streak(), 0);
}

TEST_F(DailyGoalsTest, CoinsStandInForABoosterThatIsStillToCome) {
    DailyData::Load();
    const DailyObject& goal = DailyData::Of(DailyType::ServeManyGuests);
    Preferences::SetInt("RandomBoostType22", 5);
    Pen<Economy>.rewardHardTypeDailyGoal.coin = 90;
    // At level 18 the booster is still unknown and 90 coins take its place. From 19 on there is
    // the booster and no extra coins.
    for (const auto& [level, boosters, coins] : {std::tuple(18, 0, 90), {19, 1, 0}}) {
        GameConstan::SetLevelOpen(level);
        const ModelReward today = goal.TodaysReward();
        EXPECT_EQ(today.boosters[Booster::FastCooking], boosters);
        EXPECT_EQ(today.coin, goal.reward.coin + coins);
    }
}

TEST_F(DailyGoalsTest, TheSameGoalPaysMoreInLaterStreets) {
    DailyData::Load();
    const DailyObject& goal = DailyData::Of(DailyType::ServeManyGuests);
    int before = 0;
    // First, second and last street: the coins have to rise at each step, whatever the exact sums
    // are.
    for (const int street : {1, 2, 9}) {
        GameConstan::SetlevelUnlock(RestaurantOf(street).lastLevel);
        GameConstan::SetLevelOpen(RestaurantOf(street).firstLevel);
        const int coins = goal.TodaysReward().coin;
        EXPECT_GT(coins, before) << RestaurantOf(street).place;
        before = coins;
    }
}

TEST_F(DailyGoalsTest, ATapOnAnOpenGoalLeadsToWhereItIsReached) {
    HasWon(60);
    GameConstan::SetlevelUnlock(70);
    // Opens the night shift in the second restaurant only, so the two night goals have a place to
    // lead to.
    SupportEndless::SetKeyUnlockEndless(Restaurants[1].Endless());
    Arrive();
    for (const int goal : {kReachTheThirdRound, kManyCakesAtNight, kServeMany}) {
        FollowHardGoal(goal);
        Run(3);
        EXPECT_FALSE(Stage::FindComponent<GoalsPopup>()->IsActive());
        const bool isNight = goal != kServeMany;
        // The panel may not have been made yet, and this counts as not open.
        EXPECT_EQ(PopupGoalEndless::instance && PopupGoalEndless::instance->IsActive(), isNight) << goal;
        EXPECT_EQ(MapController::instance->levelScreen->IsActive(), !isNight) << goal;
    }
    HasWon(250);
    GameConstan::SetlevelUnlock(250);
    // Takes away the last star to be won in the last street. The goal must still lead to its
    // levels, where guests can be served again.
    for (int level = 221; level <= 250; ++level) LevelStars::Set(level, LevelStars::kMost);
    Arrive();  // "More to come!"
    FollowHardGoal(kServeMany);
    Run(3);
    EXPECT_TRUE(MapController::instance->levelScreen->IsActive()) << "the last street has no star left to win";
}

TEST_F(DailyGoalsTest, AShopThatAGoalLeadsToTakesNoHeart) {
    HasWon(30);
    GameConstan::SetlevelUnlock(40);
    GameConstan::Learn(Feature::Upgrades);
    GameConstan::Learn(Feature::FirstPiece);
    // With no heart left, a way that starts a level would be stopped. The way to a shop must not
    // be, and empty pockets don't matter either.
    Purse::Set(&ModelReward::hearts, 0);
    Purse::Set(&ModelReward::coin, 0);
    const int isFree = Restaurants[0].KitchenScene();  // the diner's first piece
    Arrive();
    for (const auto& [goal, shop] : {std::pair(kBuyTwoUpgrades, Restaurants[1].UpgradeScene()), {kDecorate, isFree}}) {
        FollowHardGoal(goal);
        EXPECT_TRUE(RunUntil([scene = shop] { return Scenes::Current() == scene; }, 10)) << goal;
        // The flag tells a visit for decorating from one for upgrades, so it is checked along with
        // the scene.
        EXPECT_EQ(GameSetting.isDecorate, goal == kDecorate);
    }
}

TEST_F(DailyGoalsTest, AGoalToBuySomethingLeadsToAShopThatSellsItForTheCoinsThereAre) {
    HasWon(27);
    GameConstan::SetlevelUnlock(40);
    GameConstan::Learn(Feature::Upgrades);
    for (const KitchenItem& item : KitchenItems(Restaurants[1]))
        if (item.isSold) Preferences::SetInt(item.key, item.levels[1]);
    Purse::Set(&ModelReward::coin, 1000);
    // The test means something only if the newer shop is too dear and the older one is not. With
    // no coins at all the goal leads to the newer one, as the test above shows.
    ASSERT_FALSE(IsAnyAffordable(Restaurants[1]));
    ASSERT_TRUE(IsAnyAffordable(Restaurants[0]));
    Arrive();
    FollowHardGoal(kBuyTwoUpgrades);
    EXPECT_TRUE(RunUntil([] { return Scenes::Current() == Restaurants[0].UpgradeScene(); }, 10));
}

// A goal for which night shifts don't count says so as soon as there are any.
TEST_F(DailyGoalsTest, AGoalForTheDaySaysSoOnceThereAreNights) {
    for (const bool hasNights : {false, true}) {
        hasNights ? GameConstan::Learn(Feature::NightShift) : GameConstan::Forget(Feature::NightShift);
        // The second value tells whether the goal counts by day only. Winning many levels and the
        // cakes of the night need no such remark.
        for (const auto& [goal, isByDay] :
             {std::pair(kServeMany, true), {kGroceries, true}, {kWinMany, false}, {kManyCakesAtNight, false}}) {
            DailyData::hard = goal;
            Arrive(0.2f);
            const std::string words = Tickets()[2]->object["txtName"].Get<Text>()->Shown();
            // The ticket differs from the goal's plain name exactly when there are nights and the
            // goal is one for the day.
            EXPECT_EQ(words != Tickets()[2]->goal.Name(), hasNights && isByDay) << words;
        }
    }
}

TEST_F(DailyGoalsTest, AMissedDayBreaksTheStreakAndSevenDaysBringTheChest) {
    Pen<Economy>.reward7DaysDailyGoal.boosters = {{Booster::NoBurning, 10}};
    ClaimAllThree();
    WallClock::Advance(kDay);
    // The goals of this second day stay unclaimed, which is what breaks the streak a day later.
    Arrive(5);
    EXPECT_EQ(Streak(), 1) << "there is time until midnight";
    WallClock::Advance(kDay);
    Arrive(5);
    EXPECT_EQ(Streak(), 0);

    for (int day = 1; day <= 7; ++day) {
        ClaimAllThree();
        // Goes from 1 to 6 and then back to 0, because the seventh day pays the chest and starts a
        // new row.
        EXPECT_EQ(Streak(), day % 7);
        WallClock::Advance(kDay);
    }
    EXPECT_EQ(GameConstan::GetBooster(Booster::NoBurning), 3 + 10);

    // A full row whose chest is still unpaid. Two taps in one frame may add 10 only once, which
    // makes 20 with the chest before.
    GameData::totalDaysCompleteDailyGoal = 7;
    Arrive(0.2f);
    for (int tap = 0; tap < 2; ++tap) Stage::FindComponent<GoalsPopup>()->goals->dailyTaskProgress->onClickBtnGift();
    EXPECT_EQ(GameConstan::GetBooster(Booster::NoBurning), 3 + 20);
}

// A newcomer sees the list of goals only after a few evenings, and these count already.
TEST_F(DailyGoalsTest, ANewcomersFirstHardGoalIsTwiceAsLongAndPaysTwice) {
    Arrive(0.2f);
    const DailyObject& hard = DailyData::Of(Tickets()[2]->goal.dailyType);
    // Copies, since the goal behind the reference changes with the next day.
    const int first = hard.level2, gems = hard.reward.whisk;
    const std::string text = hard.Name();
    EXPECT_NE(text.find(std::to_string(first)), std::string::npos) << text;
    Arrive(0.2f);
    // A second arrival on the same day must not double the target again.
    EXPECT_EQ(hard.level2, first);
    WallClock::Advance(kDay);
    Run(1.5f);
    // From the second day on the normal numbers hold, so the first ones are exactly twice as high.
    EXPECT_EQ(2 * hard.level2, first);
    EXPECT_EQ(2 * hard.reward.whisk, gems);
}

TEST_F(DailyGoalsTest, WhatIsReachedOnTheMapCanBeCollectedAtOnce) {
    Arrive(0.2f);
    for (const auto& ticket : Tickets()) {
        EXPECT_FALSE(ticket->object["btnClaim"].IsShown());
        // Adds the whole target at once. The ticket has to show its button without another
        // arrival.
        DailyTaskControl::OnAddScore(ticket->goal.dailyType, ticket->goal.level2, true);
        EXPECT_TRUE(ticket->object["btnClaim"].IsShown()) << ticket->goal.Name();
    }
}

TEST_F(DailyGoalsTest, AnotherDayOnTheClockClearsTheRailAndItsAlerts) {
    HasWon(3);
    // Forward and back: what matters is that the date is another one, not that it is later.
    for (const double jump : {kDay, -kDay}) {
        Arrive(0.2f);
        ReachTodaysGoals();
        Arrive(0.2f);
        Stage::FindComponent<GoalsPopup>()->ClickButton();
        // Leaves the rail open with one goal claimed and alerts for the others, so there is
        // something to clear away.
        Click(*Tickets()[0], "btnClaim");
        ASSERT_FALSE(Stage::FindComponent<MapAlerts>()->listDailyGoalAlert.empty());

        WallClock::Advance(jump);
        // No new arrival here: the open map has to notice the change by itself.
        Run(1.5f);
        EXPECT_FALSE(Stage::FindComponent<GoalsPopup>()->IsActive());
        EXPECT_FALSE(Stage::FindComponent<MapAlerts>()->banner->IsActive());
        ASSERT_EQ(Tickets().size(), 3u);
        for (const auto& ticket : Tickets()) {
            EXPECT_TRUE(ticket->object["bgProgress"].IsShown());
            EXPECT_EQ(DailyTaskControl::GetScoreDaily(ticket->goal.dailyType), 0);
        }
    }
}
}  // namespace
