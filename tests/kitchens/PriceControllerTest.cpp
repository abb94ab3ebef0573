/*
 * Checks what an order costs. The first test sets a few prices by hand and adds up burgers and
 * soda, along with the counters of what was served. The second gives each product of a restaurant
 * a power of two as its price and compares every dish with the ingredients that the database lists
 * for it.
 */
#include <gtest/gtest.h>

#include <set>

#include "core/state/KitchenItems.h"
#include "core/storage/GameDatabase.h"
#include "kitchens/common/Dishes.h"
#include "kitchens/common/PriceController.h"
#include "tests/boot/Numbers.h"

class PriceControllerTest : public Numbers {
protected:
    static int Served(const char* kind) { return Preferences::GetInt(std::string("ScoreType") + kind); }
};

TEST_F(PriceControllerTest, AnOrderIsWorthWhatIsOnItsDishes) {
    constexpr const char* kBurgers = "22";
    constexpr const char* kToppings = "7";
    // A level of the burger kitchen, whose prices are then set so that each sum can be told apart.
    GameSetting.Num_Levels = 3;
    GameSetting.PriceBurger = 4;
    GameSetting.PriceMeat = 6;
    GameSetting.PriceChesse = 3;
    GameSetting.PriceSoda = 5;

    EXPECT_EQ(PriceController::PriceOder(0, 0, 0, false), 0);
    EXPECT_EQ(PriceController::PriceOder(6, -1, 99, false), 0) << "nothing that a burger kitchen makes";
    EXPECT_EQ(Served(kBurgers), 0);

    // Dish 2 is bun, meat and cheese: 4 + 6 + 3 = 13. With the soda for 5 the order comes to 31.
    EXPECT_EQ(PriceController::PriceOder(2, 8, 2, true), 13 + 5 + 13);
    // Two burgers, each with cheese as its topping; the soda adds to neither counter.
    EXPECT_EQ(Served(kBurgers), 2);
    EXPECT_EQ(Served(kToppings), 2);

    // Doubles the whole order and not just the burger: 2 * (10 + 5) = 30.
    GameConstan.doubleCoin = true;
    EXPECT_EQ(PriceController::PriceOder(1, 8, 0, false), 2 * (10 + 5));
}

// Each product gets a price of its own, so that a dish tells by its price what is on it.
TEST_F(PriceControllerTest, EveryDishIsPricedByItsIngredients) {
    // Served in one go, these are charged a little differently from what is on them.
    const std::set<std::pair<int, int>> odd = {
        {GameSupport::CAKE_SHOP, 4}, {GameSupport::PIZZA, 5}, {GameSupport::SEAFOOD, 6}, {GameSupport::SEAFOOD, 7}};
    int priced = 0;
    for (const Restaurant& restaurant : Restaurants) {
        // Products 0, 1 and 3 would cost 1 + 2 + 8 = 11, a sum that no other set of products
        // gives. Items without a price of their own are passed over.
        for (const KitchenItem& item : KitchenItems(restaurant))
            if (item.price) *item.price = 1 << item.product;
        for (const Dish& dish : DishesOf(restaurant)) {
            const auto row = ConnectDB().Find(
                "SELECT MadeOf FROM Dishes JOIN Restaurants USING (Restaurant) WHERE Id = ? AND Code = ?",
                int{restaurant.id}, dish.code);
            ASSERT_TRUE(row) << restaurant.levels << ' ' << dish.code;
            // Commas are put around both the list and the product, so a name matches only as a
            // whole entry and never as part of a longer one.
            const auto products = ConnectDB().All(
                "SELECT Products.Id FROM Products JOIN Restaurants USING (Restaurant) "
                "WHERE Restaurants.Id = ? AND ', ' || ? || ', ' LIKE '%, ' || Product || ', %'",
                int{restaurant.id}, row->Text(0));
            int expected = 0;
            for (const Row& product : products) expected += 1 << product.Int(0);
            // Works both ways: a dish in odd has to differ from the sum, so an entry that no
            // longer applies fails as well.
            EXPECT_EQ(dish.Price() == expected, !odd.contains({restaurant.id, dish.code}))
                << restaurant.levels << ' ' << dish.code << ": " << row->Text(0);
            ++priced;
        }
    }
    // Makes sure that the loops went through all dishes; it changes with the menu.
    EXPECT_EQ(priced, 103);
}
