// What happens to the player's purse, for the screens that show it and for the statistics. The purse announces it
// without knowing them.
#pragma once

#include "engine/stage/Announcement.h"

struct WalletNews {
    Announcement<bool> moneyChanged;  // true: a top bar shows it at once
    Announcement<> heartsChanged;
    Announcement<int> starsChanged;        // how many there are now
    Announcement<int, int> upgradeBought;  // for so many coins and gems
    Announcement<> chestClaimed;           // its goods have flown off: every shown stock shows the new number
    Announcement<int> coinsSet;            // to so many, by a mail
    Announcement<int> gemsSet;
    Announcement<int> ticketsSet;
};

inline struct WalletNews WalletNews;
