#include <limits>

#include "core/wallet/Purse.h"
#include "tests/core/NewPlayer.h"

using GameConstanTest = NewPlayer;

TEST_F(GameConstanTest, NewPlayerBegins) {
    EXPECT_EQ(GameConstan::GetCoin(), 0);
    EXPECT_EQ(GameConstan::GetGem(), 0);
    EXPECT_EQ(GameConstan::GetHeart(), 5);
    EXPECT_EQ(GameConstan::GetStar(), 0);
    EXPECT_EQ(GameConstan::GetLevelOpen(), 1);
    EXPECT_EQ(GameConstan::GetLevelUnlock(), 15);
    for (const BoosterRow& row : Boosters)
        EXPECT_EQ(GameConstan::GetBooster(row.id), row.id == Booster::Lollipop ? 0 : 3) << row.picture;
    EXPECT_TRUE(Preferences::All().empty());
}

TEST_F(GameConstanTest, SumsStayWithinTheirBounds) {
    constexpr int kMost = std::numeric_limits<int>::max();
    GameConstan::SetCoin(kMost - 5);
    GameConstan::AddCoin(10, false);
    EXPECT_EQ(GameConstan::GetCoin(), kMost);
    GameConstan::SetGem(3);
    GameConstan::AddGem(-5, false);  // a debt
    EXPECT_EQ(GameConstan::GetGem(), -2);

    GameConstan::AddBooster(Booster::NoBurning, -5);
    EXPECT_EQ(GameConstan::GetBooster(Booster::NoBurning), 0);
    Preferences::SetInt("NumberCupcake", 3);
    GameConstan::AddBooster(Booster::Lollipop, -5);
    EXPECT_EQ(GameConstan::GetBooster(Booster::Lollipop), -2);
}

TEST_F(GameConstanTest, HeartsFillUpToTheirNumber) {
    const struct { int stored, added, then; } cases[] = {{5, 1, 5}, {1, -2, 0}, {2, 1, 3}, {9, 0, 5}, {-4, 1, 1}};
    for (const auto& [stored, added, then] : cases) {
        Preferences::SetInt("PlayerHeart", stored);
        GameConstan::AddHeart(added);
        EXPECT_EQ(GameConstan::GetHeart(), then) << stored << " and " << added;
        EXPECT_EQ(Preferences::GetInt("PlayerHeart"), then);
    }

    Pen<ThisDevice>.isBoostHeart = true;
    Preferences::DeleteKey("PlayerHeart");
    EXPECT_EQ(GameConstan::GetHeart(), 3);
    Preferences::SetInt("BoostShopHeart", 1);
    GameConstan::AddHeart(4);
    EXPECT_EQ(GameConstan::GetHeart(), 5);
}

TEST_F(GameConstanTest, InfiniteHeartsAddUp) {
    const auto until = [] { return Preferences::GetString("TIME_INFINITE_HEART"); };
    TimerHeart::OnAddSeconds(3600);
    EXPECT_EQ(until(), "2024-05-17 13:00:00");
    TimerHeart::OnAddSeconds(60);
    EXPECT_EQ(until(), "2024-05-17 13:01:00");
    for (const char* ended : {"2024-05-17 11:00:00", "5/17/2024 1:00 PM"}) {
        Preferences::SetString("TIME_INFINITE_HEART", ended);
        TimerHeart::OnAddSeconds(60);
        EXPECT_EQ(until(), "2024-05-17 12:01:00") << "after " << ended;
    }
}

TEST_F(GameConstanTest, PresentsReachThePurse) {
    std::vector<int> news;
    Purse::changed.Listen(
        [&](const ModelReward& change, const Reason&) { news.push_back(change.whisk - change.coin); });
    WalletNews.moneyChanged.Listen([&](bool atOnce) { news.push_back(atOnce); });

    Purse::Give({.coin = -3, .whisk = 5, .boosters = {{Booster::NoBurning, 2}}}, {});
    EXPECT_EQ(news, (std::vector{1, 5}));
    Purse::Give({.coin = 100,
                 .boosters = {{Booster::HappyHour, 1},
                              {Booster::Lollipop, 2},
                              {Booster::Groceries, 3},
                              {Booster::DoubleCoins, 4},
                              {Booster::FastCooking, 5}},
                 .infiniteHeart = 60,
                 .tickets = 9,
                 .stars = 9},
                {});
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
