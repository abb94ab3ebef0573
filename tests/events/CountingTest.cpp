/*
 * Checks how deeds turn into scores of trophies and daily goals, and when a loss or a new day
 * takes scores away again. A deed is counted through the game's own calls, which look it up in the
 * table Deeds::All. The tests then read the stored scores and compare them with what the table
 * promises. That table, the preferences, the clock and the Pen values are shared, so a test sets
 * up what it needs before it counts.
 */
#include <map>

#include "core/wallet/LevelStars.h"
#include "core/wallet/Purse.h"
#include "events/goals/AchievementControl.h"
#include "events/goals/AchievementData.h"
#include "events/goals/CountDeeds.h"
#include "events/goals/DailyData.h"
#include "events/goals/DailyTaskControl.h"
#include "events/goals/LevelResult.h"
#include "events/goals/Streak.h"
#include "scenes/Bookkeeping.h"
#include "tests/boot/Numbers.h"

namespace {
using A = AchievementControl;
using D = DailyTaskControl;

constexpr AchievementType kWinsInARow = AchievementType::WinsInARow;
constexpr AchievementType kWinsInADay = AchievementType::WinsInADay;
constexpr AchievementType kHappyDays = AchievementType::DaysInGoodMood;
}  // namespace

class CountingTest : public Numbers {
protected:
    // Some tests put a small table of their own in its place, and the next test needs the shipped
    // one.
    ~CountingTest() override { Deeds::All = Deeds::Shipped; }

    using Scores = std::map<int, int>;  // by number

    // Reads the scores stored under the key with a number behind it, such as ScoreType10. Zeros
    // are left out, so two maps are equal only if the same numbers have counted.
    static Scores All(const std::string& key, int last) {
        Scores scores;
        for (int number = 1; number <= last; ++number)
            if (const int score = Preferences::GetInt(key + std::to_string(number))) scores[number] = score;
        return scores;
    }
    static Scores Achievements() { return All("ScoreType", kAchievements); }
    static Scores Goals() { return All("DailyScoreType", kDailyGoals); }

    // Checks that everything that the table names for these deeds has counted so much, and that nothing else has
    // counted.
    struct Done {
        Deed deed;
        // The score that is expected, which is the total so far and not the last step.
        int number = 1;
        std::optional<Booster> with = {};
    };
    static void ExpectOnly(std::initializer_list<Done> all) {
        // The side that is not being played. Rows for it are skipped, while those that count
        // anywhere pass by day and by night.
        const Counted::Where elsewhere = GameSetting.isEndlessLv ? Counted::InStreets : Counted::AtNight;
        Scores achievements, goals;
        for (const Done& done : all)
            for (const Counted& row : Deeds::All) {
                // A row that names a booster counts for that one only. A row without one counts
                // for whichever was used.
                if (row.deed != done.deed || row.where == elsewhere || (row.booster && row.booster != done.with))
                    continue;
                // Sets the score and does not add, so two deeds in one list that share a trophy
                // would leave the number of the later one.
                for (const int number : row.trophies) achievements[number] = done.number;
                for (const int number : row.goals) goals[number] = done.number;
            }
        // Whole maps are compared, so a score too many fails just like one that is missing.
        EXPECT_EQ(Achievements(), achievements);
        EXPECT_EQ(Goals(), goals);
    }
};

TEST_F(CountingTest, DeedsCountWhereTheyBelong) {
    const struct {
        void (*count)();
        Deed deed;
    } deeds[] = {{A::AchievementServeBurgers, Deed::ServeBurger},
                 {A::AchievementServeCakes, Deed::ServeCake},
                 {A::AchievementServeRolls, Deed::ServeRoll},
                 {A::AchievementServeQuesadillas, Deed::ServeQuesadilla},
                 {A::AchievementServeTaco, Deed::ServeTaco},
                 {A::AchievementServeDonut, Deed::ServeDonut},
                 {A::AchievementServeSandwich, Deed::ServeSandwich},
                 {A::AchievementServePizza, Deed::ServePizza},
                 {A::AchievementServeFish, Deed::ServeFish},
                 {A::AchievementServeLobster, Deed::ServeLobster},
                 {A::AchievementServeSudaes, Deed::ServeSundae},
                 {A::AchievementServeFloats, Deed::ServeFloat},
                 {A::AchievementAndDailyGoalTopping, Deed::ServeTopping},
                 {A::AchievementDecorate, Deed::Decorate},
                 {D::OnAddScoreServeCustomer, Deed::ServeGuest}};
    const auto begin = [](bool isNight) {
        // Takes away what the deed before has counted, as ExpectOnly looks at all stored scores.
        Preferences::DeleteAll();
        Pen<EveningKind> = isNight ? EveningKind::Night : EveningKind::ForStar;
    };
    for (const bool isNight : {false, true}) {
        for (const auto& [count, deed] : deeds) {
            SCOPED_TRACE(fmt::format("deed {} {}", static_cast<int>(deed), isNight ? "at night" : "by day"));
            begin(isNight);
            count();
            ExpectOnly({{deed}});
        }
        for (const BoosterRow& booster : Boosters) {
            SCOPED_TRACE(fmt::format("booster {} {}", static_cast<int>(booster.id), isNight ? "at night" : "by day"));
            begin(isNight);
            Deeds::Count(Deed::UseBooster, 1, booster.id);
            // Names the booster again, so that rows meant for a different one are expected to stay
            // empty.
            ExpectOnly({{Deed::UseBooster, 1, booster.id}});
        }
    }
}

