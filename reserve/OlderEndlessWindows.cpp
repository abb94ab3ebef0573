// The screens of the older endless level. No scene of the game opens them.
#include "core/screen/Layer.h"
#include "core/support/Registration.h"
#include "engine/stage/Template.h"
#include "kitchens/common/Kitchen.h"
#include "kitchens/common/Place.h"
#include "reserve/EndlessControl.h"
#include "reserve/FullKitchen.h"
#include "reserve/GameLostEndless.h"
#include "reserve/LevelEndLess.h"
#include "scenes/tryouts/TryOut.h"
#include "ui/effects/Tie.h"

namespace {
// Fills the component's references from the popup's children, then ties the buttons. The children
// are numbered from 1 and the array from 0: at i = 0, infor1 goes into infor[0] and
// Buttons/btnInfo1 calls showInfo("1").
void Introduction(Object& popup) {
    auto& level = popup.Add<LevelEndLess>();
    Object& panel = popup["panelObject"];
    level.blue = popup["imgBlack"];
    level.panel = panel;
    level._FBFunctions = panel["Buttons"];
    for (std::size_t i = 0; i < level.infor.size(); ++i) {
        const std::string name = std::to_string(i + 1);
        level.infor[i] = panel["infor" + name];
        // The name is captured by value because the local string ends with each pass of the loop,
        // while the button may be tapped much later.
        Tie(panel["Buttons/btnInfo" + name], [&level, name] { level.showInfo(name); });
    }
    Tie(panel["btnClose"], [&level] { level.Closed(); });
}

void Gate(Object& place) {
    auto& control = place.Add<EndlessControl>();
    control.handEndless = place["handEndless"];
    // No action is passed along here; the control keeps what Tie returns.
    control.BtnEndlessLevel = Tie(place["BtnEndlessLevel"]);
    control.TimeReloadEndless = place["TimeReloadEndless"].Get<Text>();
}

void Congratulation(Object& popup) {
    auto& praise = popup.Add<CongratEndless>();
    Tie(popup["panelObject/btnOK"], [&praise] { praise.Closed(); });
}

// Clears the places whose row is of the kind Pans and leaves the others as they are. Without a
// kitchen it does nothing. Lost hands it to its window as a callback.
void EmptyPans() {
    if (!Kitchen::instance) return;
    for (Place* place : Kitchen::instance->AllPlaces())
        if (place->row.kind == PlaceRow::Pans) place->Clear();
}

void Lost(Object& popup) {
    auto& lost = popup.Add<GameLostEndless>();
    popup.drawOrder = Layer::Evening;
    Object& panel = popup["panelObject"];
    lost.txtEarnedCoin = panel["txtEarnedCoin"].Get<Text>();
    lost.txtEarnedGem = panel["txtEarnedGem"].Get<Text>();
    lost.txtBuyCoin = panel["btnBuy/txtPrice"].Get<Text>();
    lost.iconFire = panel["iconFire"];
    lost.iconAngry = panel["iconAngry"];
    lost.iconBin = panel["iconBin"];
    lost.emptyPans = EmptyPans;
    Tie(panel["btnBuy"], [&lost] { lost.ButtonBuy(); });
    Tie(panel["btnBackMap"], [&lost] { lost.BackMap(); });
}

void Offer(Object& popup) {
    auto& offer = popup.Add<BuyEndless>();
    popup.drawOrder = Layer::Evening;
    Object& panel = popup["panelObject"];
    offer.txtCoins = panel["btnBuy/txtPrice"].Get<Text>();
    // Makes a copy of the Lost window beside this one, still hidden, and hands it to the offer.
    // The result of Find is used at once, so Prefab/Older/Lost has to be registered before an
    // offer is built.
    offer.GameLost = Template::Find("Prefab/Older/Lost")->CopyHidden(*popup.Parent());
    Tie(panel["btnBuy"], [&offer] { offer.ButtonBuy(); });
    Tie(panel["btnClose"], [&offer] { offer.Quit(); });
}
}  // namespace

// Binds each template's name to its screen and to the function above that fills it. Lost and Buy
// may be registered in either order, since Offer looks for Lost only when it runs.
const Registration kOlderEndless([] {
    TryOut::Over("screens/kitchen-burger", FullKitchen::Build, "older/kitchen", [] {});
    Template::Register({"Prefab/Older/Level", "screens/older-level", Introduction});
    Template::Register({"Prefab/Older/Gate", "screens/older-gate", Gate});
    Template::Register({"Prefab/Older/Congrat", "screens/older-congrat", Congratulation});
    Template::Register({"Prefab/Older/Lost", "screens/older-lost", Lost});
    Template::Register({"Prefab/Older/Buy", "screens/older-buy", Offer});
});
