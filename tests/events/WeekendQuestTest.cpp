// The weekend quest through a week, and its gifts: each is paid once, by a tap or at the end.
#include "boosters/CupcakeManage.h"
#include "core/wallet/Purse.h"
#include "events/weekend/UIQuestWeekend.h"
#include "level/LevelNews.h"
#include "map/QuestButton.h"
#include "map/UnlockRestaurant.h"
#include "tests/map/World.h"

namespace {
using Quest = QuestWeekendManager;

class WeekendQuestTest : public World {
protected:
    // Starts with no date for the next quest. The two gifts are plain coins of different size, so
    // a sum tells which were paid: 600 for the first, 2100 for both.
    WeekendQuestTest() {
        HasWon(11);
        Preferences::DeleteKey("TIME_LEFT_NEXT_QUEST_WEEKEND");
        Pen<Economy>.reward6LevelsQuestWeekend = {.coin = 600};
        Pen<Economy>.reward12LevelsQuestWeekend = {.coin = 1500};
    }
    static void Win(int levels) {
        for (int i = 0; i < levels; ++i) LevelNews::Won();
    }
};

TEST_F(WeekendQuestTest, OpensOnceInAWeekendForADay) {
    // The days build on each other and can't be reordered. The quest opened on Friday at 10:00
    // lasts until Saturday at 10:00, so 9:59 still counts and 10:01 doesn't. Sunday of that
    // weekend gets no second one. A quest opened late on the next Sunday runs on into Monday.
    const struct {
        DateTime arrival;
        bool isRunning;
        int wins;  // evenings won in the quest, after another one
    } week[] = {
        {{2024, 5, 15, 10}, false, 0},  // Wednesday
        {{2024, 5, 17, 10}, true, 1},  {{2024, 5, 18, 9, 59}, true, 2}, {{2024, 5, 18, 10, 1}, false, 0},
        {{2024, 5, 19, 12}, false, 0}, {{2024, 5, 17, 12}, false, 0},  // the clock is set back
        {{2024, 5, 23, 23}, false, 0}, {{2024, 5, 26, 23}, true, 1},    {{2024, 5, 27, 22}, true, 2},
    };
    for (const auto& day : week) {
        SCOPED_TRACE(day.arrival.Text());
        WallClock::Set(day.arrival);
        Arrive();
        // One level is won on every day, also without a quest, where the count must stay 0.
        Win(1);
        EXPECT_EQ(Quest::IsRunning(), day.isRunning);
        EXPECT_EQ(Quest::totalWinLevel, day.wins);
    }
}

TEST_F(WeekendQuestTest, EveryEarnedGiftIsPaidOnce) {
    const struct {
        int wins;
        bool taps;
        int coins;
    } quests[] = {{5, true, 0}, {6, true, 600}, {11, false, 600}, {12, false, 2100}, {13, true, 2100}};
    for (const auto& quest : quests) {
        SCOPED_TRACE(quest.wins);
        Arrive();
        Purse::Set(&ModelReward::coin, 0);
        Win(quest.wins);
        auto& skewer = *Stage::Find("Canvas")->GetBelow<UIQuestWeekend>();
        // Tries both gifts, whether earned or not; an unearned one must pay nothing.
        const auto tap = [&skewer] { skewer.OnClickBtnGift(), skewer.OnClickBtnGift2(); };
        // The second round of taps must not pay again.
        if (quest.taps) tap(), tap();
        Run(1);
        EXPECT_EQ(GameConstan::GetCoin(), quest.taps ? quest.coins : 0);
        EXPECT_EQ(Quest::CanShowQuestWeekend(), quest.wins != 13) << "it ends with its last gift";
        // Gifts that were not tapped are paid when the quest is over, so 12 wins give 600 + 1500
        // here. A full week also leads to the same hour of the next weekend, where the next round
        // finds a new quest.
        WallClock::Advance(7 * 24 * 60 * 60);
        Run(1);
        tap();
        EXPECT_EQ(GameConstan::GetCoin(), quest.coins);
    }
}

TEST_F(WeekendQuestTest, TheMapCountsWhatItPaysAtTheEnd) {
    Pen<Economy>.reward6LevelsQuestWeekend = {.boosters = {{Booster::Lollipop, 1}}};
    Arrive();
    Win(6);
    // Read after the six wins and without a tap, so the one lollipop more can come only from the
    // end of the quest.
    const int before = GameConstan::GetBooster(Booster::Lollipop);
    WallClock::Advance(7 * 24 * 60 * 60);
    Run(1);
    EXPECT_EQ(GameConstan::GetBooster(Booster::Lollipop), before + 1);
    EXPECT_EQ(CupcakeManage::txtNumberCupcake->Shown(), std::to_string(before + 1));
}

TEST_F(WeekendQuestTest, ItsButtonLeadsOnlyToLevelsThatMayBePlayed) {
    Arrive();
    CloseWindows();
    // Asks ten times, since a single right answer could be luck.
    for (int i = 0; i < 10; ++i) {
        Stage::FindComponent<QuestButton>()->OnClickBtnQuestWeekend();
        EXPECT_EQ(GameSetting.Num_Levels, 12) << "second stars wait until the restaurant is won";
    }
    Run(0.5f);
    EXPECT_EQ(opened_, "level screen");
}

TEST_F(WeekendQuestTest, ItsButtonLeadsToTheLastStarWhereverThatIs) {
    HasWon(70, 3);
    LooksAt(GameSupport::MEXICAN);
    // Level 7 is the one place where a star is missing, in another restaurant than the one the map
    // looks at.
    LevelStars::Set(7, 2);
    Arrive();
    CloseWindows();
    const auto tap = [] { Stage::FindComponent<QuestButton>()->OnClickBtnQuestWeekend(); };
    tap();
    Run(2);
    EXPECT_EQ(opened_, "level screen");
    EXPECT_EQ(GameSetting.Num_Levels, 7);

    LevelStars::Set(7, 3);
    Arrive();
    tap();
    Run(1);
    EXPECT_TRUE(UnlockRestaurant::intance) << "all others wait behind the gate";
}

TEST_F(WeekendQuestTest, ItsButtonLetsTheCookTellOfSecondStarsBeforeOneIsPlayed) {
    HasWon(15);
    Arrive();
    CloseWindows();
    // Forgotten only after the arrival, so that it is the button which brings the lesson.
    GameConstan::Forget(Feature::MoreStars);
    Stage::FindComponent<QuestButton>()->OnClickBtnQuestWeekend();
    Run(1);
    EXPECT_TRUE(TutorialMap::isTutorialMap);
}
}  // namespace
