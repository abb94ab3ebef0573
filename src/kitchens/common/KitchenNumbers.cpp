/*
 * Reads the values of a restaurant's upgrades from the database once, while the object is built.
 * Each value is filed by product, as a price for a food and as seconds for whatever else has a
 * time key. After that PriceOf adds up a dish from the map alone.
 */
#include "kitchens/common/KitchenNumbers.h"

#include <fmt/format.h>

#include "core/rules/KitchenItems.h"
#include "core/storage/GameDatabase.h"
#include "engine/store/Log.h"

// An upgrade that the game database doesn't know is reported. Its food costs nothing, and takes as long as in a new
// kitchen.
KitchenNumbers::KitchenNumbers(const Restaurant& restaurant) {
    std::map<std::pair<int, int>, int> values;  // by product and rank
    const std::string table = fmt::format("SELECT IdProduct, Rank, Value FROM Upgrade{}", restaurant.levels);
    for (const Row& row : ConnectDB().All(table)) values[{row.Int("IdProduct"), row.Int("Rank")}] = row.Int("Value");

    const std::span items = KitchenItems(restaurant);
    // Only rank 1 is looked at, so a product that the list lacks is reported once and not again
    // for its higher ranks.
    for (const auto& [of, value] : values)
        if (of.second == 1 && !std::ranges::count(items, of.first, &KitchenItem::product))
            Log::Error("Upgrade{} has a product {}, which core/rules/KitchenItems.h lacks", restaurant.levels,
                       of.first);

    for (const KitchenItem& item : items) {
        if (!item.IsFood() && item.timeKey.empty()) continue;
        // The new entry starts at 0 and is set on both ways through the loop, so every product
        // that comes this far has a number.
        int& number = (item.IsFood() ? prices : seconds)[Product(item.product)];
        const auto value = values.find({item.product, item.Bought()});
        if (value != values.end()) {
            number = value->second;
            continue;
        }
        Log::Error("Upgrade{} has no product {} of rank {}", restaurant.levels, item.product, item.Bought());
        number = item.IsFood() ? 0 : restaurant.cookingTime;
    }
}

int KitchenNumbers::PriceOf(Foods foods) const {
    // With prices of 5 for food 1 and 8 for food 4, the foods 1 | 4 cost 13. A food without a
    // price adds nothing.
    int coins = 0;
    for (const auto& [product, price] : prices)
        if (foods & product) coins += price;
    return coins;
}
