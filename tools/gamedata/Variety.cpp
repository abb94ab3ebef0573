/*
 * Lines up the evenings of the kitchens given, in the order kitchen, stars, level, and measures
 * how much they repeat. ReadNights builds that list, and the rest finds its way in it by position:
 * a neighbour is one place away, the same level at one star a fixed number of places back.
 * CheckVariety slides a window over the list and reports where too little is new; TellVariety
 * prints averages of Likeness and the smallest count of new evenings. A Night points at its
 * Kitchen, so the vector of kitchens must outlive the list and stay where it is.
 */
#include "Variety.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cmath>

#include "Goals.h"

namespace {

constexpr int kWhile = 10, kNewInAWhile = 3;  // evenings

struct Night {
    const Kitchen* kitchen;
    int level, stars;
    Goal goal;
    std::string mood;
    std::map<int, double> orders;  // kind: its share of the guests

    // Coarser than Likeness: the orders play no part, so two evenings with the same goal number
    // and mood feel alike even if the guests want other things.
    bool FeelsLike(const Night& other) const { return goal.number == other.goal.number && mood == other.mood; }
};

// A level without a row still gives a Night, with a default goal and no mood or orders, so that
// positions in the list stay regular.
Night Read(SQLite::Database& database, const Kitchen& kitchen, const std::map<int, Goal>& goals, int level, int stars) {
    SQLite::Statement row(database, fmt::format("SELECT * FROM GamePlay{0} JOIN Menu{0} USING (Level, Class) "
                                                "WHERE Level = ? AND Class = ?",
                                                kitchen.tables));
    row.bind(1, level);
    row.bind(2, stars);
    Night night{.kitchen = &kitchen, .level = level, .stars = stars, .goal = {}, .mood = {}, .orders = {}};
    if (!row.executeStep()) return night;
    if (const auto goal = goals.find(row.getColumn("Goal")); goal != goals.end()) night.goal = goal->second;
    night.mood = row.getColumn("Mood").getString();
    double guests = 0;
    for (const auto& [kind, order] : kitchen.kinds) {
        guests += night.orders[kind] = row.getColumn(KindColumn(kind).c_str()).getDouble();
    }
    // Turns the counts into shares: 5 of 20 guests are 0.25. Where nobody comes, the divisor 1
    // keeps the shares at 0 instead of dividing by 0.
    for (auto& [kind, share] : night.orders) share /= std::max(guests, 1.0);
    return night;
}

std::vector<Night> ReadNights(SQLite::Database& database, const std::vector<Kitchen>& kitchens) {
    const std::map<int, Goal> goals = ReadGoals(database);
    std::vector<Night> nights;
    for (const Kitchen& kitchen : kitchens) {
        // Stars go outside levels: with 40 levels, a kitchen fills 40 places at one star, then 40
        // at two. TellVariety counts back by this order.
        for (int stars = 1; stars <= kSteps; ++stars) {
            for (int level = kitchen.first; level <= kitchen.last; ++level) {
                nights.push_back(Read(database, kitchen, goals, level, stars));
            }
        }
    }
    return nights;
}

// How alike two evenings are, up to 1. The goal, its end, the rules, the mood and the orders weigh the same.
double Likeness(const Night& one, const Night& other) {
    // Shares of 0.5 and 0.5 against 0.7 and 0.3 have 0.5 + 0.3 = 0.8 in common; with the other
    // four parts equal, the result is 4.8 / 5 = 0.96. Between two kitchens this part stays 0.
    double sameOrders = 0;
    if (one.kitchen == other.kitchen) {
        for (const auto& [kind, share] : one.orders) sameOrders += std::min(share, other.orders.at(kind));
    }
    const auto rules = [](const Goal& goal) { return std::array{goal.noBurn, goal.noBin, goal.nobodyLeaves}; };
    const std::array<double, 5> same = {static_cast<double>(one.goal.countsCoins == other.goal.countsCoins),
                                        static_cast<double>(one.goal.isTimed == other.goal.isTimed),
                                        static_cast<double>(rules(one.goal) == rules(other.goal)),
                                        static_cast<double>(one.mood == other.mood), sameOrders};
    double sum = 0;
    for (const double part : same) sum += part;
    return sum / same.size();
}

// How many of the next ten evenings feel like none of the ten before.
int NewFrom(const std::vector<Night>& nights, size_t now) {
    // Needs ten nights before now and ten from now on; ForEveryWhile sees to that. The new
    // evenings are compared with the ten before and not with one another, so two equal ones both
    // count.
    const auto today = nights.begin() + static_cast<long>(now);
    return static_cast<int>(std::count_if(today, today + kWhile, [&](const Night& night) {
        return std::none_of(today - kWhile, today, [&](const Night& before) { return night.FeelsLike(before); });
    }));
}

template <class Visit>
void ForEveryWhile(const std::vector<Night>& nights, Visit&& visit) {
    // Written as a sum, since size() - kWhile would wrap around for a short list. 20 nights give
    // one visit, at 10; fewer give none.
    for (size_t now = kWhile; now + kWhile <= nights.size(); ++now) visit(nights[now], NewFrom(nights, now));
}

}  // namespace

