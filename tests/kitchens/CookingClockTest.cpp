#include "ads/SupportTracking.h"
#include "lessons/Hints.h"
#include "tests/kitchens/BurgerKitchen.h"

class CookingClockTest : public BurgerKitchen {
protected:
    static constexpr float kSoon = 0.2f;

    TimeCooking& Time(int pan) { return *ClockOf(pan).Get<TimeCooking>(); }

    // A patty that needs six seconds and burns after twenty more.
    void Fry() {
        Open();
        GameSetting.TimeMeat = 6;
        Tap("BtnMeat");
    }
};

TEST_F(CookingClockTest, MeatCooksWaitsAndBurns) {
    Fry();
    SupportTracking = {};
    Run(6 - kSoon);
    EXPECT_FALSE(Meat(0).MeatCompletel);
    Run(2 * kSoon);
    EXPECT_TRUE(Meat(0).MeatCompletel);
    Run(20 - 2 * kSoon);
    EXPECT_FALSE(Meat(0).burn);
    Run(2 * kSoon);
    EXPECT_TRUE(Meat(0).burn);
    EXPECT_FALSE(Meat(0).MeatCompletel);
    EXPECT_EQ(SupportTracking.item_fire, 1);

    Tap("BtnBun");
    Tap("Pan0");
    EXPECT_EQ(Dish(0), 1) << "nobody eats that";
    EXPECT_EQ(Pan(0), 0);
    EXPECT_FALSE(Meat(0).burn);
    EXPECT_EQ(SupportTracking.item_trash, 1);
}

TEST_F(CookingClockTest, StandsStillInAPause) {
    Fry();
    Run(3);
    GameSetting._gameState = LevelRun::isPause;
    Run(30);
    EXPECT_NEAR(Time(0)._timeCook, 3, 0.1f);
    GameSetting._gameState = LevelRun::isPlaying;
    Run(3 + kSoon);
    EXPECT_TRUE(Meat(0).MeatCompletel);
}

TEST_F(CookingClockTest, TheNextPattyBeginsAnew) {
    Fry();
    Run(6 + 18);  // the ring is red
    Tap("BtnBun");
    Tap("Pan0");
    Tap("BtnMeat");
    Run(6 - kSoon);
    EXPECT_FALSE(Meat(0).MeatCompletel);
    Run(2 * kSoon);
    EXPECT_TRUE(Meat(0).MeatCompletel);
    EXPECT_FALSE(Meat(0).burn);
}

TEST_F(CookingClockTest, FastCookingHalvesWhatIsCooking) {
    Fry();
    Run(2);
    Time(0).UsedBoostFastCook();
    EXPECT_FLOAT_EQ(Time(0)._timeNum, 3);
    Run(1 + kSoon);
    EXPECT_TRUE(Meat(0).MeatCompletel);
    Time(0).UsedBoostFastCook();
    EXPECT_FLOAT_EQ(Time(0)._timeNum, 20) << "it doesn't burn any sooner";

    GameConstan.fastCooking = true;
    Tap("BtnMeat");
    EXPECT_FLOAT_EQ(Time(1)._timeNum, 3);
}

TEST_F(CookingClockTest, NoBurningKeepsWhatIsDone) {
    GameConstan.notFire = true;
    Fry();
    Run(30);
    EXPECT_TRUE(Meat(0).MeatCompletel);
    EXPECT_FALSE(ClockOf(0).IsShown());

    GameConstan.notFire = false;
    Fry();
    Run(6 + 18);
    GameConstan.notFire = true;  // just in time
    Run(6);
    EXPECT_TRUE(Meat(0).MeatCompletel);
}

TEST_F(CookingClockTest, WhatIsForbiddenEndsTheEvening) {
    constexpr int kNoBurning = 4;
    constexpr int kNoBin = 5;
    for (const int goal : {kNoBurning, kNoBin}) {
        Fry();
        GameSetting.isFinish = goal;
        Run(26 + kSoon);
        EXPECT_EQ(level->popupBuyError->IsShown(), goal == kNoBurning);
        Tap("Pan0");
        EXPECT_TRUE(level->popupBuyError->IsShown());
        EXPECT_EQ(GameSetting.typeError, goal == kNoBurning ? LevelRun::NoBurn : LevelRun::NoTrash);
    }
}

// The first time of all, the level waits until the player knows what to do with it.
TEST_F(CookingClockTest, BurntFoodIsExplainedOnce) {
    Preferences::DeleteKey("TutorialBurn");
    Fry();
    GameSetting.isFinish = 4;
    Run(26 + kSoon);
    ASSERT_TRUE(TutorialBurn::intance);
    EXPECT_EQ(GameSetting._gameState, LevelRun::isPause);
    EXPECT_FALSE(level->popupBuyError->IsShown());

    Touches::Press(1, level->Round_Pan[0]->CanvasPosition());
    Touches::Release(1, level->Round_Pan[0]->CanvasPosition());
    EXPECT_FALSE(TutorialBurn::intance);
    EXPECT_EQ(Pan(0), 0);
    EXPECT_TRUE(Preferences::HasKey("TutorialBurn"));
    EXPECT_TRUE(level->popupBuyError->IsShown()) << "it is forbidden all the same";
}

TEST_F(CookingClockTest, EachGlassIsFullAndIsPouredAgain) {
    for (const int machine : {1, 2, 3}) {
        Preferences::SetInt("CokeUp", machine);
        Open();
        int full = 0;
        for (const Ref<Object>& clock : level->AllClockCook)
            if (const auto* glass = clock->GetAbove<DragOderFood>()) full += glass->idFood == 8;
        EXPECT_EQ(full, machine);

        Object& glass = *Station("Machine/Level" + std::to_string(machine)).Child("Glass0");
        auto& drink = *glass.Get<DragOderFood>();
        drink.idFood = 0;
        DragButton::Refill(glass);
        Run(GameSetting.TimeSoda - kSoon);
        EXPECT_EQ(drink.idFood, 0);
        Run(2 * kSoon);
        EXPECT_EQ(drink.idFood, 8);
    }
}
