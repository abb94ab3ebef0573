/*
 * Gathers the lessons of features, boosters and restaurants into one list, at run time for callers
 * and at compile time to check that no key repeats.
 */
#include "core/rules/Openings.h"

#include <algorithm>

namespace {
constexpr std::vector<Opening> AllLessons() {
    std::vector<Opening> all;
    all.reserve(static_cast<std::size_t>(Feature::Count) + 2 * std::size(Boosters) + std::size(Restaurants));
    for (int id = 0; id < static_cast<int>(Feature::Count); ++id) all.emplace_back(static_cast<Feature>(id));
    for (const BoosterRow& booster : Boosters) {
        all.emplace_back(booster.id);
        if (booster.practice != booster.lesson) all.emplace_back(booster.level, booster.practice);
    }
    for (const Restaurant& restaurant : Restaurants) all.emplace_back(restaurant);
    // Openings without a lesson share the empty key, which the check below would take for a
    // duplicate.
    std::erase_if(all, [](const Opening& one) { return one.lesson.empty(); });
    return all;
}

static_assert(
    [] {
        // Sorting puts equal keys side by side, the only place where adjacent_find sees them.
        std::vector<Opening> all = AllLessons();
        std::ranges::sort(all, {}, &Opening::lesson);
        return std::ranges::adjacent_find(all, {}, &Opening::lesson) == all.end();
    }(),
    "two lessons have the same key: whoever has learnt one would never hear the other");
}  // namespace

std::vector<Opening> Opening::Lessons() { return AllLessons(); }
