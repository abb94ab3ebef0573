/*
 * Takes a purchase from the tap to the goods. Order puts up a waiting sign and has Buy ask the
 * service; a yes leads to CollectGoods, which goes by the service's unsettled receipts and not by
 * the order, so a purchase left over from an earlier run takes the same path. OnBuySuccess gives
 * the goods, adds what the kind of product brings, and updates what is known of the buyer. Restore
 * goes another way: it asks what the player owns and sets flags and memberships from that.
 */
#include "store/IAPControler.h"

#include "ads/AdsController.h"
#include "ads/EventLog.h"
#include "ads/MyFirebase.h"
#include "core/screen/Lacks.h"
#include "core/screen/Layer.h"
#include "core/screen/SceneHandle.h"
#include "core/sound/SoundManager.h"
#include "core/support/SkeletonIRVExample.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/Purse.h"
#include "core/wallet/TimerHeart.h"
#include "engine/store/Log.h"
#include "engine/store/Preferences.h"
#include "events/goals/CountDeeds.h"
#include "online/Purchases.h"
#include "store/Membership.h"
#include "store/PantryJar.h"
#include "store/PurchaseShow.h"
#include "store/StarterPackControler.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/UILoadingIndicator.h"
#include "ui/popups/UIManager.h"
#include "ui/popups/UIMessageBox.h"

namespace {
// Purchases are settled one by one, so only the last one could be reported twice.
Stored<std::string> lastReceipt{"LAST_RECEIPT", PreferenceKey::Stays};

Stored<float> spent{"Money", PreferenceKey::Travels};
Stored<bool> hasAsked{"Restored", PreferenceKey::Travels};  // the store was asked for purchases from another device

// Shared by all orders: while it is shown, Order turns further taps away.
Ref<Object> waitingSign;

void Say(std::string_view words) {
    if (!SceneHandle::live) return;
    UIManager::Instance()
        .CreateUIMsgBox(*SceneHandle::live->canvasParent)
        .Init({.msg = LocalizationText::GetText(words), .txtYes = LocalizationText::GetText("ok")}, Layer::Anywhere);
}

void Report(const StoreProduct& product) {
    EventLog::Add("purchase", {{"product", product.id}, {"money", product.money}});
}
}  // namespace

bool IAPControler::IsReady() { return Purchases::service != nullptr; }
bool IAPControler::CanHave(int gems) { return GameConstan::GetGem() >= gems || IsReady(); }

std::string IAPControler::PriceOf(const StoreProduct& product) {
    return IsReady() ? Purchases::service->PriceOf(product.id) : "";
}

void IAPControler::Order(const StoreProduct& product, std::function<void()> whenShown) {
    const bool isBusy = waitingSign && waitingSign->IsShown();
    // An empty price also covers a missing service, so no order starts before the store can name
    // its price.
    if (isBusy || !SceneHandle::live || PriceOf(product).empty()) return;
    SoundManager::SoundButtonClick();
    if (!SkeletonIRVExample::HasInternet()) return PlayerLacks(Lacks::Network);
    waitingSign = UIManager::Instance().CreateLoadIndicator(*SceneHandle::live->canvasParent, Layer::Anywhere).object;
    Purchases::ordered = product.id;
    // The sign goes away whatever the answer is. On a yes the goods come from the receipts, so
    // older unsettled purchases are handed out and shown along with this one.
    Buy(product.id, [then = std::move(whenShown)](bool isBought) {
        Purchases::ordered.clear();
        if (waitingSign) waitingSign->Destroy();
        if (isBought) CollectGoods(then);
        else Say("not-bought");
    });
}

void IAPControler::Buy(std::string_view product, Answer<bool> isBought) {
    const Answer<bool> answer = AnswerTo<bool>(Stage::Kept(), std::move(isBought));
    if (IsReady()) Purchases::service->Buy(product, answer);
    else answer(false);
}

