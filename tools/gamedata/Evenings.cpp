#include "Evenings.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <span>
#include <stdexcept>
#include <tuple>
#include <utility>

#include "Prices.h"
#include "core/rules/Restaurants.h"

namespace {

constexpr int kLevels = Restaurants.back().lastLevel;
// A player who plays for a second star has finished the burger restaurant.
constexpr int kLevelOfReplays = Restaurants.front().lastLevel;
constexpr double kShortestGap = 2.4, kLongestGap = 11;
constexpr double kOneByOne = 1;  // seconds, so that no guest walks in on top of another
constexpr int kMostCustomers = 60;
constexpr int kFirstSteps = 4;  // evenings
constexpr int kNever = -kLevels;
constexpr int kLooksAtKitchen = 24;
constexpr double kUsually = 0.75, kInARush = 0.6;  // how busy the slowest station may be, compared with the cook
constexpr double kMayWait = 0.9;                   // players who come again know how to use the time
constexpr int kFewEvenings = 3;
constexpr int kShortestEvening = 30;
constexpr double kSlowTap = 0.9, kLongestShift = 280;  // seconds
constexpr double kShortRace = 0.75;                    // most have won it at half time, and the rest shouldn't be long
constexpr double kShortestPatience = 15;               // even in the busiest hour

// A third star's evening that is shorter would pay less than its neighbours.
constexpr int kThirdStar = 3, kShortestForThird = 100;

int Round(double value) { return static_cast<int>(std::lround(value)); }

// Goals are round numbers: 1,240 coins, and not 1,237.
int RoundCoins(double coins) {
    const int step = coins < 200 ? 5 : coins < 2000 ? 10 : 50;
    return std::max(step, static_cast<int>(coins / step) * step);
}

// An evening as a player finds it on a certain day: with the menu and the kitchen of that day.
struct Visit {
    MenuWriter::Evening wanted;
    Player player;
};

// If all guests wanted food from one slow pan, they would queue for it. So some order something else, unless that helps
// little.
std::map<int, double> WithoutQueues(const Kitchen& kitchen, MenuWriter& menus, const std::map<int, double>& liked,
                                    std::span<const Visit> visits) {
    constexpr double much = 0.6;
    std::map<int, double> kinds = liked, best = liked;
    double asLiked = 0, least = 0;
    for (int look = 0; look < kLooksAtKitchen; ++look) {
        Customer slowest;
        const Visit* when = nullptr;
        for (const Visit& visit : visits) {
            const Customer one = Average(kitchen, menus.Write(visit.wanted, kinds, 100), visit.player);
            if (one.Waits() <= slowest.Waits()) continue;
            slowest = one;
            when = &visit;
        }
        if (slowest.Waits() < kMayWait) return kinds;
        if (look == 0) asLiked = least = slowest.Waits();
        if (slowest.Waits() < least) {
            least = slowest.Waits();
            best = kinds;
        }
        menus.PreferOthers(kinds, slowest.busiest);
        // A dish that nobody can have yet is no help, and would cause the next queue.
        for (const Course& course : kitchen.courses)
            if (kitchen.DishesOf(course.letter, when->wanted.menu).empty()) menus.PreferOthers(kinds, course.letter);
    }
    return least < much * asLiked ? best : liked;
}

}  // namespace

// What evenings earn depends on the upgrades, and what upgrades cost depends on the earnings. After a few rounds the
// two agree.
std::vector<Evening> Calendar::Plan(const Kitchen& kitchen) {
    constexpr int rounds = 6;
    std::vector<Shopper::Ware> wares;
    for (int round = 1; round < rounds; ++round) wares = WaresOf(kitchen, Earnings(kitchen, PlanWith(kitchen, wares)));
    return PlanWith(kitchen, wares);
}

