#include "Tuning.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <optional>

#include "Crowd.h"
#include "PlayedPage.h"
#include "Room.h"
#include "core/state/GoalTypes.h"
#include "core/storage/GameDatabase.h"
#include "core/wallet/LevelStars.h"

namespace {
constexpr std::array kOneStar = {Aim{.skill = &kSkills.back(), .wins = 90}, Aim{.skill = &kSkills[1], .wins = 95}};
constexpr std::array kFeast = {Aim{.skill = &kSkills.back(), .wins = 95}, Aim{.skill = &kSkills[1], .wins = 95}};
// Even a hot level's first star is needed to go on. So slow players can win it without a booster, too, if they try
// again.
constexpr std::array kHotStar = {Aim{.skill = &kSkills.back(), .wins = 65}, Aim{.skill = &kSkills[1], .wins = 83},
                                 Aim{.skill = &kSkills.back(), .wins = 75, .isHelped = true}};
// Such an evening ends with the first guest who leaves: the rule is hard, so the goal isn't.
constexpr std::array kNobodyLeaves = {Aim{.skill = &kSkills.back(), .wins = 85}, Aim{.skill = &kSkills[1], .wins = 95}};
constexpr std::array kTwoStars = {Aim{.skill = &kSkills[1], .wins = 80},
                                  Aim{.skill = &kSkills.back(), .wins = 50, .isHelped = true}};
constexpr std::array kThreeStars = {Aim{.skill = &kSkills[1], .wins = 65}};

constexpr int kNoLimit = 1000000;
constexpr int kRounds = 5;
constexpr int kRehearsal = 8;          // evenings that show whether guests leave too soon
constexpr std::uint64_t kSeed = 5000;  // far from those by which the result is checked
constexpr int kShortestPatience = 15, kLongestPatience = 90;
constexpr int kMayBeHarder = 6, kLeastOfUsual = 75;   // percent
constexpr int kFirstSteps = 5;                        // the player's first levels
constexpr int kFewGuests = 2, kManyGuests = 5;        // still to come when average hands reach a first star's goal
constexpr int kMayGiveUp = 15, kMayGiveUpIfHot = 30;  // percent of the guests

// All who play a level in the same way.
struct Crowd {
    const Skill* skill;
    bool isHelped;
    Upgrades upgrades = Upgrades::Own;
    std::vector<Outcome> played{};

    bool Suits(const Aim& aim) const { return skill == aim.skill && isHelped == aim.isHelped; }
};

struct Level {
    int level;
    int stars;
    int next;  // level on the map; 0: the street is finished
    int patience;
    int everything;  // that can be earned, or all guests
    std::string is;  // what its line tells of the evening: goal, mood and menu
    bool isTimed;
    bool countsCoins;
    bool nobodyLeaves;
    bool isHard;
    bool isFeast;  // serving everybody wins it, without any combo
    std::uint64_t seed = kSeed;
    std::vector<Crowd> crowds{};

