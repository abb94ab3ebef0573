#include "scenes/Bookkeeping.h"

#include "ads/MyFirebase.h"
#include "ads/MyFirebaseTracking.h"
#include "ads/QuenorAnalyticsManager.h"
#include "core/state/SetData.h"
#include "core/wallet/Purse.h"
#include "core/wallet/WalletNews.h"
#include "events/goals/AchievementControl.h"
#include "online/ChangeLogHelper.h"
#include "store/IAPControler.h"
#include "upgrades/SetInfoProduct.h"

namespace {
void NoteStars(int stars) { MyFirebase::SetUserProperty("STAR", std::to_string(stars)); }

void BookGems(int change, EVENT_NAME reason, std::string_view what, std::optional<BUY_LOCATION> where) {
    ChangeLogHelper::Book(reason, change, what, where);
    if (change < 0) QuenorAnalyticsManager::Whisk_spending(-change);
    else QuenorAnalyticsManager::Whisk_earning(change);
}

void NoteUpgrade(int coins, int gems) {
    const Ref<SetInfoProduct>& popup = SetInfoProduct::instance;
    const std::string upgrade(popup ? popup->dragProduct->ware.item.key : "");
    if (coins > 0) {
        QuenorAnalyticsManager::Coin_spending(coins);
        MyFirebaseTracking::CoinChange(EVENT_COIN::BUY_UPGRADE, upgrade, {}, -coins);
    }
    if (gems > 0) BookGems(-gems, EVENT_NAME::UPGRADE, upgrade, {});
}

void NoteCoinsSet(int coins) { MyFirebaseTracking::CoinChange(EVENT_COIN::EMAIL_FORCE_SET, coins); }

void NoteGemsSet(int gems) { ChangeLogHelper::Book(EVENT_NAME::EMAIL_FORCE_SET, gems); }

void NoteTicketsSet(int tickets) { MyFirebaseTracking::TicketChange(EVENT_TICKET::EMAIL_FORCE_SET, {}, {}, tickets); }
}  // namespace

void KeepBooks() {
    SetData::starts.Listen(IAPControler::GetTypeCustomer);
    WalletNews.starsChanged.Listen(NoteStars);
    WalletNews.upgradeBought.Listen(AchievementControl::AchievementBuyUpgrade);
    WalletNews.upgradeBought.Listen(NoteUpgrade);
    Purse::changed.Listen(BookGems);
    WalletNews.coinsGiven.Listen(QuenorAnalyticsManager::Coin_earning);
    WalletNews.gemsGiven.Listen(QuenorAnalyticsManager::Whisk_earning);
    WalletNews.ticketsGiven.Listen(QuenorAnalyticsManager::Buffet_ticket_collected);
    WalletNews.coinsSet.Listen(NoteCoinsSet);
    WalletNews.gemsSet.Listen(NoteGemsSet);
    WalletNews.ticketsSet.Listen(NoteTicketsSet);
}
