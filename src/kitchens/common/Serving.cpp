/*
 * Matches the dish at a place with the guest who has waited longest for it, and settles the sale.
 * An offer fails without changing anything if the menu has no such dish or no guest wants it.
 * Otherwise the sound is chosen first, and then the guest's order, the counts, the money and the
 * combo are brought up to date.
 */
#include "kitchens/common/Serving.h"

#include "kitchens/common/Kitchen.h"
#include "kitchens/common/KitchenTeacher.h"
#include "kitchens/common/MoveOrder.h"
#include "kitchens/common/Place.h"
#include "level/ComboRun.h"
#include "level/GameManage.h"
#include "level/MenuOrder.h"
#include "level/PlayerController.h"
#include "level/Tonight.h"

namespace {
void Serve(Place& place, const Dish& dish, PlayerController& guest) {
    Kitchen& kitchen = place.kitchen;
    const int slot = guest.OrderSussuce(dish.code);
    guest.WatchDishFrom(place.Food().CanvasPosition().x);

    kitchen.CountServed(dish);
    const int price = guest.Pays(kitchen.PriceOf(dish));
    if (Object* bubble = guest.objInitFood->Get<MenuOrder>()->PlaceOf(slot))
        MoveOrder::Send(dish, price, place, *bubble);
    // The place is emptied only after the flying dish has been set off from it.
    place.Clear();
    Tonight::Earn(price);
    if (KitchenTeacher* lesson = kitchen.Lesson()) lesson->OnServed(place);
    ComboRun::Served(guest.object);
}
}  // namespace

PlayerController* Serving::WhoWants(int idFood) {
    if (idFood == 0) return nullptr;
    return PlayerController::LongestWaiting([idFood](const Visit& guest) { return guest.Wants(idFood); });
}

bool Serving::Offer(Place& place) {
    const Dish* dish = place.kitchen.menu.Find(place.idFood());
    PlayerController* guest = dish ? WhoWants(dish->code) : nullptr;
    if (!guest) return false;
    // Asked before the dish is served, because serving adds it to the combo; WithNext therefore
    // looks one dish ahead.
    const bool isCheered = ComboRun::IsCheered(ComboRun::WithNext());  // then the cheer is heard, and not the dish
    if (!isCheered && place.row.kind == PlaceRow::Glasses) SoundManager::SoundDrinkClick();
    else if (!isCheered) SoundManager::Play("sound_tap_food");
    Serve(place, *dish, *guest);
    return true;
}
