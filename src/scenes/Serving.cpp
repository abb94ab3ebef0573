#include "scenes/Serving.h"

#include "engine/stage/Object.h"
#include "engine/stage/Template.h"
#include "engine/text/Text.h"
#include "level/BonusController.h"
#include "level/PlusCoin.h"

void RegisterServing() {
    Template::Register({"Prefab/gamePlay/TextCoin", "screens/plus-coin", [](Object& label) { label.Add<PlusCoin>(); }});
    Template::Register({"Prefab/gamePlay/StationTag", "screens/station-tag"});
    Template::Register({"Prefab/Bonus", "screens/plus-coin", [](Object& label) { label.Add<BonusController>(); }});
}
