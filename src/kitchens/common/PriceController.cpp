/*
 * Adds up what up to three dish codes bring, and counts each dish it finds as served; a code that
 * the menu doesn't know adds nothing.
 */
#include "kitchens/common/PriceController.h"

#include <algorithm>

#include "core/wallet/GameConstan.h"
#include "kitchens/common/Kitchen.h"

int PriceController::PriceOder(int indexFod1, int indexFod2, int indexFod3, bool /*isNole*/) {
    if (!Kitchen::instance) return 0;
    const Kitchen& kitchen = *Kitchen::instance;
    int coins = 0;
    for (const int code : {indexFod1, indexFod2, indexFod3}) {
        const Dish* dish = kitchen.menu.Find(code);
        if (!dish) continue;
        const auto odd = std::ranges::find(kitchen.plan.wholeOrders, code, &WholeOrder::code);
        const bool isOdd = odd != kitchen.plan.wholeOrders.end();
        // A code among the whole orders is priced by its pricedAs instead of the dish's madeOf.
        coins += kitchen.PriceOf(isOdd ? odd->pricedAs : dish->madeOf);
        kitchen.CountServed(*dish, isOdd ? odd->hasTopping : (dish->madeOf & kitchen.plan.toppings) != 0);
    }
    return GameConstan.doubleCoin ? 2 * coins : coins;
}
