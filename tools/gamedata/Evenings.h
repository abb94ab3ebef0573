// Plans the evenings of a restaurant: mood, goal, menu, arrivals and target of every level at one, two and three stars.
#pragma once

#include <deque>
#include <map>
#include <set>
#include <string>
#include <vector>

#include "Menu.h"
#include "Plans.h"
#include "Player.h"

struct Evening {
    int level = 0;
    int stars = 0;
    std::string mood;
    int goal = 0;
    bool isHard = false;
    int seconds = 0;
    int customers = 0;
    int target = 0;
    double gap = 0;  // seconds between two customers, on average
    int patience = 0;
    int plannedPatience = 0;  // by the curves, before anybody played
    int bar = 100;            // percent of the patience that is left when a customer sits down
    double spread = 0;        // how far the gap varies: 0.2 is a fifth up or down
    MenuNumbers numbers = {};
    Menu menu;
    int earns = 0;  // coins that a practised player takes home
};

class Calendar {
public:
    explicit Calendar(SQLite::Database& database) : database_(database), common_(database), combos_(database) {}

    std::vector<Evening> Plan(const Kitchen& kitchen);
    void KeepGourmetsWord(const Kitchen& kitchen, std::vector<Evening>& evenings) const;

private:
    std::vector<Evening> PlanWith(const Kitchen& kitchen, std::vector<Shopper::Ware> wares);
    void EnterWave(const Kitchen& kitchen, const HousePlans& house);
    bool MayBeHard(const Kitchen& kitchen, int level, int stars) const;
    bool IsBesidePlainOne(const HousePlans& house, int level, int stars) const;
    std::string MoodOf(const Kitchen& kitchen, const HousePlans& house, int level, int stars);
    void SetGoal(Evening& evening, const HousePlans& house);
    int GoalOf(const Evening& evening);
    int EndingAsUsual(const Evening& evening) const;
    void SetGuests(Evening& evening, const Kitchen& kitchen, const HousePlans& house, MenuWriter& menus);
    struct Orders;
    Orders ChooseOrders(const Evening& evening, const Kitchen& kitchen, const HousePlans& house, MenuWriter& menus);
    void SetArrivals(Evening& evening, const Kitchen& kitchen, const HousePlans& house, const Orders& orders) const;
    double GapAsPlayed(const Evening& evening, const Kitchen& kitchen, const HousePlans& house) const;
    void SetTarget(Evening& evening, const Customer& customer, double patience);

    SQLite::Database& database_;
    CommonPlans common_;
    Combos combos_;

    // What the street has had so far, or what comes next.
    std::map<int, std::set<std::string>> moodsOf_;  // by level: the moods of its other stars
    std::deque<std::string> postponed_;             // moods that come next, before the wave goes on
    std::map<int, size_t> onWave_;                  // by star: the place in the wave from which the next mood is taken
    std::map<int, std::map<int, int>> lastAsked_;   // by star and goal: the level that asked for it last
    int yesterday_ = 0;                             // the goal of the evening before
    bool wasPlain_ = false;                         // the evening before had no mood of its own
    int lastHard_ = 0;                              // the last hard evening's level
    Shopper shopper_;                               // what a player can own by then
    std::map<int, Shopper> kitchenOf_;              // the same, on the evening of each first star
};
