#include <gtest/gtest.h>

#include <algorithm>

#include "core/storage/GameDatabase.h"
#include "numbers/OrderDeck.h"
#include "tests/boot/Numbers.h"

using OrderDeckTest = Numbers;

TEST_F(OrderDeckTest, HoldsWhatTheMenuOfEveryLevelSays) {
    int menus = 0;
    for (const Restaurant& restaurant : Restaurants) {
        OrderDeck& deck = DeckOf(restaurant);
        const auto dishes = ConnectDB().All("SELECT Code FROM Dishes JOIN Restaurants USING (Restaurant) WHERE Id = ?",
                                            int{restaurant.id});

        for (const Row& menu : ConnectDB().All("SELECT * FROM Menu" + std::string(restaurant.levels))) {
            const int level = menu.Int("Level");
            deck.Load(level, menu.Int("Class"));
            EXPECT_GE(deck.kinds, 7);
            std::vector<int> expected;
            for (int kind = 1; kind <= deck.kinds; ++kind)
                expected.insert(expected.end(), menu.Int(("Kind" + std::to_string(kind)).c_str()), kind);
            EXPECT_EQ(deck.listOrderFood, expected) << "level " << level;
            EXPECT_EQ(deck.listOrderFoodSave, expected) << "level " << level;
            for (const Row& dish : dishes) {
                const int code = dish.Int("Code");
                EXPECT_EQ(deck.ShareOf(code).atMost, menu.Int(("Dish" + std::to_string(code)).c_str()))
                    << "level " << level << ", dish " << code;
            }
            ++menus;
        }
    }
    EXPECT_EQ(menus, 750);
}

TEST_F(OrderDeckTest, IsDealtAnewOnTopOfWhatIsLeft) {
    Change("UPDATE MenuBurger SET Kind1 = 2, Kind2 = 0, Kind3 = 1, Kind4 = 0, Kind5 = -1, Kind6 = 0, Kind7 = 0");
    IndexFood.Load(4, 1);
    EXPECT_EQ(IndexFood.listOrderFood, (std::vector{1, 1, 3}));

    IndexFood.listOrderFood = {3, 3};
    IndexFood.dishes[2].ordered = 5;
    IndexFood.ResetRandom();
    EXPECT_EQ(IndexFood.listOrderFood, (std::vector{3, 3, 1, 1, 3}));
    EXPECT_EQ(IndexFood.dishes[2].ordered, 0);

    IndexFood.Load(400, 1);
    EXPECT_TRUE(IndexFood.listOrderFood.empty());
}

TEST_F(OrderDeckTest, ANewDishHasAShareOfItsOwnWhateverItsCode) {
    IndexFood.Load(9, 1);
    const int plain = IndexFood.ShareOf(1).atMost;
    Change(
        "INSERT INTO Dishes (Restaurant, Code, Course, FoodID1, FoodID2, FoodID3, MadeOf, Dish)"
        "VALUES ('burger', 37, 'B', 3, 0, 0, 'bun, patty, bacon', 'bacon burger');"
        "ALTER TABLE MenuBurger ADD COLUMN Dish37 INTEGER NOT NULL DEFAULT 99");
    IndexFood.Load(9, 1);
    EXPECT_EQ(IndexFood.ShareOf(37).atMost, 99);
    EXPECT_EQ(IndexFood.ShareOf(1).atMost, plain);
}
