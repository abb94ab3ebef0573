#include "CheckTables.h"

#include <algorithm>
#include <numeric>
#include <set>
#include <sstream>

namespace {

// Tables that are read by a number from 1 up to the last one, and how many columns their readers know.
struct Numbered {
    const char* table;
    int last;
    int columns;
};
constexpr Numbered kNumbered[] = {{"SingleParams", 2, 18},
                                  {"GameConstant", 1, 7},
                                  {"NewVersion", 1, 4},
                                  {"IAP", 2, 17},
                                  {"LuckyBoxNew", 2, 10},
                                  {"RewardFreeCoinGem", 1, 9},
                                  {"PriceBoost", 2, 8},
                                  {"PriceNMT", 1, 16},
                                  {"DailyRewardIAP", 2, 10},
                                  {"DailyTaskReward", 4, 10},
                                  {"QuestWeekend", 2, 8},
                                  {"TimeBurnItem", 1, 3},
                                  {"IAPBundles", 8, 9},
                                  {"GiftBoxDecorate", 9, 10},
                                  {"DailyBonus", 1, 8},
                                  {"DailyHappiness", 5, 5},
                                  {"TimeOfferStarterPack", 1, 12},
                                  {"Cupcake", 8, 4},
                                  {"Achivement", 61, 12},
                                  {"DailyTask", 59, 11}};

// Numbers that the rest of the game counts on.
struct Fixed {
    const char* table;
    int row;
    int column;
    std::vector<double> values;  // this column's and the next ones'
};
const Fixed kFixed[] = {{"SingleParams", 1, 3, {30, 3, 3}},
                        {"SingleParams", 1, 10, {5}},
                        {"SingleParams", 1, 14, {13, 1, 0, 25}},
                        {"GameConstant", 1, 3, {149, 499}},
                        {"IAP", 1, 1, {30, 180, 400, 1050, 2200, 4500, 10000, 25}},
                        {"IAP", 1, 13, {5000}},
                        {"IAP", 1, 16, {10000}},
                        {"PriceBoost", 1, 7, {199}},
                        {"PriceBoost", 2, 7, {549}},
                        {"PriceNMT", 1, 1, {20, 50, 90, 140, 200, 20, 50, 90, 140, 200, 20, 50, 90, 140, 200}},
                        {"DailyRewardIAP", 2, 9, {10}},
                        {"TimeBurnItem", 1, 1, {20, 15}},
                        {"DailyBonus", 1, 1, {250, 500, 1, 3, 3, 2, 1}},
                        {"IAPBundles", 1, 1, {250, 0, 1, 0, 1, 0, 0, 0}},
                        {"IAPBundles", 2, 1, {500, 0, 2, 0, 0, 2, 2, 0}},
                        {"IAPBundles", 3, 1, {2750, 7, 7, 7, 7, 7, 7, 0}},
                        {"IAPBundles", 4, 1, {10000, 24, 24, 24, 24, 24, 24, 0}},
                        {"IAPBundles", 5, 1, {30, 0, 0, 0, 0, 0, 0, 1}},
                        {"IAPBundles", 6, 1, {300, 0, 0, 0, 0, 0, 0, 1}},
                        {"IAPBundles", 7, 1, {300, 0, 0, 0, 0, 0, 0, 1}},
                        {"IAPBundles", 8, 1, {2000, 0, 0, 0, 0, 0, 0, 15}}};

// Chances that are drawn by adding up: each column's number must not be below the one before, and the last one ends at
// 100.
void ExpectRising(Sheet& sheet, int key, const std::vector<int>& columns) {
    const Sheet::Row* row = sheet.Find(key);
    if (!row) return;
    for (size_t i = 1; i < columns.size(); ++i) sheet.Expect(*row, columns[i], (*row)[columns[i - 1]], 100);
    sheet.Expect(*row, columns.back(), 100, 100);
}

void CheckNumbered(SQLite::Database& database, Faults& faults) {
    for (const Numbered& known : kNumbered) {
        Sheet sheet(database, known.table, {0}, known.columns, faults);
        for (int row = 1; row <= known.last; ++row) sheet.Need(row);
        for (const Fixed& fixed : kFixed) {
            const Sheet::Row* row = std::string(fixed.table) == known.table ? sheet.Find(fixed.row) : nullptr;
            if (!row) continue;
            for (size_t i = 0; i < fixed.values.size(); ++i) {
                const int column = fixed.column + static_cast<int>(i);
                if (row->numbers[static_cast<size_t>(column)] == fixed.values[i]) continue;
                sheet.Report(*row, "{} is {}, but the game counts on {}", sheet.ColumnName(column),
                             row->texts[static_cast<size_t>(column)], fixed.values[i]);
            }
        }
    }
    Sheet gift(database, "DailyRewardIAP", {0}, 10, faults);
    ExpectRising(gift, 2, {1, 2, 3, 4, 5, 6, 7, 8});
    Sheet booster(database, "DailyTaskReward", {0}, 10, faults);
    ExpectRising(booster, 4, {5, 4, 6, 8, 9});
    Sheet box(database, "LuckyBoxNew", {0}, 10, faults);
    if (const Sheet::Row* weights = box.Find(2)) {
        const double sum = std::accumulate(weights->numbers.begin() + 1, weights->numbers.end(), 0.0);
        if (sum != 100) box.Report(*weights, "the chances add up to {}, not to 100", sum);
    }
}

void CheckWheel(SQLite::Database& database, Faults& faults) {
    constexpr int amount = 2, weight = 4;
    Sheet wheel(database, "SpinWheel", {0}, 5, faults);
    for (const char* item :
         {"Coins", "Gems", "TryAgain", "Teflon", "EcoBooster", "InstantCook", "Heart", "FreeSpin", "Get1Gem"}) {
        const auto row = std::find_if(wheel.Rows().begin(), wheel.Rows().end(),
                                      [&](const Sheet::Row& one) { return one.texts[0] == item; });
        if (row == wheel.Rows().end()) {
            if (wheel.IsSound()) faults.push_back(fmt::format("SpinWheel, Item {}: the row is missing", item));
            continue;
        }
        wheel.Expect(*row, amount, 1, 10000);
        wheel.Expect(*row, weight, 1, 100);
    }
}

std::vector<int> NumbersIn(const std::string& list) {
    std::vector<int> numbers;
    std::istringstream text(list);
    for (std::string number; std::getline(text, number, ',');) numbers.push_back(std::atoi(number.c_str()));
    return numbers;
}

void CheckDailyGoals(SQLite::Database& database, Faults& faults) {
    constexpr int count = 7, excludes = 8, unlockAt = 9, endless = 10;
    // One goal of each difficulty is open to everybody, whatever else was drawn.
    const std::set<int> alwaysOpen = {4, 13, 22};
    Sheet goals(database, "DailyTask", {0}, 11, faults);
    for (const Sheet::Row& row : goals.Rows()) {
        goals.Expect(row, count, 1, 100000);
        goals.Expect(row, endless, 0, 1);
        if (row[3] + row[4] + row[5] + row[6] == 0) goals.Report(row, "there is no reward");
        if (alwaysOpen.contains(row[0]) && (row[unlockAt] > 1 || row[endless] == 1)) {
            goals.Report(row, "this goal has to be open from the first level on");
        }
        for (int other : NumbersIn(row.texts[excludes])) {
            if (other < 1 || other > 59) {
                goals.Report(row, "excludes \"{}\", which is no list of goals", row.texts[excludes]);
            }
            if (alwaysOpen.contains(other)) goals.Report(row, "excludes goal {}, which has to stay open", other);
        }
    }
}

void CheckAchievements(SQLite::Database& database, Faults& faults) {
    constexpr int target = 3, gems = 6;
    Sheet achievements(database, "Achivement", {0}, 12, faults);
    for (const Sheet::Row& row : achievements.Rows()) {
        for (int tier = 0; tier < 3; ++tier) {
            achievements.Expect(row, target + tier, tier == 0 ? 1 : row[target + tier - 1], 1000000);
            achievements.Expect(row, gems + tier, 1, 200);
        }
    }
}

}  // namespace

void CheckTables(SQLite::Database& database, Faults& faults) {
    CheckNumbered(database, faults);
    CheckWheel(database, faults);
    CheckDailyGoals(database, faults);
    CheckAchievements(database, faults);
    // These may be empty.
    const Sheet packs(database, "CoinsGems", {0}, 3, faults);
    const Sheet devices(database, "TestButton", {0}, 1, faults);
    const Sheet missions(database, "MISSION", {0}, 7, faults);
}
