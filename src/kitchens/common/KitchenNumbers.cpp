#include "kitchens/common/KitchenNumbers.h"

#include <fmt/format.h>

#include <map>

#include "core/state/KitchenItems.h"
#include "core/storage/GameDatabase.h"
#include "engine/store/Log.h"

void KitchenNumbers::Read(const Restaurant& restaurant) {
    std::map<std::pair<int, int>, int> values;  // by product and rank
    const std::string table = fmt::format("SELECT IdProduct, Rank, Value FROM Upgrade{}", restaurant.levels);
    for (const Row& row : ConnectDB().All(table)) values[{row.Int(0), row.Int(1)}] = row.Int(2);

    for (const KitchenItem& item : KitchenItems(restaurant)) {
        if (!item.price && item.timeKey.empty()) continue;
        const int rank = item.Rank();
        const auto value = values.find({item.product, rank});
        if (value == values.end()) {
            Log::Error("Upgrade{} has no product {} of rank {}", restaurant.levels, item.product, rank);
            continue;
        }
        if (item.price) *item.price = value->second;
        if (!item.timeKey.empty()) item.SetTime(value->second);
    }
}
