// What the customers of one evening ask for: a deck of order kinds, and how many of each dish may come up.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "Kitchen.h"

struct Menu {
    int Customers() const;

    std::map<int, int> kinds;    // order kind: copies in the deck
    std::map<char, int> wanted;  // course: how often the whole deck asks for it
    std::map<int, int> quotas;   // dish code: how often it may be that course; together exactly what is wanted
};

// Composes the menus of a restaurant, evening by evening, so that kinds and dishes take turns.
class MenuWriter {
public:
    // Habits: how much more often than others an order kind is asked for in this restaurant.
    MenuWriter(const Kitchen& kitchen, const std::map<int, double>& habits) : kitchen_(kitchen), habits_(habits) {}

    struct Evening {
        MenuNumbers menu;
        double dishes = 1;      // wanted by a customer, on average
        bool isLesson = false;  // everything is also asked for on its own
        int order = 0;          // a kind that must be there
        std::string guests;     // anybody, regulars, thirsty, gourmets
    };
    // The kinds that this evening is made of, with their shares of the customers.
    std::map<int, double> Choose(const Evening& evening);
    void PreferOthers(std::map<int, double>& shares, char course) const;
    Menu Write(const Evening& evening, const std::map<int, double>& shares, int customers);

private:
    std::vector<int> KindsOfSize(const Evening& evening, size_t size) const;
    bool HasDrink(int kind) const;
    bool HasFood(int kind) const;
    double HabitOf(int kind) const { return habits_.contains(kind) ? habits_.at(kind) : 1; }
    double Liking(const Dish& dish, bool isFavourite, const std::string& guests) const;

    const Kitchen& kitchen_;
    const std::map<int, double>& habits_;
    int evenings_ = 0;
    std::map<int, int> lastSeen_;  // order kind: the evening that had it last
};

// Gives everybody the dish with everything on it, also guests who would have had a plainer one. False: there is no
// plainer one.
bool ServeOnlyTheFullest(const Kitchen& kitchen, const MenuNumbers& numbers, Menu& menu);