std::vector<Evening> Calendar::PlanWith(const Kitchen& kitchen, std::vector<Shopper::Ware> wares) {
    shopper_.Enter(std::move(wares), kitchen.first);
    const HousePlans house(database_, kitchen.name);
    EnterWave(kitchen, house);
    std::vector<Evening> evenings;
    for (const auto& [stars, starClass] : common_.classes) {
        MenuWriter menus(kitchen, house.habits);
        yesterday_ = 0;
        wasPlain_ = false;
        postponed_.clear();
        lastHard_ = kNever;
        for (int level = kitchen.first; level <= kitchen.last; ++level) {
            Evening evening;
            evening.level = level;
            evening.stars = stars;
            evening.mood = MoodOf(kitchen, house, level, stars);
            const Mood& mood = common_.moods.at(evening.mood);
            evening.isHard = mood.isHard;
            wasPlain_ = mood.IsPlain();
            if (mood.isHard) lastHard_ = level;
            SetGoal(evening, house);
            SetGuests(evening, kitchen, house, menus);
            evening.gap = GapAsPlayed(evening, kitchen, house);
            shopper_.Shop(stars == 1 ? level + 1 : kitchen.last + 1, evening.earns);
            evenings.push_back(std::move(evening));
        }
    }
    return evenings;
}

// A street enters the wave of moods where its own page says, so that a change in one street moves no evening of
// another.
void Calendar::EnterWave(const Kitchen& kitchen, const HousePlans& house) {
    moodsOf_.clear();
    lastAsked_.clear();
    for (const auto& [stars, entry] : house.entries) {
        onWave_[stars] = entry.place;
        int evening = kitchen.first - static_cast<int>(entry.asked.size());
        for (const int goal : entry.asked) lastAsked_[stars][goal] = evening++;
    }
}

// No hard evening comes soon after another one or before the next, before the feast, or in a kitchen that is strange.
bool Calendar::MayBeHard(const Kitchen& kitchen, int level, int stars) const {
    const auto isHardSoon = [&](int soon) {
        const Goal* goal = common_.NewGoalAt(soon);
        return soon == kitchen.last || (stars == 1 && goal && goal->Rules() == 2);
    };
    const bool isStrange = stars == 1 && level < kitchen.first + kFirstSteps;
    return level > lastHard_ + 2 && !isStrange && !isHardSoon(level + 1) && !isHardSoon(level + 2);
}

// Players who come again know the kitchen, and two plain evenings in a row would bore them.
bool Calendar::IsBesidePlainOne(const HousePlans& house, int level, int stars) const {
    const auto tomorrow = stars == 2 ? house.secondRound.find(level + 1) : house.secondRound.end();
    const bool isPlainTomorrow =
        tomorrow != house.secondRound.end() && common_.moods.at(tomorrow->second.mood).IsPlain();
    return stars > 1 && (wasPlain_ || isPlainTomorrow);
}

std::string Calendar::MoodOf(const Kitchen& kitchen, const HousePlans& house, int level, int stars) {
    if (stars == 1) {
        if (const auto* wish = house.WishFor(level)) return wish->mood;
        if (level == kitchen.first) return "opening";
        if (house.StepAt(level).level == level && house.StepAt(level).isNews) return "lesson";
        if (const Goal* goal = common_.NewGoalAt(level)) return goal->Rules() < 2 ? "newgoal" : "peak";
    }
    if (stars == 2 && house.secondRound.contains(level)) return house.secondRound.at(level).mood;
    if (level == kitchen.last) return level == kLevels ? "jubilee" : "finale";

    const bool mayBeHard = MayBeHard(kitchen, level, stars);
    const std::vector<std::string>& wave = common_.WaveOf(level, stars);
    const auto next = [&] {
        if (!postponed_.empty()) {
            std::string mood = postponed_.front();
            postponed_.pop_front();
            return mood;
        }
        const size_t place = onWave_[stars] % wave.size();
        onWave_[stars] += house.entries.at(stars).stride;
        return wave[place];
    };
    const bool isBesidePlainOne = IsBesidePlainOne(house, level, stars);
    const auto comesLater = [&](const std::string& mood) {
        return isBesidePlainOne && common_.moods.at(mood).IsPlain();
    };
    const auto isNever = [&](const std::string& mood) {
        return (common_.moods.at(mood).isHard && !mayBeHard) || house.IsUnsuited(mood, stars);
    };
    std::vector<std::string> later;
    std::string mood = next();
    for (; isNever(mood) || comesLater(mood); mood = next())
        if (!isNever(mood)) later.push_back(mood);
    // For the third star, a mood that this level has had before comes a day later.
    std::set<std::string>& before = moodsOf_[level];
    if (stars == 3 && before.contains(mood)) {
        std::string other = next();
        const bool isBetter =
            !before.contains(other) && !comesLater(other) && (!common_.moods.at(other).isHard || mayBeHard);
        if (isBetter) std::swap(mood, other);
        later.push_back(other);
    }
    postponed_.insert(postponed_.begin(), later.begin(), later.end());
    before.insert(mood);
    return mood;
}

