/*
 * Turns a folder of text files into a finished SQLite database. The text is read into tables and
 * checked before a database is opened; then the tables are created in a draft, and planning reads
 * the kitchens back from there. For each kitchen the planned evenings pass through adjustments and
 * end up as rows for levels, menus, upgrades, decoration and endless play. The draft replaces the
 * target only after it has passed its own check, so a failed build leaves the old file as it was.
 */
#include "GameData.h"

#include <algorithm>
#include <iterator>
#include <stdexcept>

#include "Check.h"
#include "CheckNames.h"
#include "CheckText.h"
#include "Evenings.h"
#include "NewTable.h"
#include "Played.h"
#include "Prices.h"
#include "TableForms.h"
#include "TextTables.h"

namespace {

namespace fs = std::filesystem;

TextTables ReadSources(const fs::path& sources) {
    TextTables tables;
    for (const char* file : {"restaurants", "evenings", "economy", "events", "decoration", "endless"}) {
        tables.Read(sources, std::string(file) + ".txt");
    }
    std::vector<fs::path> kitchens;
    for (const char* folder : {"kitchens", "played"}) {
        for (const auto& entry : fs::directory_iterator(sources / folder)) {
            if (entry.path().extension() == ".txt") kitchens.push_back(folder / entry.path().filename());
        }
    }
    // A directory is listed in no fixed order. Sorting makes each build read alike, with
    // everything in kitchens before everything in played.
    std::sort(kitchens.begin(), kitchens.end());
    for (const fs::path& kitchen : kitchens)
        tables.Read(sources, kitchen.string(), {"Restaurant", kitchen.stem().string()});
    return tables;
}

// Joins all faults of one check into a single exception, one per line, so that one run shows them
// together. An empty list lets the build go on.
void StopAt(const std::vector<std::string>& faults) {
    if (!faults.empty()) throw std::runtime_error(fmt::format("{}", fmt::join(faults, "\n")));
}

void WriteLevels(SQLite::Database& database, const Kitchen& kitchen, const std::vector<Evening>& evenings) {
    // Older games know the first fifteen columns by their places; the others are for people and tools.
    NewTable levels(database, "GamePlay" + kitchen.tables,
                    {"LEVEL INTEGER",   "Class INTEGER",           "Goal INTEGER",        "Hard INTEGER",
                     "Seconds INTEGER", "Customers INTEGER",       "Target INTEGER",      "ShortestGap REAL",
                     "LongestGap REAL", "Patience REAL",           "OrderKinds INTEGER",  "FoodID1 INTEGER",
                     "FoodID2 INTEGER", "FoodID3 INTEGER",         "PatienceBar INTEGER", "Earns INTEGER",
                     "Mood TEXT",       "PlannedPatience INTEGER", "KeptBack INTEGER",    "Menu TEXT"});
    for (const Evening& evening : evenings) {
        // Without a deck, kinds are drawn from 1 up to here.
        int kinds = 0;
        // Counts up to the first gap: if kinds 1, 2 and 4 can be served but 3 can't, the result is
        // 2, since a draw from 1 to 4 could hit 3.
        while (kitchen.kinds.contains(kinds + 1) && kitchen.CanServe(kitchen.kinds.at(kinds + 1), evening.numbers)) {
            ++kinds;
        }
        const auto rounded = [](double seconds) { return std::round(seconds * 10) / 10; };
        // The values must keep the order of the columns above. A gap of 3.0 with a spread of 0.2
        // is stored as 2.4 and 3.6.
        levels.Add(evening.level, evening.stars, evening.goal, evening.isHard ? 1 : 0, evening.seconds,
                   evening.customers, evening.target, rounded(evening.gap * (1 - evening.spread)),
                   rounded(evening.gap * (1 + evening.spread)), static_cast<double>(evening.patience), kinds,
                   evening.numbers[0], evening.numbers[1], evening.numbers[2], evening.bar, evening.earns, evening.mood,
                   evening.plannedPatience, evening.numbers[3], kitchen.TextOf(evening.numbers));
    }
}

// If the table has a known form, its columns come first and keep their places; dishes and kinds
// that it lacks are added behind them. Otherwise the table starts with Level and Class.
void WriteMenus(SQLite::Database& database, const Kitchen& kitchen, const std::vector<Evening>& evenings) {
    const std::string name = "Menu" + kitchen.tables;
    std::vector<std::string> columns = {"Level", "Class"};
    if (const TableForm* form = FormOf(name)) columns = form->Names();
    const auto need = [&columns](const std::string& column) {
        if (std::ranges::find(columns, column) == columns.end()) columns.push_back(column);
    };
    for (const Dish& dish : kitchen.dishes) need(DishColumn(dish.code));
    for (const auto& [kind, order] : kitchen.kinds) need(KindColumn(kind));

    std::vector<std::string> titles;
    for (const std::string& column : columns) titles.push_back(column + " INTEGER");
    NewTable menus(database, name, titles);
    for (const Evening& evening : evenings) {
        std::map<std::string, int> numbers = {{"Level", evening.level}, {"Class", evening.stars}};
        for (const auto& [course, wanted] : evening.menu.wanted) numbers[fmt::format("All{}", course)] = wanted;
        for (const auto& [dish, quota] : evening.menu.quotas) numbers[DishColumn(dish)] = quota;
        for (const auto& [kind, copies] : evening.menu.kinds) numbers[KindColumn(kind)] = copies;
        std::vector<int> row;
        row.reserve(columns.size());
        // A column for which this evening has no number gets 0, because the map creates the
        // missing entry.
        for (const std::string& column : columns) row.push_back(numbers[column]);
        menus.Add(row);
    }
}

// Fills the database. Returns the warnings that the build shows.
std::vector<std::string> Write(SQLite::Database& database, const TextTables& sources) {
    SQLite::Transaction all(database);
    // Must come before the calendar, whose constructor already reads the database.
    sources.CreateIn(database);
    Calendar calendar(database);
    std::vector<std::string> warnings;
    for (const Kitchen& kitchen : ReadKitchens(database)) {
        std::vector<Evening> evenings = calendar.Plan(kitchen);
        // Built from the evenings as planned, before the gourmets' evenings can change.
        const Earnings earnings(kitchen, evenings);
        // May turn a mood into "steady", so it has to run before the levels are written.
        calendar.KeepGourmetsWord(kitchen, evenings);
        std::ranges::copy(SetAsPlayed(database, kitchen, evenings), std::back_inserter(warnings));
        WriteLevels(database, kitchen, evenings);
        WriteMenus(database, kitchen, evenings);
        WriteUpgrades(database, kitchen, earnings);
        WriteDecoration(database, kitchen, earnings);
        WriteEndless(database, kitchen, earnings);
    }
    // Only after the last kitchen, because planning reads its house plans from the database each
    // time.
    sources.DropUnshippedFrom(database);
    all.commit();
    return warnings;
}

}  // namespace

