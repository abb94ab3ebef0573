/*
 * Changes the tables of numbers by SQL and checks what the readers make of them. For the economy,
 * Change comes first, then LoadAll fills GameSetting and TimerHeart, and a log listener set up
 * before it shows whether anything was reported. The starter pack and the wheel are asked
 * directly, without LoadAll. The pack's answer is read from Preferences and depends on the wall
 * clock.
 */
#include <gtest/gtest.h>

#include "core/rules/LuckyPrize.h"
#include "core/wallet/SupportEndless.h"
#include "core/wallet/TimerHeart.h"
#include "engine/store/Log.h"
#include "numbers/EconomyReader.h"
#include "numbers/StarterPackDays.h"
#include "numbers/WheelReader.h"
#include "tests/boot/Numbers.h"

using EconomyReaderTest = Numbers;

TEST_F(EconomyReaderTest, BringsEachNumberToItsPlace) {
    // Many values are computed from the row's own Level or Type, so a result tells which row it
    // came from. HappyHour = Level * 10 puts 10 from the first row into PriceBoost and 20 from the
    // second into PriceBoostX3.
    Change(
        "UPDATE SingleParams SET ComboSeconds = 6, HeartMinutes = 20, Combo5 = 55, ExchangeRate = 30;"
        "UPDATE PriceNMT SET Continue1 = 11, Continue5 = 15, SecondChance1 = 21, SecondChance5 = 25;"
        "UPDATE PriceBoost SET HappyHour = Level * 10, Ticket = Level * 70, DoubleCoins = Level * 60;"
        "UPDATE IAP SET StarterCoins = 7000, StarterHeartSeconds = 1200, BigJarCoins = 1600;"
        "UPDATE IAPBundles SET Gems = Type, Tickets = Type * 10;"
        "UPDATE DailyTaskReward SET Coins = Level, FastCooking = Level * 10;"
        "UPDATE QuestWeekend SET Coins = Level, HeartSeconds = Level * 10;"
        "UPDATE LuckyBoxNew SET Groceries = 1, GroceriesChance = 2;"
        "UPDATE TimeBurnItem SET Burger = 18, Others = 12;"
        "UPDATE GameConstant SET VipEntry = 'yes'");
    Log::Listener log;
    EconomyReader::LoadAll();
    EXPECT_EQ(GameSetting.timeCoutCombo, 6);
    // The table counts in minutes, the timer in seconds: 20 * 60 = 1200.
    EXPECT_EQ(TimerHeart::timeCoutHeart, 1200);
    EXPECT_EQ(GameSetting.rewardCombo5, 55);
    EXPECT_EQ(GameSetting.exchangeRate, 30);
    EXPECT_EQ(GameSetting.priceBuyNMC.Of(1), 11);
    EXPECT_EQ(GameSetting.priceBuyNMC.Of(5), 15);
    EXPECT_EQ(GameSetting.priceBuyNSC.Of(1), 21);
    EXPECT_EQ(GameSetting.priceBuyNSC.Of(5), 25);
    EXPECT_EQ(GameSetting.PriceBoost[Booster::HappyHour], 10);
    EXPECT_EQ(GameSetting.PriceBoostX3[Booster::HappyHour], 20);
    EXPECT_EQ(GameSetting.PriceBoostX3[Booster::DoubleCoins], 120);
    EXPECT_EQ(GameSetting.priceBuyX1, 70);
    EXPECT_EQ(GameSetting.priceBuyX3, 140);
    EXPECT_EQ(GameSetting.rewardBuyStarterPack.coin, 7000);
    EXPECT_EQ(GameSetting.rewardBuyStarterPack.infiniteHeart, 1200);
    EXPECT_EQ(GameSetting.totalCoinPantryLevel2, 1600);
    EXPECT_EQ(GameSetting.rewardIAPBundles[0].whisk, 1);
    // Tickets are Type * 10, so 70 shows that the third VIP bundle is read from type 7.
    EXPECT_EQ(GameSetting.rewardIAPVip[2].tickets, 70);
    EXPECT_EQ(GameSetting.rewardIAPNormal.whisk, 8);
    EXPECT_EQ(GameSetting.reward7DaysDailyGoal.coin, 1);
    EXPECT_EQ(GameSetting.reward7DaysDailyGoal.upTo.boosters[Booster::FastCooking], 20);
    EXPECT_EQ(GameSetting.rewardHardTypeDailyGoal.boosters[Booster::FastCooking], 30);
    EXPECT_EQ(GameSetting.reward12LevelsQuestWeekend.coin, 2);
    EXPECT_EQ(GameSetting.reward12LevelsQuestWeekend.infiniteHeart, 20);
    EXPECT_EQ(GameSetting.rewardLuckyBox[LuckyPrize::Groceries], 1);
    EXPECT_EQ(GameSetting.percentRewardLuckyBox[LuckyPrize::Groceries], 2);
    EXPECT_EQ(GameSetting.TimeBurnItemBurger, 18);
    EXPECT_EQ(GameSetting.TimeBurnItem, 12);
    EXPECT_FALSE(GameSetting.isShowSubcription);
    EXPECT_TRUE(log.messages.empty()) << log.messages.front();
}