// Of the goals that fit the mood, the one that has waited longest.
int Calendar::GoalOf(const Evening& evening) {
    const auto familyOf = [&](int goal) {
        return std::pair(common_.goals.at(goal).countsCoins, common_.goals.at(goal).isTimed);
    };
    const Mood& mood = common_.moods.at(evening.mood);
    const int known = evening.stars == 1 ? evening.level : std::max(evening.level, kLevelOfReplays);
    std::map<int, int>& lastAsked = lastAsked_[evening.stars];

    std::vector<std::tuple<bool, int, bool, int, int>> waiting;
    for (const auto& [number, goal] : common_.goals) {
        if (evening.stars == 1 && goal.from == evening.level) return number;
        if (goal.from > known) continue;
        const bool isOutOfPlace = !mood.goals.empty() && std::ranges::find(mood.goals, number) == mood.goals.end();
        const bool isLikeYesterday = yesterday_ != 0 && familyOf(number) == familyOf(yesterday_);
        waiting.emplace_back(isOutOfPlace, std::abs(goal.Rules() - mood.rules), isLikeYesterday, lastAsked[number],
                             number);
    }
    if (waiting.empty()) throw std::runtime_error(fmt::format("level {}: no goal is known yet", evening.level));
    return std::get<4>(*std::min_element(waiting.begin(), waiting.end()));
}

// Chooses whether the goal ends with the clock or with the last guest. A goal that slow players can reach against the
// clock is reached by all others at half time, and the rest of the evening is dull. So evenings that everybody must be
// able to win end with the last guest. Where practised players shall earn more, the clock runs, since with the last
// guest everybody has earned the same. But no clock is added where nothing may be thrown away: hurried hands need the
// bin.
int Calendar::EndingAsUsual(const Evening& evening) const {
    const Goal& goal = common_.goals.at(evening.goal);
    const bool isNew = evening.stars == 1 && goal.from == evening.level;
    if (isNew || common_.moods.at(evening.mood).NeedsClock(evening.stars)) return goal.number;
    const StarClass& stars = common_.classes.at(evening.stars);
    const std::string& usual = goal.countsCoins ? stars.coinsEnd : stars.guestsEnd;
    const bool isUnusual = goal.isTimed ? usual == "customers" : usual == "time" && !goal.noBin;
    return isUnusual ? common_.Twin(goal.number) : goal.number;
}

// The goal that the street wishes for, or else the next one whose turn it is, as it suits mood, star and kitchen.
void Calendar::SetGoal(Evening& evening, const HousePlans& house) {
    const Mood& mood = common_.moods.at(evening.mood);
    const HousePlans::Wish* wish = evening.stars == 1 ? house.WishFor(evening.level) : nullptr;
    evening.goal = wish ? wish->goal : GoalOf(evening);
    lastAsked_[evening.stars][evening.goal] = evening.level;
    yesterday_ = evening.goal;
    // With all places taken one combo follows the other, and coins would decide a rush early.
    if (mood.IsRush() && !mood.NeedsClock(evening.stars)) evening.goal = common_.CountingGuests(evening.goal);
    else if (evening.stars == 2 && mood.racesForCoins) evening.goal = common_.CountingCoins(evening.goal);
    if (!wish) evening.goal = EndingAsUsual(evening);
    const Goal& chosen = common_.goals.at(evening.goal);
    const bool justCountsCoins = chosen.countsCoins && !chosen.isTimed && chosen.Rules() == 0;
    if (evening.stars == 1 && !wish && justCountsCoins && mood.firstStar != 0) evening.goal = mood.firstStar;
    if (house.insteadOf.contains(evening.goal)) evening.goal = house.insteadOf.at(evening.goal);
}