TEST_F(CountingTest, AGoalOfTheNightCountsThereAndNoOther) {
    DailyData::Load();
    for (const DailyObject& goal : DailyData::listDaily) {
        const Counted* counted = Deeds::ForGoal(static_cast<int>(goal.dailyType));
        ASSERT_TRUE(counted) << goal.Member();
        // The place is written twice, in the table of deeds and in the goal itself, and both have
        // to agree. Otherwise a goal could ask for something that doesn't count where it is
        // played.
        EXPECT_EQ(counted->where == Counted::AtNight, goal.IsEndLess == 1) << goal.Member();
    }
}

TEST_F(CountingTest, UpgradesCountWhatTheyCost) {
    KeepBooks();
    Purse::Set(&ModelReward::coin, 500);
    Purse::Set(&ModelReward::whisk, 4);
    Purse::Pay({.whisk = 4}, Why::Upgrade);
    // A whisk counts as 25 coins here, so 4 of them make 100.
    ExpectOnly({{Deed::PayForUpgrades, 4 * 25}, {Deed::BuyUpgrade, 1}});
    Purse::Pay({.coin = 300}, Why::Upgrade);
    // The 300 coins come on top of the 100, and this is the second purchase.
    ExpectOnly({{Deed::PayForUpgrades, 400}, {Deed::BuyUpgrade, 2}});
    EXPECT_EQ(GameConstan::GetCoin(), 200);
    EXPECT_EQ(GameConstan::GetGem(), 0);
}

TEST_F(CountingTest, StagesOfEndlessRunsCountOnceReached) {
    // Static, so the rows still exist when the fixture's destructor puts the shipped table back
    // after the test's body.
    static constexpr Counted kRows[] = {{Deed::ReachRound, Counted::AtNight, {51}, {28, 39, 50}}};
    Deeds::All = kRows;
    Pen<EveningKind> = EveningKind::Night;
    // Six calls, with numbers that add up to 15, leave a score of just 1. So neither the calls nor
    // the stages are summed up.
    for (int stage = 0; stage <= 5; ++stage) Deeds::Count(Deed::ReachRound, stage);
    EXPECT_EQ(Achievements(), (Scores{{51, 1}}));
    EXPECT_EQ(Goals(), (Scores{{28, 1}, {39, 1}, {50, 1}}));
}

TEST_F(CountingTest, WonLevelCountsForAllItIs) {
    Pen<LevelRun>.Current_Coins = 120;
    Pen<LevelSetup>.isFinish = 11;  // so many customers, and nothing may burn
    LevelResult::Won();
    // Coins count by their amount. The other deeds of a won level count 1 each.
    ExpectOnly({{Deed::WinLevel},
                {Deed::WinInARow},
                {Deed::WinInADay},
                {Deed::WinUnburnt},
                {Deed::WinByGuests},
                {Deed::EarnCoins, 120}});

    Pen<LevelSetup>.isFinish = GoalTypes::kCoins;
    LevelResult::Won();
    // These two stay at 1 after the second win, as they depend on the kind of goal that the level
    // had.
    EXPECT_EQ(A::GetScoreAchiment(AchievementType::Type8), 1);
    EXPECT_EQ(A::GetScoreAchiment(AchievementType::Type9), 1);
}

TEST_F(CountingTest, LostLevelBreaksWhatIsNotReached) {
    LevelResult::Won();
    LevelResult::Lost();
    EXPECT_EQ(A::GetScoreAchiment(kWinsInARow), 0);
    // Goals() leaves zeros out, and the map's operator makes a missing number 0 again.
    for (const int goal : {27, 38, 49}) EXPECT_EQ(Goals()[goal], 0) << "one of two";
    for (int wins = 0; wins < 2; ++wins) LevelResult::Won();
    LevelResult::Lost();
    // One win before the first loss and two after it: losing doesn't touch the wins of the day.
    EXPECT_EQ(A::GetScoreAchiment(kWinsInADay), 3);
    for (const int goal : {27, 38, 49}) EXPECT_EQ(Goals()[goal], 2) << "reached, and not claimed yet";

    LevelResult::Lost();
    EXPECT_EQ(Goals()[27], 2);
    // Marks the goal as paid. Until then its 2 wins survive each loss, because the player could
    // still collect for them.
    D::SetLevelDoneDaily(DailyType::Type27, 3);
    LevelResult::Lost();
    EXPECT_EQ(Goals()[27], 0);  // its reward was claimed
}

