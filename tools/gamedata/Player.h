// A practised player, as an estimate: how fast customers can be served, and what they leave on the counter.
// Arrivals, targets and prices all follow from here, so that tuning means changing a curve.
#pragma once

#include "Kitchen.h"
#include "Menu.h"
#include "Shopper.h"

struct Player {
    double tap = 0.5;                  // seconds for a tap, the look before it included
    const Shopper* shopper = nullptr;  // knows what was bought; null: everything is at its best

    int StepOf(const Product& product) const { return shopper ? shopper->StepOf(product.id) : kSteps; }
};

// One customer of an evening, on average.
struct Customer {
    double dishes = 0;
    double work = 0;     // seconds of tapping
    double counter = 0;  // seconds of the whole counter's time
    double stove = 0;    // seconds of the busiest station's time
    char busiest = 0;    // the course that is made there
    double cooking = 0;  // seconds until the slowest dish is done
    double coins = 0;    // price and tip

    double Waits() const { return work > 0 ? stove / work : 0; }  // above 1, hands wait for the busiest station

    // Seconds between two customers at this pressure: 1 leaves the player no time to breathe. Food cooks by itself, so
    // stations may always be busier than hands.
    double Gap(double pressure) const;
};

Customer Average(const Kitchen& kitchen, const Menu& menu, const Player& player);

// What the game pays for dishes that follow each other quickly.
struct Combos {
    explicit Combos(SQLite::Database& database);
    double CoinsForADish(double secondsBetweenDishes) const;  // when they leave the kitchen at this pace

    double seconds = 0;  // in which the next one has to come
    double three = 0, four = 0, five = 0;
};
