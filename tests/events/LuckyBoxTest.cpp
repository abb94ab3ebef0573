// The box for the third star.
#include "core/wallet/Purse.h"
#include "events/gifts/LuckyBox.h"
#include "level/GameManage.h"
#include "numbers/LevelReader.h"
#include "tests/map/World.h"

namespace {
using LuckyBoxTest = World;

TEST_F(LuckyBoxTest, EachRollHasItsSurpriseAndUnknownBoostersBecomeCoins) {
    Pen<Economy>.rewardLuckyBox = {2, 6, 300, 1, 3, 4, 5};
    // Added up, the shares end at 10, 30, 60, 75, 85, 95 and 100, and a roll equal to such an end
    // still belongs to the lower prize: 10 pays 2 whisks, 11 pays 6. So the first prize holds
    // eleven rolls, 0 to 10, and the last one four, 96 to 99.
    Pen<Economy>.percentRewardLuckyBox = {10, 20, 30, 15, 10, 10, 5};
    // The second number matters for rolls 61 to 75, where it picks one of three boosters, changing
    // between 33 and 34 and between 66 and 67.
    const struct {
        int from, to, second, level;
        Good good;
        int amount;
    } rolls[] = {
        {0, 10, 0, 0, &ModelReward::whisk, 2},     {11, 30, 0, 0, &ModelReward::whisk, 6},
        {31, 60, 0, 0, &ModelReward::coin, 300},   {61, 75, 33, 6, Booster::DoubleCoins, 1},
        {61, 75, 34, 19, Booster::FastCooking, 1}, {61, 75, 66, 19, Booster::FastCooking, 1},
        {61, 75, 67, 12, Booster::NoBurning, 1},   {76, 85, 0, 8, Booster::Lollipop, 3},
        {86, 95, 0, 10, Booster::HappyHour, 4},    {96, 99, 0, 15, Booster::Groceries, 5},
    };
    for (const BoosterRow& row : Boosters) GameConstan::Forget(row.lesson);
    for (const auto& one : rolls)
        for (const int roll : {one.from, one.to}) {
            SCOPED_TRACE(roll);
            GameConstan::SetLevelOpen(one.level);
            EXPECT_TRUE(LuckyBox::At(roll, one.second).good == one.good);
            EXPECT_EQ(LuckyBox::At(roll, one.second).amount, one.amount);
            // Whisks and coins wait for no level, and one.level - 1 would be -1 here.
            if (one.level == 0) continue;
            // One level too early the same roll pays the coins instead: roll 61 with 33 needs
            // level 6, so at 5 it gives 300.
            GameConstan::SetLevelOpen(one.level - 1);
            EXPECT_TRUE(LuckyBox::At(roll, one.second).good == &ModelReward::coin);
            EXPECT_EQ(LuckyBox::At(roll, one.second).amount, 300);
        }
}

TEST_F(LuckyBoxTest, PaysWithTheThirdStarAndNotAgainWhenItIsOpened) {
    HasWon(15);
    Preferences::SetInt("TutorialLuckyBox", 0);  // as a copy of the progress leaves a lesson that is still to come
    for (const int star : {2, 3}) {
        LevelReader::LoadInfoGameplay(11, star);
        ASSERT_TRUE(Scenes::Enter(Restaurants.front().KitchenScene()));
        Run(0.5f);
        // A single prize with all 100 percent takes chance out of the draw.
        Pen<Economy>.rewardLuckyBox = {7};
        Pen<Economy>.percentRewardLuckyBox = {100};
        Purse::Set(&ModelReward::whisk, 0);
        GameManage::instance->verdict.Win();
        Run(0.1f);
        EXPECT_EQ(GameConstan::GetGem(), star == 3 ? 7 : 0) << "before the box is seen";
        Run(10);
    }
    auto& box = *GameManage::instance->verdict._gameWin->GetBelow<LuckyBox>();
    EXPECT_TRUE(box.Tutorial->IsActive());
    // The gems came with the win, so opening and closing the box must leave them at 7.
    for (int tap = 0; tap < 2; ++tap) box.Tap(), Run(1);
    EXPECT_FALSE(box.IsActive());
    EXPECT_EQ(GameConstan::GetGem(), 7);
    EXPECT_EQ(Preferences::GetInt("TutorialLuckyBox"), 1);
}
}  // namespace