// whenShown is passed on only if something new was handed out; otherwise it is dropped and the
// result is false.
bool IAPControler::CollectGoods(std::function<void()> whenShown) {
    if (!IsReady()) return false;
    bool isAnyNew = false;
    int coins = 0;
    int gems = 0;
    for (const Purchases::Receipt& receipt : Purchases::service->Unsettled()) {
        const auto product = StoreProduct::Named(receipt.product);
        if (!product) {
            Log::Error("\"{}\" is paid for, but this version doesn't sell it: the store keeps it", receipt.product);
            // Leaving the receipt unsettled keeps it in the service's list.
            continue;
        }
        // If the game stopped between the save and Settle, the receipt comes back with the stored
        // id. Its goods are skipped then, and it is only settled.
        if (lastReceipt.Get() != receipt.id) {
            OnBuySuccess(*product);
            lastReceipt = receipt.id;
            Preferences::Save();  // the purchase is on the disk before the service forgets it
            isAnyNew = true;
            coins += product->goods.coin;
            gems += product->goods.whisk;
        }
        Purchases::service->Settle(receipt);
    }
    // One show covers all new receipts: two purchases of 100 and 50 gems are played as 150.
    if (isAnyNew) PurchaseShow::Play(coins, gems, std::move(whenShown));
    return isAnyNew;
}

// Gives the goods and their side effects, but neither checks nor stores a receipt, so calling it
// twice gives everything twice. CollectGoods guards against that.
void IAPControler::OnBuySuccess(const StoreProduct& product) {
    addCoinGem(product);
    switch (product.kind) {
        case StoreProduct::Gems:
        case StoreProduct::Bundle: TimerHeart::OnSetInfiniteHeart(false); break;
        case StoreProduct::StarterPack:
            StarterPackControler::isBought = true;
            TimerHeart::OnSetInfiniteHeart(true);
            break;
        case StoreProduct::Pantry:
            PantryJar::OnResetPantryPack();
            Deeds::Count(Deed::EmptyJar);
            break;
        case StoreProduct::Membership: Membership{product}.Begin(); break;
        case StoreProduct::Coins: break;
    }
    hasBought = true;
    AdsController::SpareBuyer();
    spent = spent + product.money;
    Report(product);
    // This has to follow the new sum, which it reads: with 15 spent before, a purchase of 6 makes
    // 21 and turns a Buyer into a Patron.
    GetTypeCustomer();
    Deeds::Count(Deed::BuyForMoney);
    SoundManager::Sound_BuyIAP();
}

void IAPControler::addCoinGem(const StoreProduct& product) {
    ModelReward plain = product.goods;
    plain.infiniteHeart = 0;  // hearts come with the kind of purchase
    Purse::Give(plain, {Why::Money, product.id}, false);
}

// Only what lasts is restored, not coins, gems and boosters.
void IAPControler::Restore() {
    if (!IsReady()) return;
    if (!SkeletonIRVExample::HasInternet()) return PlayerLacks(Lacks::Network);
    for (const StoreProduct& product : StoreProduct::All()) {
        if (!Purchases::service->Owns(product.id)) continue;
        AdsController::SpareBuyer();
        // A running membership must not begin again, as Begin would restart its days and forget
        // the gift taken last.
        if (product.kind == StoreProduct::Membership && !Membership{product}.IsRunning()) Membership{product}.Begin();
        if (product.kind != StoreProduct::StarterPack) continue;
        StarterPackControler::isBought = true;
        hasRestored = true;
    }
    hasAsked = true;
    // Announced after the flags are stored, so listeners already find the restored state.
    restored();
    Say("purchases-restored");
}

void IAPControler::GetTypeCustomer() {
    constexpr float kMuch = 20;
    // The limits are 0 and 20: nothing spent is a Guest, 19.99 a Buyer, and exactly 20 already a
    // Patron.
    typeCustomer = spent <= 0 ? "Guest" : spent < kMuch ? "Buyer" : "Patron";
    MyFirebase::SetUserProperty(typeCustomer.key, typeCustomer.Get());
}
