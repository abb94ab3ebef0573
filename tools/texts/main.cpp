// Makes the ten language tables: texts --from assets/texts --to build/assets/texts [--check]
#include <fmt/core.h>

#include <exception>
#include <string_view>

#include "Asked.h"
#include "Tables.h"
#include "Texts.h"
#include "engine/store/Files.h"

// Returns 0 when the tables are written, 1 when they are but --check found faults, and 2 for a
// wrong call or an exception.
int main(int count, char** words) {
    std::filesystem::path from, to;
    bool mustBeSound = false, understood = true;
    for (int i = 1; i < count; ++i) {
        const std::string_view word = words[i];
        if (word == "--check") mustBeSound = true;
        else if (word == "--from" && i + 1 < count) from = words[++i];
        else if (word == "--to" && i + 1 < count) to = words[++i];
        else understood = false;
    }
    if (!understood || from.empty() || to.empty()) {
        fmt::print(stderr,
                   "usage: texts --from <sources> --to <tables> [--check]\n"
                   "       --check: fail if anything is wrong, instead of only saying so\n");
        return 2;
    }
    try {
        Files::SetAssets(TEXTS_ASSETS);  // the fonts to measure with
        Faults faults;
        const std::vector<Entry> entries = ReadFolder(from, faults);
        CheckAsked(entries, from / "../..", faults);
        // Faults are shown before anything is written, so they are seen even if WriteTables
        // throws.
        for (const Fault& fault : faults) fmt::print(stderr, "{}\n", Describe(fault));
        WriteTables(entries, to);
        fmt::print("texts: {} in {} languages, {} faults\n", entries.size(), kLanguages.size(), faults.size());
        // Faults don't keep the tables from being written; with three of them, --check returns 1
        // and a plain run 0.
        return mustBeSound && !faults.empty() ? 1 : 0;
    } catch (const std::exception& error) {
        fmt::print(stderr, "texts: {}\n", error.what());
        return 2;
    }
}
