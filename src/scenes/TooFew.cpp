// The windows that open when the player lacks coins, gems, tickets, hearts, a video or the network.
#include "core/screen/Lacks.h"
#include "core/screen/Layer.h"
#include "core/screen/SceneHandle.h"
#include "core/sound/SoundManager.h"
#include "core/support/Registration.h"
#include "core/wallet/Purse.h"
#include "endless/PopupGoalEndless.h"
#include "engine/stage/Stage.h"
#include "engine/stage/Template.h"
#include "engine/time/Tween.h"
#include "scenes/tryouts/TryOut.h"
#include "store/ConfirmPopupIAP.h"
#include "store/UIPopupNotEnough.h"
#include "ui/bar/TopBarMap.h"

namespace {
void WayToStore(Object& popup) {
    popup.Add<ConfirmPopupIAP>();
    popup.drawOrder = Layer::Anywhere;
    Object& panel = popup["panelObject"];
    // Runs on real time, so the shake doesn't depend on the game's clock.
    Tween::ShakeTurn(panel["Purse"], 7, 4, 0.8f).Delay(0.4f).Real();
}

void GemsForCoins(Object& popup) {
    popup.Add<UIPopupNotEnough>();
    popup.drawOrder = Layer::Anywhere;
}

// Keeps to one window at a time: while one is open, a further lack just plays the sound, and the
// window goes on showing the first lack. A window that is already closing doesn't count, so a new
// one opens.
void AskIntoStore(Lacks what) {
    const auto* open = Stage::FindComponent<ConfirmPopupIAP>();
    if (!open || open->IsClosing())
        SceneHandle::Open("Prefab/PopupConfirmIAP")->Get<ConfirmPopupIAP>()->OnSetData(what);
    SoundManager::Sound_Not_Enough();
}

// The hearts window belongs to the map's top bar, so without that bar nothing opens. OfferTicket
// depends on the endless popup in the same way.
void OfferHearts() {
    if (TopBarMap::instance) TopBarMap::instance->buyHeart->Show();
}

void OfferTicket() {
    if (PopupGoalEndless::instance) PopupGoalEndless::instance->ShowPopupNeedTicket();
}

// The one listener to PlayerLacks: code that finds something lacking raises the event and needs to
// know none of these windows.
void Help(Lacks what) {
    if (!SceneHandle::live) return;  // the game is still starting
    switch (what) {
        case Lacks::Coins:
        case Lacks::Gems: return AskIntoStore(what);
        case Lacks::Tickets: return OfferTicket();
        case Lacks::Hearts: return OfferHearts();
        case Lacks::Video: SceneHandle::Open("Prefab/ComeBackPopup"); return;
        case Lacks::Network: SceneHandle::Open("Prefab/NoInternet"); return;
    }
}

const Registration kTooFew([] {
    Template::Register({"Prefab/PopupConfirmIAP", "screens/store-too-few", WayToStore});
    Template::Register({"Prefab/PopupNotEnough", "screens/store-not-enough", GemsForCoins});
    PlayerLacks.Listen(Help);
    TryOut::OverMap("store/too-few-gems", [] { PlayerLacks(Lacks::Gems); });
    // Both start from 990 coins. A price of 1300 leaves the player 310 short, with 12 gems passed
    // along; a price of 1000 leaves 10 short, with 0 gems. This window is opened directly, not
    // through Help.
    for (const auto& [name, price, gems] :
         {std::tuple("store/too-few-coins", 1300, 12), {"store/few-coins-short", 1000, 0}})
        TryOut::OverMap(name, [price = price, gems = gems] {
            Purse::Set(&ModelReward::coin, 990);
            SceneHandle::Open("Prefab/PopupNotEnough")->Get<UIPopupNotEnough>()->onSetData(price, gems);
        });
});
}  // namespace
