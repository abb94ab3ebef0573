/*
 * Checks what GameSetting answers about the level at hand and about the player's progress. The
 * tests write the state through Pen and read it through GameSetting, while Tonight::Open and
 * Tonight::Close mark the points at which the state of an evening is cleared. Lessons, upgrades,
 * days, restaurants and prices are asked about without opening an evening.
 */
#include <set>

#include "core/rules/KitchenItems.h"
#include "core/state/GameSetting.h"
#include "core/state/LessonFlag.h"
#include "level/AfterEvening.h"
#include "level/Tonight.h"
#include "tests/core/NewPlayer.h"

using GameSettingTest = NewPlayer;

TEST_F(GameSettingTest, ANewLevelStartsFromNothing) {
    Pen<LevelSetup>.Num_Levels = 12;
    Pen<LevelRun>.Current_Coins = 250;
    Pen<LevelRun>.isBuyNM = Pen<ChosenBoosters>.useBoost[Booster::DoubleCoins] = true;
    // Opening clears LevelRun, with its coins and isBuyNM, but leaves LevelSetup and the chosen
    // boosters, which were filled in beforehand.
    Tonight::Open();

    EXPECT_EQ(GameSetting.Num_Levels, 12);
    EXPECT_EQ(GameSetting.Current_Coins, 0);
    EXPECT_FALSE(GameSetting.isBuyNM);
    EXPECT_TRUE(GameSetting.useBoost[Booster::DoubleCoins]);  // chosen before the level, and still to be paid
}

TEST_F(GameSettingTest, OfAnEveningForAStarOnlyItsResultRemains) {
    GameConstan::Learn(Booster::NoBurning);
    for (const EveningKind& kind : {EveningKind::ForStar, EveningKind::Night}) {
        Pen<LevelSetup> = {kind, 12, 1};
        Tonight::Open();
        Pen<LevelRun>.Current_Coins = 250;
        Pen<LevelRun>.state = LevelRun::Lost;
        Pen<LevelRun>.typeError = LevelRun::NoBurn;
        Tonight::Close();
        EXPECT_EQ(GameSetting.Current_Coins, 0);
        // Close clears the coins, so the result has to be taken from AfterEvening::last. A lost
        // evening for a star leaves its level, 12, and the booster that would have helped, here
        // NoBurning for the NoBurn error. A night has no goal and leaves 0 and nothing.
        EXPECT_EQ(AfterEvening::last->lost, kind.hasGoal ? 12 : 0);
        EXPECT_EQ(AfterEvening::last->lacked, kind.hasGoal ? std::optional(Booster::NoBurning) : std::nullopt);
    }
}

TEST_F(GameSettingTest, TheFirstLessonsHideTheGoal) {
    // Level 16 lies beyond the first restaurant, whose levels end at 15, and still the first
    // lesson is due.
    Pen<LevelSetup>.Num_Levels = 16;
    EXPECT_TRUE(GameSetting.HasTutorial());  // the very first one is due wherever the player is

    GameConstan::Learn(Restaurants.front());
    using namespace GameSupport;
    const std::set kBeginWithALesson{DONUT, DELI, SUSHI, PIZZA, SEAFOOD};
    for (int level = 1; level <= Restaurants.back().lastLevel; ++level) {
        Pen<LevelSetup>.Num_Levels = level;
        const Restaurant& restaurant = RestaurantOfLevel(level);
        // From here on a lesson is due at the first level of these five restaurants and nowhere
        // else, so the loop also checks every level at which none may appear.
        const bool isDue = level == restaurant.firstLevel && kBeginWithALesson.contains(restaurant.id);
        EXPECT_EQ(GameSetting.HasTutorial(), isDue) << level;
    }
    GameConstan::Learn(RestaurantOf(DONUT));
    Pen<LevelSetup>.Num_Levels = RestaurantOf(DONUT).firstLevel;
    EXPECT_FALSE(GameSetting.HasTutorial());
}

