// The asset workshop: workshop --from assets --to build/assets [--sharpness 1,1.5,2,3] [--strict] [--sheet]
#include <fmt/core.h>
#include <malloc.h>

#include <charconv>
#include <cstdio>
#include <exception>
#include <optional>
#include <string_view>

#include "Complaints.h"
#include "Drawing.h"
#include "Sources.h"
#include "Workshop.h"

namespace {
constexpr const char* kUsage =
    "workshop --from ASSETS --to FOLDER   draws what changed since the last time\n"
    "    --also FOLDER                    drawings from there, too, with the pictures of ASSETS\n"
    "    --sharpness 1,1.5,2,3            pixels per canvas unit\n"
    "    --strict                         fails when a source has a fault\n"
    "    --sheet                          makes contact-sheet/index.html, too\n"
    "workshop --from ASSETS --show screens/boot.svg | rsvg-convert > boot.png\n"
    "                                     one drawing with all that it shows\n";

// Reads the numbers of a list such as "1,1.5,2". One that can't be read or is out of range empties
// the whole result, which Read then takes for a wrong call.
std::vector<double> Numbers(std::string_view text) {
    std::vector<double> numbers;
    for (const char* at = text.data(); at < text.data() + text.size(); ++at) {
        double number = 0;
        const auto [end, error] = std::from_chars(at, text.data() + text.size(), number);
        if (error != std::errc() || number <= 0 || number > 3) return {};  // larger pictures fit into no sheet
        numbers.push_back(number);
        // from_chars stops at the comma, and the loop's own step goes past it to the next number.
        at = end;
    }
    return numbers;
}

struct Arguments {
    WorkOrder order;
    std::string show;
    bool strict = false;
};

// Handles the options that are followed by a value. False means that the word is not known.
bool Take(Arguments& arguments, std::string_view word, const char* value) {
    WorkOrder& order = arguments.order;
    if (word == "--from") order.from = value;
    else if (word == "--also") order.also = value;
    else if (word == "--to") order.to = value;
    else if (word == "--show") arguments.show = value;
    else if (word == "--sharpness") order.sharpness = Numbers(value);
    else return false;
    return true;
}

std::optional<Arguments> Read(int count, char** words) {
    Arguments arguments;
    // The two switches are tried first, as they have no value. For any other word, the check for
    // the last position comes before words[++i], so an option without its value ends in the usage
    // text. The ++i also makes the loop go on behind the value.
    for (int i = 1; i < count; ++i) {
        const std::string_view word = words[i];
        if (word == "--strict") arguments.strict = true;
        else if (word == "--sheet") arguments.order.contactSheet = true;
        else if (i + 1 == count || !Take(arguments, word, words[++i])) return {};
    }
    const WorkOrder& order = arguments.order;
    // Exactly one of --to and --show must be given: with both or neither, the two sides are equal
    // and the call is refused.
    if (order.from.empty() || order.sharpness.empty() || order.to.empty() == arguments.show.empty()) return {};
    return arguments;
}

// Prints the drawing alone to the standard output, so that it can be piped into another program;
// errors go to stderr.
void Show(const WorkOrder& order, const std::string& file) {
    const Sources sources(order.from, order.also);
    Drawing drawing = ReadDrawing(sources, file);
    DrawAllInPlace(sources, drawing, drawing.Root());
    fmt::print("{}", drawing.Text());
}

// librsvg takes a fresh surface for every translucent shape. Given back to the system each time, they made sharp
// pictures six times as slow.
void KeepMemory() {
    // One arena for all threads, no separate mappings for large blocks and no trimming of the
    // heap: what is freed stays with the process and can be used again.
    mallopt(M_ARENA_MAX, 1);
    mallopt(M_MMAP_MAX, 0);
    mallopt(M_TRIM_THRESHOLD, -1);
}
}  // namespace

int main(int count, char** words) {
    const auto arguments = Read(count, words);
    if (!arguments) {
        fmt::print(stderr, "{}", kUsage);
        return 2;
    }
    // Comes before Build, so that the settings hold by the time its threads start.
    KeepMemory();
    try {
        if (!arguments->show.empty()) {
            Show(arguments->order, arguments->show);
            return 0;
        }
        Complaints complaints;
        Build(arguments->order, complaints);
        for (const auto& [file, reason] : complaints.All()) {
            const WorkOrder& order = arguments->order;
            // Complaints name files relative to their folder. One that is not in the first folder
            // is shown with the path of the second.
            const auto& folder = exists(order.from / file) ? order.from : order.also;
            fmt::print(stderr, "{}: {}\n", (folder / file).string(), reason);
        }
        // Complaints are printed in any case but make the run fail only with --strict. A wrong
        // call gives 2 and an exception 1.
        return arguments->strict && !complaints.All().empty() ? 1 : 0;
    } catch (const std::exception& error) {
        fmt::print(stderr, "workshop: {}\n", error.what());
        return 1;
    }
}
