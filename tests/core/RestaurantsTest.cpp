/*
 * Checks the table of restaurants from both sides. Levels must lead to exactly one restaurant,
 * with no gap or overlap between neighbours, and the different numberings and spellings must each
 * lead back to a single entry.
 */
#include <gtest/gtest.h>

#include <set>

#include "core/rules/Restaurants.h"

// Numbers outside the table go to the nearest end: -1 and 0 belong to the first restaurant, and
// 250 + 50 = 300 to the last.
TEST(Restaurants, EachLevelBelongsToOne) {
    const struct {
        GameSupport::RESTAURANT_NAME id;
        std::vector<int> levels;
    } cases[] = {
        {GameSupport::BURGER, {-1, 0, 1, 15}}, {GameSupport::CAKE_SHOP, {16, 40}}, {GameSupport::MEXICAN, {41, 70}},
        {GameSupport::DONUT, {71, 100}},       {GameSupport::DELI, {101, 130}},    {GameSupport::SUSHI, {131, 160}},
        {GameSupport::PIZZA, {161, 190}},      {GameSupport::SEAFOOD, {191, 220}}, {GameSupport::ICE_CREAM, {221, 250}},
    };
    for (const auto& [id, levels] : cases)
        for (const int level : levels) EXPECT_EQ(RestaurantOfLevel(level).id, id) << level;

    EXPECT_EQ(RestaurantOfLevel(Restaurants.back().lastLevel + 50).id, Restaurants.back().id);
    for (std::size_t i = 1; i < Restaurants.size(); ++i)
        EXPECT_EQ(Restaurants[i].firstLevel, Restaurants[i - 1].lastLevel + 1);
}

// Each list has the restaurants in the order in which that numbering counts them.
TEST(Restaurants, AreFoundInEveryNumbering) {
    using namespace GameSupport;
    // Shops are counted differently from levels: sushi is the third shop, although its levels
    // start at 131, after those of the deli.
    constexpr RESTAURANT_NAME kShops[] = {BURGER, CAKE_SHOP, SUSHI, MEXICAN, DONUT, DELI, PIZZA, SEAFOOD, ICE_CREAM};
    for (int shop = 1; shop <= 9; ++shop) EXPECT_EQ(RestaurantOf(kShops[shop - 1]).shop, shop);

    // Walks the enumeration by number, so its values must follow one another without a gap.
    for (int id = BURGER; id <= ICE_CREAM; ++id) EXPECT_EQ(RestaurantOf(static_cast<RESTAURANT_NAME>(id)).id, id);

    // Two restaurants that share a spelling fall together in the set, which then is smaller than
    // the table.
    const auto distinct = [](auto Restaurant::*spelling) {
        std::set<std::string_view> found;
        for (const Restaurant& restaurant : Restaurants) found.insert(restaurant.*spelling);
        return found.size();
    };
    for (const auto spelling : {&Restaurant::name, &Restaurant::levels, &Restaurant::decoration, &Restaurant::word,
                                &Restaurant::capitals, &Restaurant::firstDay})
        EXPECT_EQ(distinct(spelling), Restaurants.size());
}
