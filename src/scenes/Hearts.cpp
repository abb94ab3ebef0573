// Hearts: buying them, getting them as a gift, and seeing one fly off.
#include "boosters/BuyHeart.h"
#include "boosters/HeartAnimationControl.h"
#include "boosters/HeartGifts.h"
#include "boosters/UIPopupHeartInfinite.h"
#include "core/screen/Lacks.h"
#include "core/support/Registration.h"
#include "core/wallet/Purse.h"
#include "engine/stage/Drawing.h"
#include "engine/stage/Template.h"
#include "scenes/Map.h"
#include "scenes/PurseBar.h"
#include "scenes/StoreParts.h"
#include "scenes/tryouts/TryOut.h"
#include "store/ItemBoostShop.h"
#include "ui/bar/TopBarMap.h"
#include "ui/effects/Motions.h"

namespace {
// The popup is drawn before this runs, so both the component and the turning rays can rely on the
// drawing's own objects.
void HeartsAsGift(Object& popup) {
    popup.Add<RewardHeart>();
    KeepTurning(popup["Rays"]);
}

void NoHearts(Object& popup) {
    popup.Add<BuyHeart>();
    KeepTurning(popup["loadAdBlue/imgSpin"], 1.5f);
}

// Both popups are copied once, hidden, onto the canvas that holds the bar. The bar keeps the shop
// and the shop keeps the thanks, so neither has to be looked up by name again. The bar must
// already have a parent, as it is dereferenced unchecked.
void HeartsForSale(TopBarMap& bar) {
    Object& canvas = *bar.object.Parent();
    Object& shop = Template::Find("Prefab/gamePlay/BuyHeart")->CopyHidden(canvas);
    Object& thanks = Template::Find("Prefab/Map/RewardHeart")->CopyHidden(canvas);
    shop.drawOrder = thanks.drawOrder = bar.object.drawOrder;  // above all popups over which the bar can be tapped
    shop.Get<BuyHeart>()->RewardHeartPopUp = thanks;
    bar.buyHeart = shop;
}

void LostHeartFliesOff(Object& canvas, LoadData&) { canvas["TopBar/Hearts"].Add<HeartAnimationControl>(); }

// The hearts are emptied before PlayerLacks is called, so that the try-out starts from a purse
// that really has none. The former amounts are overwritten, not put back.
void RunOut() {
    Purse::Set(&ModelReward::hearts, 0);
    Purse::Set(&ModelReward::whisk, 60);
    PlayerLacks(Lacks::Hearts);
}
}  // namespace

const Registration kHearts([] {
    PurseBarIsBuilt.Listen(HeartsForSale);
    MapIsBuilt.Listen(LostHeartFliesOff);
    // HeartsForSale finds this template and the next by the same names, so a name must be changed
    // in both places.
    Template::Register({"Prefab/gamePlay/BuyHeart", "screens/hearts-empty", NoHearts});
    Template::Register({"Prefab/Map/RewardHeart", "screens/hearts-gift", HeartsAsGift});
    Template::Register({"Prefab/Map/PopupInfiniteHeart", "screens/hearts-endless",
                        [](Object& drawn) { drawn.Add<UIPopupHeartInfinite>(); }});
});

const Registration kTryOuts([] {
    TryOut::OverMap("popup/no-hearts", RunOut);
    TryOutWithStore("popup/no-hearts-video", RunOut);
    TryOut::OverMap("popup/no-hearts-single", [] {
        // Set before RunOut, because PlayerLacks is called inside it. The flag is not reset here.
        ItemBoostShop::ownsHearts = true;
        RunOut();
    });
    // Follows the chain tied in HeartsForSale, from bar to shop to thanks, and so needs the purse
    // bar to be built.
    TryOut::OverMap("popup/hearts-gift-video",
                    [] { TopBarMap::instance->buyHeart->Get<BuyHeart>()->RewardHeartPopUp->Show(); });
});
