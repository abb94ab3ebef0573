/*
 * Reads a restaurant's dishes and kinds of orders, and tells what can be cooked with a given menu.
 * A menu is three thresholds, and a dish is on it when each reaches the dish's own. The methods
 * that ask what is open take the thresholds from GameSetting at every call, so the same Menu
 * answers differently once those change.
 */
#include "numbers/Menu.h"

#include <fmt/format.h>

#include <algorithm>
#include <bit>
#include <functional>

#include "core/rules/KitchenItems.h"
#include "core/state/GameSetting.h"
#include "core/storage/GameDatabase.h"

namespace {
MenuStep ByNow() { return {GameSetting.FoodID1, GameSetting.FoodID2, GameSetting.FoodID3}; }
MenuStep StepOf(const Row& row) { return {row.Int("FoodID1"), row.Int("FoodID2"), row.Int("FoodID3")}; }
}  // namespace

// Each product is one bit, so the toppings add up to a set that can be compared with a dish's
// foods.
Foods ToppingsIn(const Restaurant& restaurant) {
    Foods toppings = 0;
    for (const KitchenItem& item : KitchenItems(restaurant))
        if (item.isTopping) toppings |= Product(item.product);
    return toppings;
}

// Compares place by place: the menu 2, 1, 0 has a dish from 1, 1, 0, but not one from 0, 0, 1.
bool Dish::IsOn(const MenuStep& menu) const { return std::ranges::equal(menu, from, std::greater_equal()); }

bool Dish::IsOpen() const { return IsOn(ByNow()); }

Menu Menu::Read(const Restaurant& restaurant) {
    // Adds one bit per ingredient: products 0 and 2 give 1 + 4 = 5. Ids up to 30 keep the sum
    // within a positive int. The commas around both texts make whole names match, so "ham" isn't
    // found in "smoked ham". A dish without any matching product is missing from the result.
    constexpr const char* kDishes =
        "SELECT Code, Course, SUM(1 << Products.Id) AS Foods, FoodID1, FoodID2, FoodID3 "
        "FROM Dishes JOIN Restaurants USING (Restaurant) JOIN Products USING (Restaurant) "
        "WHERE Restaurants.Id = ? AND Products.Id BETWEEN 0 AND 30 "
        "AND instr(', ' || MadeOf || ', ', ', ' || Product || ', ') GROUP BY Code ORDER BY Code";
    // Kinds are later found by position, kind 1 at index 0, so their numbers must run from 1
    // without gaps.
    constexpr const char* kKinds =
        "SELECT Courses FROM OrderKinds JOIN Restaurants USING (Restaurant) WHERE Id = ? ORDER BY Kind";
    const int id = restaurant.id;
    Menu menu;
    menu.evenings = restaurant.levels;
    for (const Row& row : ConnectDB().All(kDishes, id))
        menu.dishes.push_back(
            {row.Int("Code"), row.Text("Course")[0], static_cast<Foods>(row.Int("Foods")), StepOf(row)});
    for (const Row& row : ConnectDB().All(kKinds, id)) menu.kinds.push_back(row.Text("Courses").substr(0, 3));
    return menu;
}

// The pointer leads into dishes, and holds only while this menu lives and that list doesn't
// change.
const Dish* Menu::Find(int code) const {
    const auto dish = std::ranges::find(dishes, code, &Dish::code);
    return dish == dishes.end() ? nullptr : &*dish;
}

// The sets must be equal; a dish with one more ingredient doesn't count.
const Dish* Menu::MadeOf(Foods foods) const {
    const auto dish = std::ranges::find(dishes, foods, &Dish::madeOf);
    return dish == dishes.end() ? nullptr : &*dish;
}

std::vector<int> Menu::Open(char course) const {
    std::vector<int> codes;
    for (const Dish& dish : dishes)
        if (dish.course == course && dish.IsOpen()) codes.push_back(dish.code);
    return codes;
}

bool Menu::HasOpen(int kind) const {
    // One course with an open dish is enough. A number outside the list gives false.
    return kind >= 1 && kind <= static_cast<int>(kinds.size()) &&
           std::ranges::any_of(kinds[kind - 1], [this](char course) { return !Open(course).empty(); });
}

const Dish* Menu::ClosestOpen(const Dish& wanted) const {
    if (wanted.IsOpen()) return &wanted;
    const auto inCommon = [&wanted](const Dish* dish) { return std::popcount(dish->madeOf & wanted.madeOf); };
    const Dish* closest = nullptr;
    // Counts shared ingredients, within the same course only. On a tie the earlier dish stays,
    // which after Read is the one with the lower code. Null if the course has nothing open.
    for (const int code : Open(wanted.course))
        if (const Dish* dish = Find(code); !closest || inCommon(dish) > inCommon(closest)) closest = dish;
    return closest;
}

Foods Menu::UsedOn(const MenuStep& menu) const {
    Foods used = 0;
    for (const Dish& dish : dishes)
        if (dish.IsOn(menu)) used |= dish.madeOf;
    return used;
}

Foods Menu::OpenFoods() const { return UsedOn(ByNow()); }

Foods Menu::NewestFoods() const {
    Foods latest = 0;
    // Takes each threshold back by one, alone, and collects the foods that vanish. From 3, 1, 0 it
    // tries 2, 1, 0 and 3, 0, 0; the last place is at 0 already and adds nothing.
    for (std::size_t i = 0; i < MenuStep().size(); ++i) {
        MenuStep before = ByNow();
        if (before[i] > 0) --before[i];
        latest |= OpenFoods() & ~UsedOn(before);
    }
    return latest;
}

// Every evening on which the menu grows. Food that a street serves on its very first evening isn't new there.
std::vector<Menu::Evening> Menu::Evenings() const {
    std::vector<Evening> all;
    for (const Row& row : ConnectDB().All(fmt::format("SELECT * FROM GamePlay{} ORDER BY Class, LEVEL", evenings))) {
        const MenuStep menu = StepOf(row);
        // Each entry also carries the menu of the row before it. The first has none before it and
        // carries its own twice, so nothing looks new there.
        all.push_back(
            {row.Int("LEVEL"), row.Int("Class"), row.Text("Mood"), all.empty() ? menu : all.back().menu, menu});
    }
    return all;
}

std::vector<Menu::Evening> Menu::EveningsWith(Foods foods) const {
    std::vector<Evening> with = Evenings();
    // One food in common keeps an evening. With foods of 0 the list is empty.
    std::erase_if(with, [&](const Evening& evening) { return (UsedOn(evening.menu) & foods) == 0; });
    return with;
}

Menu::Evening Menu::FirstWith(Foods foods) const {
    const std::vector<Evening> with = EveningsWith(foods);
    // Evenings are sorted by class before level, so an evening of class 1 comes before all those
    // of class 2.
    return with.empty() ? Evening{} : with.front();
}
