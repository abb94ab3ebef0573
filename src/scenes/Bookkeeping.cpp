#include "scenes/Bookkeeping.h"

#include "ads/MyFirebase.h"
#include "ads/MyFirebaseTracking.h"
#include "ads/QuenorAnalyticsManager.h"
#include "core/state/SetData.h"
#include "core/wallet/WalletNews.h"
#include "events/goals/AchievementControl.h"
#include "online/ChangeLogHelper.h"
#include "store/IAPControler.h"
#include "upgrades/SetInfoProduct.h"

namespace {
void NoteStars(int stars) { MyFirebase::SetUserProperty("STAR", std::to_string(stars)); }

void NoteSpending(int coins, int gems) {
    if (coins > 0) {
        QuenorAnalyticsManager::Coin_spending(coins);
        const Ref<SetInfoProduct>& popup = SetInfoProduct::instance;
        MyFirebaseTracking::CoinChange(EVENT_COIN::BUY_UPGRADE, popup ? popup->nameItem->Shown() : "", {}, -coins);
    }
    if (gems > 0) QuenorAnalyticsManager::Whisk_spending(gems);
}

void NoteCoinsSet(int coins) { MyFirebaseTracking::CoinChange(EVENT_COIN::EMAIL_FORCE_SET, coins); }

void NoteGemsSet(int gems) { ChangeLogHelper::Book(EVENT_NAME::EMAIL_FORCE_SET, gems); }

void NoteTicketsSet(int tickets) { MyFirebaseTracking::TicketChange(EVENT_TICKET::EMAIL_FORCE_SET, {}, {}, tickets); }
}  // namespace

void KeepBooks() {
    SetData::starts.Listen(IAPControler::GetTypeCustomer);
    WalletNews.starsChanged.Listen(NoteStars);
    WalletNews.upgradeBought.Listen(AchievementControl::AchievementBuyUpgrade);
    WalletNews.upgradeBought.Listen(NoteSpending);
    WalletNews.coinsGiven.Listen(QuenorAnalyticsManager::Coin_earning);
    WalletNews.gemsGiven.Listen(QuenorAnalyticsManager::Whisk_earning);
    WalletNews.ticketsGiven.Listen(QuenorAnalyticsManager::Buffet_ticket_collected);
    WalletNews.coinsSet.Listen(NoteCoinsSet);
    WalletNews.gemsSet.Listen(NoteGemsSet);
    WalletNews.ticketsSet.Listen(NoteTicketsSet);
}
