// A row of plates or pans, and what lies in each: a number that the level keeps, 0 for nothing.
#pragma once

#include <optional>
#include <span>
#include <string_view>

#include "level/KitchenPlaces.h"

// What an ingredient does to a place: what lay there before, what lies there afterwards, the code it is served by then,
// and its look.
struct DishRule {
    static constexpr int kSameCode = -1;

    int from = 0;
    int to = 0;
    int code = kSameCode;
    std::string_view look = {};
};

class PlaceRow {
public:
    struct Change {
        int place;
        const DishRule& rule;
    };

    // word: how the level's keys begin, as in "Bugger0".
    PlaceRow(const KitchenPlaces::Places& places, KitchenPlaces::States& states, std::string_view word, int count)
        : places_(places), states_(states), word_(word), count_(count) {}

    int& operator[](int place) const { return states_[std::string(word_) + std::to_string(place)]; }
    Object& At(int place) const { return *places_[place]; }

    // The first place in order whose state has a rule takes the ingredient.
    std::optional<Change> Take(std::span<const DishRule> rules) const;

private:
    const KitchenPlaces::Places& places_;
    KitchenPlaces::States& states_;
    std::string_view word_;
    int count_;
};
