/*
 * Guards the names under which the game is saved. The first test shows that the store turns away
 * unknown keys and values of the wrong type and logs each slip; the watch over it is set up by
 * NewPlayer. The second pins keys to their places in the lists of KeyUpgrade, since a saved game
 * finds its values by place alone.
 */
#include <algorithm>

#include "core/storage/KeyUpgrade.h"
#include "core/storage/PreferenceKeys.h"
#include "engine/store/Log.h"
#include "tests/core/NewPlayer.h"

using PreferenceKeysTest = NewPlayer;

TEST_F(PreferenceKeysTest, StoreRefusesSlipsOfThePen) {
    // Must listen before the first write, as the messages are counted and read by position.
    Log::Listener log;
    // One past the last level, which makes it LevelUp251 while there are 250 levels; it moves
    // along when restaurants are added.
    const std::string beyond = "LevelUp" + std::to_string(Restaurants.back().lastLevel + 1);
    Preferences::SetInt("LevelUp250", 3);
    Preferences::SetInt("AchievementAlertType1225000", 1);
    Preferences::SetString("DecorateBurgercar1", "yes");
    Preferences::SetInt(beyond, 3);
    // Reading slips count too: an unknown key yields the default and a message, and so does asking
    // whether one exists. With the two refused writes that makes four.
    EXPECT_EQ(Preferences::GetInt("PlayerCoin", 7), 7);
    EXPECT_FALSE(Preferences::HasKey("levels"));
    EXPECT_EQ(Preferences::All(), (Preferences::Entries{{"AchievementAlertType1225000", 1}, {"LevelUp250", 3}}));

    ASSERT_EQ(log.messages.size(), 4u);
    EXPECT_EQ(log.messages[0], "\"DecorateBurgercar1\" holds a whole number, not a text");
    EXPECT_NE(log.messages[1].find("\"" + beyond + "\" is no key of the player's"), std::string::npos)
        << log.messages[1];
}

// A saved game is a row of values without their keys, so places must never move.
TEST_F(PreferenceKeysTest, SavedGamesKeepTheirOrder) {
    using K = KeyUpgrade;
    // A list may grow at its end but not lose keys. A key inserted between places 12 and 25 would
    // push RiceUp to 26, and old saves would give its value to a neighbour.
    const struct {
        const K::Keys& keys;
        std::size_t size;                                 // when the first were saved
        std::vector<std::pair<int, const char*>> places;  // from 1
    } lists[] = {
        {K::ListAllKeyUprade(),
         120,
         {{1, "Pan1"},
          {11, "CakeShopPanVanillaUp"},
          {12, "CakeShopPanCanolli"},
          {25, "RiceUp"},
          {39, "MexicanBurritoUp"},
          {55, "DonutPanDonut"},
          {67, "DonutPan7"},
          {81, "OvenPizza"},
          {93, "FishPan"},
          {107, "IceCreamWaffleUp"},
          {120, "IceCreamDishCookie"}}},
        {K::ListKeyTime(), 26, {{1, "TimeMeat"}, {9, "MexicanTimeBurrito"}, {26, "TimeSoup2"}}},
        {K::ListKeyAchievement(), 61, {{1, "LevelDoneType1"}, {61, "LevelDoneType61"}}},
        {K::ListKeyAchievementScore(), 61, {{1, "ScoreType1"}, {61, "ScoreType61"}}},
        {K::ListKeyDecorate(),
         194,
         {{1, "DecorateBurgercar1"},
          {16, "DecorateBurgerLevel"},
          {17, "KEY_CLAIM_BURGER"},
          {18, "DecorateBurgerUsecar"},
          {19, "DecorateBurgerUsechar"},
          {89, "DecorateDonutcandy1"},
          {106, "DecorateDonutUseanimal"},
          {107, "DecorateSubwaycandy1"},
          {194, "DecorateCreamUsepicture"}}},
        {K::ListKeyEndless(),
         23,
         {{3, "OPEN_ENDLESS_BURGER"},
          {8, "OPEN_ENDLESS_SUSHI"},
          {12, "BEST_SCORE_BURGER"},
          {20, "BEST_SCORE_CREAM"},
          {23, "KEY_INDEX_RESTAURANT"}}},
    };
    for (const auto& [keys, size, places] : lists) {
        // Stops before the lookups below could run past the end of a list that has become too
        // short.
        ASSERT_GE(keys.size(), size);
        for (const auto& [place, key] : places) EXPECT_EQ(keys[place - 1], key);
        // A key that the table doesn't know would be refused by the store, so its value could
        // never be loaded.
        for (const std::string& key : keys) EXPECT_TRUE(PreferenceKeys::Find(key)) << key;
    }
}
