// The ways from the map into the store, and what it offers by itself on arrival.
#include <utility>

#include "boosters/BuyBoostIap.h"
#include "core/screen/Lacks.h"
#include "core/screen/SceneHandle.h"
#include "core/state/GameSetting.h"
#include "core/support/Registration.h"
#include "core/support/SkeletonIRVExample.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/GameData.h"
#include "core/wallet/GameUtils.h"
#include "engine/stage/Drawing.h"
#include "engine/stage/Stage.h"
#include "engine/stage/Template.h"
#include "engine/store/Preferences.h"
#include "engine/time/Tween.h"
#include "lessons/Teacher.h"
#include "lessons/TutorialIAP.h"
#include "level/AfterEvening.h"
#include "map/LevelScreen.h"
#include "map/LoadData.h"
#include "map/MapNews.h"
#include "map/StoreButtons.h"
#include "map/UIMapHandle.h"
#include "scenes/Map.h"
#include "scenes/PurseBar.h"
#include "scenes/StoreParts.h"
#include "scenes/tryouts/MadeUp.h"
#include "scenes/tryouts/TryOut.h"
#include "store/DailyRewardManager.h"
#include "store/IAPControler.h"
#include "store/IAPVipController.h"
#include "store/PantryJar.h"
#include "store/ShopManager.h"
#include "store/StarterPackControler.h"
#include "ui/bar/TopBarMap.h"

