// The endless mode, in which a restaurant stays open until something goes wrong.
#pragma once

#include "core/storage/DataSyncUtils.h"
#include "core/wallet/WalletNews.h"

struct SupportEndless {
    enum State_Endless { Normal, Decorate, Upgrade };
    static inline State_Endless StateEndless = Normal;  // where the player went from the endless popup

    // The game database has the last word on what it costs.
    static inline int PriceUnlock = 149;  // gems
    static inline int PriceCoinUnlock = 499;
    static inline int priceBuyX1 = 199;  // gems for a ticket, and for three
    static inline int priceBuyX3 = 549;

    static void AddTicketEndless(int number) {
        DataSyncUtils::AddInt("NUM_TICKET_ENDLESS", number);
        if (number > 0) WalletNews.ticketsGiven();
    }
};
