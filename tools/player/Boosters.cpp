#include "Boosters.h"

#include <fmt/format.h>

#include "Crowd.h"
#include "Report.h"
#include "core/rules/GoalTypes.h"
#include "core/storage/GameDatabase.h"
#include "core/wallet/LevelStars.h"

namespace {
constexpr int kAllBoostersKnown = 20, kEveryFewLevels = 4;

// Where it would be of no use, nobody takes it along.
bool Suits(KindBoost kind, const GoalType& goal) {
    if (kind == KindBoost::Boost2) return goal.target == GameSupport::COIN;
    return kind != KindBoost::Boost1 || goal.Has(GameSupport::NO_BURN);
}

const GoalType* GoalOf(int level, int stars) {
    const std::string goals =
        fmt::format("SELECT Goal FROM GamePlay{} WHERE LEVEL = ? AND Class = ?", RestaurantOfLevel(level).levels);
    const std::optional<Row> evening = ConnectDB().Find(goals, level, stars);
    return evening ? GoalTypes::Of(evening->Int("Goal")) : nullptr;
}

std::vector<Plan> EveningsFor(KindBoost kind, Plan like, int seeds) {
    std::vector<Plan> plans;
    for (like.level = kAllBoostersKnown; like.level <= Restaurants.back().lastLevel; like.level += kEveryFewLevels) {
        const GoalType* goal = GoalOf(like.level, like.stars);
        if (!goal || !Suits(kind, *goal)) continue;
        for (int i = 0; i < seeds; ++i) {
            plans.push_back(like);
            plans.back().seed += static_cast<std::uint64_t>(i);
        }
    }
    return plans;
}

int PercentWon(std::vector<Plan> plans, KindBoost booster) {
    for (Plan& plan : plans) plan.booster = booster;
    return Score(PlayAll(plans)).Percent();
}
}  // namespace

std::string TellBoosters(const Plan& like, int seeds) {
    constexpr std::pair<KindBoost, const char*> kKinds[] = {{KindBoost::Boost2, "double coins, where coins count"},
                                                            {KindBoost::Boost1, "no burning, where nothing may burn"},
                                                            {KindBoost::Boost3, "fast cooking"},
                                                            {KindBoost::BoostIce, "a happy hour"},
                                                            {KindBoost::BoostCake, "a lollipop"},
                                                            {KindBoost::BoostServeFast, "groceries"}};
    std::string text = fmt::format("Percent won by {} players, without and with\n{:<36}{:>12}{:>14}{:>14}\n",
                                   like.skill->name, "", "one star", "two stars", "three stars");
    for (const auto& [kind, name] : kKinds) {
        text += fmt::format("{:<36}", name);
        for (Plan plan = like; plan.stars <= LevelStars::kMost; ++plan.stars) {
            const std::vector<Plan> evenings = EveningsFor(kind, plan, seeds);
            text += fmt::format("{:>6} -> {:<4}", PercentWon(evenings, KindBoost::None), PercentWon(evenings, kind));
        }
        text += "\n";
    }
    return text;
}
