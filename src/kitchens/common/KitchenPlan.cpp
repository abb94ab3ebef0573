#include "kitchens/common/KitchenPlan.h"

#include <algorithm>

const PlaceRow* KitchenPlan::Find(RowName name) const {
    const auto row = std::ranges::find(rows, name, &PlaceRow::name);
    return row == rows.end() ? nullptr : &*row;
}

const Course& KitchenPlan::CourseOf(char letter) const {
    const auto course = std::ranges::find(courses, letter, &Course::letter);
    return course == courses.end() ? courses.front() : *course;
}

Foods KitchenPlan::Reaching(RowName name) const {
    Foods foods = 0;
    for (const TrayRow& tray : trays)
        if (tray.to == name) foods |= tray.food;
    for (const PlaceRow& row : rows) {
        if (row.name == name) foods |= row.makes;
        if (row.to == name) foods |= Reaching(row.name);
    }
    return foods;
}
