#include "decoration/RecomentDecorate.h"

#include <algorithm>

#include "core/rules/Restaurants.h"
#include "core/storage/OnceADay.h"
#include "core/wallet/GameConstan.h"
#include "decoration/DecorateData.h"
#include "engine/store/Preferences.h"

namespace {
constexpr OnceADay kHint{"key_new_day_decorate"};

std::string OpenedKey(const Restaurant& restaurant) { return "UnlockDecorate" + std::string(restaurant.word); }
}  // namespace

bool RecomentDecorate::CheckRecomentDecorate(int level) {
    return CheckRecomentNewDay() || DecorateData::Of(RestaurantOfLevel(level)).HasFinishedBuilding();
}

bool RecomentDecorate::CheckRecomentNewDay() {
    if (CheckDecorateFull()) return false;
    const bool isDue = kHint.IsDue();
    if (!Preferences::HasKey(kHint.key)) kHint.Note();
    return isDue;
}

// The third restaurant counts once its first level is won, all others as soon as they are open.
bool RecomentDecorate::CheckDecorateFull() {
    int reached = RestaurantOfLevel(GameConstan::GetLevelUnlock()).id;
    if (reached > GameSupport::BURGER) {
        const bool isEarly = GameConstan::GetLevelOpen() <= RestaurantOf(GameSupport::MEXICAN).firstLevel;
        reached = isEarly ? GameSupport::CAKE_SHOP : std::max<int>(reached, GameSupport::MEXICAN);
    }
    return std::all_of(Restaurants.begin(), Restaurants.begin() + reached,
                       [](const Restaurant& one) { return DecorateData::Of(one).IsFull(); });
}

// In the first restaurant a lesson leads to the decoration.
bool RecomentDecorate::WasNeverOpened(const Restaurant& restaurant) {
    return restaurant.id != GameSupport::BURGER && !Preferences::HasKey(OpenedKey(restaurant));
}

void RecomentDecorate::SetKeyNewDay(const Restaurant* visited) {
    kHint.Note();
    if (visited && WasNeverOpened(*visited)) Preferences::SetInt(OpenedKey(*visited), 1);
}
