/*
 * Checks the levels and menus of each kitchen against its dishes, its order kinds and the goals. A
 * Levels object holds both sheets of one kitchen and looks at each evening by itself, then at its
 * step from the evening before. Two sets are handed from kitchen to kitchen: the goals met so far
 * in the story, and the goals asked for at any number of stars. The kitchens therefore have to
 * come in the order of play, and goals that nobody asks for can be told only after the last one.
 */
#include "CheckLevels.h"

#include <algorithm>
#include <map>
#include <set>

#include "Goals.h"
#include "Room.h"
#include "core/rules/Openings.h"

namespace {

// The dish that a level's lesson teaches. It must be on the menu, and no later dish of its course may be.
constexpr std::pair<int, const char*> kDishLessons[] = {{1, "cheeseburger"},       {3, "lettuce burger"},
                                                        {5, "bacon cheeseburger"}, {9, "garden burger"},
                                                        {16, "chocolate cake"},    {41, "burrito"},
                                                        {71, "vanilla donut"},     {101, "salad sandwich"},
                                                        {131, "tuna roll"},        {132, "tuna roll with wasabi"},
                                                        {161, "plain pizza"},      {191, "grilled fish"},
                                                        {221, "waffle sundae"}};
// These levels come from the rules of the game, so the checks follow when a feature or booster
// opens at another level.
constexpr int kComboLesson = Opening(Feature::CoinGoal).level, kRushHourLesson = Opening(Feature::GuestGoal).level,
              kTimerLesson = Opening(Feature::Clock).level, kLollipopLesson = About(Booster::Lollipop).level,
              kHappyHourLesson = About(Booster::HappyHour).level, kGroceriesLesson = About(Booster::Groceries).level;
// Order kinds that the guests of a lesson ask for:
constexpr std::pair<int, int> kOrderLessons[] = {{1, 1},   {1, 2},   {kComboLesson, 6}, {5, 1},   {kLollipopLesson, 1},
                                                 {16, 1},  {41, 1},  {71, 1},           {101, 1}, {131, 1},
                                                 {161, 2}, {191, 1}, {191, 2},          {221, 1}};

// The levels and menus of one kitchen. It keeps references to the kitchen and the goals, which
// must outlive it, and its sheets report into the list of faults given to the constructor.
class Levels {
public:
    Levels(SQLite::Database& database, const Kitchen& kitchen, const std::map<int, Goal>& goals, Faults& faults)
        : kitchen_(kitchen),
          goals_(goals),
          levels_(database, "GamePlay" + kitchen.tables, {"LEVEL", "Class"}, faults),
          menus_(database, "Menu" + kitchen.tables, {"Level", "Class"}, faults) {}

    // Walks through the levels that ought to exist, not through the rows, so that a gap is
    // noticed. A second walk over the rows then finds those that lie outside the kitchen's range.
    void Check() {
        for (int level = kitchen_.first; level <= kitchen_.last; ++level) {
            for (int stars = 1; stars <= 3; ++stars) {
                // Both rows are asked for before the loop can go on, so a missing level does not
                // hide a missing menu.
                const Sheet::Row* row = levels_.Need(level, stars);
                const Sheet::Row* menu = menus_.Need(level, stars);
                if (!row) continue;
                CheckLimits(*row);
                // An unknown goal is passed over here, as at() would throw; CheckLimits reports
                // numbers outside 1 to 20.
                if (goals_.contains((*row)["Goal"])) CheckGoal(*row, goals_.at((*row)["Goal"]));
                if (menu) CheckMenu(*menu, NumbersOf(*row));
                if (menu && stars == 1) CheckOrdersOfLessons(*menu, level);
                CheckMenuStep(*row, level, stars);
            }
        }
        // The two sheets spell the column of the level differently, so each comes with its own
        // key.
        for (const auto& [sheet, key] : {std::pair(&levels_, "LEVEL"), std::pair(&menus_, "Level")}) {
            for (const Sheet::Row& row : sheet->Rows()) {
                if (row[key] < kitchen_.first || row[key] > kitchen_.last || row["Class"] < 1 || row["Class"] > 3) {
                    sheet->Report(row, "{} has only levels {} to {} at one to three stars", kitchen_.title,
                                  kitchen_.first, kitchen_.last);
                }
            }
        }
        CheckWholeMenuIsReached();
    }

