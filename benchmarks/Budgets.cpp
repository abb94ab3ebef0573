// budget-benchmark: measures what the game may cost while it runs, and prints each figure beside its budget.
#include <fmt/format.h>
#include <unistd.h>

#include <algorithm>
#include <cstdlib>
#include <map>
#include <optional>
#include <sstream>
#include <string>
#include <vector>

#include "Trials.h"
#include "core/rules/Restaurants.h"
#include "engine/store/Files.h"

namespace {
namespace fs = std::filesystem;

constexpr const char* kUsage = R"(budget-benchmark            all trials; it fails when a budget is missed
budget-benchmark map start  some of: yardstick kitchen map level lost robot start memory
budget-benchmark level sushi --here   one trial in this process, for a profiler
)";

// A busy machine only ever adds time, so the least of several counts.
constexpr int kRepeats = 3;

// `row` ties an entry to the first word of a line that a trial prints, so the two spellings must
// agree. Times arrive in milliseconds and `factor` turns them into `unit`: 0.004 ms times 1000 is
// 4 µs, which is held against `atMost`. The order here is the order of the printed table.
constexpr struct Budget {
    std::string_view row;
    std::string_view what;
    double atMost;
    std::string_view unit = "ms";
    double factor = 1;
} kBudgets[] = {
    {"yardstick-logic", "logic of a frame: yardstick", 1, "µs", 1000},
    {"kitchen-logic", "logic of a frame: kitchen", 5, "µs", 1000},
    {"map-logic", "logic of a frame: map", 5, "µs", 1000},
    {"yardstick-drawing", "drawing: yardstick, 12 walkers", 8},
    {"kitchen-drawing", "drawing: kitchen", 8},
    {"map-drawing", "drawing: map", 8},
    {"longest-frame", "longest frame of a level", 16},
    {"longest-lost-frame", "longest frame of a lost end", 16},
    {"without-window", "100 s without a window", 50},
    {"first-picture", "start to first picture", 150},
    {"entering-kitchen", "entering: kitchen", 100},
    {"entering-map", "entering: map", 100},
    {"entering-upgrades", "entering: upgrades", 100},
    {"entering-decorating", "entering: decorating", 100},
    {"memory-kitchen", "memory: in the ninth kitchen", 200, "MB"},
    {"memory-map", "memory: back on the map", 200, "MB"},
};

using Series = std::vector<double>;
using Figures = std::map<std::string, Series, std::less<>>;  // by row

// Never returns: the process ends here, with 0 for success and 1 for a trial that threw. RunApart
// reads that status and the figures on stdout, so complaints go to stderr.
int RunHere(const Trial& trial, const Restaurant& restaurant) {
    // SDL looks at these when its video and sound start, so they must be set before the trial
    // opens either.
    setenv("SDL_VIDEODRIVER", "dummy", 1);
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    // The process number gives each run a save folder of its own, so no progress leaks from one
    // repeat into the next.
    const fs::path home = fs::temp_directory_path() / fmt::format("tavolin-benchmark-{}", getpid());
    Files::SetPlayer(home);
    int result = 0;
    try {
        trial.run(restaurant);
    } catch (const std::runtime_error& fault) {
        fmt::print(stderr, "The trial '{}' ({}) fails: {}\n", trial.name, restaurant.place, fault.what());
        result = 1;
    }
    fs::remove_all(home);
    // _exit doesn't empty stdio's buffers, and stdout into a pipe is written in blocks: without
    // this the last figures would be lost.
    std::fflush(stdout);
    _exit(result);  // the game is left standing
}

// None: it failed, and has said why.
std::optional<std::string> RunApart(const Trial& trial, const Restaurant& restaurant) {
    // popen goes through a shell, where /proc/self would mean the shell or its child. This
    // process's own number still leads to the benchmark's program.
    const std::string call = fmt::format("/proc/{}/exe {} {} --here", getpid(), trial.name, restaurant.place);
    std::FILE* process = popen(call.c_str(), "r");
    if (!process) return {};
    std::string told;
    // Read to the end before pclose waits, or a child with much to tell could block on a full
    // pipe. `letter` is an int so that EOF differs from every byte.
    for (int letter = 0; (letter = std::fgetc(process)) != EOF;) told += static_cast<char>(letter);
    return pclose(process) == 0 ? std::optional(told) : std::nullopt;
}

