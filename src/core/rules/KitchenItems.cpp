/*
 * Reads the stored levels of kitchen items and raises those below their first rank.
 */
#include "core/rules/KitchenItems.h"

#include <algorithm>

#include "engine/store/Preferences.h"

int KitchenItem::Level() const { return Preferences::GetInt(key, levels.front()); }

// With levels {1, 2, 4}, a stored 4 gives 4, which the clamp lowers to rank 3.
int KitchenItem::Bought() const { return std::clamp(Level() - levels.front() + 1, 1, kBest); }

void KitchenItem::RaiseToFirst() {
    for (const Restaurant& restaurant : Restaurants)
        for (const KitchenItem& item : KitchenItems(restaurant))
            if (item.Level() < item.levels.front()) Preferences::SetInt(item.key, item.levels.front());
}
