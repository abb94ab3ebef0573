#include "upgrades/UpgradeNews.h"

#include "upgrades/Affordable.h"

UpgradeNews::Wares UpgradeNews::Of(const Restaurant& restaurant) {
    Wares news;
    for (const Ware& ware : WaresOf(restaurant)) {
        const std::pair one(std::string_view(ware.item.key), ware.Rank());
        if (!AffordableNow(ware)) seen.erase(one);  // news again, once there is money for it again
        else if (!seen.contains(one)) news.insert(one);
    }
    return news;
}