TEST_F(EconomyReaderTest, NoBoosterIsGivenAway) {
    EconomyReader::LoadAll();
    // Goes through the table of boosters and not a fixed list, so a booster added there without a
    // price fails here.
    for (const BoosterRow& row : Boosters) {
        EXPECT_GT(GameSetting.PriceBoost[row.id], 0) << row.numbers << " has no column in [PriceBoost]";
        EXPECT_GT(GameSetting.PriceBoostX3[row.id], 0) << row.numbers;
    }
}

TEST_F(EconomyReaderTest, AMissingTableIsToldAndTheOthersAreRead) {
    Change("DROP TABLE PriceNMT; DELETE FROM IAPBundles; UPDATE TimeBurnItem SET Burger = 17");
    Log::Listener log;
    EconomyReader::LoadAll();
    // The dropped table is reported, the emptied one is not. Both still end with a usable price,
    // 20 and 250, and the change to TimeBurnItem arrives in spite of them.
    ASSERT_EQ(log.messages.size(), 1u);
    EXPECT_NE(log.messages[0].find("PriceNMT"), std::string::npos) << log.messages[0];
    EXPECT_EQ(GameSetting.priceBuyNMC.Of(1), 20);
    EXPECT_EQ(GameSetting.rewardIAPBundles[0].whisk, 250);
    EXPECT_EQ(GameSetting.TimeBurnItemBurger, 17);
}

// The game stays open all week.
TEST_F(EconomyReaderTest, TheStarterPackIsOfferedOnItsDays) {
    // The day of a case is added to this Monday, so 3 is Thursday and 6 is Sunday. An offer lasts
    // to the end of its unbroken row of days: begun on Monday or Wednesday it ends on Wednesday,
    // at the same time of day.
    const DateTime monday{2024, 5, 13, 9, 30};
    constexpr const char* kNone = "";
    const struct {
        int day;
        const char* lastDay;
    } cases[] = {
        {0, "2024-05-15 09:30:00"}, {2, "2024-05-15 09:30:00"}, {3, kNone}, {5, "2024-05-18 09:30:00"}, {6, kNone}};
    for (const bool isOn : {true, false}) {
        Change(
            "UPDATE TimeOfferStarterPack SET Monday = 1, Tuesday = 1, Wednesday = 1, Thursday = 0, Friday = 1,"
            "Saturday = 1, Sunday = 0, \"On\" = " +
            std::to_string(isOn));
        for (const auto& [day, lastDay] : cases) {
            // Clears the offer of the case before, which would otherwise still be there when the
            // next day is checked.
            Preferences::DeleteKey("TimePack");
            WallClock::Set(monday.PlusDays(day));
            CheckOfferStarterPack();
            EXPECT_EQ(Preferences::GetString("TimePack"), isOn ? lastDay : kNone) << "day " << day;
            EXPECT_EQ(Preferences::GetString("HasOffer"), isOn && *lastDay ? "true" : "false") << "day " << day;
        }
    }
}

TEST_F(EconomyReaderTest, TheWheelKnowsItsPrizesAndPrices) {
    Change(
        "UPDATE SpinWheel SET PriceGem = Spin * 10, Amount = Spin, Weight = Spin * 100;"
        "DELETE FROM SpinWheel WHERE Item = 'Heart'");
    // Spin 7 costs 0 because the Heart row, the seventh, has been deleted. Spins 0 and 10 lie
    // outside the rows 1 to 9 and cost as much as the first.
    const int prices[] = {10, 10, 20, 30, 40, 50, 60, 0, 80, 90, 10};
    for (int spin = 0; spin <= 10; ++spin) EXPECT_EQ(WheelReader::OnGetPriceSpin(spin), prices[spin]) << spin;

    // Get1Gem is the ninth row, hence an amount of 9 and a weight of 900.
    EXPECT_EQ(WheelReader::OnGetRewardItem("Get1Gem"), 9);
    EXPECT_EQ(WheelReader::OnGetProbability("Get1Gem"), 900);
    EXPECT_EQ(WheelReader::OnGetRewardItem("Heart"), 0) << "not what was read before";
    EXPECT_EQ(WheelReader::OnGetProbability("Heart"), 0) << "it doesn't stop where nothing is to be won";
}
