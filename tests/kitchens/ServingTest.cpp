#include <algorithm>

#include "kitchens/common/Dishes.h"
#include "kitchens/common/MoveOrder.h"
#include "level/CountTimeOrder.h"
#include "tests/kitchens/BurgerKitchen.h"

namespace {
class ServingTest : public BurgerKitchen {
protected:
    // A guest who stands at the counter and wants just this.
    PlayerController& GuestWho(std::array<int, 3> wants) {
        PlayerController& guest = Guest(guests_++);
        guest.idFood = wants;
        return guest;
    }
    void Put(int dish, int plate = 0) {
        Plate(plate).idFood = dish;
        Dish(plate) = 2;
    }
    static int Earned() { return GameSetting.Current_Coins; }

private:
    std::size_t guests_ = 0;
};

TEST_F(ServingTest, EveryDishPaysForWhatIsOnIt) {
    Open();
    PlayerController& guest = GuestWho({});
    const Restaurant& burgers = RestaurantOf(GameSupport::BURGER);
    for (const struct Dish& dish : DishesOf(burgers)) {
        ASSERT_GT(dish.Price(), 0) << dish.code;
        const struct {
            bool isDoubled;
            bool isFestive;
            int times;
        } cases[] = {{false, false, 1}, {true, false, 2}, {false, true, 2}, {true, true, 4}};
        for (const auto& [isDoubled, isFestive, times] : cases) {
            guest.idFood = {0, dish.code, dish.code};
            guest.isNoel = isFestive;
            GameConstan.doubleCoin = isDoubled;
            Put(dish.code);
            const int before = Earned();
            Plate(0).OnPress({});
            EXPECT_EQ(Earned() - before, times * dish.Price()) << "dish " << dish.code;
            EXPECT_EQ(guest.idFood, (std::array{0, 0, dish.code}));
            EXPECT_EQ(Plate(0).idFood, 0);
            EXPECT_EQ(Dish(0), 0) << "the plate is free";
        }
    }
}

TEST_F(ServingTest, TwoGuestsWithTheSameWishAreServedInTurn) {
    Open();
    PlayerController& early = GuestWho({2, 0, 2});
    PlayerController& late = GuestWho({8, 2, 0});
    early._timeLeft = 5;
    late._timeLeft = 9;
    Put(2);
    Put(2, 1);

    Plate(0).OnPress({});
    EXPECT_EQ(late.idFood, (std::array{8, 0, 0}));
    EXPECT_EQ(early.idFood, (std::array{2, 0, 2}));
    EXPECT_EQ(late.object.tag, PlayerController::kWaiting);

    Plate(1).OnPress({});
    EXPECT_EQ(early.idFood, (std::array{0, 0, 2})) << "the uppermost first";
    Put(2);
    Plate(0).OnPress({});
    EXPECT_EQ(early.object.tag, PlayerController::kServed);
}

TEST_F(ServingTest, WhatNobodyWantsIsThrownAwayByTwoQuickTaps) {
    Open();
    GuestWho({1, 0, 0});
    const struct {
        float pause;
        bool isGone;
    } cases[] = {{0.3f, true}, {0.6f, false}};
    for (const auto& [pause, isGone] : cases) {
        Run(1);
        Put(99);
        Plate(0).OnPress({});
        EXPECT_EQ(Plate(0).idFood, 99) << "never by one tap";
        Run(pause);
        Plate(0).OnPress({});
        EXPECT_EQ(Plate(0).idFood, isGone ? 0 : 99);
        EXPECT_EQ(Dish(0), isGone ? 0 : 2);
    }
    EXPECT_EQ(Earned(), 0);

    auto& glass = *level->Soda->Get<DragOderFood>();
    ASSERT_EQ(glass.idFood, 8);
    for (int tap = 0; tap < 3; ++tap) glass.OnPress({});
    EXPECT_EQ(glass.idFood, 8) << "a full glass stays where it is";
}

TEST_F(ServingTest, AnEmptyGlassHandsOnAFullOne) {
    const struct {
        int machine;
        int served;  // which glass
    } cases[] = {{2, 1}, {3, 2}};
    for (const auto& [machine, served] : cases) {
        Preferences::SetInt("CokeUp", machine);
        Open();
        PlayerController& guest = Guest(0);
        guest.idFood = {8, 8, 0};
        const auto& clocks = machine == 2 ? level->ClockCokeUp1 : level->ClockCokeUp2;
        const auto glass = [&](int i) -> DragOderFood& { return *clocks[i]->GetAbove<DragOderFood>(); };
        for (int i = 0; i < served; ++i) glass(i).idFood = 0;
        ASSERT_EQ(glass(served).idFood, 8);

        glass(0).OnPress({});
        EXPECT_EQ(glass(served).idFood, 0);
        EXPECT_EQ(guest.idFood, (std::array{0, 8, 0}));
        glass(0).OnPress({});
        EXPECT_EQ(guest.idFood, (std::array{0, 8, 0})) << "all are empty";
    }
}

TEST_F(ServingTest, ADishLandsEvenWhileTheGameIsPaused) {
    Open();
    GuestWho({1, 2, 0});
    Put(1);
    Plate(0).OnPress({});
    ASSERT_TRUE(Stage::FindComponent<MoveOrder>());
    Time::scale = 0;
    Run(0.5f);
    EXPECT_FALSE(Stage::FindComponent<MoveOrder>());
}

TEST_F(ServingTest, PatienceIsSeenInTheBubble) {
    Open([] { GameSetting.PercentTimeBar = 80; });
    CountTimeOrder& bubble = *Guest(0)._countTimeOrder;
    bubble.SetStateOrder();
    const float full = bubble.Fill();
    bubble._TimeWait = 20;
    Run(5);
    EXPECT_NEAR(bubble.Fill(), full - 0.25f, 0.01f);
    Time::scale = 0;
    Run(5);
    EXPECT_NEAR(bubble.Fill(), full - 0.25f, 0.01f);
    Time::scale = 1;
    bubble.EffectEatCupcake();
    Run(1.2f);
    EXPECT_GT(bubble.Fill(), 0.95f);
}
}  // namespace
