#include "kitchens/common/Serving.h"

#include <algorithm>

#include "core/state/GameSetting.h"
#include "kitchens/common/Kitchen.h"
#include "kitchens/common/KitchenTeacher.h"
#include "kitchens/common/MoveOrder.h"
#include "kitchens/common/Place.h"
#include "level/ComboRun.h"
#include "level/GameManage.h"
#include "level/MenuOrder.h"
#include "level/PlayerController.h"
#include "level/TopBar.h"

namespace {
void CaculatorCoins(int PriceFood) {
    GameSetting.Current_Coins += PriceFood;
    if (TopBar::instance) TopBar::instance->updateProgressCoin();
}

void Serve(Place& place, const Dish& dish, PlayerController& guest) {
    Kitchen& kitchen = place.kitchen;
    const auto wish = std::ranges::find(guest.idFood, dish.code);
    const int slot = static_cast<int>(wish - guest.idFood.begin());
    *wish = 0;
    guest.timeCout = guest._timeLeft;
    guest.OrderSussuce(slot, dish.code);
    guest.WatchDishFrom(place.Food().CanvasPosition().x);

    const int price = kitchen.Sell(dish, guest.isNoel);
    if (Object* bubble = guest.objInitFood->Get<MenuOrder>()->PlaceOf(slot))
        MoveOrder::Send(dish, price, place, *bubble);
    place.Clear();

    if (guest.idFood == std::array<int, 3>{}) {
        guest.OrderDone();
        guest.object.tag = PlayerController::kServed;
    }
    CaculatorCoins(price);
    if (KitchenTeacher* lesson = kitchen.Lesson()) lesson->OnServed(place);
    ComboRun::Served(guest.object);
}
}  // namespace

// Of two who are equally impatient, the one who came first.
PlayerController* Serving::WhoWants(int idFood) {
    PlayerController* hungriest = nullptr;
    for (const Ref<PlayerController>& guest : GameManage::instance->_List_Player) {
        if (!guest || guest->object.tag != PlayerController::kWaiting || idFood == 0) continue;
        if (std::ranges::find(guest->idFood, idFood) == guest->idFood.end()) continue;
        if (!hungriest || guest->Patience() < hungriest->Patience()) hungriest = guest.Get();
    }
    return hungriest;
}

bool Serving::Offer(Place& place) {
    const Dish* dish = place.kitchen.menu.Find(place.idFood());
    PlaySoundOf(place.row.kind == PlaceRow::Glasses ? &SoundManager::SoundDrinkClick : &SoundManager::Sound_TapFood);
    PlayerController* guest = dish ? WhoWants(dish->code) : nullptr;
    if (guest) Serve(place, *dish, *guest);
    return guest != nullptr;
}
