/*
 * Keeps troubles in the order of their reports; told counts how many from the front the player has
 * read about.
 */
#include "engine/store/Trouble.h"

#include <algorithm>
#include <vector>

namespace {
std::vector<Trouble> troubles;
std::size_t told = 0;
}  // namespace

void Trouble::Report(Kind kind, const std::filesystem::path& file) {
    // Troubles already told stay in the list, so their kind isn't taken again before ForgetAll.
    if (std::ranges::find(troubles, kind, &Trouble::kind) == troubles.end()) troubles.push_back({kind, file});
}

std::optional<Trouble> Trouble::Untold() {
    return told < troubles.size() ? std::optional(troubles[told]) : std::nullopt;
}

void Trouble::Told() { told = std::min(told + 1, troubles.size()); }

void Trouble::ForgetAll() {
    troubles.clear();
    told = 0;
}
