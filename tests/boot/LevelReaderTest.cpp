/*
 * Checks how a level and a star become the settings of one evening in the kitchen. Tests that need
 * other numbers spoil a copy of the game database with Change, load the evening through
 * LevelReader, and read the outcome from the shared GameSetting and the IndexFood lists. Each load
 * writes over the one before, so the order of loads and checks matters. How far the player has
 * come is set before the load, since it helps to decide what is on the menu. The test at the end
 * stands apart and compares version numbers.
 */
#include <gtest/gtest.h>

#include <array>
#include <tuple>

#include "core/rules/KitchenItems.h"
#include "core/streets/PlayersWay.h"
#include "core/wallet/GameConstan.h"
#include "engine/store/Log.h"
#include "numbers/KnownFoods.h"
#include "numbers/LevelReader.h"
#include "numbers/MenuController.h"
#include "numbers/OrderDeck.h"
#include "tests/boot/Numbers.h"

using LevelReaderTest = Numbers;

TEST_F(LevelReaderTest, EveryRestaurantHasItsOwnTable) {
    // Writes each restaurant's id into its own table as the target. A level read from a
    // neighbour's table would then show a foreign id in STAR1.
    std::string marks;
    for (const Restaurant& restaurant : Restaurants)
        marks += fmt::format("UPDATE GamePlay{} SET Target = {};", restaurant.levels, int{restaurant.id});
    Change(marks);
    for (const Restaurant& restaurant : Restaurants) {
        // The first and last level of a street are where a border that is off by one would lead
        // into the wrong table.
        for (const int level : {restaurant.firstLevel, restaurant.lastLevel}) {
            for (const int star : {1, 2, 3}) {
                EXPECT_TRUE(LevelReader::LoadInfoGameplay(level, star)) << level;
                EXPECT_EQ(GameSetting.STAR1, restaurant.id) << level;
            }
        }
    }
}

TEST_F(LevelReaderTest, PatienceGrowsByWhatCustomersComeWithout) {
    constexpr int kCoins = 1;
    constexpr int kCustomers = 9;
    // The 30 seconds are divided by the share of the bar that customers come with: 30 / 0.8 =
    // 37.5, expected as 37, and 30 / 0.5 = 60. A share of 0 counts as a full bar, and with the
    // goal kCoins the time stays at 30 whatever the share is.
    const struct {
        int goal;
        int percent;
        int seconds;
    } cases[] = {
        {kCustomers, 80, 37}, {kCustomers, 50, 60}, {kCustomers, 100, 30}, {kCustomers, 0, 30}, {kCoins, 80, 30}};
    for (const auto& [goal, percent, seconds] : cases) {
        Change(fmt::format("UPDATE GamePlayBurger SET Goal = {}, Patience = 30.0, PatienceBar = {}", goal, percent));
        ASSERT_TRUE(LevelReader::LoadInfoGameplay(7, 1));
        EXPECT_EQ(GameSetting.paceAtOpening.TIME_CUS, seconds) << "goal " << goal << ", " << percent << " %";
        EXPECT_EQ(GameSetting.PercentTimeBar, percent ? percent : 100);
    }
}

