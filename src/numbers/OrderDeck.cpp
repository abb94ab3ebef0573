/*
 * Fills the deck for one evening from the database and answers whether a dish may be ordered. Load
 * sets up the order kinds and the limit for each dish, and the two checks read these limits
 * together with the size of the remaining deck. While the deck is not in use, a dish merely has to
 * be open and some guest has to be left.
 */
#include "numbers/OrderDeck.h"

#include <fmt/format.h>

#include <algorithm>

#include "core/storage/GameDatabase.h"
#include "numbers/Menu.h"

bool OrderDeck::HasOnTheMenu(const Dish& dish) const {
    if (!IsInUse()) return dish.IsOpen();
    const auto share = dishes.find(dish.code);
    return dish.IsOpen() && share != dishes.end() && share->second.atMost > 0;
}

// Where more guests come than there are orders left, all dishes are dealt anew.
bool OrderDeck::MayBeOrdered(const Dish& dish, int guests) const {
    if (guests <= 0 || !HasOnTheMenu(dish)) return false;
    // The order of the tests matters: at() would throw for a dish without a share, but with the
    // deck in use HasOnTheMenu has already required one.
    return !IsInUse() || guests > std::ssize(listOrderFood) || !dishes.at(dish.code).IsUsedUp();
}

void OrderDeck::Load(int level, int stars) {
    const Restaurant& restaurant = RestaurantOfLevel(level);
    const Menu menu = Menu::Read(restaurant);
    *this = {.kinds = static_cast<int>(menu.kinds.size())};
    const std::string evenings = fmt::format("SELECT * FROM Menu{} WHERE Level = ? AND Class = ?", restaurant.levels);
    for (const Row& evening : ConnectDB().All(evenings, level, stars)) {
        const auto number = [&evening](const char* column, int i) {
            return evening.Int(fmt::format("{}{}", column, i).c_str());
        };
        // Instead of a dish that isn't on the menu yet, guests order the one that comes closest to it.
        for (const Dish& dish : menu.dishes)
            if (const Dish* served = menu.ClosestOpen(dish))
                ShareOf(served->code).atMost += std::max(number("Dish", dish.code), 0);
        // A count of 3 in column Kind2 puts three 2s into the deck. Negative counts add nothing.
        for (int kind = 1; kind <= kinds; ++kind)
            if (menu.HasOpen(kind)) listOrderFood.insert(listOrderFood.end(), std::max(number("Kind", kind), 0), kind);
    }
    listOrderFoodSave = listOrderFood;
}

void OrderDeck::ResetRandom() {
    // The limits in atMost stay, only the counts begin again.
    for (auto& [code, share] : dishes) share.ordered = 0;
    listOrderFood.insert(listOrderFood.end(), listOrderFoodSave.begin(), listOrderFoodSave.end());
}
