// How many coins a gem stands in for.
#pragma once

#include "core/storage/GameDatabase.h"

struct UICurrencyConverter {
    static int OnGetExchangeRate() {  // 0: the game database doesn't say
        const auto row = ConnectDB().Find("SELECT ExchangeRate FROM SingleParams WHERE LEVEL = ?", 1);
        return row ? row->Int("ExchangeRate") : 0;
    }
};