    // Checks that an evening brings one new thing at a time, and that a calm evening follows a hard one.
    void CheckStory(std::set<int>& knownGoals) {
        // Starts anew in each kitchen, so its first evening may be hard even if the last one of
        // the kitchen before was.
        bool wasHard = false;
        for (int level = kitchen_.first; level <= kitchen_.last; ++level) {
            const Sheet::Row* row = levels_.Find(level, 1);
            // Behind a gap there is nothing to compare with; Check has asked for the missing row
            // already.
            if (!row) return;
            // insert tells whether the goal was new to the set. The set comes from the kitchens
            // before, so a goal is new just once in the whole game.
            const bool isNewGoal = knownGoals.insert((*row)["Goal"]).second;
            // The first evening of a kitchen has no row before it here, so a new goal may start
            // together with a new kitchen.
            const Sheet::Row* before = levels_.Find(level - 1, 1);
            if (isNewGoal && before && NumbersOf(*before) != NumbersOf(*row)) {
                levels_.Report(*row, "goal {} and something new in the kitchen start on the same evening",
                               (*row)["Goal"]);
            }
            const bool isHard = (*row)["Hard"] == 1;
            if (isHard && wasHard) levels_.Report(*row, "a hard evening follows a hard one");
            wasHard = isHard;
        }
    }

    // Unlike CheckStory this takes all three numbers of stars, since a goal may be asked for at
    // two or three stars alone.
    void NoteGoals(std::set<int>& asked) {
        for (int level = kitchen_.first; level <= kitchen_.last; ++level)
            for (int stars = 1; stars <= 3; ++stars)
                if (const Sheet::Row* row = levels_.Find(level, stars)) asked.insert((*row)["Goal"]);
    }

private:
    void CheckLimits(const Sheet::Row& row) {
        levels_.Expect(row, "Goal", 1, 20);
        levels_.Expect(row, "Hard", 0, 1);
        levels_.Expect(row, "Seconds", 30, 300);
        levels_.Expect(row, "Customers", 3, 60);
        levels_.Expect(row, "Target", 1, 10000);
        levels_.Expect(row, "ShortestGap", 1, 20);
        // The lower end is the row's own shortest gap: with a ShortestGap of 4, LongestGap may be
        // 4 to 20.
        levels_.Expect(row, "LongestGap", row.Number("ShortestGap"), 20);
        levels_.Expect(row, "Patience", 15, 90);
        levels_.Expect(row, "OrderKinds", 1, static_cast<double>(kitchen_.kinds.size()));
    }

    // Checks that the target is within reach. A timed goal may ask for all that the evening
    // offers, in coins or customers; any other goal is held to what LeavingRoom returns for that
    // amount.
    void CheckGoal(const Sheet::Row& row, const Goal& goal) {
        if (goal.countsCoins) {
            levels_.Expect(row, "PatienceBar", 100, 100);
            levels_.Expect(row, "Target", 1,
                           goal.isTimed
                               ? row["Earns"]
                               : LeavingRoom(row["Earns"], row["Class"], row["Hard"] == 1, goal.nobodyLeaves, true));
        } else {
            // A customer who arrives with half a bar is already cross.
            levels_.Expect(row, "PatienceBar", 60, 100);
            levels_.Expect(row, "Target", 1,
                           goal.isTimed ? row["Customers"] : LeavingRoom(row["Customers"], row["Class"]));
        }
        if (goal.Rules() == 2 && row["Hard"] == 0) {
            levels_.Report(row, "goal {} has two rules but is not called hard", row["Goal"]);
        }
        // Lessons are checked at one star alone, so the same level may have another goal at two or
        // three stars.
        if (row["Class"] == 1) CheckGoalOfLesson(row, goal);
    }

