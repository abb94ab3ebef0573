// The sound workshop's command: sound-workshop --from assets --to build/assets [--strict]
#include <fmt/core.h>

#include <exception>
#include <string_view>

#include "Workshop.h"

// Exits with 2 when the words make no sense or an exception comes out of MakeSounds, with 1 when
// --strict is given and something is broken, and otherwise with 0.
int main(int count, char** words) {
    std::filesystem::path from, to;
    bool strict = false, understood = true;
    for (int i = 1; i < count; ++i) {
        const std::string_view word = words[i];
        // An option takes the next word as its value, so a `--to` at the very end has none, counts
        // as not understood and leads to the usage text.
        if (word == "--strict") strict = true;
        else if (word == "--from" && i + 1 < count) from = words[++i];
        else if (word == "--to" && i + 1 < count) to = words[++i];
        else understood = false;
    }
    if (!understood || from.empty() || to.empty()) {
        fmt::print(stderr, "usage: sound-workshop --from <assets folder> --to <output folder> [--strict]\n");
        return 2;
    }
    try {
        const Outcome outcome = MakeSounds(from, to);
        fmt::print("sounds: {} made, {} unchanged, {} broken\n", outcome.made, outcome.kept, outcome.broken);
        return strict && outcome.broken > 0 ? 1 : 0;
    } catch (const std::exception& error) {
        fmt::print(stderr, "sound-workshop: {}\n", error.what());
        return 2;
    }
}
