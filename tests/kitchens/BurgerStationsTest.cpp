/*
 * Taps the stations of a burger evening and checks what lands on the plates and in the pans. A tap
 * reaches a place that the kitchen picks, and the result is read back from the level: a state
 * number for a plate or a pan, and a menu code for the burger. The two numberings differ: as a
 * state, 1 is a bun alone, as a code it is the plain patty burger. The last test leaves the
 * stations and compares the numbers behind the upgrades.
 */
#include "core/state/KitchenItems.h"
#include "kitchens/common/KitchenNumbers.h"
#include "tests/kitchens/BurgerKitchen.h"

class BurgerStationsTest : public BurgerKitchen {};

TEST_F(BurgerStationsTest, ToppingsMakeBurgersInAnyOrderThatTheMenuKnows) {
    constexpr int kOnNoMenu = 99;
    const struct {
        std::vector<const char*> taps;
        int code;
    } burgers[] = {
        {{}, 1},
        {{"BtnCheese"}, 2},
        {{"BtnLettuce"}, 3},
        {{"BtnCheese", "BtnBacon"}, 4},
        {{"BtnBacon", "BtnCheese"}, 4},
        {{"BtnLettuce", "BtnTomato"}, 5},
        {{"BtnTomato", "BtnLettuce"}, 5},
        {{"BtnBacon"}, kOnNoMenu},
        {{"BtnTomato"}, kOnNoMenu},
        {{"BtnCheese", "BtnLettuce", "BtnTomato", "BtnCheese"}, 2},
        {{"BtnLettuce", "BtnBacon", "BtnCheese", "BtnLettuce"}, 3},
        {{"BtnBacon", "BtnLettuce", "BtnTomato"}, kOnNoMenu},
        {{"BtnLettuce", "BtnTomato", "BtnCheese", "BtnBacon"}, 5},
    };
    Open();
    for (const auto& [taps, code] : burgers) {
        // All burgers are made in one evening, so the plate is emptied by hand before the next
        // one.
        Dish(0) = 0;
        Tap("BtnCheese");
        EXPECT_EQ(Dish(0), 0) << "cheese needs a patty below it";
        Tap("BtnBun");
        // Marks the meat as cooked without waiting, so that the tap on the pan serves it at once.
        Meat(0).MeatCompletel = true;
        Tap("Pan0");
        std::string whole = "patty";
        for (const char* tap : taps) {
            Tap(tap);
            whole += std::string(", ") + tap;
        }
        // A topping that leads to no known burger is refused and changes nothing: after cheese
        // (2), lettuce and tomato are ignored and a second cheese adds nothing, so the code stays
        // 2.
        EXPECT_EQ(Plate(0).idFood, code) << whole;
    }
}

TEST_F(BurgerStationsTest, TheFirstPlaceThatCanTakesIt) {
    Open();
    Tap("BtnBun");
    EXPECT_EQ(Dish(0), 1);
    EXPECT_EQ(Dish(1), 0);

    // Both plates could take lettuce. The first press turns plate 0 into code 5, which has no room
    // for more, so the second press has to move on to plate 1.
    Dish(0) = 7;  // with tomato
    Dish(1) = 2;
    Tap("BtnLettuce");
    EXPECT_EQ(Plate(0).idFood, 5);
    EXPECT_EQ(Dish(1), 2);
    Tap("BtnLettuce");
    EXPECT_EQ(Plate(1).idFood, 3);

    for (int press = 0; press < 3; ++press) Tap("BtnMeat");
    // A pan with meat holds 1, so the sum counts the occupied pans.
    EXPECT_EQ(Pan(0) + Pan(1), GameSetting.Round_Pan_Num) << "a third patty finds no pan";
}

TEST_F(BurgerStationsTest, CookedMeatWaitsInItsPanForABun) {
    Open();
    Tap("BtnMeat");
    Run(GameSetting.TimeMeat + 0.1f);
    ASSERT_TRUE(Meat(0).MeatCompletel);
    // Without a bun the tap must neither lose the patty nor stop its clock.
    Tap("Pan0");
    EXPECT_EQ(Pan(0), 1);
    EXPECT_TRUE(ClockOf(0).IsShown());

    Tap("BtnBun");
    Tap("Pan0");
    EXPECT_EQ(Pan(0), 0);
    EXPECT_EQ(Plate(0).idFood, 1);
    EXPECT_FALSE(ClockOf(0).IsShown());
}

TEST_F(BurgerStationsTest, NothingCooksWhileTheKitchenIsDecorated) {
    Open();
    GameSetting.isDecorate = true;
    for (const char* station : {"BtnBun", "BtnMeat", "Pan0"}) Tap(station);
    EXPECT_EQ(Dish(0), 0);
    EXPECT_EQ(Pan(0), 0);
}

TEST_F(BurgerStationsTest, TheMenuOpensTheTrays) {
    const std::vector<const char*> inTurn = {"BtnCheese", "BtnLettuce", "BtnBacon", "BtnTomato"};
    for (const int menu : {0, 1, 2, 3, 4, 5}) {
        Open([menu] { GameSetting.FoodID1 = menu; });
        // The number says how many trays are open, in the order of inTurn: 2 opens cheese and
        // lettuce. Above 4 none is open.
        const int open = menu <= 4 ? menu : 0;
        for (int i = 0; i < 4; ++i) EXPECT_EQ(Station(inTurn[i]).IsShown(), i < open) << menu << ' ' << inTurn[i];
    }
}

// In every restaurant: a better pan is faster, a better ingredient worth more.
TEST_F(BurgerStationsTest, UpgradesPayOff) {
    SetData::InitValue();
    for (const Restaurant& restaurant : Restaurants) {
        for (const KitchenItem& item : KitchenItems(restaurant)) {
            const auto time = [&item] {
                return std::visit([](auto* field) { return field ? static_cast<float>(*field) : 0; }, item.time);
            };
            // The start is a bound that rank 1 has to beat: prices climb from 0, times fall from
            // 1000.
            float before = item.price ? 0 : 1000;
            for (int rank = 1; rank <= 3; ++rank) {
                // The saved number counts from firstLevel, the level field from 1: with firstLevel
                // 0, rank 3 is saved as 2. Both must be set before Read works out the numbers.
                Preferences::SetInt(item.key, rank + item.firstLevel - 1);
                if (item.level) *item.level = rank;
                KitchenNumbers::Read(restaurant);
                if (item.price) {
                    EXPECT_GT(*item.price, before) << item.key << ' ' << rank;
                    before = static_cast<float>(*item.price);
                } else if (!item.timeKey.empty()) {
                    EXPECT_LT(time(), before) << item.key << ' ' << rank;
                    before = time();
                }
            }
        }
    }
}
