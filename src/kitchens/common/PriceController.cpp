#include "kitchens/common/PriceController.h"

#include <algorithm>

#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "events/AchievementControl.h"
#include "kitchens/common/Dishes.h"

int PriceController::PriceOder(int indexFod1, int indexFod2, int indexFod3, bool /*isNole*/) {
    const auto dishes = DishesOf(RestaurantOfLevel(GameSetting.Num_Levels));
    int coins = 0;
    for (const int code : {indexFod1, indexFod2, indexFod3}) {
        const auto dish = std::ranges::find(dishes, code, &Dish::code);
        if (dish == dishes.end()) continue;
        coins += dish->Price();
        if (dish->countServed) dish->countServed();
        if (dish->hasTopping) AchievementControl::AchievementAndDailyGoalTopping();
    }
    return GameConstan.doubleCoin ? 2 * coins : coins;
}