// Every repeat plays the same frames, so each of a series is compared with itself.
void KeepLeast(Figures& least, const std::string& told) {
    std::istringstream lines(told);
    for (std::string line, row; std::getline(lines, line);) {
        std::istringstream words(line);
        words >> row;
        Series& series = least[row];
        std::size_t i = 0;
        // Figures are matched by position: a first run of "5 7" and a second of "6 4" leave "5 4".
        // The first run finds the series empty and fills it.
        for (double figure = 0; words >> figure; ++i) {
            if (i == series.size()) series.push_back(figure);
            series[i] = std::min(series[i], figure);
        }
    }
}

// Adds the worst of each row to the table.
bool Measure(const Trial& trial, const Restaurant& restaurant, Figures& table) {
    // Figures go into the table after all repeats have succeeded; a failed repeat returns early
    // and adds nothing.
    Figures least;
    for (int i = 0; i < kRepeats; ++i) {
        const std::optional<std::string> told = RunApart(trial, restaurant);
        if (!told) return false;
        KeepLeast(least, *told);
    }
    // The least was taken for each frame, so the worst of them is a frame that was slow in every
    // repeat: 12, 15 and 9 give 15.
    for (const auto& [row, series] : least)
        if (!series.empty()) table[row].push_back(std::ranges::max(series));
    return true;
}

// Whether all budgets are met.
bool Print(const Figures& table) {
    fmt::print("{:<48}", "");
    for (const Restaurant& restaurant : Restaurants) fmt::print("{:>9}", restaurant.place);
    bool areAllMet = true;
    for (const Budget& budget : kBudgets) {
        // A row that no chosen trial has told is left out, and counts neither as met nor as
        // missed.
        const auto figures = table.find(budget.row);
        if (figures == table.end()) continue;
        // The worst restaurant decides for the whole row, and a figure equal to the budget still
        // meets it.
        const bool isMet = std::ranges::max(figures->second) * budget.factor <= budget.atMost;
        fmt::print("\n{:<32}{:>5} {}  {:<6}", budget.what, budget.atMost, budget.unit, isMet ? "met" : "MISSED");
        for (const double figure : figures->second) fmt::print("{:>9.1f}", figure * budget.factor);
        areAllMet = areAllMet && isMet;
    }
    fmt::print("\n");
    return areAllMet;
}

// The pointer stays good after the return, because the span looks at a constant table. main also
// uses this as a test, where null means an unknown name.
const Trial* TrialNamed(std::string_view name) {
    const std::span<const Trial> all = Trials();
    const auto found = std::ranges::find(all, name, &Trial::name);
    return found == all.end() ? nullptr : &*found;
}

int Usage() {
    fmt::print(stderr, "{}", kUsage);
    return 2;
}
}  // namespace

int main(int count, char** all) {
    const std::vector<std::string_view> words(all + 1, all + count);
    if (words.size() == 3 && words[2] == "--here") {
        const Trial* trial = TrialNamed(words[0]);
        const auto restaurant = std::ranges::find(Restaurants, words[1], &Restaurant::place);
        return trial && restaurant != Restaurants.end() ? RunHere(*trial, *restaurant) : Usage();
    }
    // With no words at all this holds, and the loop below then takes all trials.
    if (!std::ranges::all_of(words, TrialNamed)) return Usage();

    Figures table;
    bool haveAllRun = true;
    for (const Trial& trial : Trials()) {
        if (!words.empty() && std::ranges::find(words, trial.name) == words.end()) continue;
        // A trial that isn't tied to a restaurant runs once, with the first one as its argument.
        // Measure stands before the && so that one failure doesn't keep the rest from running.
        for (const Restaurant& restaurant :
             std::span(Restaurants).first(trial.isInEveryRestaurant ? Restaurants.size() : 1))
            haveAllRun = Measure(trial, restaurant, table) && haveAllRun;
    }
    // Print comes first, so the table appears even when a trial has failed.
    return Print(table) && haveAllRun ? 0 : 1;
}
