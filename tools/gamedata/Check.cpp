/*
 * Checks a game database in stages and turns what it finds into lines of text. Every check appends
 * to one shared list of faults, and a stage that leaves faults ends the run, because the next
 * stage builds on its data. For each fault the text tables, if given, are searched for the row it
 * probably came from, and the place of that row is put before the message. An exception becomes a
 * line too, so the caller gets text in either case.
 */
#include "Check.h"

#include <algorithm>
#include <sstream>

#include "CheckDeeds.h"
#include "CheckLevels.h"
#include "CheckShop.h"
#include "CheckTables.h"
#include "TextTables.h"
#include "Variety.h"
#include "Worth.h"

namespace {

Faults Check(SQLite::Database& database) {
    Faults faults;
    for (const auto& [table, keys] :
         std::initializer_list<std::pair<const char*, std::vector<std::string>>>{{"GoalTypes", {"Goal"}},
                                                                                 {"Restaurants", {"Id"}},
                                                                                 {"Courses", {"Restaurant", "Course"}},
                                                                                 {"Dishes", {"Restaurant", "Code"}},
                                                                                 {"OrderKinds", {"Restaurant", "Kind"}},
                                                                                 {"Products", {"Restaurant", "Id"}}}) {
        // Building the sheet is the whole check: it gets the keys and the list of faults, and is
        // not used afterwards.
        const Sheet sheet(database, table, keys, faults);
    }
    // ReadKitchens gets no list to report into, so the shared tables have to be in order before it
    // reads them.
    if (!faults.empty()) return faults;

    const std::vector<Kitchen> kitchens = ReadKitchens(database);
    CheckLevels(database, kitchens, faults);
    CheckShop(database, kitchens, faults);
    CheckTables(database, static_cast<int>(kitchens.size()), faults);
    // CheckDeeds looks up each evening's goal with at(), which throws on an unknown number, so it
    // must not run on levels with faults.
    if (!faults.empty()) return faults;
    CheckDeeds(database, kitchens, faults);
    CheckVariety(database, kitchens, faults);
    CheckWorth(database, kitchens, faults);
    return faults;
}

// Rows of a text file, by what stands in them: "Restaurant burger Level 3".
struct Lead {
    std::string table;
    std::string cells;

    // Takes cells as pairs of column and value, all of which must match as text, so "3" is not
    // "3.0". Empty cells hold no pair and fit any row.
    bool IsTo(const TextTables::Row& row) const {
        std::istringstream words(cells);
        for (std::string column, value; words >> column >> value;) {
            const auto cell = row.find(column);
            if (cell == row.end() || cell->second.text != value) return false;
        }
        return true;
    }
};

// The lines of the text files from which a row may have been copied or worked out. The best guess comes first.
std::vector<Lead> LeadsFrom(const Fault& fault, const TextTables& sources) {
    std::string key, number;
    // Of a row such as "Goal 7" this keeps the 7; later words are left unread.
    std::istringstream(fault.row) >> key >> number;
    for (const TextTables::Row& restaurant : sources.Rows("Restaurants")) {
        const std::string house = "Restaurant " + restaurant.at("Restaurant").text;
        const auto isOf = [&](const char* kind, const char* word) {
            return fault.table == kind + restaurant.at(word).text;
        };
        // If no product has this Id, the second lead settles for the first product of the
        // restaurant.
        if (isOf("Upgrade", "Tables"))
            return {{"Products", fmt::format("{} Id {}", house, number)}, {"Products", house}};
        if (isOf("Decorate", "Decoration")) return {{"DecorationPrices", fault.row}};
        if (isOf("EndlessGameplay", "Endless")) return {{"EndlessStages", fault.row}};
        if (isOf("EndlessReward", "Endless")) return {{"EndlessPrizes", fault.row}};
        if (isOf("GamePlay", "Tables") || isOf("Menu", "Tables")) {
            const std::string evening = fmt::format("{} Level {}", house, number);
            return {{"Wishes", evening}, {"MenuSteps", evening}, {"Curves", house}};
        }
    }
    // For other tables, look for the same row in the text table of that name, and failing that
    // take its first row.
    return {{fault.table, fault.row}, {fault.table, ""}};
}

// Tries the leads in order and stops at the first row that fits. If that row lacks the faulty
// column, the place of its first cell stands in; if no row fits, the result is empty and the
// message goes without a place.
std::string PlaceOf(const Fault& fault, const TextTables& sources) {
    for (const Lead& lead : LeadsFrom(fault, sources)) {
        for (const TextTables::Row& row : sources.Rows(lead.table)) {
            if (!lead.IsTo(row)) continue;
            const auto cell = row.find(fault.column);
            return (cell == row.end() ? row.begin() : cell)->second.place + ": ";
        }
    }
    return "";
}

}  // namespace

std::vector<std::string> CheckGameData(const std::filesystem::path& file, const TextTables* sources) {
    std::vector<std::string> once;
    try {
        SQLite::Database database(file.string());
        // Several checks read the same sheet; what is wrong with it need not be said twice.
        for (const Fault& fault : Check(database)) {
            const std::string line = (sources ? PlaceOf(fault, *sources) : "") + fault.Text();
            if (std::ranges::find(once, line) == once.end()) once.push_back(line);
        }
    } catch (const std::exception& fault) {
        once.push_back(fmt::format("{}: {}", file.string(), fault.what()));
    }
    return once;
}
