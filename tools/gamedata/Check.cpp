#include "Check.h"

#include <algorithm>

#include "CheckLevels.h"
#include "CheckShop.h"
#include "CheckTables.h"

namespace {

Faults Check(SQLite::Database& database) {
    Faults faults;
    for (const char* table : {"GoalTypes", "Restaurants", "Courses", "Dishes", "OrderKinds", "Products"}) {
        const Sheet sheet(database, table, {0, 1}, 3, faults);
    }
    if (!faults.empty()) return faults;

    const std::vector<Kitchen> kitchens = ReadKitchens(database);
    CheckLevels(database, kitchens, faults);
    CheckShop(database, kitchens, faults);
    CheckTables(database, faults);
    return faults;
}

}  // namespace

std::vector<std::string> CheckGameData(const std::filesystem::path& file) {
    Faults once;
    try {
        SQLite::Database database(file.string());
        // Several checks read the same sheet; what is wrong with it need not be said twice.
        for (const std::string& fault : Check(database)) {
            if (std::find(once.begin(), once.end(), fault) == once.end()) once.push_back(fault);
        }
    } catch (const SQLite::Exception& fault) {
        once.push_back(fmt::format("{}: {}", file.string(), fault.what()));
    }
    return once;
}
