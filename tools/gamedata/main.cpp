// gamedata: builds the game database from text files, checks a finished one, and shows its levels.

#include <fmt/format.h>
#include <fmt/ranges.h>
#include <unistd.h>

#include <algorithm>
#include <array>
#include <cstdio>
#include <exception>
#include <map>
#include <stdexcept>
#include <string>

#include "Check.h"
#include "GameData.h"
#include "Show.h"
#include "Variety.h"
#include "Worth.h"

namespace {

constexpr const char* kUsage = R"(gamedata --from assets/gamedata --to QVandroid1_1_7.db   build the game database
gamedata --check FILE                                    tell what is wrong with a finished one
gamedata --level 12 [--class 2] [--db FILE]              show a level
gamedata --levels burger [--class 2] [--db FILE]         list the levels of a restaurant
gamedata --variety [--db FILE]                           tell how alike neighbouring evenings are
gamedata --worth [--db FILE]                             what all that is sold costs and brings
Without --db, the levels are those of the text files as they are now.
)";

// One of these leads Run to Show. Show relies on that: once the other three are ruled out,
// --levels must be there.
constexpr std::array kShown = {"--level", "--levels", "--variety", "--worth"};

using Options = std::map<std::string, std::string>;

// Returns the exit code: 0 for a file without faults, else 1, so that a script can stop on it.
int Check(const std::string& file) {
    const std::vector<std::string> faults = CheckGameData(file);
    for (const std::string& fault : faults) fmt::print("{}\n", fault);
    return faults.empty() ? 0 : 1;
}

// If several are given, the first in the order --variety, --worth, --level, --levels wins.
void Show(const Options& options, const std::string& file) {
    if (options.contains("--variety")) return fmt::print("{}", TellVariety(file));
    if (options.contains("--worth")) return fmt::print("{}", TellWorth(file));
    // Text that is no number makes std::stoi throw; main prints the message and returns 1.
    const int stars = options.contains("--class") ? std::stoi(options.at("--class")) : 1;
    fmt::print("{}", options.contains("--level") ? DescribeLevel(file, std::stoi(options.at("--level")), stars)
                                                 : ListLevels(file, options.at("--levels"), stars));
}

void Build(const std::filesystem::path& sources, const std::filesystem::path& target) {
    // Warnings go to stderr, which keeps them out of what Show prints on stdout.
    for (const std::string& warning : BuildGameData(sources, target)) fmt::print(stderr, "warning: {}\n", warning);
}

void ShowSources(const Options& options) {
    // The process number in the name keeps two runs at the same time from writing to one draft.
    const auto draft = std::filesystem::temp_directory_path() / fmt::format("gamedata-{}.db", getpid());
    Build(GAMEDATA_SOURCES, draft);
    Show(options, draft.string());
    std::filesystem::remove(draft);
}

int Run(const Options& options) {
    // Looked at before anything is read or built, so that a mistyped name is told as such.
    for (const char* name : {"--check", "--db"}) {
        if (options.contains(name) && !std::filesystem::exists(options.at(name))) {
            throw std::runtime_error(fmt::format("{}: there is no such file", options.at(name)));
        }
    }
    if (options.contains("--check")) return Check(options.at("--check"));
    // Building takes both options. With one alone, the run goes on to those that show something,
    // or ends with the usage and code 2.
    if (options.contains("--from") && options.contains("--to")) {
        Build(options.at("--from"), options.at("--to"));
    } else if (std::ranges::any_of(kShown, [&](const char* what) { return options.contains(what); })) {
        if (options.contains("--db")) {
            Show(options, options.at("--db"));
        } else {
            ShowSources(options);
        }
    } else {
        fmt::print(stderr, "{}", kUsage);
        return 2;
    }
    return 0;
}

}  // namespace

int main(int count, char** arguments) {
    Options options;
    for (int i = 1; i < count; ++i) {
        const std::string word = arguments[i];
        // These two stand alone; other words take the next one as their value, so "--level 12"
        // stores "12" under "--level". A new option without a value has to be added here. A last
        // word with nothing after it is dropped, so a lone --check leads to the usage.
        if (word == "--variety" || word == "--worth") options[word] = "yes";
        else if (i + 1 < count) options[word] = arguments[++i];
    }
    try {
        return Run(options);
    } catch (const std::exception& fault) {
        // What is thrown further down, such as a missing file, ends here as one message and code
        // 1, the same code as for faults found.
        fmt::print(stderr, "{}\n", fault.what());
        return 1;
    }
}