TEST_F(CountingTest, BrokenStreakKeepsTheTierThatWaitsForItsReward) {
    for (int wins = 0; wins < 6; ++wins) LevelResult::Won();  // the tiers are 5, 10 and 20
    // Of the 6 wins the first tier shows no more than its target of 5, and the sixth win belongs
    // to the next tier.
    EXPECT_EQ(A::GetScoreAchiment(kWinsInARow, 1), 5);
    EXPECT_EQ(A::GetScoreAchiment(kWinsInARow, 2), 1);

    LevelResult::Lost();
    // The total stays at 6, since taking it back would take the unpaid first tier with it. Only
    // the part beyond that tier is lost.
    EXPECT_EQ(A::GetScoreAchiment(kWinsInARow), 6);
    EXPECT_EQ(A::GetScoreAchiment(kWinsInARow, 2), 0);
    EXPECT_EQ(Preferences::GetInt("RESET_SCORE_ACHIEVEMENTType10"), 2);

    LevelResult::Won();
    EXPECT_EQ(A::GetScoreAchiment(kWinsInARow, 2), 1);  // from here it goes on once the first tier is paid
    A::SetLevelDoneAchiment(kWinsInARow, 1);
    LevelResult::Lost();
    // With the first tier paid nothing waits any longer, so this loss clears the whole score.
    EXPECT_EQ(A::GetScoreAchiment(kWinsInARow), 0);
}

TEST_F(CountingTest, ANewTrophyDoesAllThatTheOldOneOfItsDeedDoes) {
    // Gives trophies 10, 11, 19 and 51 a twin each. Most twins stand in the same row, while 11 and
    // 2 have a row each for the same deed, so both ways of adding a trophy are covered.
    static constexpr Counted kRows[] = {{Deed::WinInARow, Counted::Anywhere, {10, 1}},
                                        {Deed::WinInADay, Counted::Anywhere, {11}},
                                        {Deed::WinInADay, Counted::Anywhere, {2}},
                                        {Deed::PleaseStaffAllDay, Counted::Anywhere, {19, 3}},
                                        {Deed::ReachRound, Counted::AtNight, {51, 4}}};
    Deeds::All = kRows;
    // Low targets make tiers fill up within a few wins. The change has to come before Load, which
    // reads the targets.
    Change("UPDATE Achivement SET Target1 = 2, Target2 = 4, Target3 = 6, Shown1 = 3, Shown2 = 5, Shown3 = 7");
    AchievementData::Load();
    // The list starts at 0 and the numbers at 1. The object keeps a copy of its score, so it is
    // read again before it is compared.
    const auto trophy = [](int number) -> AchievementObj& {
        AchievementObj& one = AchievementData::listAchi[static_cast<std::size_t>(number) - 1];
        one.Reread();
        return one;
    };
    const auto compare = [&trophy](const char* after) {
        for (const auto& [old, its] : {std::pair(10, 1), {11, 2}, {19, 3}, {51, 4}})
            EXPECT_EQ(trophy(its).scoreCurrent, trophy(old).scoreCurrent) << "trophy " << old << " after " << after;
    };
    // Losses fall before and after a tier is reached, so that both a plain break and one with an
    // unpaid tier are compared.
    for (const bool isWon : {true, false, true, true, true, false, true}) {
        isWon ? LevelResult::Won() : LevelResult::Lost();
        compare(isWon ? "a win" : "a loss");
    }
    Pen<EveningKind> = EveningKind::Night;
    for (const int round : {3, 3, 5}) Deeds::Count(Deed::ReachRound, round);
    Deeds::Count(Deed::PleaseStaffAllDay, 3);
    Streak::ofGoodMood.Begin();
    compare("a night and a good day");
    // Each of the eight must have a reached tier by now. Otherwise the comparison after the claim
    // would prove nothing.
    for (const int number : {1, 2, 3, 4, 10, 11, 19, 51}) EXPECT_GT(trophy(number).Claim(), 0) << number;
    compare("a claim");
    // Long enough for both the wins of a day and the good mood to run out.
    WallClock::Advance(48 * 60 * 60);
    A::BreakWinsOfYesterday();
    A::BreakMissedGoodMood();
    compare("two days without playing");
}

