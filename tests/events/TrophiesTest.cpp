/*
 * Checks how achievements are counted, sorted, paid and announced on the map. The tests put
 * progress into the store, by reporting won and lost levels or by setting scores, then open the
 * cabinet from the map or load the achievement data, and read the rows, the purse or the banner. A
 * claim pays one tier and moves the row on to the next goal, so the text after it shows what was
 * kept. Rows can be read only once the cabinet's window is on the stage, and progress set directly
 * comes before the arrival or load that should see it.
 */
#include "core/rules/KitchenItems.h"
#include "core/wallet/GameUtils.h"
#include "engine/text/Text.h"
#include "events/cabinet/AchievementItem.h"
#include "events/cabinet/AchievementsPage.h"
#include "events/cabinet/Emblems.h"
#include "events/cabinet/GoalsPopup.h"
#include "events/cabinet/MapAlerts.h"
#include "events/gifts/DailyBonus.h"
#include "events/goals/AchievementControl.h"
#include "events/goals/LevelResult.h"
#include "level/AfterEvening.h"
#include "online/PlayerGameData.h"
#include "online/PretendAccount.h"
#include "online/SyncPayload.h"
#include "tests/events/EveryDay.h"

namespace {
using enum AchievementType;
constexpr AchievementType kStars = Type12, kBurgersServed = Type22, kCakesServed = Type24, kDinerMastered = Type41;

class TrophiesTest : public EveryDay {
protected:
    // Looked up anew at every call, because OpenCabinet arrives on the map again and an older list
    // may not be the one on the stage.
    static auto& Shelves() { return Stage::FindComponent<GoalsPopup>()->trophies->listAchievementItem; }
    // The type must have a row, as the result of the search is used unchecked.
    static AchievementItem& Row(AchievementType type) {
        return **std::ranges::find(Shelves(), type, [](const auto& item) { return item->archivnetType; });
    }
    static std::string Count(AchievementType type) {
        return Row(type).object["barProcess/txtProcess"].Get<Text>()->Shown();
    }
    // Reports wins without playing, and without giving stars to any level by itself.
    static void Win(int levels) {
        for (int level = 0; level < levels; ++level) LevelResult::Won();
    }
    static UIGoalAlert& Banner() { return *Stage::FindComponent<MapAlerts>()->banner; }

