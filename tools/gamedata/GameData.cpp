#include "GameData.h"

#include <algorithm>
#include <stdexcept>

#include "Check.h"
#include "Evenings.h"
#include "NewTable.h"
#include "Prices.h"
#include "TextTables.h"

namespace {

namespace fs = std::filesystem;

TextTables ReadSources(const fs::path& sources) {
    TextTables tables;
    for (const char* file : {"restaurants", "evenings", "economy", "events", "decoration", "endless"}) {
        tables.Read(sources / (std::string(file) + ".txt"));
    }
    std::vector<fs::path> kitchens;
    for (const char* folder : {"kitchens", "played"}) {
        for (const auto& entry : fs::directory_iterator(sources / folder)) {
            if (entry.path().extension() == ".txt") kitchens.push_back(entry.path());
        }
    }
    std::sort(kitchens.begin(), kitchens.end());
    for (const fs::path& kitchen : kitchens) tables.Read(kitchen, {"Restaurant", kitchen.stem().string()});
    return tables;
}

void WriteLevels(SQLite::Database& database, const Kitchen& kitchen, const std::vector<Evening>& evenings) {
    // Readers know the first fifteen columns by their places; the last two are for people.
    NewTable levels(
        database, "GamePlay" + kitchen.tables,
        {"LEVEL INTEGER", "Class INTEGER", "Goal INTEGER", "Hard INTEGER", "Seconds INTEGER", "Customers INTEGER",
         "Target INTEGER", "ShortestGap REAL", "LongestGap REAL", "Patience REAL", "OrderKinds INTEGER",
         "FoodID1 INTEGER", "FoodID2 INTEGER", "FoodID3 INTEGER", "PatienceBar INTEGER", "Earns INTEGER", "Mood TEXT"});
    for (const Evening& evening : evenings) {
        // Without a deck, kinds are drawn from 1 up to here.
        int kinds = 0;
        while (kitchen.kinds.contains(kinds + 1) && kitchen.CanServe(kitchen.kinds.at(kinds + 1), evening.numbers)) {
            ++kinds;
        }
        const auto rounded = [](double seconds) { return std::round(seconds * 10) / 10; };
        levels.Add(evening.level, evening.stars, evening.goal, evening.isHard ? 1 : 0, evening.seconds,
                   evening.customers, evening.target, rounded(evening.gap * 0.8), rounded(evening.gap * 1.2),
                   static_cast<double>(evening.patience), kinds, evening.numbers[0], evening.numbers[1],
                   evening.numbers[2], evening.bar, evening.earns, evening.mood);
    }
}

void WriteMenus(SQLite::Database& database, const Kitchen& kitchen, const std::vector<Evening>& evenings) {
    const int lastKind = kitchen.kinds.rbegin()->first;
    std::vector<std::string> columns(static_cast<size_t>(kitchen.KindColumn(lastKind)) + 1);
    for (size_t i = 0; i < columns.size(); ++i) columns[i] = fmt::format("Unread{} INTEGER", i);
    columns[0] = "Level INTEGER";
    columns[1] = "Class INTEGER";
    for (const Course& course : kitchen.courses) {
        columns[course.totalColumn] = fmt::format("All{} INTEGER", course.letter);
    }
    for (const Dish& dish : kitchen.dishes) {
        if (dish.quotaColumn != 0) columns[dish.quotaColumn] = fmt::format("Dish{} INTEGER", dish.code);
    }
    for (const auto& [kind, order] : kitchen.kinds) {
        columns[kitchen.KindColumn(kind)] = fmt::format("Kind{} INTEGER", kind);
    }

    NewTable menus(database, "Menu" + kitchen.tables, columns);
    for (const Evening& evening : evenings) {
        std::vector<int> row(columns.size(), 0);
        row[0] = evening.level;
        row[1] = evening.stars;
        for (const auto& [course, wanted] : evening.menu.wanted) row[kitchen.CourseOf(course).totalColumn] = wanted;
        for (const Dish& dish : kitchen.dishes) {
            const auto quota = evening.menu.quotas.find(dish.code);
            if (dish.quotaColumn != 0 && quota != evening.menu.quotas.end()) row[dish.quotaColumn] = quota->second;
        }
        for (const auto& [kind, copies] : evening.menu.kinds) row[kitchen.KindColumn(kind)] = copies;
        menus.Add(row);
    }
}

void Write(SQLite::Database& database, const TextTables& sources) {
    SQLite::Transaction all(database);
    sources.CreateIn(database);
    Calendar calendar(database);
    for (const Kitchen& kitchen : ReadKitchens(database)) {
        const std::vector<Evening> evenings = calendar.Plan(kitchen);
        const Earnings earnings(kitchen, evenings);
        WriteLevels(database, kitchen, evenings);
        WriteMenus(database, kitchen, evenings);
        WriteUpgrades(database, kitchen, earnings);
        WriteDecoration(database, kitchen, earnings);
        WriteEndless(database, kitchen, earnings);
    }
    sources.DropUnshippedFrom(database);
    all.commit();
}

}  // namespace

void BuildGameData(const fs::path& sources, const fs::path& target) {
    const fs::path draft = target.string() + ".new";
    fs::remove(draft);
    try {
        {
            SQLite::Database database(draft.string(), SQLite::OPEN_READWRITE | SQLite::OPEN_CREATE);
            // Nobody else looks at a draft, and after a crash it is written anew.
            database.exec("PRAGMA journal_mode = OFF");
            database.exec("PRAGMA synchronous = OFF");
            Write(database, ReadSources(sources));
            database.exec("VACUUM");
        }
        if (const std::vector<std::string> faults = CheckGameData(draft); !faults.empty()) {
            throw std::runtime_error(fmt::format("{}", fmt::join(faults, "\n")));
        }
        fs::rename(draft, target);
    } catch (...) {
        fs::remove(draft);
        throw;
    }
}