void CheckVariety(SQLite::Database& database, const std::vector<Kitchen>& kitchens, Faults& faults) {
    ForEveryWhile(ReadNights(database, kitchens), [&](const Night& night, int isNew) {
        // The windows overlap, so one dull stretch can bring several faults in a row. A fault
        // names the first of the ten evenings it counts.
        if (isNew >= kNewInAWhile) return;
        faults.push_back({.table = "GamePlay" + night.kitchen->tables,
                          .row = fmt::format("LEVEL {} Class {}", night.level, night.stars),
                          .reason = fmt::format("of the next {} evenings, {} differ from the {} before; at least {} "
                                                "should, in goal, limit or mood",
                                                kWhile, isNew, kWhile, kNewInAWhile)});
    });
}

std::string TellVariety(const std::filesystem::path& file) {
    SQLite::Database database(file.string());
    const std::vector<Kitchen> kitchens = ReadKitchens(database);
    const std::vector<Night> nights = ReadNights(database, kitchens);
    std::string text = fmt::format("{:<10}{:>18}{:>24}\n", "alike, %", "neighbours at", "a level at one star and");
    text += fmt::format("{:<10}{:>6}{:>6}{:>6}{:>12}{:>12}\n", "", "*", "**", "***", "at two", "at three");
    const auto average = [&](const Kitchen& kitchen, int stars, auto&& otherOf) {
        double sum = 0;
        int pairs = 0;
        for (size_t i = 0; i < nights.size(); ++i) {
            // Compares addresses, which works because nights was read from this same vector of
            // kitchens.
            if (nights[i].kitchen != &kitchen || nights[i].stars != stars) continue;
            const size_t other = otherOf(i);
            // The evening before a later restaurant's first one belongs to another restaurant and
            // is left out. The first level at two stars stays in, beside the last level at one
            // star.
            if (nights[other].kitchen != &kitchen) continue;
            sum += Likeness(nights[i], nights[other]);
            ++pairs;
        }
        return std::lround(100 * sum / pairs);
    };
    for (const Kitchen& kitchen : kitchens) {
        text += fmt::format("{:<10}", kitchen.name);
        for (int stars = 1; stars <= kSteps; ++stars) {
            text += fmt::format("{:>6}", average(kitchen, stars, [](size_t i) { return i == 0 ? 0 : i - 1; }));
        }
        for (int stars = 2; stars <= kSteps; ++stars) {
            // With 40 levels, a level at three stars comes 2 * 40 = 80 places after the same level
            // at one star.
            const auto back = static_cast<size_t>(stars - 1) * static_cast<size_t>(kitchen.Levels());
            text += fmt::format("{:>12}", average(kitchen, stars, [back](size_t i) { return i - back; }));
        }
        text += "\n";
    }
    int least = kWhile;
    ForEveryWhile(nights, [&least](const Night&, int isNew) { least = std::min(least, isNew); });
    return text +
           fmt::format("Of any {} evenings, at least {} differ from all of the {} before in goal, limit or mood.\n",
                       kWhile, least, kWhile);
}
