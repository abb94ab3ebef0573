#include "Evenings.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <stdexcept>
#include <tuple>

#include "Prices.h"

namespace {

constexpr int kLevels = 250;
// Whoever plays for a second star has finished the burger restaurant.
constexpr int kLevelOfReplays = 15;
constexpr double kShortestGap = 2.4, kLongestGap = 11;
constexpr double kShortestPatience = 15;  // even in the busiest hour

int Round(double value) { return static_cast<int>(std::lround(value)); }

// Nobody wants to earn 1,237 coins.
int RoundCoins(double coins) {
    const int step = coins < 200 ? 5 : coins < 2000 ? 10 : 50;
    return std::max(step, static_cast<int>(coins / step) * step);
}

}  // namespace

// Evenings earn what the upgrades allow, and upgrades cost what evenings earn. A few rounds, and the two agree.
std::vector<Evening> Calendar::Plan(const Kitchen& kitchen) {
    constexpr int rounds = 6;
    std::vector<Shopper::Ware> wares;
    for (int round = 1; round < rounds; ++round)
        wares = WaresOf(kitchen, Earnings(kitchen, Calendar(*this).PlanWith(kitchen, wares)));
    return PlanWith(kitchen, wares);
}

std::vector<Evening> Calendar::PlanWith(const Kitchen& kitchen, std::vector<Shopper::Ware> wares) {
    shopper_.Enter(std::move(wares));
    const HousePlans house(database_, kitchen.name);
    std::vector<Evening> evenings;
    for (const auto& [stars, starClass] : common_.classes) {
        MenuWriter menus(kitchen);
        yesterday_ = 0;
        // The second time round, the hard evenings fall on other levels.
        onWave_[stars] = 2 * (stars - 1);
        for (int level = kitchen.first; level <= kitchen.last; ++level) {
            Evening evening;
            evening.level = level;
            evening.stars = stars;
            evening.mood = MoodOf(kitchen, house, level, stars);
            evening.isHard = common_.moods.at(evening.mood).isHard;
            const HousePlans::Wish* wish = house.WishFor(level);
            const Evening* oneStar = stars == 1 ? nullptr : &evenings[static_cast<size_t>(level - kitchen.first)];
            evening.goal = wish && !oneStar ? wish->goal : GoalOf(evening, oneStar);
            lastAsked_[stars][evening.goal] = level;
            yesterday_ = evening.goal;
            if (house.insteadOf.contains(evening.goal)) evening.goal = house.insteadOf.at(evening.goal);
            SetArrivals(evening, kitchen, house, menus);
            shopper_.Shop(stars == 1 ? level + 1 : kitchen.last, evening.earns);
            evenings.push_back(std::move(evening));
        }
    }
    return evenings;
}

std::string Calendar::MoodOf(const Kitchen& kitchen, const HousePlans& house, int level, int stars) {
    const auto& wave = common_.wave;
    if (stars == 1) {
        if (const auto* wish = house.WishFor(level)) return wish->mood;
        if (level == kitchen.first) return "opening";
        if (house.StepAt(level).level == level && house.StepAt(level).isNews) return "lesson";
        if (const Goal* goal = common_.NewGoalAt(level)) {
            if (goal->Rules() < 2) return "newgoal";
            onWave_[stars] = static_cast<int>(wave.size()) - 1;  // what follows a peak
            return "peak";
        }
    }
    if (level == kitchen.last) return "finale";

    const std::string& mood = wave[static_cast<size_t>(onWave_[stars]++) % wave.size()];
    const auto isHard = [&](int soon) {
        const Goal* goal = common_.NewGoalAt(soon);
        return soon == kitchen.last || (stars == 1 && goal && goal->Rules() == 2);
    };
    const bool isHardSoon = isHard(level + 1) || isHard(level + 2);
    return common_.moods.at(mood).isHard && isHardSoon ? "steady" : mood;
}

