#include "numbers/Menu.h"

#include <fmt/format.h>

#include <algorithm>
#include <bit>
#include <utility>

#include "core/state/GameSetting.h"
#include "core/storage/GameDatabase.h"

bool Dish::IsOnTonight() const {
    return GameSetting.FoodID1 >= from[0] && GameSetting.FoodID2 >= from[1] && GameSetting.FoodID3 >= from[2];
}

Menu Menu::Read(const Restaurant& restaurant) {
    constexpr const char* kDishes =
        "SELECT Code, Course, SUM(1 << Products.Id) AS Foods, FoodID1, FoodID2, FoodID3 "
        "FROM Dishes JOIN Restaurants USING (Restaurant) JOIN Products USING (Restaurant) "
        "WHERE Restaurants.Id = ? AND Products.Id BETWEEN 0 AND 30 "
        "AND instr(', ' || MadeOf || ', ', ', ' || Product || ', ') GROUP BY Code ORDER BY Code";
    constexpr const char* kKinds =
        "SELECT Courses FROM OrderKinds JOIN Restaurants USING (Restaurant) WHERE Id = ? ORDER BY Kind";
    const int id = restaurant.id;
    Menu menu;
    menu.evenings = restaurant.levels;
    for (const Row& row : ConnectDB().All(kDishes, id))
        menu.dishes.push_back({row.Int("Code"),
                               row.Text("Course")[0],
                               static_cast<Foods>(row.Int("Foods")),
                               {row.Int("FoodID1"), row.Int("FoodID2"), row.Int("FoodID3")}});
    for (const Row& row : ConnectDB().All(kKinds, id)) menu.kinds.push_back(row.Text("Courses").substr(0, 3));
    return menu;
}

const Dish* Menu::Find(int code) const {
    const auto dish = std::ranges::find(dishes, code, &Dish::code);
    return dish == dishes.end() ? nullptr : &*dish;
}

const Dish* Menu::MadeOf(Foods foods) const {
    const auto dish = std::ranges::find(dishes, foods, &Dish::madeOf);
    return dish == dishes.end() ? nullptr : &*dish;
}

std::vector<int> Menu::Tonight(char course) const {
    std::vector<int> codes;
    for (const Dish& dish : dishes)
        if (dish.course == course && dish.IsOnTonight()) codes.push_back(dish.code);
    return codes;
}

bool Menu::HasTonight(int kind) const {
    return kind >= 1 && kind <= static_cast<int>(kinds.size()) &&
           std::ranges::any_of(kinds[kind - 1], [this](char course) { return !Tonight(course).empty(); });
}

const Dish* Menu::ClosestTonight(const Dish& wanted) const {
    if (wanted.IsOnTonight()) return &wanted;
    const auto inCommon = [&wanted](const Dish* dish) { return std::popcount(dish->madeOf & wanted.madeOf); };
    const Dish* closest = nullptr;
    for (const int code : Tonight(wanted.course))
        if (const Dish* dish = Find(code); !closest || inCommon(dish) > inCommon(closest)) closest = dish;
    return closest;
}

Foods Menu::UsedTonight() const {
    Foods used = 0;
    for (const Dish& dish : dishes)
        if (dish.IsOnTonight()) used |= dish.madeOf;
    return used;
}

Menu::Evening Menu::FirstWith(Foods foods) const {
    const std::string first = fmt::format(
        "SELECT LEVEL, Class FROM GamePlay{} WHERE FoodID1 >= ? AND FoodID2 >= ? AND FoodID3 >= ? "
        "ORDER BY Class, LEVEL LIMIT 1",
        evenings);
    Evening soonest;
    for (const Dish& dish : dishes) {
        if (!(dish.madeOf & foods)) continue;
        const auto its = ConnectDB().Find(first, dish.from[0], dish.from[1], dish.from[2]);
        if (!its) continue;
        const Evening evening{its->Int("LEVEL"), its->Int("Class")};
        const auto turn = [](const Evening& one) { return std::pair(one.stars, one.level); };
        if (soonest.level == 0 || turn(evening) < turn(soonest)) soonest = evening;
    }
    return soonest;
}
