#include "scenes/Everything.h"

#include "core/GameSupportUI.h"
#include "core/Restaurants.h"
#include "engine/Scenes.h"
#include "engine/Template.h"
#include "scenes/Bookkeeping.h"
#include "scenes/Boot.h"
#include "scenes/Loading.h"
#include "scenes/Popups.h"
#include "scenes/Settings.h"
#include "scenes/StartPopups.h"
#include "scenes/Town.h"
#include "scenes/TryOut.h"
#include "ui/localisation/LocalizationText.h"

void RegisterEverything() {
    KeepBooks();
    LocalizationText::LabelDrawings();

    RegisterPopups();
    Template::Register({"Prefab/loading", "screens/loading", Loading});
    Template::Register({"Prefab/TermsAndPolicy", "screens/popup-terms", TermsAndPolicy});
    Template::Register({"Prefab/UpdateVersion", "screens/popup-update", UpdateVersion});
    Template::Register({"Prefab/Settings", "screens/settings", Settings});

    Scenes::Register({.number = kBootScene, .name = "boot", .drawing = "screens/boot", .behave = Boot});
    Scenes::Register(
        {.number = GameSupportUI::kMapScene, .name = "map", .drawing = "screens/town", .behave = TownInsteadOfMap});
    for (const Restaurant& restaurant : Restaurants) {
        const std::string word(restaurant.word);
        Scenes::Register({restaurant.KitchenScene(), "kitchen/" + word, "screens/town", TownInsteadOfKitchen});
        Scenes::Register({restaurant.UpgradeScene(), "upgrades/" + word, "screens/town", TownInsteadOfKitchen});
    }
    RegisterTryOuts();
}
