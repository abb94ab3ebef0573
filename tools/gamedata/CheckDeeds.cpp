/*
 * Works out how much of each counted deed the game can bring, and reports trophies and daily goals
 * that ask for more. ReadEvenings joins levels, menus and goals into one list, which both checks
 * add up through InEvenings, each with its own filter. Trophies ask InShops for a limit first. An
 * empty optional means that no limit is known, and then nothing is reported.
 */
#include "CheckDeeds.h"

#include <algorithm>
#include <optional>

#include "Goals.h"
#include "core/rules/Boosters.h"
#include "core/rules/Deeds.h"
#include "core/rules/KitchenItems.h"

namespace {

constexpr double kServed = 0.9;  // of what guests order: some of them leave hungry
constexpr int kDay = 10;         // evenings that a day has for its goals

struct Evening {
    // Points into the caller's vector, which has to stay as it is while the evenings are in use.
    const Kitchen* kitchen;
    int level = 0, stars = 0, guests = 0, earns = 0;
    Goal goal;
    std::map<char, int> dishes;  // by their courses
    int toppings = 0;            // dishes with a topping
};
using Evenings = std::vector<Evening>;

// A dish has a topping if one of its foods is the product of a kitchen item marked as topping. The
// kitchen's name must be the place of one of the Restaurants, since the result of the search is
// used at once.
bool HasTopping(const Kitchen& kitchen, const Dish& dish) {
    const Restaurant& restaurant = *std::ranges::find(Restaurants, kitchen.name, &Restaurant::place);
    return std::ranges::any_of(dish.madeOf, [&](const std::string& food) {
        return std::ranges::any_of(KitchenItems(restaurant), [id = kitchen.ProductNamed(food).id](const auto& item) {
            return item.product == id && item.isTopping;
        });
    });
}

Evenings ReadEvenings(SQLite::Database& database, const std::vector<Kitchen>& kitchens) {
    const std::map<int, Goal> goals = ReadGoals(database);
    Evenings evenings;
    for (const Kitchen& kitchen : kitchens) {
        // The join drops a level that has no menu row of the same number and class, so such an
        // evening adds nothing to the sums.
        SQLite::Statement row(database, fmt::format("SELECT * FROM GamePlay{0} JOIN Menu{0} ON GamePlay{0}.LEVEL = "
                                                    "Menu{0}.Level AND GamePlay{0}.Class = Menu{0}.Class",
                                                    kitchen.tables));
        while (row.executeStep()) {
            // The values stand in the order of the fields of Evening. goals.at throws if the row
            // names a goal that ReadGoals did not return.
            Evening& evening = evenings.emplace_back(Evening{&kitchen,
                                                             row.getColumn("LEVEL"),
                                                             row.getColumn("Class"),
                                                             row.getColumn("Customers"),
                                                             row.getColumn("Earns"),
                                                             goals.at(row.getColumn("Goal").getInt()),
                                                             {},
                                                             0});
            for (const Dish& dish : kitchen.dishes) {
                const int ordered = row.getColumn(DishColumn(dish.code).c_str());
                // A quota of 0 is added as well, so each course of the kitchen's dishes gets an
                // entry. Two dishes of one course with quotas 12 and 8 give that course 20.
                evening.dishes[dish.course] += ordered;
                if (HasTopping(kitchen, dish)) evening.toppings += ordered;
            }
        }
    }
    return evenings;
}

// How much an evening brings of what is counted. None: it doesn't come from evenings, and can be done as often as the
// player likes, unless InShops knows a limit.
std::optional<int> InEvening(const Counted& counted, const Evening& evening) {
    // Rounds down, to promise rather too little: of 25 orders, 22 count as served.
    const auto served = [](int wanted) { return static_cast<int>(kServed * wanted); };
    // Courses go before the deed: if any are named, just their dishes count. at() throws for a
    // course of which the kitchen has no dish.
    if (!counted.courses.empty()) {
        int ordered = 0;
        for (const char course : counted.courses) ordered += evening.dishes.at(course);
        return served(ordered);
    }
    switch (counted.deed) {
        case Deed::ServeGuest: return served(evening.guests);
        case Deed::ServeTopping: return served(evening.toppings);
        case Deed::EarnCoins: return evening.earns;
        case Deed::WinUnburnt: return evening.goal.noBurn ? 1 : 0;
        case Deed::WinByGuests: return evening.goal.countsCoins ? 0 : 1;
        // A level has a row for each number of stars; taking the one with one star counts the
        // level once.
        case Deed::MasterLevels: return evening.stars == 1 ? 1 : 0;
        default: return Deeds::About(counted.deed).needs == DeedRow::Evenings ? std::optional(1) : std::nullopt;
    }
}

// Adds up the evenings that areMeant accepts, leaving out other kitchens if the deed is tied to
// one. If no evening is left, the sum is 0, which is a limit and not the same as an empty result.
std::optional<int> InEvenings(const Counted& counted, const Evenings& evenings, const auto& areMeant) {
    if (counted.where == Counted::AtNight) return {};  // each ticket buys another night
    int sum = 0;
    for (const Evening& evening : evenings) {
        if (!areMeant(evening) || (counted.kitchen && RestaurantOf(counted.kitchen).place != evening.kitchen->name))
            continue;
        const std::optional<int> brings = InEvening(counted, evening);
        // One evening without a known amount makes the whole sum unknown.
        if (!brings) return {};
        sum += *brings;
    }
    return sum;
}

std::optional<int> InShops(const Counted& counted, SQLite::Database& database, const std::vector<Kitchen>& kitchens) {
    // The query has to end with the beginning of a table's name, as the kitchen's own ending is
    // joined straight to it.
    const auto sum = [&](const std::string& query, std::string Kitchen::*table) {
        int all = 0;
        for (const Kitchen& kitchen : kitchens) all += database.execAndGet(query + kitchen.*table).getInt();
        return all;
    };
    switch (counted.deed) {
        case Deed::PayForUpgrades: return sum("SELECT SUM(Coins) FROM Upgrade", &Kitchen::tables);
        case Deed::Decorate: return sum("SELECT COUNT(*) FROM Decorate", &Kitchen::decoration);
        case Deed::FinishKitchens:
        case Deed::FinishDiningRooms: return static_cast<int>(kitchens.size());
        default: return {};
    }
}

void CheckTrophies(SQLite::Database& database, const std::vector<Kitchen>& kitchens, const Evenings& evenings,
                   Faults& faults) {
    Sheet trophies(database, "Achivement", {"TypeAchievement"}, faults);
    for (const Sheet::Row& row : trophies.Rows()) {
        const Counted* counted = Deeds::ForTrophy(row["TypeAchievement"]);
        if (!counted) continue;
        std::optional<int> most = InShops(*counted, database, kitchens);
        // Without a limit from the shops, all evenings of the game count, at any number of stars.
        if (!most) most = InEvenings(*counted, evenings, [](const Evening&) { return true; });
        if (most && row["Target3"] > *most)
            trophies.ReportIn("Target3", row, "{} asks for {}, but the whole game brings {}", row.Text("Name"),
                              row["Target3"], *most);
    }
}

void CheckGoals(SQLite::Database& database, const Evenings& evenings, Faults& faults) {
    Sheet goals(database, "DailyTask", {"ID"}, faults);
    for (const Sheet::Row& row : goals.Rows()) {
        const int opens = row["UnlockAt"];
        const Counted* counted = Deeds::ForGoal(row["ID"]);
        if (!counted) continue;
        // The goal may open one level after its booster at the earliest: a booster of level 12
        // allows 13 and later.
        if (counted->booster)
            goals.Expect(row, "UnlockAt", About(*counted->booster).level + 1, Restaurants.back().lastLevel);
        // Counts the first ten evenings at one star after the goal opens. With UnlockAt 21 these
        // are levels 21 to 30.
        const auto most = InEvenings(*counted, evenings, [opens](const Evening& evening) {
            return evening.stars == 1 && opens <= evening.level && evening.level < opens + kDay;
        });
        if (most && row["Count"] > *most)
            goals.ReportIn("Count", row, "\"{}\" asks for {}, but the {} evenings from level {} on bring {}",
                           row.Text("Name"), row["Count"], kDay, opens, *most);
    }
}

}  // namespace

void CheckDeeds(SQLite::Database& database, const std::vector<Kitchen>& kitchens, Faults& faults) {
    const Evenings evenings = ReadEvenings(database, kitchens);
    CheckTrophies(database, kitchens, evenings, faults);
    CheckGoals(database, evenings, faults);
}
