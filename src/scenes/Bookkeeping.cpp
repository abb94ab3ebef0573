#include "scenes/Bookkeeping.h"

#include "ads/MyFirebase.h"
#include "ads/MyFirebaseTracking.h"
#include "ads/QuenorAnalyticsManager.h"
#include "core/state/GameSetting.h"
#include "core/state/SetData.h"
#include "core/wallet/Purse.h"
#include "core/wallet/WalletNews.h"
#include "events/goals/CountDeeds.h"
#include "level/Tonight.h"
#include "online/ChangeLogHelper.h"
#include "store/IAPControler.h"

namespace {
void NoteStars(int stars) { MyFirebase::SetUserProperty("STAR", std::to_string(stars)); }

void Book(const ModelReward& change, const Reason& why) {
    using Statistics = QuenorAnalyticsManager;
    const int coins = change.coin, gems = change.whisk, tickets = change.tickets;
    if (coins != 0) {
        if (coins < 0) Statistics::Coin_spending(-coins);
        else Statistics::Coin_earning(coins);
        if (why.coins) MyFirebaseTracking::CoinChange(*why.coins, why.what, {}, coins);
    }
    if (gems != 0) {
        if (why.gems) ChangeLogHelper::Book(*why.gems, gems, why.what, why.where);
        if (gems < 0) Statistics::Whisk_spending(-gems);
        else Statistics::Whisk_earning(gems);
    }
    if (tickets != 0) {
        if (tickets < 0) Statistics::Buffet_ticket_used();
        else Statistics::Buffet_ticket_collected();
        if (why.tickets) MyFirebaseTracking::TicketChange(*why.tickets, why.what, {}, tickets);
    }
}

void NoteCoinsSet(int coins) { MyFirebaseTracking::CoinChange(EVENT_COIN::EMAIL_FORCE_SET, coins); }

void NoteGemsSet(int gems) { ChangeLogHelper::Book(EVENT_NAME::EMAIL_FORCE_SET, gems); }

void NoteTicketsSet(int tickets) { MyFirebaseTracking::TicketChange(EVENT_TICKET::EMAIL_FORCE_SET, {}, {}, tickets); }

void CountUpgrade(int coins, int gems) {
    Deeds::Count(Deed::BuyUpgrade);
    Deeds::Count(Deed::PayForUpgrades, coins + gems * GameSetting.exchangeRate);
}
}  // namespace

void KeepBooks() {
    SetData::starts.Listen(IAPControler::GetTypeCustomer);
    WalletNews.starsChanged.Listen(NoteStars);
    WalletNews.upgradeBought.Listen(CountUpgrade);
    Purse::changed.Listen(Book);
    Purse::changed.Listen(Tonight::CountGoods);
    WalletNews.coinsSet.Listen(NoteCoinsSet);
    WalletNews.gemsSet.Listen(NoteGemsSet);
    WalletNews.ticketsSet.Listen(NoteTicketsSet);
}
