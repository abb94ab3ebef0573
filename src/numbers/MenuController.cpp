/*
 * Reads counters from the settings list, asks whether the shops are fully upgraded, and compares
 * version texts. Counters that are unreadable or below 1 give way to the fallback that each caller
 * names here.
 */
#include "numbers/MenuController.h"

#include <algorithm>
#include <sstream>
#include <string>
#include <vector>

#include "core/rules/Restaurants.h"
#include "core/state/GameSetting.h"
#include "core/state/SettingsList.h"
#include "core/support/NumberIn.h"

namespace {
// "1.10" becomes {1, 10}. A part that is no number becomes -1, by which compareString knows an
// unreadable version, and an empty text gives no parts at all.
std::vector<int> PartsOf(std::string_view version) {
    std::vector<int> parts;
    std::istringstream text{std::string(version)};
    for (std::string part; std::getline(text, part, '.');) parts.push_back(NumberIn(part).value_or(-1));
    return parts;
}

// A number of the settings list. At least 1, as the game divides by it.
int Counter(const std::string& setting, int fallback) {
    const int number = NumberIn(SettingsList::Text(setting)).value_or(fallback);
    return number < 1 ? fallback : number;
}
}  // namespace

int MenuController::RateCounter1() { return Counter("rateCounter1", 7); }
int MenuController::RateCounter2() { return Counter("rateCounter2", 12); }
int MenuController::AdsCounter() { return Counter("AdsShowEvery", 5); }
int MenuController::SPCounter() { return Counter("SPShowEvery", 4); }

bool MenuController::CheckLevelUpgradeAll() {
    return std::all_of(Restaurants.begin(), Restaurants.end() - 1,
                       [](const Restaurant& one) { return GameSetting.isFullUpgradeInRestaurant(one); });
}

bool MenuController::compareString(std::string_view oldVersion, std::string_view newVersion) {
    const std::vector<int> before = PartsOf(oldVersion), after = PartsOf(newVersion);
    const auto isReadable = [](const std::vector<int>& parts) {
        return !parts.empty() && std::ranges::min(parts) >= 0;
    };
    // Vectors compare from the first part on, so {1, 9} comes before {1, 10}, though as text "1.9"
    // would come after "1.10". {1, 2} comes before {1, 2, 0}.
    return isReadable(before) && isReadable(after) && before < after;
}
