// What can still win the evening: the bar above the kitchen, the offers and the end of a level all ask here.
#pragma once

#include <optional>

namespace Reach {
constexpr int kMoreCustomers = 3;
constexpr int kMoreSeconds = 30;

// The least that can still win it, besides the guests who are still to come and the boosters at hand: the help that is
// for sale (or none, if the player can't have it), or that and a Golden Till, if the player has one or can buy it when
// so many gems are spent.
enum class Hope { Help, HelpAndTill, None };
Hope Left(int gemsSpent, bool hasHelp);

// Where a number of customers has to be served: how many may leave hungry. Below 0, too many have.
std::optional<int> MayLeave();
bool IsEverybodyServed();  // everybody was served, and nobody else will come
}  // namespace Reach
