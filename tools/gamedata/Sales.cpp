/*
 * Counts the portions of each ingredient that evenings sell, and works out from them what a
 * product's dearer step brings in per evening.
 */
#include "Sales.h"

#include <algorithm>

void Sales::Add(int level, int stars, const std::map<int, int>& dishes) {
    Evening evening{.level = level, .stars = stars, .sold = {}};
    for (const Dish& dish : kitchen_.dishes) {
        const auto served = dishes.find(dish.code);
        if (served == dishes.end()) continue;
        // An ingredient in several dishes adds up over all of them.
        for (const std::string& ingredient : dish.madeOf) evening.sold[ingredient] += served->second;
    }
    evenings_.push_back(std::move(evening));
}

double Sales::Brings(const Product& product, int step) const {
    const int opens = product.OpensStep(step, kitchen_);
    double sold = 0;
    for (const Evening& evening : evenings_) {
        const auto found = evening.sold.find(product.name);
        if (evening.IsAhead(opens) && found != evening.sold.end()) sold += found->second;
    }
    // Evenings without the product count as well: 10, 20 and 0 portions average 10, and a value
    // raised from 4 to 6 brings 20. With no evening ahead, the 1 prevents a division by zero and
    // the result is 0.
    return sold / std::max(EveningsAhead(opens), 1) * (product.Value(step) - product.Value(step - 1));
}

int Sales::EveningsAhead(int level) const {
    return static_cast<int>(
        std::ranges::count_if(evenings_, [level](const Evening& one) { return one.IsAhead(level); }));
}