    // The conditions stand side by side without else, so a level with two lessons is checked for
    // both.
    void CheckGoalOfLesson(const Sheet::Row& row, const Goal& goal) {
        const int level = row["LEVEL"];
        if (level == kComboLesson && !goal.countsCoins) levels_.Report(row, "the combo lesson needs a goal in coins");
        if (level == kRushHourLesson && goal.countsCoins) levels_.Report(row, "the rush hour lesson counts customers");
        if (level == kTimerLesson && !goal.isTimed) {
            levels_.Report(row, "the lesson about the clock needs a timed goal");
        }
        if (level == kGroceriesLesson && goal.countsCoins) levels_.Report(row, "the groceries lesson counts customers");
    }

    // Checks that every order can be cooked, and that the deck lasts: a dish is allowed as often as the whole deck asks
    // for its course.
    void CheckMenu(const Sheet::Row& menu, const MenuNumbers& numbers) {
        // Dishes that the deck asks for, by course. A course named twice in an order counts twice:
        // 3 copies of that order want 6 dishes of it.
        std::map<char, int> wanted;
        int customers = 0;
        for (const auto& [kind, order] : kitchen_.kinds) {
            const int copies = menu[KindColumn(kind)];
            if (copies < 0) menus_.Report(menu, "kind {} has {} copies", kind, copies);
            // A negative number has been reported by now; adding it would lower the sums and could
            // hide another fault.
            if (copies <= 0) continue;
            customers += copies;
            for (char course : order) {
                wanted[course] += copies;
                if (kitchen_.DishesOf(course, numbers).empty()) {
                    menus_.Report(menu, "order kind {} wants a {}, which the kitchen does not make yet", kind,
                                  kitchen_.CourseOf(course).name);
                }
            }
        }
        if (customers == 0) menus_.Report(menu, "nobody orders anything");

        std::map<char, int> allowed;
        for (const Dish& dish : kitchen_.dishes) {
            const int quota = menu[DishColumn(dish.code)];
            if (quota < 0) menus_.Report(menu, "{} may be ordered {} times", dish.name, quota);
            // Quotas count towards a course just for dishes that can be made with these numbers.
            // For the others a quota other than 0 is a fault in itself.
            if (dish.IsOn(numbers)) {
                allowed[dish.course] += quota;
            } else if (quota != 0) {
                menus_.Report(menu, "{} may be ordered, but the kitchen cannot make it", dish.name);
            }
        }
        // A course without a dish that can be made is missing from this map, but the loop over the
        // orders has reported it. If the deck wants 14 of a course and its dishes have quotas of 6
        // and 7, the 14th order finds nothing left.
        for (const auto& [course, quota] : allowed) {
            if (wanted[course] <= quota) continue;
            menus_.Report(menu, "{} orders of a {}, but the dishes run out after {}", wanted[course],
                          kitchen_.CourseOf(course).name, quota);
        }
    }

    void CheckOrdersOfLessons(const Sheet::Row& menu, int level) {
        // The search goes on after a match, as a level may stand in the list more than once: level
        // 1 needs both kind 1 and kind 2.
        for (const auto& [lesson, kind] : kOrderLessons) {
            if (lesson != level || menu[KindColumn(kind)] > 0) continue;
            menus_.Report(menu, "the lesson's customer orders kind {}, which is not in the deck", kind);
        }
        int customers = 0;
        for (const auto& [kind, order] : kitchen_.kinds) customers += menu[KindColumn(kind)];
        if (level == kHappyHourLesson && customers < 5) menus_.Report(menu, "the happy hour lesson needs five orders");
    }

