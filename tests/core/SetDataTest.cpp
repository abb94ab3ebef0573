#include "core/state/SetData.h"
#include "core/storage/LocalStorage.h"
#include "engine/stage/Stage.h"
#include "tests/core/NewPlayer.h"

class SetDataTest : public NewPlayer {
protected:
    ~SetDataTest() override { Stage::Clear(); }
};

TEST_F(SetDataTest, NewKitchensAreAsBought) {
    SetData::InitValue();
    EXPECT_EQ(GameSetting.Round_Pan_Num, 2);
    EXPECT_EQ(GameSetting.Dish_Bugger_Num, 2);
    for (const int level :
         {GameSetting.MeatUp, GameSetting.RiceUp, GameSetting.MachineSoup7Up, GameSetting.SauceUp,
          GameSetting.Lettuce2Up, CakeShopData.PinkUp, MexicanData.TacoUp, DonutData.HoleUp, CreamData.BeerUp})
        EXPECT_EQ(level, 1);
    EXPECT_EQ(GameSetting.TimeMeat, 4);
    EXPECT_EQ(GameSetting.TimeTea, 7);
    EXPECT_EQ(GameSetting.TimeChicken, 5);
    EXPECT_EQ(MexicanData.TimeSoda, 7);
    EXPECT_TRUE(Preferences::All().empty());
}

TEST_F(SetDataTest, WhatWasBoughtReachesTheKitchen) {
    const Preferences::Entries bought = {
        {"DonutPan7", 3}, {"IceCreamSauceUp", 2}, {"MeatUp", 0}, {"MexicanTimeSoda", 5}, {"Pan1", 4}, {"TimeMeat", 3}};
    Preferences::Replace(bought);
    SetData::InitValue();
    EXPECT_EQ(GameSetting.Round_Pan_Num, 4);
    EXPECT_EQ(GameSetting.DonutMachine7Up, 3);
    EXPECT_EQ(CreamData.SauceUp, 2);
    EXPECT_EQ(GameSetting.SauceUp, 1);
    EXPECT_EQ(GameSetting.MeatUp, 0);
    EXPECT_EQ(MexicanData.TimeSoda, 5);
    EXPECT_EQ(GameSetting.TimeSoda, 4);
    EXPECT_EQ(GameSetting.TimeMeat, 3);

    // The level screen has counted another restaurant's pans into the same place.
    GameSetting.Num_Levels = 16;
    GameSetting.Round_Pan_Num = 1;
    SetData::InitValue();
    EXPECT_EQ(GameSetting.Round_Pan_Num, 1);

    SetData::ResetGame();
    EXPECT_EQ(GameSetting.DonutMachine7Up, 1);
    for (const auto& [key, value] : Preferences::All())
        EXPECT_TRUE(key == "KEY_CONTENT_PLIST" || PreferenceKeys::Find(key)->home == PreferenceKey::Setting) << key;
}

TEST_F(SetDataTest, CooksAreOfferedTheDailyBonus) {
    SetData::startGame = false;
    Stage::Scene().AddChild("Data").Add<SetData>();
    EXPECT_TRUE(SetData::startGame);
    EXPECT_FALSE(Preferences::HasKey("ShowDaily"));

    Preferences::SetInt("TutorialDay1", 1);
    Stage::Scene().AddChild("Data").Add<SetData>();
    EXPECT_EQ(Preferences::GetInt("ShowDaily"), 1);
}

TEST_F(SetDataTest, UserHasKeysOfTheirOwn) {
    LocalStorage::SetInt("coins", 5);
    EXPECT_EQ(Preferences::All(), (Preferences::Entries{{"uidUID_coins", 5}}));
    EXPECT_EQ(LocalStorage::GetInt("coins"), 5);
}
