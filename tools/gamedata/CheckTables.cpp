/*
 * Holds the game database's shared tables against the ranges, agreed numbers and cross-references
 * that the rules code counts on. CheckTables at the end is the way in: it runs the checks one
 * after the other on the same database, and they hand on nothing but the list of faults, to which
 * each adds. A check opens a Sheet for its table, takes rows from it by key and states what a
 * column may hold. CheckNumbered goes first and asks for the rows that must exist, so the later
 * checks can pass over a missing one in silence.
 */
#include "CheckTables.h"

#include <algorithm>
#include <set>
#include <sstream>

#include "TableForms.h"
#include "core/rules/AchievementType.h"
#include "core/rules/Boosters.h"
#include "core/rules/DailyType.h"
#include "core/rules/Deeds.h"

namespace {

// Tables that are read by a number from 1 up to the last one.
struct Numbered {
    const char* table;
    const char* key;
    // CheckNumbered asks for each row from 1 up to and including this one. Rows beyond it are no
    // fault there.
    int last;
};
// kDailyGoals and kAchievements come from the game's rules, so raising them there makes
// CheckNumbered ask for the new rows without a change here.
constexpr Numbered kNumbered[] = {{"SingleParams", "Level", 1},
                                  {"GameConstant", "Level", 1},
                                  {"NewVersion", "Level", 1},
                                  {"IAP", "Level", 1},
                                  {"LuckyBoxNew", "Level", 1},
                                  {"RewardFreeCoinGem", "Level", 1},
                                  {"PriceBoost", "Level", 2},
                                  {"PriceNMT", "Level", 1},
                                  {"DailyRewardIAP", "Level", 2},
                                  {"DailyTaskReward", "Level", 4},
                                  {"QuestWeekend", "Level", 2},
                                  {"TimeBurnItem", "Level", 1},
                                  {"IAPBundles", "Type", 8},
                                  {"Cupcake", "Level", 8},
                                  {"DailyBonus", "Level", 1},
                                  {"DailyHappiness", "Type", 5},
                                  {"TimeOfferStarterPack", "Level", 1},
                                  {"DailyTask", "ID", kDailyGoals},
                                  {"Achivement", "TypeAchievement", kAchievements}};

// Numbers that were agreed on and don't change by a slip. To change one, change it here, too.
struct Fixed {
    const char* table;
    int row;
    // Column names and numbers in turn, parted by blanks. A name without a number after it ends
    // the reading, and the rest of the line would go unchecked.
    const char* values;
};
// CheckNumbered reads these only while it goes through kNumbered, so a table has to be listed
// there as well. A row may have several entries, as row 1 of IAP does.
constexpr Fixed kFixed[] = {
    {"SingleParams", 1, "HeartMinutes 30 VideoWait 3 VideoLimit 3 SkipGems 100 ExchangeRate 25"},
    {"GameConstant", 1, "EndlessCoins 499"},
    {"IAP", 1, "Gems1 30 Gems2 180 Gems3 400 Gems4 1050 Gems5 2200 Gems6 4500 StarterCoins 10000 StarterGems 25"},
    {"IAP", 1, "BigJarCoins 10000"},
    {"PriceNMT", 1, "Continue1 20 Continue2 50 Continue3 90 Continue4 140 Continue5 200"},
    {"PriceNMT", 1, "SecondChance1 20 SecondChance2 50 SecondChance3 90 SecondChance4 140 SecondChance5 200"},
    {"DailyRewardIAP", 2, "SalePercent 10"},
    {"TimeBurnItem", 1, "Burger 20 Others 15"},
    {"IAPBundles", 1, "Gems 250 NoBurning 1 Lollipop 1"},
    {"IAPBundles", 2, "Gems 500 NoBurning 2 HappyHour 2 Groceries 2"},
    {"IAPBundles", 3, "Gems 2750 DoubleCoins 7 NoBurning 7 FastCooking 7 Lollipop 7 HappyHour 7 Groceries 7"},
    {"IAPBundles", 4, "Gems 10000 DoubleCoins 24 NoBurning 24 FastCooking 24 Lollipop 24 HappyHour 24 Groceries 24"},
    {"IAPBundles", 5, "Gems 30 Tickets 1"},
    {"IAPBundles", 6, "Gems 300 Tickets 1"},
    {"IAPBundles", 7, "Gems 300 Tickets 1"},
    {"IAPBundles", 8, "Gems 2000 Tickets 15"}};

// Checks the columns of a draw from 0 to 99. Each holds the highest roll that it takes, so none may be below the one
// before, and the last one must be 99.
void ExpectRising(Sheet& sheet, int key, const std::vector<std::string>& columns) {
    const Sheet::Row* row = sheet.Find(key);
    if (!row) return;
    // The floor is what the column before holds: after a 30, this one may be 30 to 99. At 30 it
    // takes no roll of its own, so its prize never comes.
    for (size_t i = 1; i < columns.size(); ++i) sheet.Expect(*row, columns[i], (*row)[columns[i - 1]], 99);
    // Both limits are 99, because a lower number would leave the rolls above it without a prize.
    sheet.Expect(*row, columns.back(), 99, 99);
}

// Need tells of a missing row, and the comparison with kFixed then skips it. At the end come the
// two tables whose columns are the steps of a draw.
void CheckNumbered(SQLite::Database& database, Faults& faults) {
    for (const Numbered& known : kNumbered) {
        Sheet sheet(database, known.table, {known.key}, faults);
        for (int row = 1; row <= known.last; ++row) sheet.Need(row);
        for (const Fixed& fixed : kFixed) {
            // Both names are char pointers, so one is made a string to compare the letters and not
            // the addresses.
            const Sheet::Row* row = std::string(fixed.table) == known.table ? sheet.Find(fixed.row) : nullptr;
            if (!row) continue;
            std::istringstream values(fixed.values);
            std::string column;
            // "HeartMinutes 30 VideoWait 3" gives two rounds, one for each pair. Whole numbers of
            // this size are exact in a double, so the plain comparison below is enough.
            for (double value = 0; values >> column >> value;) {
                if (row->Number(column) == value) continue;
                sheet.ReportIn(column, *row,
                               "{} is {}, but the game counts on {}; if you mean it, change it in "
                               "tools/gamedata/CheckTables.cpp, too",
                               column, row->Text(column), value);
            }
        }
    }
    // The names have to stand in the order in which the rolls rise, since ExpectRising takes each
    // one's floor from the name before it.
    Sheet gift(database, "DailyRewardIAP", {"Level"}, faults);
    ExpectRising(gift, 2,
                 {"Coins", "Gems", "HappyHour", "Lollipop", "Groceries", "NoBurning", "DoubleCoins", "FastCooking"});
    Sheet booster(database, "DailyTaskReward", {"Level"}, faults);
    ExpectRising(booster, 4, {"Lollipop", "HappyHour", "Groceries", "DoubleCoins", "FastCooking"});
}

// Checks that every booster has a price, or it would be given away.
void CheckBoosterPrices(SQLite::Database& database, Faults& faults) {
    Sheet prices(database, "PriceBoost", {"Level"}, faults);
    // The form's names include Level, which is the key and no ware, so the loop below leaves it
    // out.
    const std::vector<std::string> wares = FormOf("PriceBoost")->Names();
    for (const Sheet::Row& row : prices.Rows()) {
        for (const std::string& ware : wares)
            if (ware != "Level") prices.Expect(row, ware, 1, 10000);
        // The price check above goes only through the form's names, so a booster whose column
        // isn't among them would slip past it.
        for (const BoosterRow& booster : Boosters)
            if (std::ranges::count(wares, booster.numbers) == 0)
                prices.Report(row, "there is no column {0}: TableForms.cpp needs it, too", booster.numbers);
    }
}

// Only the sum of the seven chances is judged. Whoever adds 5 to one has to take 5 off the others.
void CheckLuckyBox(SQLite::Database& database, Faults& faults) {
    Sheet box(database, "LuckyBoxNew", {"Level"}, faults);
    const Sheet::Row* row = box.Find(1);
    if (!row) return;
    int sum = 0;
    for (const char* prize : {"FewGems", "ManyGems", "Coins", "Booster", "Lollipops", "HappyHours", "Groceries"})
        sum += (*row)[std::string(prize) + "Chance"];
    if (sum != 100) box.Report(*row, "the chances add up to {}, not to 100", sum);
}

// Checks that the last day of the calendar's week brings its best present, in every street.
void CheckCalendar(SQLite::Database& database, Faults& faults) {
    // In the order of the week: the last entry is the day that the others are measured against.
    // The treat is a column of DailyBonus, the price one of PriceBoost.
    constexpr struct {
        const char* treat;
        const char* price;  // none: coins
    } kDays[] = {{"Coins1", nullptr},         {"Coins2", nullptr},
                 {"Lollipops", "Lollipop"},   {"DoubleCoins", "DoubleCoins"},
                 {"HappyHours", "HappyHour"}, {"Groceries", "Groceries"},
                 {"Tickets", "Ticket"}};
    Faults known;  // the prices are checked elsewhere
    Sheet calendar(database, "DailyBonus", {"Level"}, faults);
    const Sheet prices(database, "PriceBoost", {"Level"}, known), single(database, "SingleParams", {"Level"}, known);
    const Sheet::Row *week = calendar.Find(1), *threeFor = prices.Find(2), *rate = single.Find(1);
    // CheckNumbered has asked for these three rows already, so their lack needs no second report.
    if (!week || !threeFor || !rate) return;
    // Coins are valued at the highest Percent of all restaurants. If they don't beat the last day
    // there, they don't in the others either.
    const double most = database.execAndGet("SELECT MAX(Percent) FROM PresentsGrow").getInt() / 100.0;
    const auto worth = [&](const auto& day) {  // in gems
        // Row 2 holds the price of three, hence the division: 2 boosters at 90 for three are worth
        // 60 gems. 500 coins at a highest Percent of 200 and a rate of 25 are worth 500 * 2 / 25 =
        // 40.
        return (*week)[day.treat] * (day.price ? (*threeFor)[day.price] / 3.0 : most / (*rate)["ExchangeRate"]);
    };
    // Only a greater worth is reported, so a day that equals the last one passes, and so does the
    // last day itself.
    const double last = worth(*std::rbegin(kDays));
    for (const auto& day : kDays)
        if (worth(day) > last)
            calendar.ReportIn(day.treat, *week, "{} are worth {:.0f} gems, but the last day's present only {:.0f}",
                              day.treat, worth(day), last);
}

// Looks up the nine prizes by the row's name, which is made of the key column and its value, as in
// "Item Coins".
void CheckWheel(SQLite::Database& database, Faults& faults) {
    Sheet wheel(database, "SpinWheel", {"Item"}, faults);
    for (const char* item :
         {"Coins", "Gems", "TryAgain", "Teflon", "EcoBooster", "InstantCook", "Heart", "FreeSpin", "Get1Gem"}) {
        const auto row = std::ranges::find(wheel.Rows(), std::string("Item ") + item, &Sheet::Row::name);
        if (row == wheel.Rows().end()) {
            // There is no row to report on, so the fault is put together by hand. In an unsound
            // table, nine missing rows would only bury the real cause.
            if (wheel.IsSound()) faults.push_back({"SpinWheel", std::string("Item ") + item, "", "the row is missing"});
            continue;
        }
        wheel.Expect(*row, "Amount", 1, 10000);
        wheel.Expect(*row, "Weight", 1, 100);
    }
}

// Cuts the list at commas; blanks before a number don't matter. Empty text gives no numbers, and a
// word gives 0, which CheckDailyGoals turns down as below 1.
std::vector<int> NumbersIn(const std::string& list) {
    std::vector<int> numbers;
    std::istringstream text(list);
    for (std::string number; std::getline(text, number, ',');) numbers.push_back(std::atoi(number.c_str()));
    return numbers;
}

constexpr const char* kUncounted = "nothing counts for it: a row of src/core/rules/Deeds.h has to name it";

// Judges only the rows that are there; that 1 to kDailyGoals exist is asked for in CheckNumbered.
// One row can be reported for several reasons.
void CheckDailyGoals(SQLite::Database& database, Faults& faults) {
    // Of each difficulty, one goal must be open to everybody, whatever else was drawn.
    const std::vector<int> guests = Deeds::Of(Deed::ServeGuest, &Counted::goals);
    // The goals that serving a guest counts for. The checks below keep them open: no late
    // unlocking, no endless mode and no exclusion by another goal.
    const std::set<int> alwaysOpen(guests.begin(), guests.end());
    Sheet goals(database, "DailyTask", {"ID"}, faults);
    for (const Sheet::Row& row : goals.Rows()) {
        if (const int number = row["ID"]; number > kDailyGoals)
            goals.Report(row, "the game doesn't know it: it needs a Type{} in src/core/rules/DailyType.h", number);
        // Without a deed that counts for it, the goal could never be reached.
        if (!Deeds::ForGoal(row["ID"])) goals.Report(row, kUncounted);
        goals.Expect(row, "Count", 1, 100000);
        goals.Expect(row, "Endless", 0, 1);
        if (const std::string day = row.Text("Day"); day != "easy" && day != "normal" && day != "hard" && !day.empty())
            goals.ReportIn("Day", row, "\"{}\" is neither easy, normal nor hard, nor - for none", day);
        // Any one of the four kinds of reward will do.
        if (row["Gems"] + row["Coins"] + row["Boosters"] + row["Tickets"] == 0) goals.Report(row, "there is no reward");
        if (alwaysOpen.contains(row["ID"]) && (row["UnlockAt"] > 1 || row["Endless"] == 1)) {
            goals.Report(row, "this goal has to be open from the first level on");
        }
        // Of "3,0" the 3 passes and the 0 is reported. The message shows the whole text, since a 0
        // may come from a word.
        for (int other : NumbersIn(row.Text("Excludes"))) {
            if (other < 1 || other > kDailyGoals) {
                goals.Report(row, "excludes \"{}\", which is no list of goals", row.Text("Excludes"));
            }
            if (alwaysOpen.contains(other)) goals.Report(row, "excludes goal {}, which has to stay open", other);
        }
    }
}

void CheckAchievements(SQLite::Database& database, Faults& faults) {
    Sheet achievements(database, "Achivement", {"TypeAchievement"}, faults);
    for (const Sheet::Row& row : achievements.Rows()) {
        if (const int number = row["TypeAchievement"]; number > kAchievements)
            achievements.Report(row, "the game doesn't know it: it needs a Type{} in src/core/rules/AchievementType.h",
                                number);
        if (!Deeds::ForTrophy(row["TypeAchievement"])) achievements.Report(row, kUncounted);
        // Each target is the floor of the next. 10, 50, 200 passes; with 10, 5, 200 the second
        // tier is reported, and the third is then measured against 5. Equal targets pass.
        int before = 1;
        for (const std::string tier : {"1", "2", "3"}) {
            achievements.Expect(row, "Target" + tier, before, 1000000);
            achievements.Expect(row, "Gems" + tier, 1, 200);
            before = row["Target" + tier];
        }
    }
}

}  // namespace

