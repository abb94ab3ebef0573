#include <set>

#include "core/state/KitchenItems.h"
#include "tests/core/NewPlayer.h"

using KitchenItemsTest = NewPlayer;

// A key, a number or a field that stands in two rows would sell one thing and improve another.
TEST_F(KitchenItemsTest, ShareNothingWithEachOther) {
    std::set<std::string_view> keys;
    std::set<const void*> fields;
    for (const Restaurant& restaurant : Restaurants) {
        std::set<int> products;
        for (const KitchenItem& item : KitchenItems(restaurant)) {
            EXPECT_TRUE(keys.insert(item.key).second) << item.key;
            EXPECT_TRUE(products.insert(item.product).second) << item.key;
            EXPECT_TRUE(item.key.starts_with(restaurant.kitchenKey)) << item.key;
            const void* const time = std::visit([](auto* field) -> const void* { return field; }, item.time);
            EXPECT_EQ(time != nullptr, !item.timeKey.empty()) << item.key;
            for (const void* field : {static_cast<const void*>(item.level), static_cast<const void*>(item.price), time})
                EXPECT_TRUE(!field || fields.insert(field).second) << item.key;
        }
    }
    EXPECT_EQ(keys.size(), 120U);
}

TEST_F(KitchenItemsTest, EachRestaurantBringsItsOwnPansAndDishes) {
    using Counts = std::array<int, 4>;  // pans and dishes, of both kinds each
    const struct {
        GameSupport::RESTAURANT_NAME restaurant;
        Counts first;
        std::vector<const char*> bought;
        Counts then;
    } cases[] = {
        {GameSupport::BURGER, {2, 0, 2, 0}, {"Pan1", "Disk1"}, {3, 0, 3, 0}},
        {GameSupport::CAKE_SHOP, {1, 1, 1, 1}, {"CakeShopPanVanillaUp", "CakeShopPanCanolli"}, {3, 1, 1, 1}},
        {GameSupport::MEXICAN, {1, 1, 1, 1}, {"MexicanPanTaco", "MexicanDishBurrito"}, {1, 3, 3, 1}},
        {GameSupport::DONUT, {1, 1, 2, 0}, {"DonutPanDonut", "DonutDishDonut"}, {2, 2, 3, 0}},
        {GameSupport::DELI, {1, 1, 1, 1}, {"DonutPan7", "SubwayDish"}, {1, 3, 3, 1}},
        {GameSupport::SUSHI, {1, 0, 1, 0}, {"PanSushiUp", "DishSushiUp"}, {1, 0, 4, 0}},
        {GameSupport::PIZZA, {0, 1, 1, 1}, {"OvenPizza", "DishPizza"}, {0, 3, 1, 3}},
        {GameSupport::SEAFOOD, {1, 1, 1, 1}, {"FishPan", "ShrimpPlate"}, {3, 1, 1, 3}},
        {GameSupport::ICE_CREAM, {1, 1, 1, 1}, {"IceCreamPanCookie", "IceCreamDishWaffle"}, {1, 3, 3, 1}},
    };
    const auto count = [](GameSupport::RESTAURANT_NAME name) {
        CountPansAndDishes(RestaurantOf(name));
        return Counts{GameSetting.Round_Pan_Num, GameSetting.Square_Pan_Num, GameSetting.Dish_Bugger_Num,
                      GameSetting.Dish_Hotdog_Num};
    };
    for (const auto& [restaurant, first, bought, then] : cases) {
        EXPECT_EQ(count(restaurant), first) << restaurant;
        for (const char* key : bought) Preferences::SetInt(key, 3);
        EXPECT_EQ(count(restaurant), then) << restaurant;
    }
}

TEST_F(KitchenItemsTest, TheFourKitchensWithStoresKeepTheirValuesApart) {
    EXPECT_EQ(CakeShopData.GetValues("CreamUp"), 1);
    CakeShopData.SetValues("CreamUp", 3);
    EXPECT_EQ(CakeShopData.GetValues("CreamUp"), 3);
    EXPECT_EQ(Preferences::GetInt("CakeShopCreamUp"), 3);

    CreamData.SetValues("SauceUp", 0);  // what is stored counts, even 0
    EXPECT_EQ(CreamData.GetValues("SauceUp"), 0);
    EXPECT_EQ(CreamData.GetTime("TimeBeer"), 5);
    EXPECT_EQ(DonutData.GetTime("TimeHole"), 7);
}
