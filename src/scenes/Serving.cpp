#include "scenes/Serving.h"

#include "engine/Object.h"
#include "engine/Template.h"
#include "engine/Text.h"
#include "orders/PlusCoin.h"

void RegisterServing() {
    Template::Register({"Prefab/gamePlay/TextCoin", "screens/plus-coin",
                        [](Object& label) { label.Add<PlusCoin>().txtNUmber = label["txtNUmber"].Get<Text>(); }});
}
