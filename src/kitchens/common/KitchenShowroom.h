// A kitchen without guests, as the shop of upgrades shows it: everything for sale stands there, with a place for its
// price and a portrait.
#pragma once

#include <vector>

#include "engine/stage/Object.h"
#include "kitchens/common/KitchenLook.h"

class KitchenShowroom final : public Component {
public:
    struct Stand {
        std::vector<Ref<Object>> stations;
        Rect box;  // on the canvas, around its first places; no other product's box reaches into it
        Vec2 tag;  // where the price tag hangs: on the place that comes next, or on one that the player has
        bool isShared = false;  // machine and drink stand in one place, and have a price each
    };

    explicit KitchenShowroom(const KitchenPlan& plan) : plan_(plan), look_(plan, object) {}

    void Dress(Foods sold) const;  // to be called again after each purchase
    Stand StandOf(Foods product) const;
    void Portray(Foods product, int rank, Object& frame) const;  // as large as the frame's rectangle allows
    void PortrayPlace(Foods product, Object& frame) const;  // shows one of the places of which the upgrade brings more

private:
    void Portray(const Object& station, int rank, Object& frame) const;
    const PlaceRow* DrinksOf(Foods product) const;  // for a machine or its drink; null for other products
    Stand StandAtDrinks(const PlaceRow& row, Foods product) const;
    void Fill(Object& bowl, Foods food) const;

    const KitchenPlan& plan_;
    KitchenLook look_;
};