    // Does nothing at a level without a lesson about a dish. The dish is found by its exact name,
    // so renaming it in the kitchen's data without changing kDishLessons is reported as a dish
    // that isn't on the menu.
    void CheckDishOfLesson(const Sheet::Row& row, int level, const MenuNumbers& now) {
        const auto lesson = std::ranges::find(kDishLessons, level, &std::pair<int, const char*>::first);
        if (lesson == std::end(kDishLessons)) return;
        const std::string name = lesson->second;
        const auto taught = std::ranges::find(kitchen_.dishes, name, &Dish::name);
        if (taught == kitchen_.dishes.end() || !taught->IsOn(now))
            return levels_.Report(row, "the lesson of this level teaches the {}, which isn't on the menu", name);
        // Later means a higher first number in from; a dish with the same first number may be
        // there already.
        for (const Dish* other : kitchen_.DishesOf(taught->course, now))
            if (other->from[0] > taught->from[0])
                levels_.Report(row, "the lesson of this level teaches the {}, but there is a {} already", name,
                               other->name);
    }

    // Checks that the menu grows by one thing at a time, or a lesson would be left out.
    void CheckMenuStep(const Sheet::Row& row, int level, int stars) {
        const MenuNumbers now = NumbersOf(row);
        if (stars == 1) CheckDishOfLesson(row, level, now);
        // A round with more stars goes on where the last one ended. In a kitchen with levels 1 to
        // 40, level 1 at two stars is compared with level 40 at one star.
        const bool beginsRound = level == kitchen_.first && stars > 1;
        const Sheet::Row* before =
            beginsRound ? levels_.Find(kitchen_.last, stars - 1) : levels_.Find(level - 1, stars);
        // The first evening at one star has none before it, so a kitchen may start with any menu.
        if (!before) return;
        int steps = 0;
        // The fourth number, KeptBack, is left out: a change in it is no step of the menu.
        for (size_t i = 0; i < 3; ++i) {
            const int step = now[i] - NumbersOf(*before)[i];
            if (step < 0) levels_.Report(row, "FoodID{} falls from {} to {}", i + 1, NumbersOf(*before)[i], now[i]);
            // A fall counts as a step too, so it cannot cancel a rise: from 2, 1, 1 to 3, 0, 1
            // makes two steps.
            steps += std::abs(step);
        }
        if (steps > 1) levels_.Report(row, "the menu grows by more than one thing since the evening before");
    }

    // The last level at three stars is the end of the kitchen, so each dish that can be had at all
    // must be on the menu by then.
    void CheckWholeMenuIsReached() {
        const Sheet::Row* last = levels_.Find(kitchen_.last, 3);
        if (!last) return;
        // A dish with this number anywhere in from is not expected on the menu.
        constexpr int never = 99;
        for (const Dish& dish : kitchen_.dishes) {
            const bool isEver = std::find(dish.from.begin(), dish.from.end(), never) == dish.from.end();
            if (isEver && !dish.IsOn(NumbersOf(*last))) levels_.Report(*last, "{} never came on the menu", dish.name);
        }
    }

    const Kitchen& kitchen_;
    const std::map<int, Goal>& goals_;
    Sheet levels_;
    Sheet menus_;
};

}  // namespace

void CheckLevels(SQLite::Database& database, const std::vector<Kitchen>& kitchens, Faults& faults) {
    const std::map<int, Goal> goals = ReadGoals(database);
    // Both sets live outside the loop, because a goal may be introduced in one kitchen and asked
    // for again in another.
    std::set<int> knownGoals, asked;
    for (const Kitchen& kitchen : kitchens) {
        Levels levels(database, kitchen, goals, faults);
        levels.Check();
        levels.CheckStory(knownGoals);
        levels.NoteGoals(asked);
    }
    // No sheet is open for this table, so the fault is put together by hand. Its row is written as
    // column and value, the form by which the goal's line in the text files can be found.
    for (const auto& [number, goal] : goals) {
        if (!asked.contains(number)) {
            faults.push_back({.table = "GoalTypes",
                              .row = fmt::format("Goal {}", number),
                              .reason = "no evening asks for it; give it a level in From"});
        }
    }
}
