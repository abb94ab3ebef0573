/*
 * Collects affordable wares whose key and current rank are not yet remembered; a raised rank makes
 * a new pair.
 */
#include "upgrades/UpgradeNews.h"

#include "upgrades/Affordable.h"

UpgradeNews::Wares UpgradeNews::TakeStock(const Restaurant& restaurant) {
    Wares news;
    for (const Ware& ware : WaresOf(restaurant)) {
        const std::pair one(std::string_view(ware.item.key), ware.Rank());
        if (!AffordableNow(ware)) seen->erase(one);
        else if (!seen->contains(one)) news.insert(one);
    }
    return news;
}
