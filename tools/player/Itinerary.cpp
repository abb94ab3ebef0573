#include "Itinerary.h"

#include <fmt/format.h>

#include <optional>
#include <tuple>

#include "Thrift.h"
#include "core/rules/GoalTypes.h"
#include "core/state/Streets.h"
#include "core/storage/GameDatabase.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/LevelStars.h"
#include "core/wallet/SupportEndless.h"
#include "store/BoosterPacks.h"

namespace {
constexpr int kLossesBeforeAnother = 3;

// The first of those with the fewest stars. 0: all have so many.
int Neediest(const Restaurant& restaurant, int until, int stars) {
    for (int star = 1; star <= stars; ++star)
        for (int level = restaurant.firstLevel; level <= std::min(restaurant.lastLevel, until); ++level)
            if (LevelStars::Of(level) < star) return level;
    return 0;
}

// With a Golden Till one goes where coins count, and elsewhere without one.
bool SuitsWhatIsAtHand(int level) {
    const std::string goals =
        fmt::format("SELECT Goal FROM GamePlay{} WHERE LEVEL = ? AND Class = ?", RestaurantOfLevel(level).levels);
    const std::optional<Row> evening = ConnectDB().Find(goals, level, LevelStars::Of(level) + 1);
    const GoalType* goal = evening ? GoalTypes::Of(evening->Int("Goal")) : nullptr;
    const BoosterPack& till = *BoosterPack::Of(KindBoost::Boost2);
    const bool hasTill = till.stock() > 0 || till.Price() <= GameConstan::GetGem();
    return goal && goal->Has(GameSupport::COIN) == hasTill;
}

// In the restaurant that is best remembered. Any star will do, so one that is lost again and again is left for later;
// but a level's third star looks harder than another one's second, even if that was lost several times.
int EasiestStarBefore(const Restaurant& closed, std::span<const int> losses) {
    const auto effort = [losses](int level) {
        const int setbacks = losses[static_cast<std::size_t>(level)] / kLossesBeforeAnother;
        return std::tuple(2 * LevelStars::Of(level) + setbacks + (SuitsWhatIsAtHand(level) ? 0 : 1),
                          -RestaurantOfLevel(level).id, level);
    };
    int easiest = 0;
    for (int level = 1; level < closed.firstLevel; ++level)
        if (LevelStars::Of(level) < 3 && (easiest == 0 || effort(level) < effort(easiest))) easiest = level;
    return easiest != 0 ? easiest : closed.firstLevel;
}
}  // namespace

int NextLevel(int until, int stars, std::span<const int> losses) {
    for (const int wanted : {1, stars})
        for (const Restaurant& restaurant : Restaurants) {
            const int level = Neediest(restaurant, until, wanted);
            if (level == 0) continue;
            const bool mayEnter = Street::IsOpen(restaurant) || GameConstan::GetStar() >= Street::Of(restaurant).stars;
            return mayEnter ? level : EasiestStarBefore(restaurant, losses);
        }
    return 0;
}

int LevelForFun(int nth) {
    for (int level = GameConstan::GetLevelOpen() - 1; level > 0; --level)
        if (LevelStars::Of(level) < 3 && nth-- == 0) return level;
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
