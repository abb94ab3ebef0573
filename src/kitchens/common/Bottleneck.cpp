#include "kitchens/common/Bottleneck.h"

#include <algorithm>

#include "kitchens/common/Kitchen.h"
#include "kitchens/common/Place.h"
#include "kitchens/common/Serving.h"
#include "upgrades/WaitedFor.h"

namespace {
constexpr float kEach = 0.5f;  // seconds from one look to the next
constexpr float kFelt = 10;    // seconds of waiting in an evening: less isn't noticed
}  // namespace

void Bottleneck::OnStart() {
    WaitedFor::item = nullptr;
    WaitedFor::isKnown = true;
    Every(kEach, kEach, &Bottleneck::Look);
}

void Bottleneck::Look() {
    if (kitchen_.Lesson()) return;
    for (const PlaceRow& row : kitchen_.plan.rows) {
        const auto isLate = [&](const Dish& dish) { return Serving::WhoWants(dish.code) && HoldsUp(row, dish); };
        if (row.product && std::ranges::any_of(kitchen_.menu.dishes, isLate)) seconds_[row.product] += kEach;
    }
    const auto longest = std::ranges::max_element(seconds_, {}, [](const auto& one) { return one.second; });
    if (longest == seconds_.end() || longest->second < kFelt) return;
    for (const KitchenItem& item : KitchenItems(RestaurantOf(kitchen_.plan.restaurant)))
        if (Product(item.product) == longest->first) WaitedFor::item = &item;
}

// If the dish, or a part of it, lies ready somewhere, guests wait for the player, and not for a pan or a plate.
bool Bottleneck::HoldsUp(const PlaceRow& row, const Dish& dish) const {
    const Foods its = kitchen_.plan.Reaching(row.name) & dish.madeOf;
    const auto& places = kitchen_.Places(row.name);
    const auto isTaken = [&row](const Ref<Place>& place) {
        return row.kind == PlaceRow::Plates ? place->Holds() != 0 : place->IsBusy();
    };
    const auto isBegun = [&](const Place* place) {
        return place->row.to != row.name && !place->IsBusy() && !place->IsBurnt() && (place->Holds() & its) &&
               HasAll(dish.madeOf, kitchen_.Eaten(place->Holds()));
    };
    return its && !places.empty() && std::ranges::all_of(places, isTaken) &&
           std::ranges::none_of(kitchen_.AllPlaces(), isBegun);
}
