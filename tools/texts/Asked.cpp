/*
 * Gathers the keys of all entries in one set, then looks up each key that the game can want and
 * adds a fault for each one the set lacks. The wanted keys come from three sources: the number
 * ranges listed here, the names and texts of the boosters, and the words searched for in the
 * project's drawings and code. A missing key is reported again at each spot that asks for it.
 */
#include "Asked.h"

#include <fmt/format.h>

#include <algorithm>
#include <set>
#include <string_view>

#include "core/rules/AchievementType.h"
#include "core/rules/Boosters.h"
#include "core/rules/DailyType.h"
#include "engine/store/Files.h"
#include "lessons/MapStep.h"

namespace {
// The code puts a number behind these keys.
constexpr struct {
    const char* key;
    // Both ends count: {"ui_", 124, 132} asks for nine keys, ui_124 to ui_132.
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

// Behind these words a whole key stands, or in the code perhaps only its beginning.
constexpr struct {
    const char* folder;
    std::string_view words;
} kNamed[] = {{"assets/screens", "data-key=\""}, {"src", "GetText(\""}, {"src", "LocalizationText::Format(\""}};
}  // namespace

void CheckAsked(const std::vector<Entry>& entries, const std::filesystem::path& project, Faults& faults) {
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

    // The iterator throws if one of these folders doesn't exist, which ends the whole check.
    for (const auto& [folder, words] : kNamed)
        for (const auto& file : std::filesystem::recursive_directory_iterator(project / folder)) {
            if (!file.is_regular_file()) continue;
            const std::string text = Files::Read(file).value_or("");
            for (std::size_t at = text.find(words); at != std::string::npos; at = text.find(words, at)) {
                const std::size_t key = at + words.size(), end = text.find('"', key);
                // A closing quote followed by ` +` means that the code adds the rest of the key,
                // so this piece alone is no key to ask for.
                if (text.compare(end, 3, "\" +") != 0)
                    ask(text.substr(key, end - key), file.path().filename().string(),
                        1 + static_cast<int>(std::count(text.begin(), text.begin() + static_cast<int>(at), '\n')));
                // Goes on from the closing quote, so that the same spot isn't found again.
                at = end;
            }
        }
}
