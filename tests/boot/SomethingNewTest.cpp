// What keeps a player coming: until the next street opens, no ten evenings go by without anything new.
#include <gtest/gtest.h>

#include <algorithm>
#include <set>

#include "core/storage/GameDatabase.h"
#include "core/streets/Streets.h"
#include "numbers/Menu.h"
#include "tests/boot/Numbers.h"
#include "ui/localisation/LocalizationText.h"

namespace {
constexpr int kLongest = 9;  // evenings

// A street has as many evenings as the next one costs stars; the last street, as many as its own first stars.
int EveningsIn(const Restaurant& restaurant) {
    const bool isLast = restaurant.id == Restaurants.back().id;
    return isLast ? restaurant.CountLevels() : Streets.at(static_cast<std::size_t>(restaurant.id)).stars;
}

// A kind of evening that the level's panel tells of, a goal or a dish that was never there before.
class Surprises {
public:
    bool Has(const Row& evening, const Menu& menu) {
        const std::string mood = "mood-" + evening.Text("Mood");
        bool isNew = LocalizationText::GetContent().contains(mood) && known_.insert(mood).second;
        isNew |= known_.insert(fmt::format("goal{}", evening.Int("Goal"))).second;
        for (const Dish& dish : menu.dishes)
            if (evening.Int(fmt::format("Dish{}", dish.code).c_str()) > 0)
                isNew |= known_.insert(fmt::format("{}{}", menu.evenings, dish.code)).second;
        return isNew;
    }

private:
    std::set<std::string> known_;
};
}  // namespace

using SomethingNewTest = Numbers;

TEST_F(SomethingNewTest, ComesAmongAnyTenEvenings) {
    Surprises surprises;
    for (const Restaurant& restaurant : Restaurants) {
        const Menu menu = Menu::Read(restaurant);
        const int levels = restaurant.CountLevels();
        for (int evening = 0, without = 0; evening < EveningsIn(restaurant); ++evening) {
            const int level = restaurant.firstLevel + evening % levels, stars = 1 + evening / levels;
            const auto row = ConnectDB().Find(
                fmt::format("SELECT * FROM GamePlay{0} JOIN Menu{0} USING (Level, Class) WHERE Level = ? AND Class = ?",
                            restaurant.levels),
                level, stars);
            ASSERT_TRUE(row);
            without = surprises.Has(*row, menu) ? 0 : without + 1;
            EXPECT_LE(without, kLongest) << restaurant.place << ", level " << level << " - " << stars;
        }
    }
}
