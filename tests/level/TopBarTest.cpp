// What the player reads above the kitchen, and on the card that opens the evening.
#include "core/sound/BackgroudMusic.h"
#include "engine/text/Text.h"
#include "level/GoalPopup.h"
#include "level/LessonRules.h"
#include "level/ListOrder.h"
#include "level/Tonight.h"
#include "level/TopBar.h"
#include "tests/level/Evening.h"

namespace {
using TopBarTest = Evening;

// Goal and number of guests are both 42, so the card reads "x42" whether it counts coins or
// customers. The rows differ in what is counted, what limits the evening and whether a rule is
// added.
TEST_F(TopBarTest, TheCardShowsTheRealGoalAndLeaves) {
    const struct {
        int type;
        const char *target, *limit, *rule;
    } cases[] = {{1, "coin", "customer-waiting", nullptr},
                 {3, "coin", "customer-waiting", "no-leaving"},
                 {10, "customer", "clock", nullptr},
                 {19, "customer", "customer-waiting", "no-burning"}};
    // sizeof counts the closing zero of the literal, 15 + 1 = 16, which also skips the slash:
    // "interface/icons/coin" becomes "coin". A name shorter than that would make substr throw.
    const auto icon = [](const Ref<Image>& image) { return image->Shown()->name.substr(sizeof("interface/icons")); };
    for (const auto& one : cases) {
        Begin(6, [&] {
            Pen<LevelSetup>.isFinish = one.type;
            Pen<LevelSetup>.STAR1 = Pen<LevelSetup>.paceAtOpening.CUS_NUM = 42;
        });
        const Ref<GoalPopup> card = level->canvasParent->GetBelow<GoalPopup>();
        ASSERT_TRUE(card);
        EXPECT_EQ(icon(card->imgConis), one.target) << one.type;
        EXPECT_EQ(icon(card->imgFinish), one.limit) << one.type;
        EXPECT_EQ(card->imgIcon->object.IsShown(), one.rule != nullptr) << one.type;
        // Rows without a rule hold a null pointer, which must not be compared with a string.
        if (one.rule) {
            EXPECT_EQ(icon(card->imgIcon), one.rule) << one.type;
        }
        EXPECT_EQ(card->goldText->Shown(), "x42");
        Run(6.5f);
        EXPECT_FALSE(card->object.IsShown());
    }
}

// Guests come quickly here, so it is the card and not a lack of guests that keeps the number at
// three after five seconds. The seat with index 3 is free for as long as the card is shown, and is
// taken within the two seconds in which it leaves.
TEST_F(TopBarTest, TheCardKeepsItsSeatUntilItHasBeenRead) {
    Begin(6, [] {
        Pen<LevelSetup>.isFinish = GoalTypes::kGuestsInTime;
        Pen<LevelSetup>.paceAtOpening.ListTimeCusRandom = {0.7f, 0.7f};
    });
    const Ref<GoalPopup> card = level->canvasParent->GetBelow<GoalPopup>();
    // A guest counts from the moment the seat is the target, even while still walking there.
    const auto isSomebodyThere = [this] {
        return std::ranges::any_of(level->door.Guests(),
                                   [this](const auto& guest) { return guest->_target == level->door.ListOrders[3]; });
    };
    Run(5);
    EXPECT_TRUE(card->object.IsShown());
    EXPECT_EQ(level->door.Guests().size(), 3U);
    EXPECT_FALSE(isSomebodyThere());
    Run(2);
    EXPECT_FALSE(card->object.IsShown());
    EXPECT_TRUE(isSomebodyThere());
}

TEST_F(TopBarTest, TheBandPlaysWhileTheCookTeaches) {
    // The fixture starts with everything learnt, so the first restaurant has to be forgotten for
    // its lesson to run. It is learnt again at the end of the round, before the next restaurant
    // opens.
    GameConstan::Forget(Restaurants.front());
    for (const Restaurant& restaurant : Restaurants) {
        Begin(restaurant.firstLevel);
        Run(0.3f);
        EXPECT_FALSE(LessonRules::Running().empty()) << restaurant.place;
        EXPECT_TRUE(BackgroudMusic::Intance->audioSouce->IsPlaying()) << restaurant.place;
        GameConstan::Learn(Restaurants.front());
    }
}

TEST_F(TopBarTest, DrumsDriveTheLastSecondsAndTheLastGuests) {
    const auto areHeard = [] {
        // The drums are an audio source of their own beside the tune, known by the ending of the
        // clip's name. Components of other types give a null pointer in the cast and are passed
        // over.
        return std::ranges::any_of(BackgroudMusic::Intance->object.Components(), [](const auto& component) {
            const auto* audio = dynamic_cast<const AudioSource*>(component.get());
            return audio && audio->clip.ends_with("-hurry") && audio->IsPlaying();
        });
    };
    for (const int goal : {1, 2}) {
        Begin(6, [goal] {
            Pen<LevelSetup>.isFinish = goal;
            // Guests and time are both scarce, so whichever of them limits the goal is nearly used
            // up within the 30 seconds allowed below.
            Pen<LevelSetup>.paceAtOpening.CUS_NUM = 2;
            Pen<LevelSetup>.paceAtOpening.TIME_LEVEL = 12;
        });
        EXPECT_FALSE(areHeard()) << goal;
        EXPECT_TRUE(RunUntil(areHeard, 30)) << goal;
        // Pausing has to silence the drums together with the tune, and playing on has to bring
        // them back.
        BackgroudMusic::Intance->PauseMusic();
        EXPECT_FALSE(areHeard()) << goal;
        BackgroudMusic::Intance->PlayMusic();
        EXPECT_TRUE(areHeard()) << goal;
    }
    Begin(6, [] { Pen<LevelSetup>.isFinish = GoalTypes::kCoinsInTime; });
    // The win must come first: the guests run out only afterwards, which would otherwise be the
    // cue for the drums.
    level->verdict.Win();
    Pen<LevelRun>.total_cus = GameSetting.CUS_NUM;  // the last guest came in with the win
    Run(0.1f);
    EXPECT_FALSE(areHeard()) << "the jingle has no drums";
}

// The badge tells which of the goal's rules was broken, by its place on the bar. The same lapse
// can differ: NoTrash is 1 for goal 16 but 2 for goal 19, where burning comes first. Goals without
// a rule still give 1.
TEST_F(TopBarTest, TheBarShowsWhatTheLevelIsAbout) {
    const struct {
        int type;
        bool isTimed, hasCombo, hasRule, hasSecondRule;
        LevelRun::TypeError broken;
        int badge;
    } cases[] = {
        {1, false, true, false, false, GameSetting.NoBurn, 1},  {9, false, false, false, false, GameSetting.NoBurn, 1},
        {4, true, true, true, false, GameSetting.NoBurn, 1},    {16, false, true, true, true, GameSetting.NoTrash, 1},
        {19, false, false, true, true, GameSetting.NoTrash, 2}, {20, true, false, true, true, GameSetting.NoBurn, 1},
    };
    for (const auto& one : cases) {
        Begin(6, [&] { Pen<LevelSetup>.isFinish = one.type; });
        const TopBar& bar = *TopBar::instance;
        EXPECT_EQ(bar.IconTimer->IsShown(), one.isTimed) << one.type;
        EXPECT_EQ(bar.IconCus->IsShown(), !one.isTimed) << one.type;
        EXPECT_EQ(bar.barCombo->IsShown(), one.hasCombo) << one.type;
        EXPECT_EQ(bar.bg_iconFinish->IsShown(), one.hasRule) << one.type;
        EXPECT_EQ(bar.bg_iconFinish2->IsShown(), one.hasSecondRule) << one.type;
        // The lapse is written directly, so no popup opens and the bar is asked for nothing but
        // the place.
        Pen<LevelRun>.typeError = one.broken;
        EXPECT_EQ(TopBar::TypeErrorFinish(), one.badge) << one.type;
    }
}

// The combo's clock is set to 4 seconds. After 0.1 + 3.8 = 3.9 all three hearts must still be
// there, and after 4.2 the combo is gone.
TEST_F(TopBarTest, AComboRunsOutWithItsClock) {
    Begin(6, [] {
        Pen<LevelSetup>.isFinish = GoalTypes::kCoinsInTime;
        Pen<LevelSetup>.STAR1 = 100;
        Pen<LevelSetup>.paceAtOpening.TIME_LEVEL = 60;
    });
    Pen<Economy>.timeCoutCombo = 4;
    const auto hearts = [] {
        return std::ranges::count_if(TopBar::instance->combo, [](const auto& heart) { return heart->IsShown(); });
    };
    Pen<LevelRun>.coutCombo = 3;
    Pen<LevelRun>.coutTimeCombo = 0;
    Run(0.1f);
    EXPECT_EQ(hearts(), 3);
    Run(3.8f);
    EXPECT_EQ(hearts(), 3);
    Run(0.3f);
    EXPECT_EQ(GameSetting.coutCombo, 0);
    // A loss larger than what is in the till stops at zero, and the bar must show that and not
    // "-5/100".
    Tonight::Earn(-5);
    EXPECT_EQ(GameSetting.Current_Coins, 0);
    EXPECT_EQ(TopBar::instance->txtCoins->Shown(), "0/100");
}
}  // namespace
