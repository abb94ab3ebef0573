// What upgrades, decoration and the endless mode cost and pay, measured in evenings of earnings.
#pragma once

#include <vector>

#include "Evenings.h"
#include "Kitchen.h"
#include "Sales.h"
#include "Shopper.h"

// What evenings earn, and what dearer ingredients bring in.
class Earnings {
public:
    Earnings(const Kitchen& kitchen, const std::vector<Evening>& evenings);
    int Coins(double evenings, int level) const;  // at one star, smoothed over the neighbours
    int CoinsLater(double evenings) const;        // at two stars, when one saves for the dear things

    Sales sales;

private:
    int first_ = 0, last_ = 0;
    std::vector<double> perEvening_;
    double average_ = 0, later_ = 0;
};

// What the restaurant's shop sells.
std::vector<Shopper::Ware> WaresOf(const Kitchen& kitchen, const Earnings& earnings);

void WriteUpgrades(SQLite::Database& database, const Kitchen& kitchen, const Earnings& earnings);
void WriteDecoration(SQLite::Database& database, const Kitchen& kitchen, const Earnings& earnings);
void WriteEndless(SQLite::Database& database, const Kitchen& kitchen, const Earnings& earnings);
