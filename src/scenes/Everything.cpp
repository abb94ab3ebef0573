#include "scenes/Everything.h"

#include "core/rules/Restaurants.h"
#include "core/screen/GameSupportUI.h"
#include "engine/stage/Scenes.h"
#include "engine/stage/Template.h"
#include "scenes/Bookkeeping.h"
#include "scenes/Boot.h"
#include "scenes/Hearts.h"
#include "scenes/KitchenBurger.h"
#include "scenes/Lessons.h"
#include "scenes/LevelScreens.h"
#include "scenes/Loading.h"
#include "scenes/Map.h"
#include "scenes/MapScreens.h"
#include "scenes/Popups.h"
#include "scenes/Serving.h"
#include "scenes/Settings.h"
#include "scenes/Shift.h"
#include "scenes/StartPopups.h"
#include "scenes/Town.h"
#include "scenes/TryOut.h"
#include "ui/localisation/LocalizationText.h"

void RegisterEverything() {
    KeepBooks();
    LocalizationText::LabelDrawings();

    RegisterPopups();
    RegisterLevelPopups();
    RegisterServing();
    RegisterShift();
    RegisterLessons();
    RegisterMap();
    RegisterMapScreens();
    RegisterHearts();
    Template::Register({"Prefab/loading", "screens/loading", Loading});
    Template::Register({"Prefab/TermsAndPolicy", "screens/popup-terms", TermsAndPolicy});
    Template::Register({"Prefab/UpdateVersion", "screens/popup-update", UpdateVersion});
    Template::Register({"Prefab/Settings", "screens/settings", Settings});

    Scenes::Register({.number = kBootScene, .name = "boot", .drawing = "screens/boot", .behave = Boot});
    for (const Restaurant& restaurant : Restaurants) {
        const std::string word(restaurant.word);
        Scenes::Register({restaurant.KitchenScene(), "kitchen/" + word, "screens/town", TownInsteadOfKitchen});
        Scenes::Register({restaurant.UpgradeScene(), "upgrades/" + word, "screens/town", TownInsteadOfKitchen});
    }
    Scenes::Register({RestaurantOf(GameSupport::BURGER).KitchenScene(),
                      "kitchen/burger",
                      "screens/kitchen-burger",
                      KitchenBurger,
                      {"parts/", "burger/", "interface/", "figures/", "fx/", "screens/top-bar", "screens/customer",
                       "screens/cooking-clock", "screens/combo", "screens/lesson", "screens/level-"}});
    RegisterTryOuts();
}
