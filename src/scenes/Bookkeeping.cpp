#include "scenes/Bookkeeping.h"

#include "ads/MyFirebase.h"
#include "ads/MyFirebaseTracking.h"
#include "ads/QuenorAnalyticsManager.h"
#include "core/wallet/WalletNews.h"
#include "events/AchievementControl.h"
#include "map/TopBarMap.h"
#include "online/ChangeLogHelper.h"

namespace {
void NoteStars(int stars) { MyFirebase::SetUserProperty("STAR", std::to_string(stars)); }

void NoteSpending(int coins, int gems) {
    if (coins > 0) {
        QuenorAnalyticsManager::Coin_spending(coins);
        MyFirebaseTracking::CoinChange(EVENT_COIN::BUY_UPGRADE, -coins);
    }
    if (gems > 0) QuenorAnalyticsManager::Whisk_spending(gems);
}

void NoteCoinsSet(int coins) { MyFirebaseTracking::CoinChange(EVENT_COIN::EMAIL_FORCE_SET, coins); }

void NoteGemsSet(int gems) {
    ChangeLogHelper::AddChangeLog(EVENT_NAME::EMAIL_FORCE_SET, gems, {}, {});
    MyFirebaseTracking::WhiskChange(EVENT_NAME::EMAIL_FORCE_SET, gems);
}

// The map shows it at once, unless the coins are still flying there.
void ShowMoney(bool atOnce) {
    if (atOnce && TopBarMap::instance) TopBarMap::instance->updateCoinGem();
}
void ShowHearts() {
    if (TopBarMap::instance) TopBarMap::instance->updateHeart();
}

void NoteTicketsSet(int tickets) { MyFirebaseTracking::TicketChange(EVENT_TICKET::EMAIL_FORCE_SET, {}, {}, tickets); }
}  // namespace

void KeepBooks() {
    WalletNews = {
        .moneyChanged = {{ShowMoney}},
        .heartsChanged = {{ShowHearts}},
        .starsChanged = {{NoteStars}},
        .upgradeBought = {{AchievementControl::AchievementBuyUpgrade, NoteSpending}},
        .coinsGiven = {{QuenorAnalyticsManager::Coin_earning}},
        .gemsGiven = {{QuenorAnalyticsManager::Whisk_earning}},
        .coinsSet = {{NoteCoinsSet}},
        .gemsSet = {{NoteGemsSet}},
        .ticketsSet = {{NoteTicketsSet}},
    };
}
