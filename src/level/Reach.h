// What can still win the evening: the bar above the kitchen, the offers and the end of a level all ask here.
#pragma once

#include <optional>

namespace Reach {
constexpr int kMoreCustomers = 3;
constexpr int kMoreSeconds = 30;

// What the player needs to win the evening, if everything goes well from now on: no more than the help that is for
// sale, or also a Golden Till (at hand, or bought with the gems that are left after gemsSpent). None: nothing can win
// it any more. hasHelp: the player can have that help.
enum class Hope { Help, HelpAndTill, None };
Hope Left(int gemsSpent, bool hasHelp);

// Where a number of customers has to be served: how many may leave hungry. Below 0, too many have.
std::optional<int> MayLeave();
bool IsEverybodyServed();  // everybody was served, and nobody else will come
}  // namespace Reach
