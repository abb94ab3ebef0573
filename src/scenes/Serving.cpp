// What is seen when a dish is served.
#include "core/support/Registration.h"
#include "engine/stage/Object.h"
#include "engine/stage/Template.h"
#include "engine/text/Text.h"
#include "level/BonusController.h"
#include "level/FlyingCoins.h"
#include "level/PlusCoin.h"

namespace {
// Both coin labels share one layout, so the component given as T is all that sets them apart. The
// coin's picture is asked for anew with each label that is built.
template <class T>
void Paid(Object& label) {
    Drawn(label["Coin"])->Show(FlyingCoins::Picture());
    label.Add<T>();
}

const Registration kServing([] {
    Template::Register({"Prefab/gamePlay/TextCoin", "screens/plus-coin", Paid<PlusCoin>});
    // These three have no builder, so they get nothing beyond their drawing.
    Template::Register({"Prefab/gamePlay/StationTag", "screens/station-tag"});
    Template::Register({"Prefab/gamePlay/BinWarning", "screens/bin-warning"});
    Template::Register({"Prefab/gamePlay/BurntWarning", "screens/burnt-warning"});
    Template::Register({"Prefab/Bonus", "screens/plus-coin", Paid<BonusController>});
});
}  // namespace
