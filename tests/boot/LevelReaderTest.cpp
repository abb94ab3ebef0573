#include <gtest/gtest.h>

#include <array>
#include <set>

#include "core/wallet/GameConstan.h"
#include "engine/store/Log.h"
#include "numbers/LevelReader.h"
#include "numbers/MenuController.h"
#include "numbers/OrderDeck.h"
#include "tests/boot/Numbers.h"

using LevelReaderTest = Numbers;

TEST_F(LevelReaderTest, EveryRestaurantHasItsOwnTable) {
    std::string marks;
    for (const Restaurant& restaurant : Restaurants)
        marks += fmt::format("UPDATE GamePlay{} SET Target = {};", restaurant.levels, int{restaurant.id});
    Change(marks);
    for (const Restaurant& restaurant : Restaurants) {
        for (const int level : {restaurant.firstLevel, restaurant.lastLevel}) {
            for (GameSetting.Num_Class = 1; GameSetting.Num_Class <= 3; ++GameSetting.Num_Class) {
                EXPECT_TRUE(LevelReader::LoadInfoGameplay(level)) << level;
                EXPECT_EQ(GameSetting.STAR1, restaurant.id) << level;
            }
        }
    }
}

TEST_F(LevelReaderTest, PatienceGrowsByWhatCustomersComeWithout) {
    constexpr int kCoins = 1;
    constexpr int kCustomers = 9;
    const struct {
        int goal;
        int percent;
        int seconds;
    } cases[] = {
        {kCustomers, 80, 37}, {kCustomers, 50, 60}, {kCustomers, 100, 30}, {kCustomers, 0, 30}, {kCoins, 80, 30}};
    for (const auto& [goal, percent, seconds] : cases) {
        Change(fmt::format("UPDATE GamePlayBurger SET Goal = {}, Patience = 30.0, PatienceBar = {}", goal, percent));
        GameSetting.Num_Class = 1;
        ASSERT_TRUE(LevelReader::LoadInfoGameplay(7));
        EXPECT_EQ(GameSetting.TIME_CUS, seconds) << "goal " << goal << ", " << percent << " %";
        EXPECT_EQ(GameSetting.PercentTimeBar, percent ? percent : 100);
    }
}

// Whoever comes for more stars finds the whole menu, unless it isn't known yet: then it is one of the last evenings,
// and a higher goal.
TEST_F(LevelReaderTest, MoreStarsBringNothingThatWasNeverTaught) {
    const Restaurant& donuts = RestaurantOf(GameSupport::DONUT);
    const auto menuAt = [](int level, int stars) {
        GameSetting.Num_Class = stars;
        EXPECT_TRUE(LevelReader::LoadInfoGameplay(level));
        return std::array{GameSetting.FoodID1, GameSetting.FoodID2, GameSetting.FoodID3};
    };
    const auto whole = menuAt(donuts.lastLevel, 1);

    const int lastWon = donuts.firstLevel + 7;
    GameConstan::SetLevelOpen(lastWon + 1);
    const auto known = menuAt(lastWon, 1);
    ASSERT_NE(known, whole);
    std::set<int> evenings;
    for (int level = donuts.firstLevel; level <= lastWon; ++level) {
        const auto menu = menuAt(level, 2);
        for (std::size_t i = 0; i < menu.size(); ++i) EXPECT_LE(menu[i], known[i]) << level;
        evenings.insert(LevelReader::EveningFor(level, 2).level);
        const int asked = GameSetting.STAR1;
        menuAt(level, 3);
        EXPECT_GE(GameSetting.STAR1, asked) << level;
    }
    EXPECT_EQ(evenings.size(), 4U) << "the same evening again and again";
    EXPECT_LT(*evenings.rbegin(), lastWon) << "last night's again";

    GameConstan::SetLevelOpen(donuts.lastLevel + 1);
    for (const int stars : {2, 3}) EXPECT_EQ(menuAt(donuts.firstLevel, stars), whole);
}

TEST_F(LevelReaderTest, TheMoodIsThatOfTheEveningThatIsPlayed) {
    Change("UPDATE GamePlayDonut SET Mood = Class");
    const Restaurant& donuts = RestaurantOf(GameSupport::DONUT);
    const auto moodAtTwoStars = [&](int lastWon) {
        GameConstan::SetLevelOpen(lastWon + 1);
        GameSetting.Num_Class = 2;
        EXPECT_TRUE(LevelReader::LoadInfoGameplay(donuts.firstLevel));
        return GameSetting.mood;
    };
    EXPECT_EQ(moodAtTwoStars(donuts.firstLevel + 7), "1");
    EXPECT_EQ(moodAtTwoStars(donuts.lastLevel), "2");
    Change("ALTER TABLE GamePlayDonut DROP COLUMN Mood");
    EXPECT_EQ(moodAtTwoStars(donuts.lastLevel), "") << "older numbers know of no moods";
}

TEST_F(LevelReaderTest, WhatIsMissingLeavesTheNumbersAsTheyWere) {
    GameSetting.Num_Class = 1;
    ASSERT_TRUE(LevelReader::LoadInfoGameplay(20));
    const LevelSetup before = GameSetting;
    const auto isAsBefore = [&] {
        return GameSetting.STAR1 == before.STAR1 && GameSetting.TIME_CUS == before.TIME_CUS &&
               GameSetting.FoodID1 == before.FoodID1 && GameSetting.ListTimeCusRandom == before.ListTimeCusRandom;
    };
    for (const char* fault : {"DELETE FROM GamePlayCakeShop WHERE LEVEL = 21", "DROP TABLE GamePlayCakeShop"}) {
        Change(fault);
        Log::Listener log;
        EXPECT_FALSE(LevelReader::LoadInfoGameplay(21)) << fault;
        EXPECT_TRUE(isAsBefore()) << fault;
        EXPECT_EQ(log.messages.back(), "GamePlayCakeShop has no level 21 of class 1");
    }
    Files::SetAssets(folder / "nowhere");
    Log::Listener log;
    EXPECT_FALSE(LevelReader::LoadInfoGameplay(21));
    EXPECT_TRUE(isAsBefore());
}

TEST_F(LevelReaderTest, ANewPlayerCooksWithoutAMap) {
    Preferences::SetString("rateCounter1", "abc");
    Preferences::SetString("AdsShowEvery", "9");
    LevelReader::LoadInfoGamePlay1();

    EXPECT_EQ(GameSetting.Num_Levels, 1);
    EXPECT_EQ(GameSetting.Num_Class, 1);
    EXPECT_EQ(GameSetting.FoodID1, 1);
    EXPECT_EQ(GameSetting.NUM_FOOD, IndexFood.kinds);
    EXPECT_FALSE(IndexFood.listOrderFood.empty());

    EXPECT_EQ(MenuController::RateCounter1, 7);
    EXPECT_EQ(MenuController::AdsCounter, 9);
}

TEST(MenuControllerTest, KnowsTheNewerVersion) {
    const struct {
        const char* old;
        const char* other;
        bool isNewer;
    } cases[] = {{"1.2.3", "1.2.4", true}, {"1.2", "1.2.0", true},    {"1.2.0", "1.2", false}, {"1.10", "1.9", false},
                 {"1.9", "1.10", true},    {"1.2.3", "1.2.3", false}, {"2.0", "1.9.9", false}, {"1.0", "2.x", false},
                 {"1.0", "", false},       {"x", "2", false}};
    for (const auto& [old, other, isNewer] : cases)
        EXPECT_EQ(MenuController::compareString(old, other), isNewer) << old << " and " << other;
}
