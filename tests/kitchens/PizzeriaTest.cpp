/*
 * Plays the pizza kitchen with taps: dough and toppings onto the table, from there into the oven,
 * and from the oven to a guest or a plate. Foods are bits, so what a place holds is compared as a
 * union of products. One group of tests follows the pizza and the cases in which it stays put, is
 * refused or is thrown away. The other opens the menu board, which stops the game's time while it
 * is read and must restore it however it is closed.
 */
#include "core/state/GameSetting.h"
#include "kitchens/pizza/FoodManager6.h"
#include "numbers/OrderDeck.h"
#include "tests/kitchens/InKitchen.h"

namespace {
using enum FoodManager6::Products;
constexpr int kMozzarellaComes = 164, kEverything = 190;  // levels

class PizzeriaTest : public InKitchen {
protected:
    const Restaurant& restaurant = RestaurantOf(GameSupport::PIZZA);

    // Lays the pizza straight into the oven, past the table and its rules, and waits up to 10 s.
    // The assertion needs a void function, and when it fails it leaves only Bake, not the test
    // that called it.
    static void Bake(std::string_view oven, Foods pizza) {
        Put(oven, pizza);
        ASSERT_TRUE(RunUntil([oven] { return PanAt(oven).Is() == Pan::State::Done; }, 10));
    }
};

TEST_F(PizzeriaTest, OneTapBakesAToppedPizzaAndTwoThrowItAway) {
    Open(kEverything);
    Tap("BtnSauce");
    EXPECT_EQ(At("PizzaTable").Holds(), 0u) << "no dough";
    Tap("BtnDough");
    // Bare dough is neither baked by one tap nor binned by two, so it still lies there after the
    // pause.
    Tap("PizzaTable");
    Tap("PizzaTable");
    Run(0.5f);
    EXPECT_EQ(At("PizzaTable").Holds(), BunPizza) << "bare dough stays";

    const int counted = GameSetting.item_trash;
    Tap("BtnPeppers");
    // The second tap follows within kSoon, before the first has sent the pizza off. Table and oven
    // are both empty afterwards and the bin has counted one more, so it was binned, not baked.
    Tap("PizzaTable");
    Run(kSoon);
    Tap("PizzaTable");
    Run(0.5f);
    EXPECT_EQ(At("PizzaTable").Holds() | At("Pan0").Holds(), 0u);
    EXPECT_EQ(GameSetting.item_trash, counted + 1);

    // Mozzarella is tapped before and after the sauce; as a bit it is held once, and the single
    // tap on the table then bakes the pizza.
    for (const char* tap : {"BtnDough", "BtnMozzarella", "BtnSauce", "BtnMozzarella", "PizzaTable"}) Tap(tap);
    Run(0.5f);
    EXPECT_EQ(At("Pan0").Holds(), BunPizza | Sauce | Mozarella);
    for (const char* tap : {"BtnDough", "BtnMushrooms", "PizzaTable"}) Tap(tap);
    Run(0.5f);
    EXPECT_EQ(At("PizzaTable").Holds(), BunPizza | Mushrooms) << "the only oven is taken";
}

TEST_F(PizzeriaTest, ABakedPizzaGoesToAWaitingGuestElseToAPlateElseNowhere) {
    Open(kEverything);
    PlayerController& guest = Guest(0);
    KeepOpen();
    Pen<LevelRun>.happyHour = 1e6f;
    // Dish 2 is what dough and mozzarella make here. It goes straight from the oven to the guest
    // and leaves the first plate free.
    guest.idFood = {2, 13, 0};
    Bake("Pan0", BunPizza | Mozarella);
    Tap("Pan0");
    EXPECT_EQ(guest.idFood[0], 0);
    EXPECT_EQ(At("Pan0").Holds() | At("Dish0").Holds(), 0u);

    // Not on the menu, yet it is put on the plate, which is thereby taken.
    Bake("Pan0", BunPizza | Pepperoni);
    Tap("Pan0");
    EXPECT_EQ(At("Dish0").idFood(), Kitchen::kOnNoMenu) << "nobody orders a pizza without sauce";
    // The plate still holds the pizza before it and no guest wants this one, so it stays in the
    // oven.
    Bake("Pan0", BunPizza | Peppers);
    Tap("Pan0");
    EXPECT_EQ(At("Pan0").Holds(), BunPizza | Peppers);
}

TEST_F(PizzeriaTest, WhereNothingMayBeThrownAwayOnlyWhatIsOrderedIsBaked) {
    constexpr int kWithPepperoni = 9;
    Open(kEverything, 1, [] { Pen<LevelSetup>.isFinish = GoalTypes::kNoBinInTime; });
    OrderDeck& deck = IndexFood;
    // Empties all shares first, which leaves dish 9 as the one pizza that may still be ordered.
    for (auto& [code, share] : deck.dishes) share = {};
    deck.ShareOf(kWithPepperoni).atMost = 1;
    for (const char* tap : {"BtnDough", "BtnSauce", "BtnPeppers", "BtnPepperoni", "PizzaTable"}) Tap(tap);
    Run(0.5f);
    // The peppers were refused, as they are no part of dish 9. Without mozzarella the pizza isn't
    // finished, so the tap on the table doesn't send it to the oven either.
    EXPECT_EQ(At("PizzaTable").Holds(), BunPizza | Sauce | Pepperoni);
    // Now it is dish 9 and goes in at the first tap; the second finds the table empty and does no
    // harm.
    for (const char* tap : {"BtnMozzarella", "PizzaTable", "PizzaTable"}) Tap(tap);
    EXPECT_EQ(At("Pan0").Holds(), BunPizza | Sauce | Pepperoni | Mozarella);
}

TEST_F(PizzeriaTest, TheBoardShowsWhatMayBeOrderedTonight) {
    constexpr int kGourmets = 186;  // all want one and the same pizza
    Open(kGourmets);
    Tap("MenuBoard");
    for (int entry = 0; entry < 12; ++entry)
        EXPECT_EQ(Station(fmt::format("Recipes/Board/Entry{}", entry)).IsActive(), entry == 7) << entry;
}

TEST_F(PizzeriaTest, TheBoardStopsTimeWhileItIsReadAndAlwaysGivesItBack) {
    Open(kMozzarellaComes);
    const Vec2 board = Station("MenuBoard").CanvasPosition();
    // Three ways to close it: hold, read and let go elsewhere; a short tap that leaves it open
    // until the next tap; and the board vanishing under the finger. The last never releases its
    // touch and therefore stands at the end.
    const std::function<void()> endings[] = {[board] {
                                                 Run(1);
                                                 Touches::Release(1, board + Vec2{500, 0});
                                             },
                                             [board] {
                                                 Touches::Release(1, board);
                                                 Run(5);
                                                 EXPECT_EQ(Time::scale, 0) << "a tap leaves it open";
                                                 Tap(Vec2{});
                                             },
                                             [] { Station("MenuBoard").Hide(); }};
    for (const auto& end : endings) {
        Touches::Press(1, board);
        // Time stops at the press already, not when the finger is lifted.
        EXPECT_EQ(Time::scale, 0);
        EXPECT_TRUE(Station("Recipes/Board/Entry2").IsActive());
        EXPECT_FALSE(Station("Recipes/Board/Entry3").IsActive());
        end();
        EXPECT_FALSE(Station("Recipes").IsShown());
        EXPECT_EQ(Time::scale, 1);
        EXPECT_TRUE(LevelState::IsInPlay());
    }
}
}  // namespace