    // The highest goal that is fair. A goal that takes every guest would be a rule that the level doesn't show.
    int HighestGoal(int forStars) const {
        return isTimed ? everything - 1 : LeavingRoom(everything, forStars, isHard, nobodyLeaves, countsCoins);
    }
    std::span<const Aim> Aims() const {
        if (isFeast) return kFeast;
        return stars == 1 && nobodyLeaves ? std::span<const Aim>(kNobodyLeaves) : AimsOf(stars, isHard);
    }
};

// A few hundred evenings at a time, so that one sees on the terminal that it goes on.
std::vector<Outcome> PlayAloud(std::span<const Plan> plans, std::string_view what) {
    constexpr std::size_t kAtATime = 400;
    std::vector<Outcome> outcomes;
    for (std::size_t done = 0; done < plans.size(); done = outcomes.size()) {
        fmt::print(stderr, "{}: {} of {} evenings\n", what, done, plans.size());
        std::ranges::copy(PlayAll(plans.subspan(done, std::min(kAtATime, plans.size() - done))),
                          std::back_inserter(outcomes));
    }
    return outcomes;
}

void Play(const std::vector<Level*>& levels, int times, std::string_view what) {
    std::vector<Plan> plans;
    std::vector<Crowd*> whose;
    for (Level* level : levels) {
        for (Crowd& crowd : level->crowds)
            for (int i = 0; i < times; ++i) {
                plans.push_back({.level = level->level,
                                 .stars = level->stars,
                                 .next = level->next,
                                 .skill = crowd.skill,
                                 .upgrades = crowd.upgrades,
                                 .seed = level->seed + static_cast<std::uint64_t>(i),
                                 .isHelped = crowd.isHelped,
                                 .patience = level->patience});
                whose.push_back(&crowd);
            }
        level->seed += static_cast<std::uint64_t>(times);
    }
    const std::vector<Outcome> outcomes = PlayAloud(plans, what);
    for (std::size_t i = 0; i < outcomes.size(); ++i) whose[i]->played.push_back(outcomes[i]);
}

// A broken rule may be the reason for half of the lost evenings, no more: the goal should matter, too. One such
// evening is no more than bad luck.
bool LosesGuestsTooOften(const Crowd& crowd, const Aim& aim) {
    const auto left = std::ranges::count(crowd.played, Outcome::SomebodyLeft, &Outcome::end);
    return left > 1 && 200 * left > (100 - aim.wins) * std::ssize(crowd.played);
}

// A guest who leaves before the order is complete has cost work for nothing.
bool LosesTooManyGuests(const Crowd& crowd, int mayGiveUp) {
    int served = 0, lost = 0;
    for (const Outcome& evening : crowd.played) {
        served += evening.served;
        lost += evening.lost;
    }
    return 100 * lost > mayGiveUp * (served + lost);
}

const Crowd* CrowdFor(const Level& level, const Aim& aim) {
    const auto found = std::ranges::find_if(level.crowds, [&aim](const Crowd& crowd) { return crowd.Suits(aim); });
    return found == level.crowds.end() ? nullptr : &*found;
}

// Whether too many guests leave because they are impatient. Only third stars are for players who can bear some of that.
bool IsTooHasty(const Level& level) {
    const int mayGiveUp = level.stars == 1 && level.isHard ? kMayGiveUpIfHot : kMayGiveUp;
    return level.patience < kLongestPatience && std::ranges::any_of(level.Aims(), [&](const Aim& aim) {
               const Crowd& crowd = *CrowdFor(level, aim);
               return LosesGuestsTooOften(crowd, aim) ||
                      (level.stars < LevelStars::kMost && LosesTooManyGuests(crowd, mayGiveUp));
           });
}

// Whether the guests are too patient. A goal that leaves room is reached by all who serve nearly everybody, so it must
// be hard to serve them.
bool IsTooCalm(const Level& level) {
    return (level.stars > 1 || level.isHard) && !level.isTimed && level.patience > kShortestPatience &&
           std::ranges::all_of(level.Aims(), [&level](const Aim& aim) {
               const Crowd& crowd = *CrowdFor(level, aim);
               const auto won = std::ranges::count_if(crowd.played, [&level](const Outcome& evening) {
                   return evening.end == Outcome::Won && evening.reached >= level.HighestGoal(level.stars);
               });
               return 100 * won > (aim.wins + kMayBeHarder) * std::ssize(crowd.played);
           });
}

// What the evenings have reached, the best first. Those that a broken rule has cut short don't count, unless nobody
// gets any further.
std::vector<int> ReachedBy(const Crowd& crowd, bool withCombos) {
    std::vector<int> reached;
    const bool isRuleTooHard = std::ranges::count(crowd.played, Outcome::Won, &Outcome::end) == 0;
    for (const Outcome& outcome : crowd.played)
        if (outcome.end == Outcome::Won || isRuleTooHard)
            reached.push_back(outcome.reached - (withCombos ? 0 : outcome.combos));
    std::ranges::sort(reached, std::greater());
    return reached;
}

// Goals are round numbers: 1,240 coins, and not 1,237.
int StepOf(int goal, bool countsCoins) { return !countsCoins ? 1 : goal < 500 ? 5 : 10; }
int Round(int goal, bool countsCoins) {
    const int step = StepOf(goal, countsCoins);
    return std::max(goal / step * step, step);
}

int GoalFor(const Level& level, const Crowd& crowd, int wins, int most) {
    const bool countsCoins = crowd.played.front().countsCoins;
    const std::vector<int> reached = ReachedBy(crowd, !countsCoins || !level.isFeast);
    const auto evenings = std::ssize(crowd.played);
    const auto winners = static_cast<std::size_t>(std::lround(wins * evenings / 100.0));
    // Where rules are broken often, the worst of the others must not make the goal a trifle.
    const int goal = std::max(reached[std::clamp<std::size_t>(winners, 1, reached.size()) - 1],
                              reached[reached.size() / 2] * kLeastOfUsual / 100);
    const int step = StepOf(goal, countsCoins);
    const int round = Round(std::min(goal, most), countsCoins);

    // Many evenings end at nearly the same number, and rounding down lets all of them win: one step more may be nearer.
    const auto tooEasyBy = [&](int asked) {
        const auto won = std::ranges::count_if(reached, [asked](int one) { return one >= asked; });
        return 100 * won / evenings - wins;
    };
    const bool isNearer = -tooEasyBy(round + step) < std::min<std::ptrdiff_t>(tooEasyBy(round), kMayBeHarder);
    return round + step <= most && isNearer ? round + step : round;
}

// What average players have reached when so many guests are still to be served.
int ReachedBefore(const Level& level, int lastGuests) {
    const Crowd& average = *CrowdFor(level, level.Aims().back());
    const std::vector<int> reached = ReachedBy(average, true);
    const Outcome& whole = std::ranges::max(average.played, {}, &Outcome::served);  // no broken rule has cut it short
    const int guests = whole.served + whole.lost;
    return reached[reached.size() / 2] * (guests - lastGuests) / guests;
}

// Whether the goal should be open until the last guests come. They decide a first star for average players, while slow
// ones have some room left. This isn't for hot levels, which are hard anyway, nor for evenings that end with the clock.
bool IsForLastGuests(const Level& level) { return level.stars == 1 && !level.isHard && !level.isTimed; }

// The goal that suits everybody who plays for so many stars.
int GoalFor(const Level& level, int stars) {
    int most = level.HighestGoal(stars);
    if (IsForLastGuests(level)) most = std::min(most, ReachedBefore(level, kFewGuests));
    std::optional<int> goal;
    for (const Aim& aim : level.Aims())
        if (const Crowd* crowd = CrowdFor(level, aim))
            goal = std::min(goal.value_or(kNoLimit), GoalFor(level, *crowd, aim.wins, most));
    return goal.value_or(0);
}

// Whether the goal is reached too early. More patient guests let slow players serve more, so that more can be asked
// for.
bool IsDecidedEarly(const Level& level) {
    return IsForLastGuests(level) && !level.isFeast && level.patience < kLongestPatience &&
           GoalFor(level, level.stars) <
               Round(std::min(ReachedBefore(level, kManyGuests), level.HighestGoal(1)), level.countsCoins);
}

void SetPatience(Level& level, int patience) {
    level.patience = std::clamp(patience, kShortestPatience, kLongestPatience);
    for (Crowd& crowd : level.crowds) crowd.played.clear();
}

void CalmDown(std::vector<Level*> levels) {
    for (int round = 1; round < kRounds; ++round) {
        std::erase_if(levels, [](const Level* level) { return !IsTooHasty(*level) && !IsDecidedEarly(*level); });
        for (Level* level : levels) SetPatience(*level, level->patience * 125 / 100 + 1);
        Play(levels, kRehearsal, fmt::format("Calmer guests, round {} of at most {}", round, kRounds - 1));
    }
}

// Lets the guests come faster, until somebody would leave too soon.
void Hurry(std::vector<Level*> levels) {
    for (int round = 1; round <= kRounds; ++round) {
        std::erase_if(levels, [](const Level* level) { return !IsTooCalm(*level); });
        std::vector<Level> before;
        for (Level* level : levels) {
            before.push_back(*level);
            SetPatience(*level, level->patience * 85 / 100);
        }
        Play(levels, kRehearsal, fmt::format("Guests in a hurry, round {} of at most {}", round, kRounds));
        std::vector<Level*> hurried;
        for (std::size_t i = 0; i < levels.size(); ++i) {
            if (IsTooHasty(*levels[i])) *levels[i] = before[i];
            else hurried.push_back(levels[i]);
        }
        levels = hurried;
    }
}

std::vector<Level> LevelsOf(const Restaurant& restaurant, int onlyLevel, int onlyStars) {
    std::vector<Level> levels;
    const std::string all = fmt::format(
        "SELECT Level, Class, PlannedPatience, Earns, Customers, Mood, Goal, Menu, Hard "
        "FROM GamePlay{} ORDER BY Class, Level",
        restaurant.levels);
    for (const Row& row : ConnectDB().All(all)) {
        if (onlyLevel != 0 && onlyLevel != row.Int(0)) continue;
        if (onlyStars != 0 && onlyStars != row.Int(1)) continue;
        const std::string mood = row.Text(5);
        const GoalType& goal = *GoalTypes::Of(row.Int(6));
        Level& level =
            levels.emplace_back(Level{.level = row.Int(0),
                                      .stars = row.Int(1),
                                      .next = 0,
                                      .patience = row.Int(2),
                                      .everything = row.Int(goal.target == GameSupport::COIN ? 3 : 4),
                                      .is = fmt::format("{:<6}{:<12}{}", row.Int(6), mood, row.Text(7)),
                                      .isTimed = goal.limit == GameSupport::TIME_LIMIT,
                                      .countsCoins = goal.target == GameSupport::COIN,
                                      .nobodyLeaves = goal.Has(GameSupport::NO_CUSTOMER_LEAVE),
                                      .isHard = row.Int(8) == 1,
                                      .isFeast = mood == "opening" || (row.Int(0) <= kFirstSteps && row.Int(1) == 1)});
        // In a kitchen that has just opened the player owns no upgrades.
        const Upgrades upgrades = mood == "opening" ? Upgrades::None : Upgrades::Own;
        for (const Aim& aim : level.Aims()) level.crowds.push_back({aim.skill, aim.isHelped, upgrades});
    }
    return levels;
}

// A player who comes for more stars before the street is finished has a kitchen that still grows: the day after the
// first one, and whenever something is new on the menu. Only the diner is always finished by then.
void AddWhileGrowing(Level level, const Restaurant& restaurant, std::vector<Level>& growing) {
    if (level.stars == 1 || restaurant.id == Restaurants.front().id) return;
    const std::string days = fmt::format(
        "SELECT LEVEL + 1, Menu FROM GamePlay{0} AS today WHERE Class = 1 AND LEVEL BETWEEN ?1 AND ?2 AND "
        "(LEVEL = ?1 OR Menu <> (SELECT Menu FROM GamePlay{0} AS yesterday "
        "WHERE Class = 1 AND yesterday.LEVEL = today.LEVEL - 1)) ORDER BY LEVEL",
        restaurant.levels);
    for (const Row& day : ConnectDB().All(days, level.level, restaurant.lastLevel - 1)) {
        level.next = day.Int(0);
        level.is = day.Text(1);
        growing.push_back(level);
    }
}

// What the evenings were played with, so that a later change is noticed.
std::string CurvesOf(const Restaurant& restaurant) {
    const std::vector<Row> curves =
        ConnectDB().All("SELECT Curves.* FROM Curves JOIN Restaurants USING (Restaurant) WHERE Id = ? ORDER BY Evening",
                        int{restaurant.id});
    std::string text = "[PlayedCurves, not shipped, a column a line]\nEvening   first  last\n";
    for (const char* curve : {"Pressure", "Seconds", "Patience", "Dishes", "Spread"})
        text += fmt::format("{:<10}{:<7g}{:g}\n", curve, curves.at(0).Real(curve), curves.at(1).Real(curve));
    return text;
}
}  // namespace

