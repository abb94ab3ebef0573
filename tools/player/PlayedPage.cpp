/*
 * Loads a restaurant's played evenings from a text file into a map and writes them back out. Both
 * ways rest on the same layout: Of sorts lines by the section header above them, and Write prints
 * those headers again. Comment lines are dropped on reading and, where Write has them, printed
 * afresh.
 */
#include "PlayedPage.h"

#include <fmt/format.h>

#include <cctype>
#include <sstream>

#include "engine/store/Files.h"

namespace {
std::filesystem::path FileOf(const Restaurant& restaurant) {
    return std::filesystem::path(GAMEDATA_SOURCES) / "played" / fmt::format("{}.txt", restaurant.place);
}
}  // namespace

PlayedPage PlayedPage::Of(const Restaurant& restaurant) {
    PlayedPage page;
    std::istringstream text(Files::Read(FileOf(restaurant)).value_or(""));
    std::string table;
    for (std::string line; std::getline(text, line);) {
        // The name ends at a comma or bracket: "[Played, not shipped]" gives "Played".
        if (line.starts_with('[')) table = line.substr(1, line.find_first_of(",]") - 1);
        if (line.empty() || line.front() == '#') continue;
        // The section's own header is kept in curves too, which is why Write prints none for it.
        if (table == "PlayedCurves") page.curves += line + "\n";
        if (table == "PlayedCurves" || !std::isdigit(static_cast<unsigned char>(line.front()))) continue;
        auto [stars, level, next] = Evening{};
        std::istringstream(line) >> level >> stars >> next;
        // Outside Growing the third number is a target, so the key gets 0. A later line with the
        // same key replaces the earlier one.
        page.lines[{stars, level, table == "Growing" ? next : 0}] = line;
    }
    return page;
}

bool PlayedPage::Write(const Restaurant& restaurant) const {
    std::string whole, growing;
    for (const auto& [evening, line] : lines) (evening[2] == 0 ? whole : growing) += line + "\n";
    if (!growing.empty())
        growing =
            "\n# While the street still grows. Since: the level from which on it holds, once it comes next.\n"
            "[Growing]\nLevel  Class  Since  Target  Patience  Menu\n" +
            growing;
    return Files::Write(
        FileOf(restaurant),
        fmt::format("# Written by: player --restaurant {} --tune\n\n# The curves as they were.\n{}\n"
                    "# Goal, Mood, Menu: what the evening was when it was played. What was found holds for no other.\n"
                    "[Played, not shipped]\nLevel  Class  Target  Patience  Goal  Mood        Menu\n{}{}",
                    restaurant.place, curves, whole, growing));
}
