// Whether the goal is still within reach: what the bar above the kitchen, the offers and the end of a level ask.
#pragma once

#include <optional>

namespace Reach {
constexpr int kMoreCustomers = 3;
constexpr int kMoreSeconds = 30;

void Begin();  // an evening of so many guests, or seconds

// Where a number of customers has to be served: how many may leave hungry.
std::optional<int> MayLeave();
bool AreTooFewLeft();      // too few guests are left for the goal, though some are still to come
bool IsClose();            // so little is missing that the help that is for sale can still bring it
bool IsHopeless();         // the goal is out of reach, even with the help that is for sale
bool IsEverybodyServed();  // everybody was served, and nobody else will come
}  // namespace Reach
