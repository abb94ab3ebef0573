// What can still win the evening: the bar above the kitchen, the offers and the end of a level all ask here.
#pragma once

#include <optional>

namespace Reach {
constexpr int kMoreCustomers = 3;
constexpr int kMoreSeconds = 30;

// Whether the help that is for sale will hardly be enough without a Golden Till, which is at hand, or can be bought
// with the gems that are left after gemsSpent.
bool CallsForTill(int gemsSpent);
// Help must be within the purse's reach, and still able to win the evening. Free help may take several goes for that.
bool IsWorthOffering(int gems);

// The last guests would each have to bring more than the goal asks of one: only others can still win the evening.
bool AreTooFewToCome();

// Where a number of customers has to be served: how many may leave hungry. Below 0, too many have.
std::optional<int> MayLeave();
bool IsEverybodyServed();  // and no other guest will come
}  // namespace Reach
