/*
 * Writes the progress of a finished game into the open save, and prepares the shared state for the
 * scene to be entered next. The functions that return a scene's number don't load it: the caller
 * does, and should do so before asking for another, since they write to the same settings. Filling
 * the kitchen works on the one that stands open, so it comes after entering.
 */
#include "Veteran.h"

#include "core/screen/GameSupportUI.h"
#include "core/state/GameSetting.h"
#include "core/wallet/GameUtils.h"
#include "decoration/DecorateData.h"
#include "engine/store/Preferences.h"
#include "kitchens/common/Kitchen.h"
#include "kitchens/common/Place.h"
#include "level/Tonight.h"
#include "map/MapController.h"
#include "numbers/LevelReader.h"
#include "scenes/tryouts/MadeUp.h"
#include "upgrades/Wares.h"

namespace {
constexpr int kStars = 3;

// Looks count from 1. Each is marked for every spot, and the last one is then put to use.
void Decorate(const DecorateData& data) {
    for (const Decorate_Type spot : data.Spots()) {
        for (int look = 1; look <= DecorateData::kLooks; ++look) data.SetValues(spot, look);
        data.SetImageUse(spot, DecorateData::kLooks);
    }
    Preferences::SetInt(data.Key_Level_Decorate, data.MAX_LEVEL_DECORATE);
}
}  // namespace

void BecomeVeteran() {
    // The level after the last one, so that the last itself counts as won.
    GameUtils::SetLevel(Restaurants.back().lastLevel + 1, kStars);
    Preferences::SetInt("TermsAndPolicyAccepted", 1);
    for (const char* hint : {"TutorialTimeBar", "TutorialTimer", "TutorialBurn", "TutorialTrash", "TutorialCustomer",
                             "TutorialCustomerAngry", "TutorialWatchVideo"})
        Preferences::SetInt(hint, 1);
    for (const Restaurant& restaurant : Restaurants) {
        for (const Ware& ware : WaresOf(restaurant)) Preferences::SetInt(ware.item.key, ware.LevelAt(Ware::kBest));
        Decorate(DecorateData::Of(restaurant));
    }
}

int ToStreet(const Restaurant& restaurant) {
    Pen<ThisDevice>.deleteTutorialMap = true;  // nothing comes up to cover it
    Pen<RunningGame>.idRestaurant = restaurant.id;
    GameSupportUI::comesFor->levelScroll = restaurant.firstLevel;
    return GameSupportUI::kMapScene;
}

int ToLastLevel(const Restaurant& restaurant) {
    Tonight::Close();
    LevelReader::LoadInfoGameplay(restaurant.lastLevel, kStars);
    return restaurant.KitchenScene();
}

int ToUpgrades(const Restaurant& restaurant) {
    // Called for the level it loads; the kitchen's number that it returns is dropped.
    ToLastLevel(restaurant);
    return restaurant.UpgradeScene();
}

int ToDecorating(const Restaurant& restaurant) {
    MapController::PrepareDecorating(restaurant);
    return restaurant.KitchenScene();
}

void FillKitchen() {
    Kitchen& kitchen = *Kitchen::instance;
    for (Place* place : kitchen.AllPlaces()) {
        if (place->Holds() != 0) continue;
        const Foods all = kitchen.plan.Reaching(place->row.name);
        // Without a dish that is open and can be made here, the place gets all foods that reach
        // it.
        Foods foods = all;
        for (const Dish& dish : kitchen.menu.dishes)
            if (dish.IsOpen() && HasAll(all, dish.madeOf)) foods = dish.madeOf;
        place->Put(foods, {});
    }
}
