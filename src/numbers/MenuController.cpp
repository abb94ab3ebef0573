#include "numbers/MenuController.h"

#include <algorithm>
#include <sstream>
#include <string>
#include <vector>

#include "core/state/GameSetting.h"
#include "core/support/NumberIn.h"
#include "engine/store/Preferences.h"

namespace {
std::vector<int> PartsOf(std::string_view version) {
    std::vector<int> parts;
    std::istringstream text{std::string(version)};
    for (std::string part; std::getline(text, part, '.');) parts.push_back(NumberIn(part).value_or(-1));
    return parts;
}
}  // namespace

void MenuController::pasreData() {
    const auto read = [](int& counter, const char* setting, int fallback) {
        counter = NumberIn(Preferences::GetString(setting)).value_or(fallback);
        if (counter < 1) counter = fallback;  // the game divides by it
    };
    read(RateCounter1, "rateCounter1", 7);
    read(RateCounter2, "rateCounter2", 12);
    read(AdsCounter, "AdsShowEvery", 5);
    read(SPCounter, "SPShowEvery", 4);
}

bool MenuController::CheckLevelUpgradeAll() {
    constexpr int kShops[] = {1, 2, 3, 4, 5, 6, 7, 8};
    return std::ranges::all_of(kShops, [](int shop) { return GameSetting.isFullUpgradeInRestaurant(shop); });
}

bool MenuController::compareString(std::string_view oldVersion, std::string_view newVersion) {
    const std::vector<int> before = PartsOf(oldVersion), after = PartsOf(newVersion);
    const auto isReadable = [](const std::vector<int>& parts) {
        return !parts.empty() && std::ranges::min(parts) >= 0;
    };
    return isReadable(before) && isReadable(after) && before < after;
}