std::vector<std::string> BuildGameData(const fs::path& sources, const fs::path& target) {
    const fs::path draft = target.string() + ".new";
    // Opening would otherwise continue a draft left by an interrupted build. If there is none,
    // nothing happens.
    fs::remove(draft);
    const TextTables tables = ReadSources(sources);
    StopAt(tables.Faults());
    StopAt(CheckText(tables));
    StopAt(CheckNames(tables, sources / ".." / "texts"));
    std::vector<std::string> warnings = WarnOfText(tables);
    try {
        {
            SQLite::Database database(draft.string(), SQLite::OPEN_READWRITE | SQLite::OPEN_CREATE);
            // Nobody else looks at a draft, and after a crash it is written anew.
            database.exec("PRAGMA journal_mode = OFF");
            database.exec("PRAGMA synchronous = OFF");
            std::ranges::copy(Write(database, tables), std::back_inserter(warnings));
            // SQLite refuses VACUUM inside a transaction, so it waits until Write has committed.
            database.exec("VACUUM");
        }
        // The inner block has closed the database by now, so the check and the renaming meet a
        // complete file.
        StopAt(CheckGameData(draft, &tables));
        // The draft lies beside the target, so renaming replaces the old file in one step instead
        // of copying.
        fs::rename(draft, target);
        return warnings;
    } catch (...) {
        // Without a journal a half-written draft can't be rolled back, so it is deleted whole
        // before the error goes on to the caller.
        fs::remove(draft);
        throw;
    }
}