namespace {
constexpr int kLessonLevel = 9;  // the levels before this one have lessons enough

// Opens the tab with something new, or else one with something to buy.
void OpenBestTab() {
    // The free tab wins over the others. After it, a rotational sale or a purchase service that
    // isn't ready leads to the boosters, and the bundles come last: with no reward, no sale and a
    // ready service, TAB_BUNDLES opens.
    if (DailyRewardManager::HasDailyReward()) return OnShowShop(IAP_TAB::TAB_FREE);
    const bool isForBoosters = DailyRewardManager::HasRotationalSale() || !IAPControler::IsReady();
    OnShowShop(isForBoosters ? IAP_TAB::TAB_BOOST : IAP_TAB::TAB_BUNDLES);
}

void PlusButtons(TopBarMap& bar) {
    for (const char* path : {"Coins/addCoins", "Gems/addGems"}) bar.object[path].Show();
    Tie(bar.object["Gems/addGems"], [] { OnShowShop(IAP_TAB::TAB_GEM); });
    // Coins have no tab of their own here: both plus buttons open the gem tab, and this one then
    // has the shop speak of coins. That must come after OnShowShop, and is skipped if there is no
    // shop.
    Tie(bar.object["Coins/addCoins"], [] {
        OnShowShop(IAP_TAB::TAB_GEM);
        if (ShopManager::intance) ShopManager::intance->SpeakOfCoins();
    });
}

// The button is returned because the lesson points at it. StoreNudge also serves as the mark by
// which the lesson's try-out finds it.
Object& StoreButton() {
    Object& button =
        MapButton("btnShop", OpenBestTab, [] { return GameConstan::Has(Booster::DoubleCoins); });  // the first ware
    Drawing::Build("screens/store-nudge", button);
    button.Add<StoreNudge>();
    return button;
}

void OfferButtons() {
    Object& jar = MapButton(
        "btnPantryPack", [] { SceneHandle::OpenOnline("Prefab/Map/CoinIAP"); }, PantryJar::IsOpen);
    jar["Label"].Show();
    jar.Add<PantryButton>();

    // Both conditions must hold: the offer is running, and the player has reached the feature.
    // OfferStarterPack asks the same two questions before it opens the pack by itself.
    Object& pack = MapButton(
        "btnStarterPack", [] { StarterPackControler::ShowSPScale(); },
        [] { return StarterPackControler::IsOffered() && GameConstan::Has(Feature::StarterPack); });
    pack.Add<TimeOffer>().timeoOffer = TextAt(pack, "Label/txtTimeOffer");
}

void ClubButton() {
    Object& button = MapButton("btnMembership", IAPVipController::ClickButton,
                               [] { return IAPControler::IsReady() && GameSetting.isShowSubcription; });
    button.Add<IAPVipController>();
}

void OnLevelScreen(Object& canvas) {
    Object& screen = canvas["LevelScreen"];
    // One hidden popup serves every booster on the level screen. The template must be registered
    // by then, as the result of Find is used without a check. The place of sale and the objects
    // behind it are set before the boosters receive it.
    auto& popupBuy = *Template::Find("Prefab/BuyBoostIap")->CopyHidden(canvas).Get<BuyBoostIap>();
    popupBuy.location = BUY_LOCATION::LEVEL_SCREEN;
    popupBuy.behind = {screen["panelObject"], screen["Side"]};
    for (const auto& booster : screen.Get<LevelScreen>()->boosters) booster->popupBuy = popupBuy;

    Object& button = screen["Side/btnBoostShop"];
    Tie(button, [] { OnShowShop(IAP_TAB::TAB_BOOST); });
    // Decided anew at each opening of the level screen, since the player may have come to know the
    // booster after the map was built.
    MapNews::levelScreenOpens.Listen(button, [&button] { button.Show(GameConstan::Knows(Booster::DoubleCoins)); });
}

// The single step leads on to OpenBestTab. As TeachStore insists on a daily reward, that is the
// free tab, as long as the reward is still waiting.
constexpr LessonStep kLesson[] = {{.words = "Tutorial1450", .learnt = TutorialIAP::kKey, .onward = OpenBestTab}};

// Returns true just when the lesson has been opened. At level 8 it is never due; from level 9 it
// also needs a daily reward and a store that isn't cut off, or else it stays unlearnt for a later
// arrival.
bool TeachStore(Object& button) {
    const bool isDue = TutorialIAP::HasTutorial(TutorialIAP::kKey) && GameConstan::GetLevelOpen() >= kLessonLevel;
    if (!isDue || !DailyRewardManager::HasDailyReward() || SkeletonIRVExample::IsStoreCutOff()) return false;
    SceneHandle::Open("Prefab/Tutorial/TutorialIAP")->Get<TutorialIAP>()->Explain(button);
    return true;
}

// Offers the starter pack once by itself, and after each lost level to players who have never bought anything.
bool OfferStarterPack() {
    if (!GameConstan::Has(Feature::StarterPack) || !StarterPackControler::IsOffered() ||
        !SkeletonIRVExample::HasInternet())
        return false;
    // A second chance for the pack: the last level was lost, the pack wasn't already seen on the
    // way, and nothing has ever been bought.
    const bool mayHelp =
        AfterEvening::last->lost && !AfterEvening::due->sawStarterPack && !IAPControler::hasBought.IsThere();
    // On the first arrival wasSeen is false, so the pack opens whatever mayHelp says. Later
    // arrivals depend on mayHelp alone.
    if (StarterPackControler::wasSeen && !mayHelp) return false;
    StarterPackControler::wasSeen = true;
    StarterPackControler::ShowSPScale();
    return true;
}

// The store button is built first and handed to the lesson by reference, so it must live as long
// as the arrival steps. TeachStore and OfferStarterPack report whether they opened something.
void StoreOnMap(Object& canvas, LoadData& arrival) {
    Object& button = StoreButton();
    OfferButtons();
    ClubButton();
    OnLevelScreen(canvas);

    arrival.Add(Arrival::ParkedGoods, [] { return IAPControler::CollectGoods(); });
    arrival.Add(Arrival::StoreLesson, [&button] { return TeachStore(button); });
    arrival.Add(Arrival::StarterPack, OfferStarterPack);
}

const Registration kStoreOnMap([] {
    Template::Register({"Prefab/BuyBoostIap", "screens/store-three-boosters", BoosterPopup<BuyBoostIap>});
    // TeachStore fetches TutorialIAP from the opened lesson at once, so the component has to be
    // added here, with its steps.
    Template::Register({"Prefab/Tutorial/TutorialIAP", "screens/lesson", [](Object& drawn) {
                            drawn.Add<Teacher>().hasCounter = false;
                            drawn.Add<TutorialIAP>(kLesson);
                        }});
    MapIsBuilt.Listen(StoreOnMap);
    PurseBarIsBuilt.Listen(PlusButtons);
    // The shop can close where there is no map, hence the check.
    ShopManager::closedWithHearts.Listen([] {
        if (UIMapHandle::Instance) UIMapHandle::Instance->OnInitPopupHeartInfinite();
    });

    TryOut::OverMap("store/three-boosters", [] { SceneHandle::Open("Prefab/BuyBoostIap"); });
    // Sets the level and the number of wins before TeachStore asks about them, then waits a second
    // before it points at the button.
    TryOut::OverMap("lesson/store", [] {
        GameUtils::SetLevel(kLessonLevel, 1);
        ShopManager::totalWinLevel = DailyRewardManager::kWins;
        Object& button = Stage::FindComponent<StoreNudge>()->object;
        Tween::Wait(button, 1).Then([&button] { TeachStore(button); });
    });
    TryOutWithStore("store/map-buttons", [] {
        // Uses the level at which the starter pack opens, so the try-out follows if that level is
        // changed.
        GameUtils::SetLevel(Opening(Feature::StarterPack).level, 1);
        GameData::totalCoinPantry = 6420;
        ShopManager::totalWinLevel = DailyRewardManager::kWins;
        Pen<ThisDevice>.deleteTutorialMap = true;
    });
});
}  // namespace
