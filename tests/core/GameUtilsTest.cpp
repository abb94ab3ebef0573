#include <algorithm>

#include "core/wallet/GameUtils.h"
#include "core/wallet/SupportEndless.h"
#include "tests/core/NewPlayer.h"

using GameUtilsTest = NewPlayer;

TEST_F(GameUtilsTest, AForcedGiftTouchesOnlyWhatItNames) {
    Preferences::SetInt("PlayerCoins", 700);
    Preferences::SetInt("PlayerGems1", 40);
    Preferences::SetInt("Levels", 12);
    const auto before = Preferences::All();
    GameUtils::ForceSetGiftData({});
    GameUtils::ForceSetGiftData({.gem = -1, .coin = -1, .set_levels = -1, .set_tier = -1});
    EXPECT_EQ(Preferences::All(), before);

    GameUtils::ForceSetGiftData({.boosters = {{Booster::HappyHour, 4}}, .coin = 0, .infinite_heart = 90});
    EXPECT_EQ(Preferences::GetInt("BoostTimeCharacter"), 4);
    EXPECT_EQ(Preferences::GetInt("PlayerCoins", -1), 0);  // set, not added
    EXPECT_EQ(Preferences::GetInt("PlayerGems1"), 40);
    EXPECT_EQ(Preferences::GetString("TIME_INFINITE_HEART"), "2024-05-17 12:01:30");
}

// The stars of levels 1, 2, 3, … and the level that can be played next.
TEST_F(GameUtilsTest, AForcedGiftMovesThePlayer) {
    constexpr int kLast = Restaurants.back().lastLevel;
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
        Preferences::SetInt("Levels", 4);
        for (const auto& [level, won] : {std::pair{"LevelUp1", 3}, {"LevelUp2", 1}, {"LevelUp3", 3}})
            Preferences::SetInt(level, won);
        GameUtils::ForceSetGiftData(data);

        EXPECT_EQ(Preferences::GetInt("Levels"), levels) << gift;
        EXPECT_EQ(Preferences::GetInt("LevelUnlock", 15), cap) << gift;
        for (std::size_t i = 0; i < stars.size(); ++i)
            EXPECT_EQ(Preferences::GetInt("LevelUp" + std::to_string(i + 1)), stars[i]) << gift << ", level " << i + 1;
    }
}

TEST_F(GameUtilsTest, LessonsOnTheWayAreDone) {
    const auto isDone = [](const char* lesson) { return Preferences::GetInt(lesson) == 1; };
    GameUtils::SetTutorialByLevel(1);
    EXPECT_TRUE(Preferences::All().empty());

    GameUtils::SetTutorialByLevel(71);
    for (const char* lesson :
         {"TutorialDay1", "TutorialLevel7Time", "TutorialLevel19", "CakeShopChocolateIcing", "TutorialRes2Day1"})
        EXPECT_TRUE(isDone(lesson)) << lesson;
    EXPECT_FALSE(isDone("TutorialDay1Res3"));  // of level 71 itself
    EXPECT_FALSE(isDone("TutorialOpenRestaurant"));

    Preferences::SetInt("LevelUnlock", 100);
    GameUtils::SetTutorialByLevel(1);
    for (const char* lesson : {"TutorialOpenRestaurant", "TutorialEnterStar2", "KEY_OPEN_ENDLESS"})
        EXPECT_TRUE(isDone(lesson)) << lesson;
}

TEST_F(GameUtilsTest, EndlessEveningsOpenOneAfterTheOther) {
    const auto open = [] {
        return std::ranges::count_if(
            Restaurants, [](const Restaurant& one) { return SupportEndless::GetLevelRestaurant(one.Endless()); });
    };
    Preferences::SetInt("Levels", 16);
    for (int level = 1; level <= 15; ++level) Preferences::SetInt("LevelUp" + std::to_string(level), 1);
    EXPECT_EQ(open(), 0);
    Preferences::SetInt("LevelUp1", 3);
    EXPECT_EQ(open(), 1);
    for (const auto& [level, restaurants] : {std::pair{40, 1}, {41, 2}, {220, 7}, {251, 9}}) {
        Preferences::SetInt("Levels", level);
        EXPECT_EQ(open(), restaurants) << level;
    }
}
