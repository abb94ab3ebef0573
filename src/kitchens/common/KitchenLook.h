// How a kitchen looks at the player's upgrades: which pictures its stations and dishes wear, and which places stand in
// it. Only the plan and the drawing are needed, so a level and the upgrade scene use the same look.
#pragma once

#include <string>
#include <vector>

#include "kitchens/common/KitchenCovers.h"
#include "kitchens/common/KitchenPlan.h"

struct KitchenItem;

class KitchenLook {
public:
    KitchenLook(const KitchenPlan& plan, Object& canvas) : plan_(plan), canvas_(canvas) {}

    // Trays and rows that none of these foods need are covered, like places that aren't bought yet. Call it again after
    // a purchase.
    void Dress(Foods used) const;
    void Cover(Foods used) const;

    std::vector<Object*> Drawn(const PlaceRow& row) const;  // all places of the row, bought or not
    std::vector<Object*> Owned(const PlaceRow& row) const;
    std::vector<Object*> StationsOf(Foods product) const;  // the places where a purchase of the product is seen
    std::vector<Station> Stations(Foods used) const;       // all stations but the drinks, open or covered

    int RankOf(Foods product) const;  // the product's rank as the player has upgraded it, 1 to 3
    std::string Upgraded(std::string picture, Foods product) const;  // "deli/oven-l2" for "deli/oven"
    void Wear(Object& part, Foods product) const;  // gives all pictures of the part the product's upgrade
    void WearAsHere(Object& recipe) const;         // trays and dishes that are drawn elsewhere look as they do here

    // The pictures that make up a dish. ending: "-raw" for layers that have such a picture.
    std::vector<std::string> LayersOf(Foods foods, std::string_view ending = {}) const;

private:
    const KitchenItem* ItemOf(Foods product) const;  // null: the product can't be upgraded
    std::size_t Bought(const PlaceRow& row) const;   // how many places of the row are bought
    void DressRow(const PlaceRow& row) const;
    void DressDrinks(const PlaceRow& row) const;

    const KitchenPlan& plan_;
    Object& canvas_;
};
