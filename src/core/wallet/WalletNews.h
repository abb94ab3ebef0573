// What happens to the player's purse, for the screens that show it and for everybody who keeps count of it. The purse
// tells them without knowing them; scenes/Bookkeeping.cpp brings them together.
#pragma once

#include <functional>
#include <vector>

template <class... What>
struct News {
    std::vector<std::function<void(What...)>> listeners;

    void operator()(What... what) const {
        for (const auto& tell : listeners) tell(what...);
    }
};

struct WalletNews {
    News<bool> moneyChanged = {};  // true: the map's top bar shows it at once
    News<> heartsChanged = {};
    News<int> starsChanged = {};        // how many there are now
    News<int, int> upgradeBought = {};  // for so many coins and gems
    News<int> coinsGiven = {};          // as a present
    News<int> gemsGiven = {};
    News<int> coinsSet = {};  // to so many, by a mail
    News<int> gemsSet = {};
    News<int> ticketsSet = {};
};

inline struct WalletNews WalletNews;