    // Raises the open level to 9 where it is lower and leaves a higher one alone, so tests can set
    // their own progress first. Arriving again makes the map start from what is stored.
    void OpenCabinet() {
        GameConstan::SetLevelOpen(std::max(GameConstan::GetLevelOpen(), 9));  // the cabinet is on the map from then on
        Arrive(0.2f);
        ClickOnMap("LowerRight/btnAchievements");
    }
    // Two of the three nights come to round 4 and one to round 3, so a tier that asks for round 4
    // must count 2. The kind of evening is put back afterwards, since it is shared.
    static void CountNights() {
        Pen<EveningKind> = EveningKind::Night;
        for (const int round : {4, 3, 4}) Deeds::Count(Deed::ReachRound, round);
        Pen<EveningKind> = EveningKind::ForStar;
    }
    // Sets up a return from a won level 4 with level 5 next. All of it has to be in place before
    // Arrive, where the map decides what to show.
    void ComeBackForALevel() {
        HasWon(4);
        GameConstan::Learn(Feature::Upgrades);
        AfterEvening::last->won = 4;
        ComeFor(5);
        Arrive();
    }
};

TEST_F(TrophiesTest, TiersArePaidOneAfterTheOtherAndEachOnce) {
    AchievementControl::SetScoreAchiment(kBurgersServed, 500);
    // With three tiers paid Type1 has nothing left to win, which moves it from the front of the
    // list to the last four places.
    AchievementControl::SetLevelDoneAchiment(Type1, 3);
    OpenCabinet();
    ASSERT_EQ(std::ssize(Shelves()), kAchievements);
    EXPECT_EQ(Shelves().front()->archivnetType, kBurgersServed);
    for (int place = kAchievements - 4; const AchievementType last : {Type1, Type14, Type20, Type37})
        EXPECT_EQ(Shelves()[place++]->archivnetType, last);

    Click(Row(kBurgersServed), "btnClaim");
    // Comes straight after the click and must not pay the second tier yet: the purse stays at 2.
    Row(kBurgersServed).ClickBtnClaim();
    EXPECT_EQ(GameConstan::GetGem(), 2);
    OpenCabinet();  // as after a kill
    Click(Row(kBurgersServed), "btnClaim");
    Run(1.2f);
    // The next goal is 1000 and the score 500, so this claim pays nothing and the sum stays at 2 +
    // 5.
    Row(kBurgersServed).ClickBtnClaim();
    EXPECT_EQ(GameConstan::GetGem(), 2 + 5);
    EXPECT_EQ(Count(kBurgersServed), "500/1000");
    EXPECT_FALSE(Stage::Find("Canvas/LowerRight/btnAchievements")->Child("achievementsNote")->IsShown());
}

TEST_F(TrophiesTest, TheListBeginsWithWhatCanBeWonNow) {
    // Gives the types of the first rows in the order they are shown; take stops by itself if the
    // list is shorter.
    const auto first = [](std::size_t many) {
        std::vector<AchievementType> types;
        for (const auto& item : Shelves() | std::views::take(many)) types.push_back(item->archivnetType);
        return types;
    };
    HasWon(8);
    GameUtils::SetTutorialByLevel(9);
    OpenCabinet();
    EXPECT_EQ(first(4), (std::vector{Type2, Type4, Type7, Type8})) << "no booster that nobody has heard of";
    EXPECT_FALSE(AchievementData::Find(Type54)->CanBeWonNow()) << "nor does anybody work there at night";
    EXPECT_FALSE(AchievementData::Find(kCakesServed)->CanBeWonNow()) << "the cake shop is closed";

    HasWon(20);
    GameUtils::SetTutorialByLevel(21);
    GameConstan::SetlevelUnlock(40);
    OpenCabinet();
    // Type21 and Type41 lead in spite of their high numbers because they can be claimed. After
    // them the list goes on by number, from Type1.
    EXPECT_EQ(first(5), (std::vector{Type21, kDinerMastered, Type1, Type2, Type3}))
        << "what waits to be paid comes first";
    EXPECT_TRUE(AchievementData::Find(kCakesServed)->CanBeWonNow());
}

// Tiers of one achievement may count different things, so the second must find its own count ready
// when the first is paid. Level 3 gets its second star for that reason: after the claim it is the
// 1 in "1/15".
TEST_F(TrophiesTest, AClaimForgetsNothingOfWhatTheNextTierCounts) {
    HasWon(15);
    LevelStars::Set(3, 2);
    LevelResult::Won();
    LevelResult::Lost();
    // With the win before the loss that makes 8 wins today but 7 in a row, so the two counts can
    // be told apart.
    Win(7);
    CountNights();
    OpenCabinet();
    for (const AchievementType type : {WinsInARow, WinsInADay, kDinerMastered, RoundsReached})
        Row(type).ClickBtnClaim();
    Run(1.2f);
    EXPECT_EQ(Count(WinsInARow), "7/10") << "wins since the loss";
    EXPECT_EQ(Count(WinsInADay), "0/10") << "a lost level begins the day anew, once its wins are paid";
    EXPECT_EQ(Count(kDinerMastered), "1/15") << "levels with two stars";
    EXPECT_EQ(Count(RoundsReached), "2/5") << "nights that came to round 4";

    LevelResult::Won();
    EXPECT_EQ(Count(WinsInADay), "1/10");
    WallClock::Advance(kDay);
    // The cabinet stays open over the change of day, so the row has to follow the clock without
    // being opened again.
    Run(3.2f);
    EXPECT_EQ(Count(WinsInADay), "0/10");
}

TEST_F(TrophiesTest, ALostLevelTakesNoWinsOfTheDayThatAreStillToBePaid) {
    HasWon(15);
    Win(10);
    LevelResult::Lost();
    Win(2);
    OpenCabinet();
    // The loss can't clear the 12 wins while they are owed. The first claim leaves 12 of 10, which
    // is enough for another tier; after the second nothing is owed and the row falls to 0, the two
    // wins after the loss included.
    for (const char* left : {"12/10", "0/20"}) {
        Row(WinsInADay).ClickBtnClaim();
        Run(1.2f);
        EXPECT_EQ(Count(WinsInADay), left);
    }
}

// Six wins are left unclaimed when the day ends. The claim pays them and leaves the 2 of the new
// day, neither 8 together nor 0.
TEST_F(TrophiesTest, WhatWaitsOvernightIsPaidAndTheNewDayCountsByItself) {
    HasWon(15);
    Win(6);
    OpenCabinet();
    WallClock::Advance(kDay);
    Run(3.2f);
    Win(2);
    Row(WinsInADay).ClickBtnClaim();
    Run(1.2f);
    EXPECT_EQ(Count(WinsInADay), "2/10");
}

TEST_F(TrophiesTest, WhatWasWonInARowIsPaidTierByTierHoweverOftenTheRowBreaksBefore) {
    HasWon(15);
    const auto row = [](int wins) {
        Win(wins);
        LevelResult::Lost();
    };
    row(5);
    row(4);
    // The longer row waits to be paid: 5 is neither replaced by the 4 that followed nor added to
    // it.
    EXPECT_EQ(AchievementControl::GetScoreAchiment(WinsInARow), 5) << "two short rows are no long one";
    row(11);
    row(3);
    Win(2);
    OpenCabinet();
    // The row of 11 is kept through the breaks until it has paid both tiers it reaches. Then the
    // row still running counts, which is 2, not the 3 that were lost.
    for (const char* left : {"11/10", "2/20"}) {
        Row(WinsInARow).ClickBtnClaim();
        Run(1.2f);
        EXPECT_EQ(Count(WinsInARow), left);
    }
}

TEST_F(TrophiesTest, ProgressThatComesBackCountsOnWhereItWas) {
    HasWon(15);
    // Loads first, as the list in memory may be older than the store. Returns the score that is
    // left for the next tier.
    const auto claim = [](AchievementType type) {
        AchievementData::Load();
        AchievementObj& one = *AchievementData::Find(type);
        EXPECT_GT(one.Claim(), 0) << one.Member();
        return one.scoreCurrent;
    };
    const auto winAndLose = [](int wins) {
        Win(wins);
        LevelResult::Lost();
    };
    // Leaves a broken row of 6 to be paid and a running one of 3. Both have to survive the
    // journey, since the claim uses up the first and shows the second.
    winAndLose(6);
    Win(3);
    CountNights();
    PretendAccount account;
    account.Push(SyncPayload::GetAllKeysSyncForceData(true), Account::ReplaceAll, [](const auto&) {});
    // Taken before everything is deleted, for the second half of the test.
    const std::string snapshot = PlayerGameData::FromStore().ToJson();
    Preferences::DeleteAll();
    // The claims below read the store right away, so the pretended account has to answer before
    // Pull returns.
    account.Pull([](const auto& copy) { EXPECT_TRUE(SyncPayload::SaveDataFromServer(copy->all_data, true)); });
    EXPECT_EQ(claim(WinsInARow), 3) << "wins since the loss";
    EXPECT_EQ(claim(RoundsReached), 2) << "nights that came to round 4";

    // A snapshot knows only what was shown. What this device had counted for somebody else doesn't mix with that.
    winAndLose(40);
    EXPECT_TRUE(PlayerGameData::SetGameData(*PlayerGameData::FromJson(snapshot)));
    LevelResult::Won();
    // The snapshot showed the 6 that waited, and one win makes 7. The 40 of the device would give
    // 41, the hidden running row of 3 would give 4.
    EXPECT_EQ(AchievementControl::GetScoreAchiment(WinsInARow), 7);
}

// An emblem is its icon together with its mark, so another achievement may use the star's icon if
// its mark is different.
TEST_F(TrophiesTest, OnlyTheStarCollectorIsAMereStar) {
    const Emblem star = Emblem::Of(kStars);
    for (int number = 1; number <= kAchievements; ++number) {
        const auto type = static_cast<AchievementType>(number);
        const Emblem its = Emblem::Of(type);
        EXPECT_TRUE(type == kStars || its.icon != star.icon || its.mark != star.mark)
            << "Type" << number << " is a mere star";
    }
}

TEST_F(TrophiesTest, NoTwoAnnouncementsShareAKey) {
    AchievementData::Load();
    std::set<std::string> keys;
    // Each entry is copied, so the loop can change its tier and score without touching the shared
    // list.
    for (AchievementObj one : AchievementData::listAchi)
        for (one.levelDone = 0; one.levelDone < AchievementObj::kTiers; ++one.levelDone) {
            // The score is set to the goal of exactly this tier, so the key is that of its own
            // announcement. A key that is already in the set makes insert report false.
            one.scoreCurrent = one.level[one.Tier()];
            EXPECT_TRUE(keys.insert(one.AlertKey()).second) << one.AlertKey();
        }
}

TEST_F(TrophiesTest, ATierIsAnnouncedWithItsOwnMetalWhileTheOneBeforeWaits) {
    // With rising goals one score can reach several tiers: 12 passes 5 and 10, so the second metal
    // is told even if the first isn't paid. With equal goals a score of 3 says nothing about later
    // tiers, so the one after the last paid counts.
    const AchievementObj::Tiers rising{5, 10, 20}, alike{3, 3, 3};
    const struct {
        AchievementObj::Tiers level;
        int score, paid, metal;
    } cases[] = {{rising, 5, 0, 0},  {rising, 12, 0, 1}, {rising, 12, 1, 1},
                 {rising, 99, 1, 2}, {alike, 3, 0, 0},   {alike, 3, 2, 2}};
    for (const auto& [level, score, paid, metal] : cases)
        EXPECT_EQ((AchievementObj{.level = level, .scoreCurrent = score, .levelDone = paid}.Won()), metal)
            << score << " after " << paid;
}

TEST_F(TrophiesTest, StarsUpgradesAndDecorationAreCountedWhereTheyAreStored) {
    // 45 levels with two stars each make the 90 stars expected below.
    HasWon(45, 2);
    // Brings both kitchens to their last level. The line after it takes one item back, which has
    // to come second, and leaves one finished kitchen.
    for (const Restaurant& full : {Restaurants[0], Restaurants[1]})
        for (const KitchenItem& item : KitchenItems(full)) Preferences::SetInt(item.key, item.levels.back());
    Preferences::SetInt("Disk1", 3);  // plates begin at 2, so one more is for sale
    BuyLooks(RestaurantOf(GameSupport::DONUT), 12);
    BuyLooks(Restaurants.front(), 14);
    // Scores are worked out from the store here, so everything bought has to be written before.
    AchievementData::Load();
    for (const auto& [type, score] : {std::pair(kStars, 90),
                                      {Type23, 50},
                                      {Type25, 0},
                                      {Type27, 10},
                                      {Type44, 5},
                                      {KitchensFinished, 1},
                                      {DiningRoomsFinished, 1}})
        EXPECT_EQ(AchievementData::Find(type)->scoreCurrent, score) << AchievementData::Find(type)->Member();
}

TEST_F(TrophiesTest, WithEverythingDueAtOnceTheLevelFollowsTheCalendarAndTheNewsComesBesideTheNextOne) {
    LevelStars::Set(15, 1);  // who still learns meets one thing at a visit
    Arrive(0.2f);
    ReachTodaysGoals();
    std::vector<std::string> due{"Piece of cake", "Burgers for all"};
    // Each name goes to the front, so the day's goals are expected in reverse order of their
    // tickets and ahead of both trophies.
    for (const auto& ticket : Tickets()) due.insert(due.begin(), ticket->goal.Name());
    for (const AchievementType type : {kBurgersServed, kCakesServed}) AchievementControl::SetScoreAchiment(type, 100);
    SetData::opensCalendar = true;
    ComeBackForALevel();
    Click(*Stage::FindComponent<DailyBonus>(), "Fit/panelObject/btnClaim");
    Run(1.2f);
    EXPECT_FALSE(Banner().IsActive());
    Click(*Stage::FindComponent<DailyBonus>(), "objFX/btnOK");
    Run(0.5f);
    EXPECT_EQ(opened_, "level screen") << "one thing at a visit is enough";
    // The news isn't merely late: it is held back for the whole visit and must come at the next
    // one.
    Run(3);
    EXPECT_FALSE(Banner().IsActive());

    ComeBackForALevel();
    std::vector<std::string> told;
    // Looks every tenth of a second for 25 seconds. A sign stays up for many looks, so a name is
    // noted only when it differs from the one before.
    for (int tenth = 0; tenth < 250; ++tenth) {
        const std::string& name = Banner().object["Banner/txtAchievementName"].Get<Text>()->Shown();
        if (Banner().IsActive() && (told.empty() || told.back() != name)) told.push_back(name);
        Run(0.1f);
    }
    EXPECT_EQ(told, due);
    EXPECT_FALSE(Banner().IsActive());

    ComeBackForALevel();
    Run(1);
    EXPECT_FALSE(Banner().IsActive()) << "nothing is told twice";
}

TEST_F(TrophiesTest, ATapOnTheSignLeadsToTheTrophyAndEndsTheNews) {
    for (const AchievementType type : {kBurgersServed, kCakesServed}) AchievementControl::SetScoreAchiment(type, 100);
    ComeBackForALevel();
    // The sign can be tapped only some time after it appears, so the test waits for its button and
    // not for the banner.
    ASSERT_TRUE(RunUntil([] { return Banner().object["btnClick"].IsActive(); }, 3));
    TapOn(&Banner().object["btnClick"], 0);
    Run(0.6f);
    // The window opened under the finger only 0.6 seconds ago, so its close button must ignore
    // this tap. The later click does close it.
    TapOn(&Stage::FindComponent<GoalsPopup>()->object["panelObject/btnClose"], 1);
    EXPECT_TRUE(Stage::FindComponent<GoalsPopup>()->IsActive()) << "a second tap was meant for the sign";
    EXPECT_EQ(Shelves().front()->archivnetType, kCakesServed);
    Click(*Stage::FindComponent<GoalsPopup>(), "panelObject/btnClose");
    Run(5);
    EXPECT_FALSE(Banner().IsActive());
}

// Under a window the map's buttons are dark, and the window's own buttons lie higher.
TEST_F(TrophiesTest, TheSignCoversTheMapsButtonsOnlyUnderAWindow) {
    HasWon(20);
    Arrive();
    CloseWindows();
    const Object& button = *Stage::Find("Canvas/LowerRight/btnAchievements");
    for (const bool isUnderWindow : {false, true}) {
        SCOPED_TRACE(isUnderWindow);
        if (isUnderWindow) SceneHandle::Open("Prefab/Map/ComingSoon");
        Run(5);
        Banner().Show("trophy-won", "Burgers for all", 3, [] {});
        ASSERT_TRUE(RunUntil([] { return Banner().object["btnClick"].IsActive(); }, 3));
        Object& sign = Banner().object["btnClick"];
        const Rect& room = sign["Room"].rect;
        // Heights grow upwards and the room's bottom is measured from the sign's own place. The
        // sign covers the button if its lower edge lies below the button's middle.
        const bool covers = sign.CanvasPosition().y + room.bottom < button.CanvasPosition().y;
        EXPECT_EQ(covers, isUnderWindow);
    }
}

// While the sign slips in, a finger may be on its way to the button below it.
TEST_F(TrophiesTest, TheSignTakesNoTapThatWasMeantForTheMap) {
    AchievementControl::SetScoreAchiment(kBurgersServed, 100);
    HasWon(20);
    LooksAt(GameSupport::CAKE_SHOP);
    Arrive(0);
    // Stops at the first moment the banner is active, while it is still on its way in.
    ASSERT_TRUE(RunUntil([] { return Banner().IsActive(); }, 5));
    TapOn(Stage::Find("Canvas/LowerRight/btnDailyGoals"), 0.7f);
    EXPECT_TRUE(Stage::FindComponent<GoalsPopup>()->IsActive());
    Stage::FindComponent<GoalsPopup>()->Close();
    Run(0.3f);
    ASSERT_TRUE(Banner().IsActive());
    // The sign is still up after the window has closed, yet a tap on the map beside it must reach
    // the level.
    TapOn(&Level(21).object);
    EXPECT_EQ(opened_, "level screen");
    EXPECT_TRUE(Banner().IsActive());
}
}  // namespace
