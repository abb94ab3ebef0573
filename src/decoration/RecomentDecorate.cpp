/*
 * Decides whether a level's screen points to the decoration, from the state of the restaurants and
 * two kinds of stored marks: one daily mark shared by all restaurants, and one for each restaurant
 * that has been looked into. SetKeyNewDay writes both after a visit, and the checks read them.
 */
#include "decoration/RecomentDecorate.h"

#include <algorithm>

#include "core/rules/Restaurants.h"
#include "core/storage/OnceADay.h"
#include "core/streets/Streets.h"
#include "core/wallet/GameConstan.h"
#include "decoration/DecorateData.h"
#include "events/goals/AchievementData.h"

namespace {
const OnceADay kHint{"key_new_day_decorate", PreferenceKey::Stays, OnceADay::Text};

StoredFamily opened{"UnlockDecorate{Restaurant}", PreferenceKey::Travels};

// Whether the player has never looked at this restaurant's decoration. In the first restaurant a lesson leads there.
bool WasNeverOpened(const Restaurant& restaurant) {
    return restaurant.id != GameSupport::BURGER && !opened.Of(restaurant.word).IsThere();
}
}  // namespace

bool RecomentDecorate::CheckRecomentDecorate(int level) {
    const Restaurant& restaurant = RestaurantOfLevel(level);
    // The daily check stands first because it may also write the daily mark; behind the others it
    // would be skipped whenever one of them is true.
    return CheckRecomentNewDay() || DecorateData::Of(restaurant).HasFinishedBuilding() || WasNeverOpened(restaurant);
}

bool RecomentDecorate::HasWork(int level) {
    const DecorateData& its = DecorateData::Of(RestaurantOfLevel(level));
    return its.HasFinishedBuilding() || std::ranges::any_of(its.ForSale(), [](const LookForSale& one) {
               return one.price.FromPurse().IsOutright();
           });
}

bool RecomentDecorate::CheckDecorateFull() {
    // A closed restaurant counts as done, and so does the taqueria until the player is past its
    // first level; otherwise neither would let the daily hint end.
    return std::ranges::all_of(Restaurants, [](const Restaurant& one) {
        const bool isNewTaqueria = one.id == GameSupport::MEXICAN && GameConstan::GetLevelOpen() <= one.firstLevel;
        return !Street::IsOpen(one) || isNewTaqueria || AchievementData::IsDecorated(one);
    });
}

bool RecomentDecorate::CheckRecomentNewDay() {
    if (CheckDecorateFull()) return false;
    // Read before Note, which would change the answer. A player without a mark gets one here, so
    // that the days are counted from now on.
    const bool isDue = kHint.IsDue();
    if (!kHint.IsThere()) kHint.Note();
    return isDue;
}

void RecomentDecorate::SetKeyNewDay(const Restaurant* visited) {
    kHint.Note();
    // Without a restaurant only the daily mark is set. The restaurant's own mark is written once,
    // on the first visit.
    if (visited && WasNeverOpened(*visited)) opened.Of(visited->word) = 1;
}