// Of the goals that fit the mood, the one that has waited longest. For more stars, the evening keeps what it counts and
// how it ends; only the rules change.
int Calendar::GoalOf(const Evening& evening, const Evening* oneStar) {
    const auto familyOf = [&](int goal) {
        return std::pair(common_.goals.at(goal).countsCoins, common_.goals.at(goal).isTimed);
    };
    const int known = oneStar ? std::max(evening.level, kLevelOfReplays) : evening.level;
    const int rules = common_.moods.at(evening.mood).rules;
    std::map<int, int>& lastAsked = lastAsked_[evening.stars];

    std::vector<std::tuple<int, bool, int, int>> waiting;
    for (const auto& [number, goal] : common_.goals) {
        if (!oneStar && goal.from == evening.level) return number;
        if (goal.from > known) continue;
        if (oneStar && familyOf(number) != familyOf(oneStar->goal)) continue;
        const bool isLikeYesterday = !oneStar && yesterday_ != 0 && familyOf(number) == familyOf(yesterday_);
        waiting.emplace_back(std::abs(goal.Rules() - rules), isLikeYesterday, lastAsked[number], number);
    }
    if (waiting.empty()) throw std::runtime_error(fmt::format("level {}: no goal is known yet", evening.level));
    return std::get<3>(*std::min_element(waiting.begin(), waiting.end()));
}

void Calendar::SetArrivals(Evening& evening, const Kitchen& kitchen, const HousePlans& house, MenuWriter& menus) {
    const Mood& mood = common_.moods.at(evening.mood);
    const StarClass& stars = common_.classes.at(evening.stars);
    const double way = kitchen.WayTo(evening.level);
    const double career = static_cast<double>(evening.level - 1) / (kLevels - 1);

    const HousePlans::Step& step = house.StepAt(evening.level);
    const HousePlans::Wish* wish = house.WishFor(evening.level);
    evening.numbers = step.menu;
    const MenuWriter::Evening wanted{.menu = step.menu,
                                     .dishes = house.dishes.At(way),
                                     .isLesson = evening.stars == 1 && step.level == evening.level && step.isNews,
                                     .order = wish ? wish->order : 0};
    const std::map<int, double> kinds = menus.Choose(wanted);

    const Player player{.tap = stars.tap.At(career), .shopper = &shopper_};
    const Customer rehearsal = Average(kitchen, menus.Write(wanted, kinds, 100), player);
    const double pressure = house.pressure.At(std::lerp(stars.begins, 1.0, way)) * mood.pressure * stars.pressure;
    const double gap = rehearsal.Gap(pressure);
    evening.gap = std::round(std::clamp(gap, kShortestGap, kLongestGap) * 10) / 10;
    evening.seconds = Round(house.seconds.At(std::lerp(stars.lasts, 1.0, way)) / 5) * 5;
    evening.customers = Round(evening.seconds / evening.gap);
    evening.menu = menus.Write(wanted, kinds, evening.customers);
    SetTarget(evening, Average(kitchen, evening.menu, player), house.patience.At(way));
    evening.plannedPatience = evening.patience;
    if (const auto played = house.played.find({evening.level, evening.stars}); played != house.played.end()) {
        const bool countsCoins = common_.goals.at(evening.goal).countsCoins;
        evening.target = std::min(played->second.target, countsCoins ? evening.earns : evening.customers - 1);
        evening.patience = played->second.patience;
    }
}

void Calendar::SetTarget(Evening& evening, const Customer& customer, double patience) {
    const Mood& mood = common_.moods.at(evening.mood);
    const StarClass& stars = common_.classes.at(evening.stars);
    const Goal& goal = common_.goals.at(evening.goal);

    // With four at the counter, the last one waits for all the others.
    const double fair = 4 * customer.work + customer.cooking;
    evening.patience =
        static_cast<int>(std::ceil(std::max(std::max(patience, fair) * stars.patience, kShortestPatience)));
    evening.bar = goal.countsCoins ? 100 : mood.bar;

    // Nobody is faster than two hands, and they don't keep that up all evening. Some customers leave then, unless every
    // dish gives them new patience, as it does where coins are counted.
    const double pace = std::max(evening.gap, customer.Gap(0.95));
    const double kept = goal.countsCoins ? 1 : 0.7 + 0.3 * evening.gap / pace;
    // The last customers before closing time are not served any more.
    const double tooLate = customer.work + customer.cooking + 3;
    const double served =
        goal.isTimed ? std::floor((evening.seconds - tooLate) / pace) + 1 : std::round(evening.customers * kept);
    // Combos pay only where coins count; elsewhere every customer leaves ten coins more.
    const double extra = goal.countsCoins ? customer.dishes * ComboCoins(evening.gap / customer.dishes) : 10;
    evening.earns = static_cast<int>(served * (customer.coins + extra));

    const double asks = std::min(mood.asks * stars.asks, 1.0);
    evening.target =
        goal.countsCoins ? RoundCoins(evening.earns * asks) : std::min(Round(served * asks), evening.customers - 1);
}
