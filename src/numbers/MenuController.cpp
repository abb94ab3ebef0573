#include "numbers/MenuController.h"

#include <algorithm>
#include <charconv>
#include <sstream>
#include <string>
#include <vector>

#include "core/state/GameSetting.h"
#include "engine/store/Preferences.h"

namespace {
int NumberIn(std::string_view text, int fallback) {
    int number = 0;
    const char* const end = text.data() + text.size();
    const auto [rest, trouble] = std::from_chars(text.data(), end, number);
    return trouble == std::errc() && rest == end ? number : fallback;
}

std::vector<int> PartsOf(std::string_view version) {
    std::vector<int> parts;
    std::istringstream text{std::string(version)};
    for (std::string part; std::getline(text, part, '.');) parts.push_back(NumberIn(part, -1));
    return parts;
}
}  // namespace

void MenuController::pasreData() {
    const auto read = [](int& counter, const char* setting, int fallback) {
        counter = NumberIn(Preferences::GetString(setting), fallback);
        if (counter < 1) counter = fallback;  // the game divides by it
    };
    read(RateCounter1, "rateCounter1", 7);
    read(RateCounter2, "rateCounter2", 12);
    read(AdsCounter, "AdsShowEvery", 5);
    read(SPCounter, "SPShowEvery", 4);
    ComingSoon_Click = NumberIn(Preferences::GetString("ClickComingSoons"), 3);
}

// The last restaurant isn't asked.
void MenuController::CheckLevelUpgradeAll() {
    constexpr int kShops[] = {1, 2, 3, 4, 5, 6, 7, 8};
    GameSetting.DailyUpgrade =
        std::ranges::all_of(kShops, [](int shop) { return GameSetting.isFullUpgradeInRestaurant(shop); });
}

bool MenuController::compareString(std::string_view oldVersion, std::string_view newVersion) {
    const std::vector<int> before = PartsOf(oldVersion), after = PartsOf(newVersion);
    const auto isReadable = [](const std::vector<int>& parts) {
        return !parts.empty() && std::ranges::min(parts) >= 0;
    };
    return isReadable(before) && isReadable(after) && before < after;
}
