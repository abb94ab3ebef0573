#include "Tuning.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>

#include "Crowd.h"
#include "core/storage/GameDatabase.h"

namespace {
constexpr int kRounds = 6;
constexpr int kRehearsal = 8;          // evenings that show whether guests leave too soon
constexpr std::uint64_t kSeed = 5000;  // far from those by which the result is checked
constexpr int kLongestPatience = 90;
constexpr int kMayBeHarder = 6, kLeastOfUsual = 75;  // percent

struct Level {
    Plan plan;
    int earns;
    int customers;
    bool isGentle;  // something is met for the first time
    std::vector<Outcome> played{};
};

void Play(const std::vector<Level*>& levels, int times) {
    std::vector<Plan> plans;
    for (Level* level : levels)
        for (int i = 0; i < times; ++i, ++level->plan.seed) plans.push_back(level->plan);
    const std::vector<Outcome> outcomes = PlayAll(plans);
    for (std::size_t i = 0; i < outcomes.size(); ++i) levels[i / times]->played.push_back(outcomes[i]);
}

// A broken rule may be the reason for half of the lost evenings, no more: the goal should matter, too. One such
// evening is no more than bad luck.
bool LosesGuestsTooOften(const Level& level) {
    const auto left = std::ranges::count(level.played, Outcome::SomebodyLeft, &Outcome::end);
    return left > 1 && 200 * left > (100 - MeantToBeWon(level.plan.stars)) * std::ssize(level.played) &&
           level.plan.patience < kLongestPatience;
}

int GoalFor(const Level& level) {
    std::vector<int> reached;
    for (const Outcome& outcome : level.played) reached.push_back(outcome.reached);
    std::ranges::sort(reached, std::greater());
    const auto winners =
        static_cast<std::size_t>(std::lround(MeantToBeWon(level.plan.stars) * std::ssize(reached) / 100.0));
    // A few evenings that a broken rule has cut short must not make the goal a trifle.
    const int last = std::max(reached[std::clamp<std::size_t>(winners, 1, reached.size()) - 1],
                              reached[reached.size() / 2] * kLeastOfUsual / 100);
    const int goal = level.isGentle ? last * 85 / 100 : last;
    const bool countsCoins = level.played.front().countsCoins;
    // To ask for every guest would be a rule that the level doesn't show.
    const int most = countsCoins ? level.earns : level.customers - 1;
    // Nobody wants to earn 1,237 coins.
    const int step = !countsCoins ? 1 : goal < 500 ? 5 : 10;
    const int round = std::max(std::min(goal, most) / step * step, step);

    // Many evenings end at nearly the same number, and rounding down lets all of them win: one step more may be nearer.
    const auto tooEasyBy = [&](int asked) {
        const auto won = std::ranges::count_if(reached, [asked](int one) { return one >= asked; });
        return 100 * won / std::ssize(reached) - MeantToBeWon(level.plan.stars);
    };
    const bool isNearer = -tooEasyBy(round + step) < std::min<std::ptrdiff_t>(tooEasyBy(round), kMayBeHarder);
    return !level.isGentle && round + step <= most && isNearer ? round + step : round;
}
// What the evenings were played with, so that a later change is noticed.
std::string CurvesOf(const Restaurant& restaurant) {
    const std::vector<Row> curves =
        ConnectDB().All("SELECT Curves.* FROM Curves JOIN Restaurants USING (Restaurant) WHERE Id = ? ORDER BY Evening",
                        int{restaurant.id});
    std::string text = "[PlayedCurves, not shipped, a column a line]\nEvening   first  last\n";
    for (const char* curve : {"Pressure", "Seconds", "Patience", "Dishes"})
        text += fmt::format("{:<10}{:<7g}{:g}\n", curve, curves.at(0).Real(curve), curves.at(1).Real(curve));
    return text;
}
}  // namespace

std::string Tune(const Restaurant& restaurant, int seeds) {
    std::vector<Level> levels;
    const std::string all = fmt::format(
        "SELECT Level, Class, PlannedPatience, Earns, Customers, Mood FROM GamePlay{} ORDER BY Class, Level",
        restaurant.levels);
    for (const Row& row : ConnectDB().All(all)) {
        const Plan plan{.level = row.Int(0), .stars = row.Int(1), .seed = kSeed, .patience = row.Int(2)};
        levels.push_back({plan, row.Int(3), row.Int(4), row.Text(5) == "opening" || row.Text(5) == "lesson"});
    }

    std::vector<Level*> everyone;
    for (Level& level : levels) everyone.push_back(&level);
    std::vector<Level*> doubtful = everyone;
    for (int round = 1; !doubtful.empty(); ++round) {
        Play(doubtful, kRehearsal);
        std::erase_if(doubtful,
                      [round](const Level* level) { return round == kRounds || !LosesGuestsTooOften(*level); });
        for (Level* level : doubtful) {
            level->plan.patience = std::min(level->plan.patience * 115 / 100 + 1, kLongestPatience);
            level->played.clear();
        }
    }
    if (seeds > kRehearsal) Play(everyone, seeds - kRehearsal);

    std::string page = fmt::format(
        "# Written by: player --restaurant {} --tune --seeds {}\n\n# The curves as they were.\n{}\n"
        "[Played, not shipped]\nLevel  Class  Target  Patience\n",
        restaurant.place, seeds, CurvesOf(restaurant));
    for (const Level& level : levels)
        page +=
            fmt::format("{:<7}{:<7}{:<8}{}\n", level.plan.level, level.plan.stars, GoalFor(level), level.plan.patience);
    return page;
}
