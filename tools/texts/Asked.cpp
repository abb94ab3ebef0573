#include "Asked.h"

#include <fmt/format.h>

#include <fstream>
#include <regex>
#include <set>

#include "core/rules/AchievementType.h"
#include "core/rules/DailyType.h"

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
                {"Tutorial", 92, 95}};

constexpr const char* kUnwritten = "the game asks for this text, and assets/texts has none";
}  // namespace

void CheckAsked(const std::vector<Entry>& entries, const std::filesystem::path& drawings, Faults& faults) {
    std::set<std::string> written;
    for (const Entry& entry : entries) written.insert(entry.keys.begin(), entry.keys.end());
    for (const auto& [key, first, last] : kCounted)
        for (int number = first; number <= last; ++number)
            if (const std::string one = key + std::to_string(number); !written.contains(one))
                faults.push_back({"assets/texts", 0, one, "", kUnwritten});

    const std::regex named(R"(data-key="([^"]+)\")");
    for (const auto& drawing : std::filesystem::directory_iterator(drawings)) {
        std::ifstream svg(drawing.path());
        int number = 1;
        for (std::string line; std::getline(svg, line); ++number)
            for (std::sregex_iterator it(line.begin(), line.end(), named), end; it != end; ++it)
                if (!written.contains(it->str(1)))
                    faults.push_back({drawing.path().filename().string(), number, it->str(1), "", kUnwritten});
    }
}
