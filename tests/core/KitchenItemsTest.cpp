/*
 * Checks the tables of kitchen items against each other and against the list of keys in
 * KeyUpgrade, then how a stored upgrade is turned into one of three steps.
 */
#include <algorithm>
#include <map>
#include <set>

#include "core/rules/KitchenItems.h"
#include "core/storage/KeyUpgrade.h"
#include "tests/core/NewPlayer.h"

using KitchenItemsTest = NewPlayer;

// A key or a number that stands in two rows would sell one thing and improve another.
TEST_F(KitchenItemsTest, ShareNothingWithEachOther) {
    using namespace GameSupport;
    const std::map<RESTAURANT_NAME, std::string_view> kNamed = {
        {CAKE_SHOP, "CakeShop"}, {MEXICAN, "Mexican"}, {DONUT, "Donut"}, {ICE_CREAM, "IceCream"}};
    // Keys are gathered over all restaurants, since they share one storage; product numbers have
    // to differ only within a restaurant.
    std::set<std::string_view> keys;
    for (const Restaurant& restaurant : Restaurants) {
        const auto named = kNamed.find(restaurant.id);
        std::set<int> products;
        for (const KitchenItem& item : KitchenItems(restaurant)) {
            EXPECT_TRUE(keys.insert(item.key).second) << item.key;
            EXPECT_TRUE(products.insert(item.product).second) << item.key;
            // A restaurant without a name in the map gets an empty beginning, which fits every
            // key.
            const std::string_view begins = named == kNamed.end() ? "" : named->second;
            EXPECT_TRUE(item.key.starts_with(begins)) << item.key << " has to begin with " << begins;
            EXPECT_TRUE(std::ranges::count(KeyUpgrade::ListAllKeyUprade(), item.key))
                << item.key << " is in no copy of the progress: it belongs at the end of KeyUpgrade::ListAllKeyUprade";
        }
    }
}

TEST_F(KitchenItemsTest, EveryStoredLevelIsOneOfThreeSteps) {
    const KitchenItem& plates = *std::ranges::find(KitchenItems(RestaurantOf(GameSupport::SUSHI)),
                                                   std::string_view("DishSushiUp"), &KitchenItem::key);
    // Plates may be stored as 4, their best, which counts as step 3; 0, never bought, counts as
    // step 1.
    for (const auto& [stored, bought] : {std::pair(0, 1), {1, 1}, {2, 2}, {3, 3}, {4, 3}}) {
        Preferences::SetInt(plates.key, stored);
        EXPECT_EQ(plates.Bought(), bought) << stored;
    }
}
