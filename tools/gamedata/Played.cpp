/*
 * Decides for each evening whether the result of playing it still holds, and settles its final
 * target. SetAsPlayed goes through the evenings once: IsAsPlayed accepts or refuses the stored
 * result, a target set by hand replaces whatever is there, HighestGoal caps that, and NeverLower
 * fits the Growing table to the outcome. The order matters, as each step works on the target that
 * the one before it left. Evenings change in place and Growing rows in the database; the returned
 * lines are only messages.
 */
#include "Played.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

#include <algorithm>

#include "Room.h"

namespace {

// The highest goal that is fair. A goal that takes every guest would be a rule that the level doesn't show.
int HighestGoal(const Evening& evening, const Goal& goal) {
    const int everything = goal.countsCoins ? evening.earns : evening.customers;
    // Against the clock, one guest or coin less than everything is room enough. Otherwise 20
    // guests at two stars give 20 * 90 / 100 = 18.
    const int most = goal.isTimed
                         ? everything - 1
                         : LeavingRoom(everything, evening.stars, evening.isHard, goal.nobodyLeaves, goal.countsCoins);
    // Coins are rounded down, never up, so that the cap still holds: 393 becomes 390.
    return goal.countsCoins ? most / 10 * 10 : most;
}

// The menus for a player who comes for another star while the street still grows, by the level that comes next. Only
// the diner is always finished by then.
std::map<int, std::string> MenusWhileGrowing(const Evening& evening, const Kitchen& kitchen, const HousePlans& house) {
    std::map<int, std::string> menus;
    if (evening.stars == 1 || kitchen.first == 1) return menus;
    // The evening's own level gives the first entry, later levels only where a step begins: from
    // level 12 with a step at 15, the keys are 13 and 16. An evening at the last level gets none.
    for (int today = evening.level; today < kitchen.last; ++today) {
        const HousePlans::Step& step = house.StepAt(today);
        if (today == evening.level || step.level == today) menus[today + 1] = kitchen.TextOf(step.menu);
    }
    return menus;
}

// Targets aren't compared, so a different one alone doesn't make a result stale. A later step's
// menu can, through the menus of the growing street.
bool IsAsPlayed(const Evening& evening, const Kitchen& kitchen, const HousePlans& house) {
    const auto found = house.played.find({evening.level, evening.stars});
    if (found == house.played.end()) return false;
    const HousePlans::Played& then = found->second;
    return then.goal == evening.goal && then.mood == evening.mood && then.menu == kitchen.TextOf(evening.numbers) &&
           then.growing == MenusWhileGrowing(evening, kitchen, house);
}

// While the street grows, the goal never falls from one level to the next, nor once the street is finished.
void NeverLower(SQLite::Database& database, const Evening& evening) {
    // Each row takes the lowest target from its own Since on, capped by the evening's: 300, 280,
    // 320 under a cap of 310 become 280, 280, 310.
    SQLite::Statement lower(
        database,
        "UPDATE Growing SET Target = MIN(?3, (SELECT MIN(Target) FROM Growing AS later WHERE "
        "Level = ?1 AND Class = ?2 AND later.Since >= Growing.Since)) WHERE Level = ?1 AND Class = ?2");
    lower.bind(1, evening.level);
    lower.bind(2, evening.stars);
    lower.bind(3, evening.target);
    lower.exec();
}

// "34, 36 to 40"
std::string ListOf(const std::vector<int>& levels) {
    // Only neighbours that rise by one are joined, so levels have to come in ascending order and
    // without duplicates.
    std::string list;
    for (auto first = levels.begin(); first != levels.end();) {
        auto last = first;
        while (std::next(last) != levels.end() && *std::next(last) == *last + 1) ++last;
        list += fmt::format("{}{}", list.empty() ? "" : ", ", *first);
        if (last != first) list += fmt::format(" to {}", *last);
        first = std::next(last);
    }
    return list;
}

}  // namespace

std::vector<std::string> SetAsPlayed(SQLite::Database& database, const Kitchen& kitchen,
                                     std::vector<Evening>& evenings) {
    const HousePlans house(database, kitchen.name);
    const std::map<int, Goal> goals = ReadGoals(database);
    std::vector<std::string> warnings;
    std::map<int, std::vector<int>> changed;  // levels, by star class
    for (Evening& evening : evenings) {
        if (IsAsPlayed(evening, kitchen, house)) {
            const HousePlans::Played& played = house.played.at({evening.level, evening.stars});
            evening.target = played.target;
            evening.patience = played.patience;
        } else {
            changed[evening.stars].push_back(evening.level);
            // These rows belong to the refused result. If they stayed, NeverLower would adjust
            // them as if they still held.
            SQLite::Statement forget(database, "DELETE FROM Growing WHERE Level = ? AND Class = ?");
            forget.bind(1, evening.level);
            forget.bind(2, evening.stars);
            forget.exec();
        }
        if (const auto settled = house.settled.find({evening.level, evening.stars}); settled != house.settled.end()) {
            const auto [goal, target] = settled->second;
            // A target means nothing under another goal, as 30 guests aren't 30 coins, so a
            // mismatch only warns.
            if (goal == evening.goal) evening.target = target;
            else
                warnings.push_back(fmt::format(
                    "kitchens/{}.txt: [SettledGoals] has a target for goal {} at level {}, which asks for goal {} now. "
                    "Set it anew, or take the line away",
                    kitchen.name, goal, evening.level, evening.goal));
        }
        // The cap holds for targets set by hand, too.
        evening.target = std::min(evening.target, HighestGoal(evening, goals.at(evening.goal)));
        NeverLower(database, evening);
    }
    if (changed.empty()) return warnings;
    std::vector<std::string> which;
    for (const auto& [stars, levels] : changed)
        which.push_back(fmt::format("{} star{}: {}", stars, stars == 1 ? "" : "s", ListOf(levels)));
    warnings.push_back(fmt::format(
        "played/{0}.txt: these evenings were played for another goal, mood or menu, or never. What was found then is "
        "refused, and they are only sketched until you play them: player --restaurant {0} --tune --seeds 40\n    {1}",
        kitchen.name, fmt::join(which, "\n    ")));
    return warnings;
}