// What an evening's guests order, and what one of them asks of the cook.
struct Calendar::Orders {
    Visit visit;
    std::map<int, double> kinds;  // with their shares of the guests
    Customer guest;
};

Calendar::Orders Calendar::ChooseOrders(const Evening& evening, const Kitchen& kitchen, const HousePlans& house,
                                        MenuWriter& menus) {
    const Mood& mood = common_.moods.at(evening.mood);
    const StarClass& stars = common_.classes.at(evening.stars);
    const double career = static_cast<double>(evening.level - 1) / (kLevels - 1);
    const bool isFirst = evening.stars == 1;
    const HousePlans::Step& step = house.StepAt(evening.level, evening.stars);
    const HousePlans::Wish* wish = isFirst ? house.WishFor(evening.level) : nullptr;
    const double dishes = house.dishes.At(std::lerp(stars.begins, 1.0, kitchen.WayTo(evening.level)));
    const Visit visit{.wanted = {.menu = step.menu,
                                 .dishes = dishes * mood.dishes,
                                 .isLesson = evening.stars < 3 && step.level == evening.level && step.isNews,
                                 .order = wish ? wish->order : 0,
                                 .guests = mood.guests},
                      .player = {.tap = stars.tap.At(career), .shopper = &shopper_}};
    std::map<int, double> kinds = menus.Choose(visit.wanted);
    const auto rehearse = [&] { return Average(kitchen, menus.Write(visit.wanted, kinds, 100), visit.player); };
    Customer guest = rehearse();

    // While a restaurant grows, guests see which station is slow, and order something else. Otherwise the cook would
    // only wait.
    const bool isSettled = house.settled.contains({evening.level, evening.stars});
    const int looks = (isFirst || mood.guests == "regulars" || mood.IsRush()) && !isSettled ? kLooksAtKitchen : 0;
    const double mayTake = guest.work * (mood.IsRush() ? kInARush : kUsually);
    for (int look = 0; look < looks && guest.stove > mayTake; ++look) {
        menus.PreferOthers(kinds, guest.busiest);
        guest = rehearse();
    }
    if (isFirst) kitchenOf_[evening.level] = shopper_;
    if (evening.stars == 2) {
        // A player who comes while the street still grows has no more than the kitchen of those days.
        const int soon = std::min(evening.level + kFewEvenings, kitchen.last);
        Visit now{.wanted = visit.wanted, .player = {.tap = visit.player.tap, .shopper = &kitchenOf_.at(soon)}};
        now.wanted.menu = house.StepAt(soon).menu;
        now.wanted.isLesson = false;
        std::vector<Visit> visits{now, visit};
        // With one dish for everybody, the kitchen that a player has after the last first star counts as well.
        if (mood.guests == "regulars") {
            visits.push_back(visit);
            visits.back().player.shopper = &kitchenOf_.at(kitchen.last);
        }
        kinds = WithoutQueues(kitchen, menus, kinds, visits);
        guest = rehearse();
    }
    return {visit, kinds, guest};
}

