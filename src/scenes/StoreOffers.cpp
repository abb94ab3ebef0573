// The offers for money, and the show that follows each purchase.
#include "core/screen/GameSupportUI.h"
#include "core/screen/Layer.h"
#include "core/screen/SceneHandle.h"
#include "core/sound/BackgroudMusic.h"
#include "core/storage/Deadline.h"
#include "core/support/Registration.h"
#include "core/wallet/GameData.h"
#include "engine/stage/Template.h"
#include "engine/store/Preferences.h"
#include "level/GameLost.h"
#include "map/MapController.h"
#include "online/Purchases.h"
#include "scenes/StoreParts.h"
#include "store/IAPControler.h"
#include "store/IAPVipController.h"
#include "store/Membership.h"
#include "store/PantryJar.h"
#include "store/PurchaseShow.h"
#include "store/StarterPackControler.h"
#include "store/UICoinIAP.h"
#include "store/UIRewardIAP.h"
#include "ui/effects/Bursts.h"
#include "ui/effects/Motions.h"
#include "ui/effects/Screen.h"
#include "ui/localisation/TranslatedText.h"

namespace {
// The component goes in first, then the host for its purchase. TimeOffer needs its text set here,
// just as OfferButtons does for the pack's button on the map.
void StarterPack(Object& popup) {
    StorePopup<StarterPackControler>(popup);
    HostOfPurchases<UIStarterPack>(popup);
    Object& panel = popup["panelObject"];
    FillGoods(panel, StoreProduct::Of(StoreProduct::StarterPack).goods);
    panel.Add<TimeOffer>().timeoOffer = TextAt(panel, "Time/txtTime");
}

// Goes on to the map if the starter pack was offered on the way back from a lost level.
void GoOnToMap() {
    // Without a GameLost the pack was closed somewhere else, and there is no way back to take.
    if (!GameLost::intance) return;
    // Set before the map loads, so that OfferStarterPack doesn't take the pack for one never
    // shown.
    StarterPackControler::wasSeen = true;
    GameLost::intance->BackMap();
}

void Pantry(Object& popup) {
    StorePopup<UICoinIAP>(popup);
    HostOfPurchases<UIIAPHandle>(popup);
}

void ClubInvitation(Object& popup) {
    StorePopup<IAPVip>(popup);
    Object& panel = popup["panelObject"];
    FillGoods(panel, StoreProduct::Of(StoreProduct::Membership).goods);
}

// Shares its drawing with ClubInvitation and turns it into the page that sells: the terms replace
// the invitation, and the price replaces the word on the button. BuyIAPVip::plan is read while the
// popup is built, so it must be set before the popup opens.
void ClubTerms(Object& popup) {
    // The order follows the plan numbers: 0 is the week, 1 the month, 2 the year. The plan is used
    // as an index without a check, so it must stay within 0 to 2.
    constexpr const char* kLengths[] = {"club-week", "club-month", "club-year"};
    auto& terms = StorePopup<BuyIAPVip>(popup);
    HostOfPurchases<UIIAPHandle>(popup);
    Object& panel = popup["panelObject"];
    FillGoods(panel, StoreProduct::Of(StoreProduct::Membership, BuyIAPVip::plan).goods);
    Translate::SetTextItem(TextAt(panel, "Title/txtTitle"), kLengths[BuyIAPVip::plan]);
    panel["txtInvitation"].Hide();
    panel["Terms"].Show();
    panel["buttonBuy/txtNext"].Hide();
    terms.txtPrice->object.Show();
}

// One host serves the whole row of plans, hence sellsMore. The drawing must have a Plan0, Plan1
// and so on for each entry in club.cards.
void ClubPlans(Object& popup) {
    auto& club = StorePopup<IAPVipPlans>(popup);
    HostOfPurchases<UIIAPHandle>(popup).sellsMore = true;
    for (int i = 0; i < std::ssize(club.cards); ++i) {
        Object& plan = popup["panelObject/Plan" + std::to_string(i)];
        FillGoods(plan, StoreProduct::Of(StoreProduct::Membership, i).goods);
        club.cards.at(static_cast<std::size_t>(i)) = {plan["buttonBuy/Face"].Get<Image>(),
                                                      TextAt(plan, "buttonBuy/txtPrice")};
        // The number is copied into the handler, because i is gone by the time of a click. The
        // club may be held by reference, as it belongs to the same popup as the button.
        Tie(plan["buttonBuy"], [&club, number = i] { club.ClickBuyVip(number); });
    }
}

// Gives each effect a child of its own, so several can play at one place: the first volcano below
// gets three children, the other two get one each.
void Burst(Object& place, std::initializer_list<Effect> effects) {
    for (const Effect& effect : effects) {
        Object& shower = place.AddChild();
        shower.Add<Particles>(effect);
        shower.Add<UIIgnoreTimeScale>();
    }
}

// Kind must derive from PurchaseShow. It is added first, because the lines below use the particle
// places that it holds.
template <class Kind>
void Purchase(Object& drawn) {
    PurchaseShow& show = drawn.Add<Kind>();
    drawn.drawOrder = Layer::Anywhere;
    Enliven(drawn);
    // A copy, so the new area leaves the shared kSparkles as it is for the first volcano.
    Effect trail = Bursts::kSparkles;
    trail.area = {130, 100};
    show.purse = StorePurse(drawn["Purse"]);
    Burst(*show.volcanoParticle, {Bursts::kConfetti, Bursts::kStars, Bursts::kSparkles});
    Burst(*show.volcanoParticle2, {trail});
    Burst(*show.volcanoParticle3, {trail});
    // The map's own sound source comes first, then the background music. With neither, show.music
    // keeps the value it started with.
    if (MapController::instance) show.music = MapController::instance->audioMap;
    else if (BackgroudMusic::Intance) show.music = BackgroudMusic::Intance->audioSouce;
}

// The amount is set before the check and before the popup opens, so both work with it.
void OpenJar(int coins) {
    GameData::totalCoinPantry = coins;
    PantryJar::OnCheckTimePassed();
    SceneHandle::Open("Prefab/Map/CoinIAP");
}

// For try-outs: a new member of both clubs, whose gift of the week is due.
void AsMember() {
    for (const int number : {0, 1}) {
        const Membership club{StoreProduct::Of(StoreProduct::Membership, number)};
        // The answer is ignored: the membership begins on the next line whatever the store says.
        Purchases::service->Buy(club.product.id, [](bool) {});
        club.Begin();
        if (number == 0) Preferences::SetInt(club.product.id, -1);
    }
    // Settles what the purchases above left open before the popup is shown, since their callbacks
    // do nothing.
    for (const Purchases::Receipt& receipt : Purchases::service->Unsettled()) Purchases::service->Settle(receipt);
    SceneHandle::Open("Prefab/Map/VipPlans");
}

const Registration kOffers([] {
    Template::Register({"Prefab/StarterPack", "screens/store-starter-pack", StarterPack});
    Template::Register({"Prefab/Map/CoinIAP", "screens/store-coin-jar", Pantry});
    Template::Register({"Prefab/Map/VipIAP", "screens/store-club-card", ClubInvitation});
    Template::Register({"Prefab/Map/VipPlans", "screens/store-club", ClubPlans});
    Template::Register({"Prefab/Map/BuyIAPVip", "screens/store-club-card", ClubTerms});
    // Both gem shows use one drawing and one builder, and differ just in the component that
    // Purchase adds.
    Template::Register({"Prefab/EffectCoinGem", "screens/store-purchase", Purchase<UIEffectCoinGem>});
    Template::Register({"Prefab/EffectGem", "screens/store-purchase", Purchase<UIEffectGem>});
    Template::Register(
        {"Prefab/RewardIAP", "screens/store-reward-lines", [](Object& drawn) { drawn.Add<UIRewardIAP>(); }});
    StarterPackControler::closed.Listen(GoOnToMap);
    Deadline::clockIsFollowed.Listen(Membership::FollowClock);
});

const Registration kTryOuts([] {
    TryOutWithStore("store/starter-pack", [] { StarterPackControler::ShowSPScale(); });
    TryOutWithStore("store/club-invitation", [] { SceneHandle::Open("Prefab/Map/VipIAP"); });
    TryOutWithStore("store/club", [] { SceneHandle::Open("Prefab/Map/VipPlans"); });
    TryOutWithStore("store/club-terms", [] { SceneHandle::Open("Prefab/Map/BuyIAPVip"); });
    TryOutWithStore("store/club-member", AsMember);
    TryOutWithStore("store/coin-jar", [] { OpenJar(6420); });
    TryOutWithStore("store/coin-jar-empty", [] { OpenJar(0); });
    TryOutWithStore("store/purchase", [] {
        StarterPackControler::ShowSPScale();
        // The popup is looked up after the call, and without one there is nothing to click.
        if (StarterPackControler::intance) StarterPackControler::intance->ClickBuy();
    });
});
}  // namespace
