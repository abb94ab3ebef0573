/*
 * Turns a tap on food into a sale, a shake or a throw into the bin. The tap looks for the waiting
 * customer with the longest wait who still wishes for this code; serving crosses out the wish,
 * sends the dish to its bubble and adds the coins. If nobody wants it, the time of the tap is
 * kept, so that a quick second one can bin it. In both cases idFood goes back to 0 before the
 * subclass clears the place.
 */
#include "kitchens/common/ServeTap.h"

#include <algorithm>

#include "ads/SupportTracking.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "engine/time/Tween.h"
#include "events/AchievementControl.h"
#include "kitchens/common/Dishes.h"
#include "kitchens/common/MoveOrder.h"
#include "level/ComboRun.h"
#include "level/GameManage.h"
#include "level/MenuOrder.h"
#include "level/Mishaps.h"
#include "level/PlayerController.h"
#include "level/TopBar.h"

const Dish* ServeTap::WhatIsHere() const {
    const auto dishes = DishesOf(RestaurantOfLevel(GameSetting.Num_Levels));
    const auto dish = std::ranges::find(dishes, idFood, &Dish::code);
    return dish == dishes.end() ? nullptr : &*dish;
}

void ServeTap::ClickButton() {
    if (idFood == 0) {
        if (ServeTap* full = FullNeighbour()) full->ClickButton();
        return;
    }
    Tween::Scales(object, {{{0.95f, 0.95f}, 0.07f}, {{1, 1}, 0.15f, Ease::OutBack}}, Clock::Real);
    PlaySoundOf(&SoundManager::Sound_TapFood);
    if (IsDrink()) PlaySoundOf(&SoundManager::SoundDrinkClick);
    if (PlayerController* customer = WhoWaitsLongest()) Serve(*customer);
    else NobodyWantsIt();
}

// Of two who came to the same patience, the one who came first.
PlayerController* ServeTap::WhoWaitsLongest() const {
    PlayerController* longest = nullptr;
    for (const Ref<PlayerController>& customer : GameManage::instance->_List_Player) {
        if (!customer || customer->object.tag != PlayerController::kWaiting) continue;
        if (std::ranges::find(customer->idFood, idFood) == customer->idFood.end()) continue;
        // A larger _timeLeft counts as the longer wait here.
        if (!longest || customer->_timeLeft > longest->_timeLeft) longest = customer.Get();
    }
    return longest;
}

void ServeTap::Serve(PlayerController& customer) {
    auto& wishes = customer.idFood;
    const auto wish = std::ranges::find(wishes, idFood);
    // The index is worked out while the wish still holds its code; the order and the bubble are
    // both addressed by it below.
    const int place = static_cast<int>(wish - wishes.begin());
    *wish = 0;
    customer.timeCout = customer._timeLeft;
    customer.OrderSussuce(place, idFood);

    // The lookup goes by idFood, so it has to come before idFood is cleared.
    if (const Dish* dish = WhatIsHere()) {
        // Both doublings multiply: a price of 5 becomes 10 with one of them, and 20 with both.
        PriceFood = dish->Price() * (GameConstan.doubleCoin ? 2 : 1) * (customer.isNoel ? 2 : 1);
        if (dish->hasTopping) AchievementControl::AchievementAndDailyGoalTopping();
        if (dish->countServed) dish->countServed();
    }
    if (Object* bubble = customer.objInitFood->Get<MenuOrder>()->PlaceOf(place))
        MoveOrder::Send(idFood, PriceFood, Food(), *bubble);
    idFood = 0;
    MakeRoom();

    // A wish that has been met is 0, so the order is done when all are 0. The new tag takes the
    // customer out of the search for who waits longest.
    if (std::ranges::count(wishes, 0) == std::ssize(wishes)) {
        customer.OrderDone();
        customer.object.tag = PlayerController::kServed;
    }
    CaculatorCoins();
    ComboRun::Served(customer.object);
}

void ServeTap::CaculatorCoins() {
    GameSetting.Current_Coins += PriceFood;
    if (TopBar::instance) TopBar::instance->updateProgressCoin();
}

void ServeTap::NobodyWantsIt() {
    // After a tap at 10.0, one at 10.4 bins the food, while one at 10.6 only shakes it and starts
    // the half second anew.
    if (Time::now - firstTap_ < kQuick) return Bin();
    firstTap_ = Time::now;
    Tween::ShakeTurn(Food(), 6, 3, 0.3f);
}

void ServeTap::Bin() {
    if (!CanBeBinned()) return;
    idFood = 0;
    ThrowAway();
    if (SoundManager::instance) SoundManager::instance->SoundRecycleBin();
    ++SupportTracking.item_trash;
    Mishaps::DishBinned();
}
