/*
 * Answers questions about a plan by walking through its rows and trays anew each time. Reaching
 * follows the ways of the food backwards, and Lacks compares what reaches each row with a whole
 * dish.
 */
#include "kitchens/common/KitchenPlan.h"

#include <algorithm>
#include <bit>

#include "engine/store/Log.h"

const PlaceRow* KitchenPlan::Find(RowName name) const {
    const auto row = std::ranges::find(rows, name, &PlaceRow::name);
    return row == rows.end() ? nullptr : &*row;
}

const Course& KitchenPlan::CourseOf(char letter) const {
    // Static, because the caller gets a reference that must outlive this call.
    static constexpr Course kUnknown{.letter = 0, .tint = {255, 255, 255}};
    const auto course = std::ranges::find(courses, letter, &Course::letter);
    if (course != courses.end()) return *course;
    Log::Error("{}.txt has a course {} that the kitchen's plan doesn't know: it has no row for it among its courses",
               RestaurantOf(restaurant).place, letter);
    return kUnknown;
}

Foods KitchenPlan::Reaching(RowName name) const {
    Foods foods = 0;
    for (const TrayRow& tray : trays)
        if (tray.to == name) foods |= tray.food;
    for (const PlaceRow& row : rows) {
        if (row.name == name) foods |= row.makes;
        // What reaches a feeding row counts here too, so the rows of a plan must not pass food
        // round in a circle, or this would never end.
        if (row.to == name) foods |= Reaching(row.name);
    }
    return foods;
}

// The foods that call for this tray. Clean plates are always needed.
Foods KitchenPlan::Needing(const TrayRow& tray) const {
    return Find(tray.to)->product == tray.food ? kAnyFood : tray.food;
}

Foods KitchenPlan::Lacks(Foods dish) const {
    Foods least = dish;
    // Fewest missing foods win, and the earlier row wins a tie: for dish 0b111 and rows that reach
    // 0b001 and 0b011, the result is 0b100.
    for (const PlaceRow& row : rows)
        if (const Foods lacks = dish & ~Reaching(row.name); std::popcount(lacks) < std::popcount(least)) least = lacks;
    return least;
}
