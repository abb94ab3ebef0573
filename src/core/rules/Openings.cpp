#include "core/rules/Openings.h"

std::vector<Opening> Opening::Lessons() {
    std::vector<Opening> all;
    all.reserve(static_cast<std::size_t>(Feature::Count) + 2 * std::size(Boosters) + std::size(Restaurants));
    for (int id = 0; id < static_cast<int>(Feature::Count); ++id) all.emplace_back(static_cast<Feature>(id));
    for (const BoosterRow& booster : Boosters) {
        all.emplace_back(booster.id);
        all.emplace_back(booster.level, booster.practice);
    }
    for (const Restaurant& restaurant : Restaurants) all.emplace_back(restaurant.firstLevel, restaurant.firstDay);
    std::erase_if(all, [](const Opening& one) { return one.lesson.empty(); });
    return all;
}
