// What upgrades, decoration and the endless mode cost and pay, measured in evenings of earnings.
#pragma once

#include <vector>

#include "Evenings.h"
#include "Kitchen.h"
#include "Shopper.h"

// What evenings at one star earn, smoothed over the neighbours.
class Earnings {
public:
    Earnings(const Kitchen& kitchen, const std::vector<Evening>& evenings);
    int Coins(double evenings, int level) const;

private:
    int first_ = 0, last_ = 0;
    std::vector<double> perEvening_;
    double average_ = 0;
};

// What the restaurant's shop sells.
std::vector<Shopper::Ware> WaresOf(const Kitchen& kitchen, const Earnings& earnings);

void WriteUpgrades(SQLite::Database& database, const Kitchen& kitchen, const Earnings& earnings);
void WriteDecoration(SQLite::Database& database, const Kitchen& kitchen, const Earnings& earnings);
void WriteEndless(SQLite::Database& database, const Kitchen& kitchen, const Earnings& earnings);
