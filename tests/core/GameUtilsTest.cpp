/*
 * Checks the functions that put a player at a given place in the game: forced gifts set amounts,
 * levels and stars, SetTutorialByLevel marks the lessons that lie behind a level, and
 * SupportEndless tells which endless evenings are open. Each test prepares a player and compares
 * what is stored or answered afterwards.
 */
#include <algorithm>

#include "core/wallet/GameUtils.h"
#include "core/wallet/SupportEndless.h"
#include "tests/core/NewPlayer.h"

using GameUtilsTest = NewPlayer;

TEST_F(GameUtilsTest, AForcedGiftTouchesOnlyWhatItNames) {
    Purse::Set(&ModelReward::coin, 700);
    Purse::Set(&ModelReward::whisk, 40);
    GameConstan::SetLevelOpen(12);
    const auto before = Preferences::All();
    GameUtils::ForceSetGiftData({});
    // A field that is -1 or left out means "don't touch", while 0 is a real amount, as the coins
    // below show.
    GameUtils::ForceSetGiftData({.gem = -1, .coin = -1, .set_levels = -1, .set_tier = -1});
    EXPECT_EQ(Preferences::All(), before);

    GameUtils::ForceSetGiftData({.boosters = {{Booster::HappyHour, 4}}, .coin = 0, .infinite_heart = 90});
    // Set as well: added to the 3 that a new player has, it would be 7.
    EXPECT_EQ(GameConstan::GetBooster(Booster::HappyHour), 4);
    EXPECT_EQ(GameConstan::GetCoin(), 0);  // set, not added
    EXPECT_EQ(GameConstan::GetGem(), 40);
    EXPECT_EQ(Preferences::GetString("TIME_INFINITE_HEART"), "2024-05-17 12:01:30");
}

// The stars of levels 1, 2, 3, … and the level that can be played next.
TEST_F(GameUtilsTest, AForcedGiftMovesThePlayer) {
    constexpr int kLast = Restaurants.back().lastLevel;
    // Each case starts at level 4 with 3, 1 and 3 stars. Going forward fills only the levels newly
    // passed, with set_tier stars or with one, so level 2 keeps its 1. Going back wipes the stars
    // from the new level on. When the level doesn't move, set_tier applies to all levels already
    // won, and anything above 3 counts as 3.
    const struct {
        const char* gift;
        GiftData data;
        int levels, cap;
        std::vector<int> stars;
    } cases[] = {
        {"forward", {.set_levels = 6, .set_tier = 2}, 6, 15, {3, 1, 3, 2, 2, 0}},
        {"forward without stars", {.set_levels = 20}, 20, 40, {3, 1, 3, 1, 1}},
        {"back", {.set_levels = 2, .set_tier = 3}, 2, 15, {3, 0, 0, 0}},
        {"to the end and no further", {.set_levels = 2'000'000, .set_tier = 99}, kLast + 1, kLast, {3, 1, 3, 3}},
        {"only better", {.set_levels = 0, .set_tier = 99}, 4, 15, {3, 3, 3, 0}},
        {"only worse", {.set_tier = 0}, 4, 15, {0, 0, 0, 0}},
    };
    for (const auto& [gift, data, levels, cap, stars] : cases) {
        Preferences::DeleteAll();
        GameConstan::SetLevelOpen(4);
        for (const auto& [level, won] : {std::pair{1, 3}, {2, 1}, {3, 3}}) LevelStars::Set(level, won);
        GameUtils::ForceSetGiftData(data);

        EXPECT_EQ(GameConstan::GetLevelOpen(), levels) << gift;
        EXPECT_EQ(GameConstan::GetLevelUnlock(), cap) << gift;
        for (std::size_t i = 0; i < stars.size(); ++i)
            EXPECT_EQ(LevelStars::Of(i + 1), stars[i]) << gift << ", level " << i + 1;
    }
}

TEST_F(GameUtilsTest, LessonsOnTheWayAreDone) {
    // Nothing lies before level 1, so nothing may be marked.
    GameUtils::SetTutorialByLevel(1);
    EXPECT_TRUE(Preferences::All().empty());

    // Level 71 is the first of its restaurant: the three before it are learnt, its own lesson
    // isn't.
    GameUtils::SetTutorialByLevel(71);
    for (const Opening& past : {Opening(Feature::Clock), Opening(Booster::FastCooking), Opening(Restaurants[0]),
                                Opening(Restaurants[1]), Opening(Restaurants[2])})
        EXPECT_TRUE(GameConstan::Knows(past)) << past.lesson;
    EXPECT_FALSE(GameConstan::Knows(RestaurantOfLevel(71))) << "that is still to come";
    EXPECT_FALSE(GameConstan::Knows(Feature::NextRestaurant));

    // These three lessons go by the unlocked limit and not by the level passed in, which is why
    // level 1 is enough here.
    GameConstan::SetlevelUnlock(100);
    GameUtils::SetTutorialByLevel(1);
    for (const Feature past : {Feature::NextRestaurant, Feature::MissingStar, Feature::NightShift})
        EXPECT_TRUE(GameConstan::Knows(past)) << Opening(past).lesson;
}

TEST_F(GameUtilsTest, EndlessEveningsOpenOneAfterTheOther) {
    const auto open = [] {
        return std::ranges::count_if(
            Restaurants, [](const Restaurant& one) { return SupportEndless::GetLevelRestaurant(one.Endless()); });
    };
    GameConstan::SetLevelOpen(16);
    // Fifteen levels with one star each open nothing; two more stars on level 1 open the first
    // restaurant's evening.
    for (int level = 1; level <= 15; ++level) LevelStars::Set(level, 1);
    EXPECT_EQ(open(), 0);
    LevelStars::Set(1, 3);
    EXPECT_EQ(open(), 1);
    // The later ones need no stars, only the level: at 40 there is still one, and at 41 the second
    // joins it.
    for (const auto& [level, restaurants] : {std::pair{40, 1}, {41, 2}, {220, 7}, {251, 9}}) {
        GameConstan::SetLevelOpen(level);
        EXPECT_EQ(open(), restaurants) << level;
    }
}