TEST_F(CountingTest, DaysEndAtMidnight) {
    LevelResult::Won();
    A::BreakWinsOfYesterday();
    EXPECT_EQ(Preferences::GetString("TIME_ACHIEVEMENT"), "2024-05-17 23:59:59");
    EXPECT_EQ(A::GetScoreAchiment(kWinsInADay), 1);
    // The stored second itself counts as over already.
    WallClock::Set({2024, 5, 17, 23, 59, 59});
    A::BreakWinsOfYesterday();
    EXPECT_EQ(A::GetScoreAchiment(kWinsInADay), 0);
    // The old deadline is gone too, so it can't end another day.
    EXPECT_FALSE(Preferences::HasKey("TIME_ACHIEVEMENT"));

    A::SetScoreAchiment(kWinsInADay, 5);  // the first tier, still to be paid
    A::BreakWinsOfYesterday();
    WallClock::Advance(24 * 60 * 60);
    A::BreakWinsOfYesterday();
    // A full tier that isn't paid outlasts midnight, just as it outlasts a loss.
    EXPECT_EQ(A::GetScoreAchiment(kWinsInADay), 5);
}

TEST_F(CountingTest, ALostLevelDoesNotTakeWinsFromTheNextDaysPrize) {
    // Wins seven times, which is more than the first tier's 5, claims the prize and returns what
    // is left.
    const auto winsAfterThePrize = [] {
        for (int win = 0; win < 7; ++win) LevelResult::Won();
        EXPECT_GT(AchievementData::Read(kWinsInADay)->Claim(), 0);
        return A::GetScoreAchiment(kWinsInADay);
    };
    A::BreakWinsOfYesterday();
    LevelResult::Lost();
    WallClock::Advance(24 * 60 * 60);
    // The change of day has to forget yesterday's loss as well as its wins.
    A::BreakWinsOfYesterday();
    // Paying the prize takes nothing away, so all 7 still count towards the next tier. After a
    // loss on the same day the claim leaves 0.
    EXPECT_EQ(winsAfterThePrize(), 7);
    LevelResult::Lost();
    EXPECT_EQ(winsAfterThePrize(), 0) << "it was lost on the same day";
}

TEST_F(CountingTest, GoodMoodBreaksAfterADayWithoutIt) {
    A::SetScoreAchiment(kHappyDays, 1);
    Streak::hadGoodMood = true;
    Preferences::SetString("time_complete_all_happiness_task", "2024-05-18 23:59:59");
    A::BreakMissedGoodMood();
    // The stored deadline is the end of the 18th, and on the 17th nothing is broken yet.
    EXPECT_TRUE(Streak::hadGoodMood.IsThere());

    WallClock::Set({2024, 5, 19});
    A::BreakMissedGoodMood();
    EXPECT_FALSE(Streak::hadGoodMood.IsThere());
    // The first check after the deadline only uses up the good mood, and the score goes with the
    // second one.
    EXPECT_EQ(A::GetScoreAchiment(kHappyDays), 1);
    A::BreakMissedGoodMood();
    EXPECT_EQ(A::GetScoreAchiment(kHappyDays), 0);
}

TEST_F(CountingTest, StarsAreCountedByRestaurant) {
    // Gives the levels 2, 1, 2, 3, 3 and 2 stars in this order, 13 in all. Levels 1 and 15 are in
    // the first restaurant and make its 3.
    for (const int level : {1, 15, 16, 41, 131, 160}) LevelStars::Set(level, level % 3 + 1);
    std::vector<int> stars;
    for (const Restaurant& restaurant : Restaurants) stars.push_back(LevelStars::Of(restaurant));
    EXPECT_EQ(stars, (std::vector{3, 2, 3, 0, 0, 5, 0, 0, 0}));
    EXPECT_EQ(LevelStars::All(), 13);
    // Counts levels with at least so many stars, so 0 takes in all 15 of the first restaurant.
    // Levels 131 and 160 have 3 and 2, which gives two levels from 2 stars on and one from 3 on.
    EXPECT_EQ(A::OnCountLevelTier(Restaurants.front(), 0), 15);
    EXPECT_EQ(A::OnCountLevelTier(RestaurantOf(GameSupport::SUSHI), 2), 2);
    EXPECT_EQ(A::OnCountLevelTier(RestaurantOf(GameSupport::SUSHI), 3), 1);
}

TEST_F(CountingTest, WithoutItsRowNothingIsLost) {
    // Without rows there are no targets, and a loss can't tell whether a score is reached. It then
    // has to leave the score alone.
    Change("DELETE FROM Achivement; DELETE FROM DailyTask");
    A::SetScoreAchiment(kWinsInARow, 4);
    D::SetScoreDaily(DailyType::Type49, 4);
    LevelResult::Lost();
    EXPECT_EQ(A::GetScoreAchiment(kWinsInARow), 4);
    EXPECT_EQ(D::GetScoreDaily(DailyType::Type49), 4);
}