// Each star is another evening. While the street grows, an evening for a further star asks no more than the kitchen can
// do by then. Its goal then rises by small steps from one visit to the next: over four levels after a new dish, and
// over further stars once the street is finished.
TEST_F(LevelReaderTest, MoreStarsGrowWithTheStreet) {
    const Restaurant& donuts = RestaurantOf(GameSupport::DONUT);
    const int level = donuts.firstLevel + 2;
    // The shipped rows of Growing go first, so that only these three count. For the second star
    // they ask 300 once level + 1 is open and 500 from level + 9 on, while the level's own row
    // asks 900 in the end. The row of class 3 with its 1 and 1 must not leak into class 2.
    Change(
        "UPDATE GamePlayDonut SET Mood = 'rush', Target = 900, Patience = 30, Goal = 1 WHERE Class = 2;"
        "DELETE FROM Growing;" +
        fmt::format("INSERT INTO Growing (Level, Class, Since, Target, Patience) VALUES ({0}, 2, {1}, 300, 50), "
                    "({0}, 2, {2}, 500, 40), ({0}, 3, {1}, 1, 1)",
                    level, level + 1, level + 9));
    // With one star this loads the newest level before next, otherwise the level under test. It
    // returns the three foods, so that both evenings can be compared.
    const auto menuAt = [level](int next, int stars) {
        GameConstan::SetLevelOpen(next);
        EXPECT_TRUE(LevelReader::LoadInfoGameplay(stars == 1 ? next - 1 : level, stars));
        return std::array{GameSetting.FoodID1, GameSetting.FoodID2, GameSetting.FoodID3};
    };
    const int inPassing = PlayersWay::StarsInPassing(donuts);
    // At level + 9 one of four steps is done: 300 + 200 / 4 = 350 for the target, and 50 - 10 / 4
    // = 47.5, expected as 48, for the patience. At level + 12 all four are done. Five stars beyond
    // inPassing lie halfway from 500 to 900 and from 40 to 30, and ten reach the level's own
    // numbers.
    const struct {
        int next, moreStars, target, patience;
    } cases[] = {{level + 1, 0, 300, 50},
                 {level + 8, 0, 300, 50},
                 {level + 9, 0, 350, 48},
                 {level + 12, 0, 500, 40},
                 {donuts.lastLevel, 0, 500, 40},
                 {donuts.lastLevel + 1, 0, 500, 40},
                 {donuts.lastLevel + 1, inPassing, 500, 40},  // nothing changes overnight
                 {donuts.lastLevel + 1, inPassing + 5, 700, 35},
                 {donuts.lastLevel + 1, inPassing + 10, 900, 30}};
    // Every level gets one star first, and the cases then raise some to two, from the last level
    // backwards. Those stay raised from case to case, so moreStars may only grow down the list.
    for (int won = donuts.firstLevel; won <= donuts.lastLevel; ++won) LevelStars::Set(won, 1);
    for (const auto& [next, moreStars, target, patience] : cases) {
        for (int i = 0; i < moreStars; ++i) LevelStars::Set(donuts.lastLevel - i, 2);
        // The two-star evening has to be loaded last, because the checks of target, patience and
        // mood read what that load left in GameSetting.
        const auto known = menuAt(next, 1);
        EXPECT_EQ(menuAt(next, 2) == known, next <= donuts.lastLevel)
            << "somebody asks for what was never taught, or nobody for the newest";
        EXPECT_EQ(GameSetting.STAR1, target) << next << ", " << moreStars << " more stars";
        EXPECT_EQ(GameSetting.paceAtOpening.TIME_CUS, patience) << next;
        EXPECT_EQ(GameSetting.mood, "rush") << next;
    }
    // Change copies the numbers as already changed, so the column can't come back and this has to
    // follow the checks of the mood.
    Change("ALTER TABLE GamePlayDonut DROP COLUMN Mood");
    menuAt(donuts.lastLevel, 2);
    EXPECT_EQ(GameSetting.mood, "") << "older numbers know of no moods";
}

// In older versions, a street brought some of its foods earlier.
TEST_F(LevelReaderTest, WhoeverCookedWithSomethingInTheMiddleOfAStreetKeepsIt) {
    enum Mexican : std::uint8_t { kCheese = 7, kSaladCheeseTaco = 6 };
    enum Donut : std::uint8_t { kHoles = 8, kHoleOrder = 6, kDonutHoles = 11 };
    const Restaurant& taqueria = RestaurantOf(GameSupport::MEXICAN);
    GameConstan::SetLevelOpen(65);
    // Loads the level anew on each call, so that what was bought or remembered in between counts.
    // 0 means that either the second food is another one or nobody orders this taco.
    const auto cheeseTacos = [] {
        EXPECT_TRUE(LevelReader::LoadInfoGameplay(65, 1));
        return GameSetting.FoodID2 == 4 ? IndexFood2->ShareOf(kSaladCheeseTaco).atMost : 0;
    };
    EXPECT_EQ(cheeseTacos(), 0);
    const auto cheese = std::ranges::find(KitchenItems(taqueria), kCheese, &KitchenItem::product);
    Preferences::SetInt(cheese->key, 2);
    EXPECT_GT(cheeseTacos(), 0) << "it was paid for";
    // Remembering an empty set isn't the same as remembering nothing: from here on, the purchase
    // alone no longer brings the cheese to the table.
    KnownFoods::Remember(taqueria, 0);
    EXPECT_EQ(cheeseTacos(), 0) << "it is for sale before it is served";
    KnownFoods::Remember(taqueria, Product(kCheese));
    EXPECT_GT(cheeseTacos(), 0);

    KnownFoods::Remember(RestaurantOf(GameSupport::DONUT), Product(kHoles));
    GameConstan::SetLevelOpen(85);
    ASSERT_TRUE(LevelReader::LoadInfoGameplay(85, 1));
    EXPECT_EQ(GameSetting.FoodID3, 1);
    EXPECT_EQ(std::ranges::count(IndexFood3->listOrderFood, kHoleOrder), 1) << "a machine whose food nobody wants";
    EXPECT_GT(IndexFood3->ShareOf(kDonutHoles).atMost, 0);

    GameConstan::SetLevelOpen(88);
    ASSERT_TRUE(LevelReader::LoadInfoGameplay(85, 3));
    const Menu menu = Menu::Read(RestaurantOf(GameSupport::DONUT));
    // An entry of listOrderFood counts from 1, hence kind - 1. Adding up how often the dish's
    // course occurs in those kinds gives the highest number that can be ordered, and atMost has to
    // match it exactly.
    std::ptrdiff_t asked = 0;
    for (const int kind : IndexFood3->listOrderFood)
        asked += std::ranges::count(menu.kinds[kind - 1], menu.Find(kDonutHoles)->course);
    EXPECT_EQ(IndexFood3->ShareOf(kDonutHoles).atMost, asked) << "nothing is ordered that the board calls sold out";
}

