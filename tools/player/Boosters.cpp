/*
 * Compares the share of evenings won without and with a booster, for each kind and star class.
 * EveningsFor picks the levels where the booster suits the goal, and PercentWon plays that same
 * list twice, so that the booster is the one thing that differs between the two numbers.
 */
#include "Boosters.h"

#include <fmt/format.h>

#include "Crowd.h"
#include "Report.h"
#include "core/state/GoalTypes.h"
#include "core/storage/GameDatabase.h"
#include "core/wallet/LevelStars.h"

namespace {
constexpr int kAllBoostersKnown = 20, kEveryFewLevels = 4;

// A player doesn't take a booster along where it would be of no use.
bool Suits(Booster booster, const GoalType& goal) {
    if (booster == Booster::DoubleCoins) return goal.target == GameSupport::COIN;
    return booster != Booster::NoBurning || goal.Has(GameSupport::NO_BURN);
}

const GoalType* GoalOf(int level, int stars) {
    // The restaurant's table is part of the query's text, since SQL can't bind a table name as a
    // parameter.
    const std::string goals =
        fmt::format("SELECT Goal FROM GamePlay{} WHERE LEVEL = ? AND Class = ?", RestaurantOfLevel(level).levels);
    const std::optional<Row> evening = ConnectDB().Find(goals, level, stars);
    return evening ? GoalTypes::Of(evening->Int("Goal")) : nullptr;
}

std::vector<Plan> EveningsFor(Booster booster, Plan like, int seeds) {
    std::vector<Plan> plans;
    // Goes through levels 20, 24, 28 and so on. A level without a goal for this class, or with one
    // that the booster doesn't suit, adds no plans.
    for (like.level = kAllBoostersKnown; like.level <= Restaurants.back().lastLevel; like.level += kEveryFewLevels) {
        const GoalType* goal = GoalOf(like.level, like.stars);
        if (!goal || !Suits(booster, *goal)) continue;
        for (int i = 0; i < seeds; ++i) {
            plans.push_back(like);
            plans.back().seed += static_cast<std::uint64_t>(i);
        }
    }
    return plans;
}

int PercentWon(std::vector<Plan> plans, std::optional<Booster> booster) {
    for (Plan& plan : plans) plan.booster = booster;
    return Score(PlayAll(plans)).Percent();
}
}  // namespace

std::string TellBoosters(const Plan& like, int seeds) {
    std::string text = fmt::format("Percent won by {} players, without and with\n{:<36}{:>12}{:>14}{:>14}\n",
                                   like.skill->name, "", "one star", "two stars", "three stars");
    for (const BoosterRow& row : Boosters) {
        text += fmt::format("{:<36}", row.picture);
        for (Plan plan = like; plan.stars <= LevelStars::kMost; ++plan.stars) {
            // The list depends on the booster, so the share without one is played anew in each
            // row.
            const std::vector<Plan> evenings = EveningsFor(row.id, plan, seeds);
            text += fmt::format("{:>6} -> {:<4}", PercentWon(evenings, {}), PercentWon(evenings, row.id));
        }
        text += "\n";
    }
    return text;
}
