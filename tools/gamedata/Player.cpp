#include "Player.h"

#include <algorithm>
#include <cmath>

namespace {

// A look at the order, and the coin that is picked up.
constexpr int kTapsForACustomer = 2;
// Walking in, being happy, walking off: the place at the counter is taken but nobody waits.
constexpr double kSecondsAtCounter = 4.5;
constexpr int kPlacesAtCounter = 4;
constexpr double kTip = 2.5;
// Taking food off a pan and putting the next on.
constexpr double kSecondsToRefill = 1;

}  // namespace

double Customer::Gap(double pressure) const {
    constexpr double alwaysBusy = 0.6;
    return std::max({work / pressure, counter / pressure, stove / (alwaysBusy + (1 - alwaysBusy) * pressure)});
}

Customer Average(const Kitchen& kitchen, const Menu& menu, const Player& player) {
    const double customers = menu.Customers();
    Customer one;
    one.coins = kTip;
    double taps = kTapsForACustomer;
    for (const Dish& dish : kitchen.dishes) {
        const Course& course = kitchen.CourseOf(dish.course);
        const auto quota = menu.quotas.find(dish.code);
        const double share = quota == menu.quotas.end() ? 0 : quota->second / customers;
        one.dishes += share;
        taps += share * (course.taps + static_cast<double>(dish.madeOf.size()));
        for (const std::string& ingredient : dish.madeOf) {
            const Product& product = kitchen.ProductNamed(ingredient);
            one.coins += share * product.Value(player.StepOf(product));
        }
    }
    one.work = taps * player.tap;
    one.counter = (kSecondsAtCounter + one.work) / kPlacesAtCounter;
    for (const auto& [letter, wanted] : menu.wanted) {
        const Product& station = kitchen.ProductNamed(kitchen.CourseOf(letter).station);
        const int step = player.StepOf(station);
        const double batch = station.Value(step) + kSecondsToRefill;
        one.cooking = std::max(one.cooking, batch);
        const double busy = wanted / customers * batch / station.Places(step);
        if (busy <= one.stove) continue;
        one.stove = busy;
        one.busiest = letter;
    }
    return one;
}

Combos::Combos(SQLite::Database& database) {
    SQLite::Statement row(database, "SELECT ComboSeconds, Combo3, Combo4, Combo5 FROM SingleParams WHERE Level = 1");
    if (!row.executeStep()) return;  // the check tells that it is missing
    seconds = row.getColumn(0);
    three = row.getColumn(1);
    four = row.getColumn(2);
    five = row.getColumn(3);
}

double Combos::CoinsForADish(double secondsBetweenDishes) const {
    // The next dish comes within so many seconds. Dishes leave neither like clockwork nor quite at random.
    const auto comesWithin = [&](double time) {
        return 1 - std::exp(-std::pow(0.83 * time / secondsBetweenDishes, 1.6));
    };
    constexpr double cheer = 2.5;  // a longer run takes a cheer's place, and its coins, while it lasts
    const double goesOn = comesWithin(seconds);
    const double isPaid = 1 - comesWithin(cheer);
    const double coins =
        std::pow(goesOn, 2) * isPaid * three + std::pow(goesOn, 3) * isPaid * four + std::pow(goesOn, 4) * five;
    const double dishes = 1 + goesOn * (1 + goesOn * (1 + goesOn * (1 + goesOn)));
    return coins / dishes;
}
