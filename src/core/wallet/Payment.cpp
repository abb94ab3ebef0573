#include "core/wallet/Payment.h"

#include <algorithm>

#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"

Payment Payment::For(int priceCoin, int priceGem, int moreCoins, Rest rest) {
    const int coins = std::clamp(GameConstan::GetCoin() + moreCoins, 0, priceCoin);
    const int missing = priceCoin - coins, rate = std::max(GameSetting.exchangeRate, 1);
    // Without a gem for the last coins, a player with an empty purse would get for free what costs less than a gem.
    const int worth = priceGem + (rest == Rest::IsAGift ? missing : missing + rate - 1) / rate;
    const bool isCovered = worth <= std::max(GameConstan::GetGem(), 0);
    return {.coins = coins,
            .gems = isCovered ? priceGem + missing / rate : worth,
            .isShort = missing > 0,
            .isCovered = isCovered};
}

int Payment::CountOutright(std::vector<int> prices) {
    std::ranges::sort(prices);
    int spent = 0;
    return static_cast<int>(std::ranges::count_if(prices, [&spent](int price) {
        spent += price;
        return For(spent, 0).IsOutright();
    }));
}
