#include "numbers/OrderDeck.h"

#include <fmt/format.h>

#include <algorithm>

#include "core/storage/GameDatabase.h"

void OrderDeck::Load(int level, int stars) {
    listOrderFood.clear();
    const std::string menus =
        fmt::format("SELECT * FROM Menu{} WHERE Level = ? AND Class = ?", RestaurantOf(restaurant_).levels);
    for (const Row& menu : ConnectDB().All(menus, level, stars)) {
        for (const DishColumns& some : dishColumns_)
            for (int i = 0; i < some.dishes; ++i) dishes[some.firstDish + i].atMost = menu.Int(some.firstColumn + i);
        for (int kind = 1; kind <= kinds; ++kind)
            listOrderFood.insert(listOrderFood.end(), std::max(menu.Int(kindColumn_ + kind - 1), 0), kind);
    }
    listOrderFoodSave = listOrderFood;
    for (Share& dish : dishes) dish.ordered = 0;
}

void OrderDeck::ResetRandom() {
    for (Share& dish : dishes) dish.ordered = 0;
    listOrderFood.insert(listOrderFood.end(), listOrderFoodSave.begin(), listOrderFoodSave.end());
}

OrderDeck& DeckOf(const Restaurant& restaurant) {
    OrderDeck* const decks[] = {&IndexFood,  &IndexFood8, &IndexFood2, &IndexFood3, &IndexFood7,
                                &IndexFood4, &IndexFood6, &IndexFood1, &IndexFood9};
    return *decks[restaurant.id - 1];
}
