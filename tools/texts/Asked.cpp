#include "Asked.h"

#include <fmt/format.h>

#include <fstream>
#include <regex>
#include <set>

#include "core/rules/AchievementType.h"
#include "core/rules/Boosters.h"
#include "core/rules/DailyType.h"
#include "lessons/MapStep.h"

namespace {
// The code puts a number behind these keys.
constexpr struct {
    const char* key;
    int first, last;
} kCounted[] = {{"TipText", 2, 30},
                {"AchiNameType", 1, kAchievements},
                {"AchiContentType", 1, kAchievements},
                {"DailyGoalType", 1, kDailyGoals},
                {"ui_", 124, 132},
                {"", 981, 989},
                {"Tutorial", 84, 88},
                {"Tutorial", 92, 95},
                {"Tutorial", 1000, 1000 + MapStep::AfterTheLast - 1}};
}  // namespace

void CheckAsked(const std::vector<Entry>& entries, const std::filesystem::path& drawings, Faults& faults) {
    std::set<std::string> written;
    for (const Entry& entry : entries) written.insert(entry.keys.begin(), entry.keys.end());
    const auto ask = [&](const std::string& key, const std::string& where, int line = 0) {
        if (!written.contains(key))
            faults.push_back({where, line, key, "", "asks for this text, and nobody has written it"});
    };
    for (const auto& [key, first, last] : kCounted)
        for (int number = first; number <= last; ++number) ask(key + std::to_string(number), "the game");
    for (const BoosterRow& row : Boosters)
        for (const char* key : {row.name, row.text}) ask(key, "Boosters.h");

    const std::regex named(R"(data-key="([^"]+)\")");
    for (const auto& drawing : std::filesystem::directory_iterator(drawings)) {
        std::ifstream svg(drawing.path());
        int number = 1;
        for (std::string line; std::getline(svg, line); ++number)
            for (std::sregex_iterator it(line.begin(), line.end(), named), end; it != end; ++it)
                ask(it->str(1), drawing.path().filename().string(), number);
    }
}