TEST_F(LevelReaderTest, ADishOfKnownFoodsWaitsForTheEveningThatBringsIt) {
    constexpr int kTunaAvocadoRoll = 7, kBringsIt = 158;
    const Restaurant& sushi = RestaurantOf(GameSupport::SUSHI);
    const Menu menu = Menu::Read(sushi);
    // All foods of the roll are known beforehand, so only the evening can hold it back: closed at
    // 157, open at 158.
    KnownFoods::Remember(sushi, menu.Find(kTunaAvocadoRoll)->madeOf);
    for (const int level : {kBringsIt - 1, kBringsIt}) {
        GameConstan::SetLevelOpen(level);
        ASSERT_TRUE(LevelReader::LoadInfoGameplay(level, 1));
        EXPECT_EQ(menu.Find(kTunaAvocadoRoll)->IsOpen(), level == kBringsIt) << level;
    }
}

TEST_F(LevelReaderTest, AKitchenOpensForNothingButTheLastChoice) {
    const auto chosen = [] {
        return std::tuple(GameSetting.Num_Class, GameSetting.isDecorate, GameSetting.isEndlessLv);
    };
    // The three loads follow each other without a reset, so a mark left over from the choice
    // before would show in the tuple.
    LevelReader::LoadDecorating(25);
    EXPECT_EQ(chosen(), std::tuple(1, true, false));
    ASSERT_TRUE(LevelReader::LoadNight(RestaurantOfLevel(25)));
    EXPECT_EQ(chosen(), std::tuple(0, false, true));
    ASSERT_TRUE(LevelReader::LoadInfoGameplay(26, 2));
    EXPECT_EQ(chosen(), std::tuple(2, false, false));
}

TEST_F(LevelReaderTest, WhatIsMissingLeavesTheNumbersAsTheyWere) {
    ASSERT_TRUE(LevelReader::LoadInfoGameplay(20, 1));
    const GameSettingRecord before = GameSetting;
    const auto isAsBefore = [&] {
        return GameSetting.STAR1 == before.STAR1 &&
               GameSetting.paceAtOpening.TIME_CUS == before.paceAtOpening.TIME_CUS &&
               GameSetting.FoodID1 == before.FoodID1 &&
               GameSetting.paceAtOpening.ListTimeCusRandom == before.paceAtOpening.ListTimeCusRandom;
    };
    // The second fault is done to a copy that already has the first. The listener starts after
    // Change, so its last message comes from the load.
    for (const char* fault : {"DELETE FROM GamePlayCakeShop WHERE LEVEL = 21", "DROP TABLE GamePlayCakeShop"}) {
        Change(fault);
        Log::Listener log;
        EXPECT_FALSE(LevelReader::LoadInfoGameplay(21, 1)) << fault;
        EXPECT_TRUE(isAsBefore()) << fault;
        EXPECT_EQ(log.messages.back(), "GamePlayCakeShop has no level 21 of class 1");
    }
    Files::SetAssets(folder / "nowhere");
    Log::Listener log;
    EXPECT_FALSE(LevelReader::LoadInfoGameplay(21, 1));
    EXPECT_TRUE(isAsBefore());
}

TEST_F(LevelReaderTest, ANewPlayerCooksWithoutAMap) {
    // A word that isn't a number gives way to the default 7, while "9" is read as 9.
    Preferences::SetString("rateCounter1", "abc");
    Preferences::SetString("AdsShowEvery", "9");
    LevelReader::LoadInfoGamePlay1();

    EXPECT_EQ(GameSetting.Num_Levels, 1);
    EXPECT_EQ(GameSetting.Num_Class, 1);
    EXPECT_EQ(GameSetting.FoodID1, 1);
    EXPECT_EQ(GameSetting.NUM_FOOD, IndexFood->kinds);
    EXPECT_FALSE(IndexFood->listOrderFood.empty());

    EXPECT_EQ(MenuController::RateCounter1(), 7);
    EXPECT_EQ(MenuController::AdsCounter(), 9);
}

TEST(MenuControllerTest, KnowsTheNewerVersion) {
    // Parts are compared as numbers, so 1.10 is newer than 1.9. When all shared parts are equal,
    // the longer one is newer, as 1.2.0 is to 1.2. With "2.x", an empty text or "x" on either side
    // the answer is no.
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
