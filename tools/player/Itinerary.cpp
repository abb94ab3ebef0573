#include "Itinerary.h"

#include <fmt/format.h>

#include "Thrift.h"
#include "core/state/Streets.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/SupportEndless.h"
#include "engine/store/Preferences.h"

namespace {
int StarsOf(int level) { return Preferences::GetInt(fmt::format("LevelUp{}", level)); }

// The first of those with the fewest stars. 0: all have so many.
int Neediest(const Restaurant& restaurant, int until, int stars) {
    for (int star = 1; star <= stars; ++star)
        for (int level = restaurant.firstLevel; level <= std::min(restaurant.lastLevel, until); ++level)
            if (StarsOf(level) < star) return level;
    return 0;
}

// In the restaurant that is best remembered.
int EasiestStarBefore(const Restaurant& closed) {
    for (int stars = 2; stars <= 3; ++stars)
        for (int id = closed.id - 2; id >= 0; --id) {
            const Restaurant& restaurant = Restaurants[static_cast<std::size_t>(id)];
            if (const int level = Neediest(restaurant, restaurant.lastLevel, stars)) return level;
        }
    return closed.firstLevel;
}
}  // namespace

int StarsIn(const Restaurant& restaurant) {
    int stars = 0;
    for (int level = restaurant.firstLevel; level <= restaurant.lastLevel; ++level) stars += StarsOf(level);
    return stars;
}

int NextLevel(int until, int stars) {
    for (const int wanted : {1, stars})
        for (const Restaurant& restaurant : Restaurants) {
            const int level = Neediest(restaurant, until, wanted);
            if (level == 0) continue;
            const bool mayEnter = Street::IsOpen(restaurant) || GameConstan::GetStar() >= Street::Of(restaurant).stars;
            return mayEnter ? level : EasiestStarBefore(restaurant);
        }
    return 0;
}

int LevelForFun(int nth) {
    for (int level = GameConstan::GetLevelOpen() - 1; level > 0; --level)
        if (StarsOf(level) < 3 && nth-- == 0) return level;
    return 0;
}

const Restaurant* NightWithinMeans() {
    const bool hasTicket = SupportEndless::GetTicketEndless() > 0 || HasGemsToSpare(SupportEndless::priceBuyX1);
    for (auto one = Restaurants.rbegin(); one != Restaurants.rend(); ++one) {
        if (!SupportEndless::GetLevelRestaurant(one->Endless())) continue;
        if (SupportEndless::CheckUnlockEndless(one->Endless()) ? hasTicket
                                                               : HasGemsToSpare(SupportEndless::PriceUnlock))
            return &*one;
    }
    return nullptr;
}

bool CanSpareANight() { return SupportEndless::GetTicketEndless() > 1 || HasGemsToSpare(SupportEndless::priceBuyX1); }