TEST_F(GameSettingTest, KnowsWhetherAnythingIsBeingTaught) {
    LessonFlag burning;
    LessonFlag trash;
    burning = true;
    // Raising a flag twice must count once. Otherwise the single lowering below would leave
    // burning behind, and the last check would still find a lesson.
    burning = true;
    trash = true;
    burning = false;
    EXPECT_TRUE(GameSetting.isTutorial());
    trash = false;
    EXPECT_FALSE(GameSetting.isTutorial());
}

TEST_F(GameSettingTest, AKitchenIsCompleteWhenAllOfItIsAtItsBest) {
    // Some plates go from 2 to 4. The sushi bar's ginger isn't sold, and nobody asks for the oven for cannoli.
    for (const Restaurant& restaurant : Restaurants)
        for (const KitchenItem& item : KitchenItems(restaurant)) {
            if (item.key == "GingerUp" || item.key == "CakeShopPanCanolli") continue;
            // Asked before every single upgrade, so one item below its best is enough to keep the
            // kitchen incomplete, even when it is the last one.
            EXPECT_FALSE(GameSetting.isFullUpgradeInRestaurant(restaurant)) << item.key;
            Preferences::SetInt(item.key, item.levels.back());
        }
    for (const Restaurant& restaurant : Restaurants)
        EXPECT_TRUE(GameSetting.isFullUpgradeInRestaurant(restaurant)) << restaurant.place;
}

TEST_F(GameSettingTest, CountsDaysByTheCalendar) {
    // Two hours across midnight are one day, and a step back in time gives 1. As soon as a whole
    // month lies between the dates the answer is a flat 30: 31 January to 1 March 2023 is really
    // 29 days, and the last case is more than a year.
    const struct {
        DateTime from;
        DateTime to;
        int days;
    } cases[] = {
        {{2023, 5, 17, 23}, {2023, 5, 18, 1}, 1}, {{2023, 2, 28}, {2023, 3, 1}, 1},  {{2024, 2, 28}, {2024, 3, 1}, 2},
        {{2024, 2, 29}, {2024, 3, 1}, 1},         {{2023, 4, 30}, {2023, 5, 2}, 2},  {{2023, 12, 31}, {2024, 1, 2}, 2},
        {{2023, 1, 31}, {2023, 3, 1}, 30},        {{2023, 5, 15}, {2023, 4, 10}, 1}, {{2022, 12, 31}, {2024, 1, 2}, 30},
    };
    for (const auto& [from, to, days] : cases)
        EXPECT_EQ(GameSetting.GetNumberDay(from, to), days) << from.Text() << " to " << to.Text();
}

TEST_F(GameSettingTest, KnowsTheLastOpenRestaurant) {
    EXPECT_EQ(GameSetting.GetIdResOpened(), GameSupport::BURGER);
    // The expected numbers are ids, which don't follow the order of opening: a limit of 40 gives
    // 2, and the higher limit of 45 gives 1.
    for (const auto& [lastLevel, restaurant] : {std::pair{40, 2}, {45, 1}, {160, 6}, {250, 9}}) {
        GameConstan::SetlevelUnlock(lastLevel);
        EXPECT_EQ(GameSetting.GetIdResOpened(), restaurant) << lastLevel;
    }
}

TEST_F(GameSettingTest, HelpBecomesDearer) {
    Pen<LevelSetup>.Num_Levels = 16;
    Pen<LevelSetup>.Num_Class = 1;
    // The price rises with each purchase up to 200 gems at the fifth and stays there.
    for (const auto& [purchase, gems] : {std::pair{1, 20}, {2, 50}, {4, 140}, {5, 200}, {7, 200}})
        EXPECT_EQ(GameSetting.PriceOfHelp(GameSetting.priceBuyNMC, purchase), gems) << purchase;

    // The first star of level 12 gets this help for nothing; its second star pays the 20 gems of a
    // first purchase.
    Pen<LevelSetup>.Num_Levels = 12;
    EXPECT_EQ(GameSetting.PriceOfHelp(GameSetting.priceBuyNMC, 1), 0);
    Pen<LevelSetup>.Num_Class = 2;
    EXPECT_EQ(GameSetting.PriceOfHelp(GameSetting.priceBuyNMC, 1), 20);
}
