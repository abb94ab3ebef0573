// Presents: thanks for a visit to the game's pages or for a rating, hearts, a gift box that opens by itself. And offers
// of boosters.
#include "core/screen/Lacks.h"
#include "core/screen/Layer.h"
#include "core/support/Registration.h"
#include "engine/stage/Template.h"
#include "engine/touch/Button.h"
#include "reserve/BuyBoost.h"
#include "reserve/FreeCoinGem.h"
#include "reserve/HeartPresents.h"
#include "reserve/RewardPopUp.h"
#include "reserve/RewardRateControl.h"
#include "reserve/UIDailyReward.h"
#include "scenes/StoreParts.h"
#include "store/IAPControler.h"
#include "ui/effects/Motions.h"
#include "ui/effects/Tie.h"
#include "ui/popups/Popup.h"

namespace {
// The component comes first, since its members look up the parts of the popup and the lambdas
// below refer to it. The names in the paths must match those in the drawing.
void FreeGifts(Object& popup) {
    auto& free = popup.Add<FreeCoinGem>();
    Object& panel = popup["panelObject"];
    Object& rows = panel["Rows"];
    Tie(*free.tapGem, [&free] { free.ChooseFreeGem(); });
    Tie(*free.tapCoin, [&free] { free.ChooseFreeCoin(); });
    Tie(rows["Connect/btnGo"], [&free] { free.FBLogin(); });
    Tie(rows["Like/btnGo"], [&free] { free.FBLike(); });
    Tie(rows["Pinboard/btnGo"], [&free] { free.PinterestButton(); });
    Tie(rows["Photos/btnGo"], [&free] { free.TwitterButton(); });
    Tie(popup["PopUpMS/btnOk"], [&free] { free.HidePopUp(); });
    // The offer behind this button leads on to the shop, so it is shown only if IAPControler is
    // ready when the popup is made.
    panel["btnNoAds"].Show(IAPControler::IsReady());
    Tie(panel["btnNoAds"], [&free] { free.NoAdsShow(); });
    Tie(panel["btnClose"], [&free] { free.ClosedPopup(); });
}

void NoAds(Object& popup) {
    auto& offer = popup.Add<Popup>();
    Tie(popup["panelObject/btnClose"], [&offer] { offer.Close(); });
    Tie(popup["panelObject/btnOk"], [&offer] {
        // Without this, a second tap during the closing would open the shop once more.
        if (offer.IsClosing()) return;
        offer.Close();
        OnShowShop(IAP_TAB::TAB_GEM);
    });
}

void Thanks(Object& popup) {
    auto& thanks = popup.Add<RewardPopUp>();
    Tie(popup["panelObject/btnClaim"], [&thanks] { thanks.ClosedPopup(); });
    KeepTurning(popup["Rays"]);
}

// One set-up for presents that differ only in their component. Gift needs a Close method, and its
// drawing needs the parts Rays and btnOK, which is spelled with a capital K here, unlike the btnOk
// of the popups above.
template <class Gift>
void Present(Object& popup) {
    auto& gift = popup.Add<Gift>();
    Tie(popup["panelObject/btnOK"], [&gift] { gift.Close(); });
    KeepTurning(popup["Rays"]);
}

void GiftBox(Object& popup) {
    auto& gift = popup.Add<UIDailyReward>();
    popup.drawOrder = Layer::Anywhere;
    Enliven(popup);
    gift.iconLuckyBox->object.Add<Button>([&gift] { gift.ShowReward(); });
    // The whole popup is a button as well: a tap on it does the same as the claim button, while
    // the box has its own answer and shows the reward.
    popup.Add<Button>([&gift] { gift.ClosePopup(); });
    Tie(*gift.btnClaim, [&gift] { gift.ClosePopup(); });
}
}  // namespace

// Each entry joins a path, a drawing and the function that fits out the popup. Callers ask by the
// path, as FreeCoinGem does for "Prefab/NoAdsPopup", so a change here has to be made there, too.
const Registration kGifts([] {
    Template::Register({"Prefab/Reward", "screens/reward-small", Thanks});
    Template::Register({"Prefab/FreeCoinGem", "screens/free-gifts", FreeGifts});
    Template::Register({"Prefab/NoAdsPopup", "screens/popup-no-ads", NoAds});
    Template::Register({"Prefab/DailyReward", "screens/store-gift-box", GiftBox});
    // Both heart presents share a drawing, and only the component tells them apart.
    Template::Register({"Prefab/Map/UIRewardHeart", "screens/hearts-gift", Present<UIRewardHeart>});
    Template::Register({"Prefab/PopupHeartFree", "screens/hearts-gift", Present<PopupHeartFree>});
    Template::Register({"Prefab/RewardRate", "screens/rating-thanks", Present<RewardRateControl>});
    // These two share a drawing as well. BuyBoost sets its cost to 5 and wants a player with none
    // of the booster left; BuyBoostShop leaves the cost at 0 until it is set.
    Template::Register({"Prefab/BuyBoost", "screens/store-three-boosters", BoosterPopup<BuyBoost>});
    Template::Register({"Prefab/BuyBoostShop", "screens/store-three-boosters", BoosterPopup<BuyBoostShop>});
});
