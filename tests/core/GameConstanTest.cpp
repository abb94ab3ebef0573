/*
 * Checks the player's belongings from both ends: Purse and Preferences change them, GameConstan
 * reads them back, and the listeners on Purse hear of it. The tests cover the values a new player
 * starts with, the limits at which amounts stop, and the exact entries that a present leaves in
 * storage.
 */
#include <limits>

#include "core/wallet/GameConstan.h"
#include "core/wallet/Purse.h"
#include "tests/core/NewPlayer.h"

using GameConstanTest = NewPlayer;

TEST_F(GameConstanTest, ANewPlayerHasFiveHeartsAndThreeOfEachBoosterAndLookingStoresNothing) {
    EXPECT_EQ(GameConstan::GetCoin(), 0);
    EXPECT_EQ(GameConstan::GetGem(), 0);
    EXPECT_EQ(GameConstan::GetHeart(), 5);
    EXPECT_EQ(GameConstan::GetStar(), 0);
    EXPECT_EQ(GameConstan::GetLevelOpen(), 1);
    EXPECT_EQ(GameConstan::GetLevelUnlock(), 15);
    for (const BoosterRow& row : Boosters)
        EXPECT_EQ(GameConstan::GetBooster(row.id), row.id == Booster::Lollipop ? 0 : 3) << row.picture;
    // The numbers above are answered for missing keys, and asking for them must not write them
    // down.
    EXPECT_TRUE(Preferences::All().empty());
}

TEST_F(GameConstanTest, AFullPurseStaysFullInsteadOfTurningNegative) {
    constexpr int kMost = std::numeric_limits<int>::max();
    Purse::Set(&ModelReward::coin, kMost - 5);
    // Without the limit, 10 more on top of 5 below the maximum would overflow an int.
    Purse::Give({.coin = 10}, Why::EveningWon);
    EXPECT_EQ(GameConstan::GetCoin(), kMost);
}

TEST_F(GameConstanTest, HeartsFillUpToTheirNumber) {
    // The stored number is brought into 0 to 5 before the change, and the result once more. So 9
    // counts as 5 and loses one to make 4, and -4 counts as 0 and gains one to make 1.
    const struct { int stored, added, then; } cases[] = {{5, 1, 5}, {1, -2, 0}, {2, 1, 3}, {9, -1, 4}, {-4, 1, 1}};
    for (const auto& [stored, added, then] : cases) {
        Preferences::SetInt("PlayerHeart", stored);
        Purse::Change({.hearts = added}, Why::Makers);
        EXPECT_EQ(GameConstan::GetHeart(), then) << stored << " and " << added;
        EXPECT_EQ(Preferences::GetInt("PlayerHeart"), then);
    }

    GameConstan::isBoostHeart = true;
    Preferences::DeleteKey("PlayerHeart");
    // With isBoostHeart set, a missing key reads as 3 hearts instead of 5.
    EXPECT_EQ(GameConstan::GetHeart(), 3);
    Preferences::SetInt("BoostShopHeart", 1);
    Purse::Give({.hearts = 4}, Why::AllHearts);
    EXPECT_EQ(GameConstan::GetHeart(), 5);
}

TEST_F(GameConstanTest, InfiniteHeartsAddUp) {
    const auto until = [] { return Preferences::GetString("TIME_INFINITE_HEART"); };
    Purse::Give({.infiniteHeart = 3600}, Why::Makers);
    EXPECT_EQ(until(), "2024-05-17 13:00:00");
    // Time still running is extended from its end, not from now: 13:00 plus a minute.
    Purse::Give({.infiniteHeart = 60}, Why::Makers);
    EXPECT_EQ(until(), "2024-05-17 13:01:00");
    // An end that has passed, or one in another date format, counts as none, so the minute runs
    // from noon.
    for (const char* ended : {"2024-05-17 11:00:00", "5/17/2024 1:00 PM"}) {
        Preferences::SetString("TIME_INFINITE_HEART", ended);
        Purse::Give({.infiniteHeart = 60}, Why::Makers);
        EXPECT_EQ(until(), "2024-05-17 12:01:00") << "after " << ended;
    }
}

TEST_F(GameConstanTest, PresentsReachThePurse) {
    std::vector<int> news;
    // Each change becomes one number, whisks minus coins, and isShown adds a 0, so one list shows
    // both the amounts and the order of the calls.
    Purse::changed.Listen(
        [&](const ModelReward& change, const Reason&) { news.push_back(change.whisk - change.coin); });
    Purse::isShown.Listen([&] { news.push_back(0); });

    Purse::Give({.coin = -3, .whisk = 5, .boosters = {{Booster::NoBurning, 2}}}, Why::Mail, false);
    // The negative coins are dropped; had they counted, this would read 8. The false passed to
    // Give holds back the 0 of isShown.
    EXPECT_EQ(news, std::vector{5}) << "it is still on its way";
    Purse::Give({.coin = 100,
                 .boosters = {{Booster::HappyHour, 1},
                              {Booster::Lollipop, 2},
                              {Booster::Groceries, 3},
                              {Booster::DoubleCoins, 4},
                              {Booster::FastCooking, 5}},
                 .infiniteHeart = 60,
                 .tickets = 9,
                 .stars = 9},
                Why::Mail);
    EXPECT_EQ(news, (std::vector{5, -100, 0}));
    // Boosters start at 3, so two NoBurning make 5, but Lollipop starts at 0 and ends at 2. The
    // whisks are kept under PlayerGems1, and the stars leave no entry.
    const Preferences::Entries all = {{"BoostFastFood", 6},
                                      {"BoostTimeCharacter", 4},
                                      {"NumberCupcake", 2},
                                      {"NUM_TICKET_ENDLESS", 9},
                                      {"PlayerCoins", 100},
                                      {"PlayerGems1", 5},
                                      {"TIME_INFINITE_HEART", "2024-05-17 12:01:00"},
                                      {"numberDoubleCoin", 7},
                                      {"numberFastCook", 8},
                                      {"numberNotFire", 5}};
    EXPECT_EQ(Preferences::All(), all);
}