// Both tables that go by restaurant need a row for each number from 1 to restaurants; the other
// checks don't depend on that count.
void CheckTables(SQLite::Database& database, int restaurants, Faults& faults) {
    CheckNumbered(database, faults);
    Sheet thanks(database, "GiftBoxDecorate", {"IdRestaurant"}, faults);
    Sheet presents(database, "PresentsGrow", {"IdRestaurant"}, faults);
    for (int restaurant = 1; restaurant <= restaurants; ++restaurant) {
        if (const Sheet::Row* row = thanks.Need(restaurant)) thanks.Expect(*row, "HeartHours", 0, 24);
        // Percent is a factor in hundredths, as CheckCalendar uses it: 100 leaves a present as it
        // is, 1000 makes it tenfold, and less than 100 would shrink it.
        if (const Sheet::Row* row = presents.Need(restaurant)) presents.Expect(*row, "Percent", 100, 1000);
    }
    CheckBoosterPrices(database, faults);
    CheckLuckyBox(database, faults);
    CheckCalendar(database, faults);
    CheckWheel(database, faults);
    CheckDailyGoals(database, faults);
    CheckAchievements(database, faults);
    // These tables may be empty.
    const Sheet packs(database, "CoinsGems", {"Pack"}, faults);
    // Opening the two is the whole check. No row is asked for, but what Sheet finds wrong while
    // reading still goes to faults.
    const Sheet missions(database, "MISSION", {"Name"}, faults);
}
