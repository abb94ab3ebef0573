#include "upgrades/UpgradeNews.h"

#include "upgrades/Affordable.h"

UpgradeNews::Wares UpgradeNews::Of(const Restaurant& restaurant) {
    Wares news;
    for (const Ware& ware : WaresOf(restaurant))
        if (AffordableNow(ware)) news.emplace(ware.item.key, ware.Rank());
    for (const auto& ware : seen) news.erase(ware);
    return news;
}