// How long the evening is, how many guests come, and how soon one after the other.
void Calendar::SetArrivals(Evening& evening, const Kitchen& kitchen, const HousePlans& house,
                           const Orders& orders) const {
    const Mood& mood = common_.moods.at(evening.mood);
    const StarClass& stars = common_.classes.at(evening.stars);
    const double way = kitchen.WayTo(evening.level);
    const bool isTimed = common_.goals.at(evening.goal).isTimed;
    const double pressure = house.pressure.At(std::lerp(stars.begins, 1.0, way)) * mood.pressure * stars.pressure;
    const bool isRace = evening.stars == 1 && isTimed && evening.level > kLevelOfReplays;
    const double seconds =
        house.seconds.At(std::lerp(stars.lasts, 1.0, way)) * mood.seconds * (isRace ? kShortRace : 1);
    evening.seconds = Round(seconds / 5) * 5;
    const double shortest = std::max(kShortestGap, seconds / kMostCustomers);
    evening.gap = std::ceil(std::clamp(orders.guest.Gap(pressure), shortest, kLongestGap) * 10) / 10;
    evening.spread = house.spread.At(way);
    evening.customers = std::min(Round(evening.seconds / evening.gap), kMostCustomers);
    if (isTimed) return;
    // Slow players have to serve all these customers, too, and the evening mustn't last for ever.
    const double slowWork = orders.guest.work / orders.visit.player.tap * kSlowTap;
    const int most = Round(kLongestShift * mood.seconds / slowWork);
    const int least = evening.stars == kThirdStar ? Round(kShortestForThird / evening.gap) : 0;
    evening.customers = std::min(evening.customers, std::max(most, least));
    evening.seconds = std::max(Round(evening.customers * evening.gap / 5) * 5, kShortestEvening);
}

void Calendar::SetGuests(Evening& evening, const Kitchen& kitchen, const HousePlans& house, MenuWriter& menus) {
    const Orders orders = ChooseOrders(evening, kitchen, house, menus);
    SetArrivals(evening, kitchen, house, orders);
    evening.numbers = orders.visit.wanted.menu;
    evening.menu = menus.Write(orders.visit.wanted, orders.kinds, evening.customers);
    const double patience = house.patience.At(kitchen.WayTo(evening.level)) * common_.moods.at(evening.mood).patience;
    SetTarget(evening, Average(kitchen, evening.menu, orders.visit.player), patience);
    evening.plannedPatience = evening.patience;
}

// Seconds from one guest to the next, as playing has shown them to be right. As many guests come as planned, and bring
// as much, but sooner, so that the cook doesn't wait for them. Where nothing may burn they come less early, as full
// hands would be a trap.
double Calendar::GapAsPlayed(const Evening& evening, const Kitchen& kitchen, const HousePlans& house) const {
    const auto settled = house.settledGaps.find({evening.level, evening.stars});
    if (settled != house.settledGaps.end()) return settled->second;
    const Goal& goal = common_.goals.at(evening.goal);
    if (goal.isTimed && evening.stars == 1) return evening.gap;  // the clock is new, and worry enough
    const bool isFirst = evening.stars == 1 || common_.moods.at(evening.mood).IsRush();
    const double usual = (isFirst ? house.gaps : house.again).At(kitchen.WayTo(evening.level));
    const double gap = std::round(evening.gap * (goal.noBurn ? (1 + usual) / 2 : usual) * 10) / 10;
    return std::max(gap, std::ceil(kOneByOne / (1 - evening.spread) * 10) / 10);
}

// Gourmets order "with everything!". As long as no dish has anything that one could leave out, that means nothing, and
// the evening is a steady one.
void Calendar::KeepGourmetsWord(const Kitchen& kitchen, std::vector<Evening>& evenings) const {
    for (Evening& evening : evenings) {
        const bool areGourmets = common_.moods.at(evening.mood).guests == "gourmets";
        if (areGourmets && !ServeOnlyTheFullest(kitchen, evening.numbers, evening.menu)) evening.mood = "steady";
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
    const double extra = goal.countsCoins ? customer.dishes * combos_.CoinsForADish(evening.gap / customer.dishes) : 10;
    evening.earns = static_cast<int>(served * (customer.coins + extra));

    const double asks = std::min(mood.asks * stars.asks, 1.0);
    evening.target = goal.countsCoins ? RoundCoins(evening.earns * asks) : Round(served * asks);
}
