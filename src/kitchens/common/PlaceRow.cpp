/*
 * Finds the first place whose state matches a rule's from, and writes the rule's to over it in the
 * level's states.
 */
#include "kitchens/common/PlaceRow.h"

#include <algorithm>

std::optional<PlaceRow::Change> PlaceRow::Take(std::span<const DishRule> rules) const {
    for (int place = 0; place < count_; ++place) {
        int& state = (*this)[place];
        const auto rule = std::ranges::find(rules, state, &DishRule::from);
        if (rule == rules.end()) continue;
        state = rule->to;
        // The change refers to the caller's rule, so the table must outlive it.
        return Change{place, *rule};
    }
    return {};
}
