#include "decoration/RecomentDecorate.h"

#include <algorithm>

#include "core/rules/Restaurants.h"
#include "core/storage/OnceADay.h"
#include "decoration/DecorateData.h"

namespace {
const OnceADay kHint{"key_new_day_decorate", PreferenceKey::Stays, OnceADay::Text};

StoredFamily opened{"UnlockDecorate{Restaurant}", PreferenceKey::Travels};

// In the first restaurant a lesson leads to the decoration.
bool WasNeverOpened(const Restaurant& restaurant) {
    return restaurant.id != GameSupport::BURGER && !opened.Of(restaurant.word).IsThere();
}
}  // namespace

bool RecomentDecorate::CheckRecomentDecorate(int level) {
    const Restaurant& restaurant = RestaurantOfLevel(level);
    const DecorateData& its = DecorateData::Of(restaurant);
    if (its.HasFinishedBuilding()) return true;
    const bool canBuy =
        std::ranges::any_of(its.ForSale(), [](const LookForSale& one) { return one.price.FromPurse().IsOutright(); });
    return canBuy && (CheckRecomentNewDay() || WasNeverOpened(restaurant));
}

bool RecomentDecorate::CheckRecomentNewDay() {
    const bool isDue = kHint.IsDue();
    if (!kHint.IsThere()) kHint.Note();
    return isDue;
}

void RecomentDecorate::SetKeyNewDay(const Restaurant* visited) {
    kHint.Note();
    if (visited && WasNeverOpened(*visited)) opened.Of(visited->word) = 1;
}