std::span<const Aim> AimsOf(int stars, bool isHard) {
    if (stars == 1) return isHard ? std::span<const Aim>(kHotStar) : kOneStar;
    if (stars == 2) return kTwoStars;
    return kThreeStars;
}

bool Tune(const Restaurant& restaurant, int seeds, int onlyLevel, int onlyStars) {
    std::vector<Level> levels = LevelsOf(restaurant, onlyLevel, onlyStars), growing;
    for (const Level& level : levels) AddWhileGrowing(level, restaurant, growing);
    levels.insert(levels.end(), growing.begin(), growing.end());
    std::vector<Level*> everyone, whole;
    for (Level& level : levels) {
        everyone.push_back(&level);
        if (level.next == 0) whole.push_back(&level);
    }
    Play(everyone, kRehearsal, "A first look");
    CalmDown(everyone);
    Hurry(everyone);
    // Few come for more stars before the street is finished.
    const int together = std::max(seeds / 2, kRehearsal);
    if (together > kRehearsal) Play(everyone, together - kRehearsal, "The goals");
    if (seeds > together) Play(whole, seeds - together, "The goals, once more");

    PlayedPage page = PlayedPage::Of(restaurant);
    const auto isPlayed = [onlyLevel, onlyStars](const auto& line) {
        const auto [stars, level, next] = line.first;
        return (onlyLevel == 0 || level == onlyLevel) && (onlyStars == 0 || stars == onlyStars);
    };
    std::erase_if(page.lines, isPlayed);
    if ((onlyLevel == 0 && onlyStars == 0) || page.curves.empty()) page.curves = CurvesOf(restaurant);
    for (const Level& level : levels) {
        const std::string since = level.next == 0 ? "" : fmt::format("{:<7}", level.next);
        page.lines[{level.stars, level.level, level.next}] =
            fmt::format("{:<7}{:<7}{}{:<8}{:<10}{}", level.level, level.stars, since, GoalFor(level, level.stars),
                        level.patience, level.is);
    }
    return page.Write(restaurant);
}
