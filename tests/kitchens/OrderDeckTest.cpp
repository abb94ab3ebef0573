/*
 * Checks how a level's row in a menu table becomes the deck of orders and the shares of the
 * dishes. Loading writes each kind as often as its column says, both into the deck that is drawn
 * from and into the copy it is dealt anew from. Dishes and kinds that aren't available yet are
 * replaced or dropped on the way. Several tests change the tables first and load afterwards,
 * because the deck keeps what it read.
 */
#include <gtest/gtest.h>

#include <algorithm>

#include "core/storage/GameDatabase.h"
#include "numbers/LevelReader.h"
#include "numbers/OrderDeck.h"
#include "tests/boot/Numbers.h"

using OrderDeckTest = Numbers;

TEST_F(OrderDeckTest, HoldsWhatTheMenuOfEveryLevelSays) {
    int menus = 0;
    for (const Restaurant& restaurant : Restaurants) {
        OrderDeck& deck = IndexFood;
        const auto dishes = ConnectDB().All("SELECT Code FROM Dishes JOIN Restaurants USING (Restaurant) WHERE Id = ?",
                                            int{restaurant.id});

        for (const Row& menu : ConnectDB().All("SELECT * FROM Menu" + std::string(restaurant.levels))) {
            const int level = menu.Int("Level");
            ASSERT_TRUE(LevelReader::LoadInfoGameplay(level, menu.Int("Class")));
            EXPECT_GE(deck.kinds, 7);
            // Built in rising order of kinds: Kind1 = 2 and Kind3 = 1 give {1, 1, 3}.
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
    // Guards against a table that comes back empty or short, for which the loops would pass
    // without a check. It has to follow when menus are added.
    EXPECT_EQ(menus, 750);
}

// Of five dishes there are tacos and burritos, but no guacamole yet, and nothing goes on them but rice.
TEST_F(OrderDeckTest, WhatIsNotOnTheMenuYetBecomesWhatComesClosest) {
    // Unnumbered entries count on from the one before: RiceBurrito is 2 and Taco is 3.
    enum { Burrito = 1, RiceBurrito, Taco, FullTaco = 9, Guacamole = 13 };
    enum { Burritos = 1, TacoAndBurrito = 8, Guacamoles = 18, GuacamoleAndTaco = 17 };
    // Every dish gets a different limit, 2 to 6, so the sums below tell where each one went.
    Change(
        "DELETE FROM Dishes WHERE Restaurant = 'mexican' AND Code NOT IN (1, 2, 3, 9, 13);"
        "UPDATE MenuMexican SET Dish1 = 2, Dish2 = 3, Dish3 = 4, Dish9 = 5, Dish13 = 6, Kind1 = 1, Kind8 = 1, "
        "Kind17 = 1, Kind18 = 2");
    // Load is called directly here, so the test sets what the level has to offer beforehand.
    Pen<LevelSetup>.FoodID1 = 2;
    Pen<LevelSetup>.FoodID2 = 1;
    IndexFood2->Load(45, 2);
    EXPECT_EQ(IndexFood2->ShareOf(Burrito).atMost, 2);
    EXPECT_EQ(IndexFood2->ShareOf(RiceBurrito).atMost, 3);
    // The full taco can't be made yet, and its 5 go to the plain taco: 4 + 5 = 9.
    EXPECT_EQ(IndexFood2->ShareOf(Taco).atMost, 4 + 5);
    EXPECT_EQ(IndexFood2->ShareOf(FullTaco).atMost, 0);
    // Nothing comes close to guacamole, so its 6 are dropped; none of the other shares has grown
    // by them.
    EXPECT_EQ(IndexFood2->ShareOf(Guacamole).atMost, 0);
    const auto& deck = IndexFood2->listOrderFood;
    // Kind 17 keeps its card, as a taco is left of it. Kind 18 is guacamole alone and loses both
    // of its cards.
    for (const int kind : {Burritos, TacoAndBurrito, GuacamoleAndTaco}) EXPECT_EQ(std::ranges::count(deck, kind), 1);
    EXPECT_EQ(std::ranges::count(deck, Guacamoles), 0);
}

TEST_F(OrderDeckTest, IsDealtAnewOnTopOfWhatIsLeft) {
    // Kind5 = -1 counts as none, so 2 and 1 cards make up the deck.
    Change("UPDATE MenuBurger SET Kind1 = 2, Kind2 = 0, Kind3 = 1, Kind4 = 0, Kind5 = -1, Kind6 = 0, Kind7 = 0");
    IndexFood->Load(4, 1);
    EXPECT_EQ(IndexFood->listOrderFood, (std::vector{1, 1, 3}));

    // Two cards left over stay in front, and the full deal {1, 1, 3} is added behind them. The
    // count of what was ordered starts at 0 again.
    IndexFood->listOrderFood = {3, 3};
    IndexFood->dishes[2].ordered = 5;
    IndexFood->ResetRandom();
    EXPECT_EQ(IndexFood->listOrderFood, (std::vector{3, 3, 1, 1, 3}));
    EXPECT_EQ(IndexFood->dishes[2].ordered, 0);

    // Loading replaces the old cards even when there are none to deal: level 400 must not go on
    // with the five from before.
    IndexFood->Load(400, 1);
    EXPECT_TRUE(IndexFood->listOrderFood.empty());
}

TEST_F(OrderDeckTest, ANewDishHasAShareOfItsOwnWhateverItsCode) {
    ASSERT_TRUE(LevelReader::LoadInfoGameplay(9, 1));
    const int plain = IndexFood->ShareOf(1).atMost;
    // The column's default gives all levels a share of 99 for the new dish, without touching any
    // row.
    Change(
        "INSERT INTO Dishes (Restaurant, Code, Course, FoodID1, FoodID2, FoodID3, MadeOf, Dish)"
        "VALUES ('burger', 37, 'B', 3, 0, 0, 'bun, patty, bacon', 'bacon burger');"
        "ALTER TABLE MenuBurger ADD COLUMN Dish37 INTEGER NOT NULL DEFAULT 99");
    IndexFood->Load(9, 1);
    EXPECT_EQ(IndexFood->ShareOf(37).atMost, 99);
    // Dish 1 keeps its share, so the new code didn't land on another dish's entry.
    EXPECT_EQ(IndexFood->ShareOf(1).atMost, plain);
}
