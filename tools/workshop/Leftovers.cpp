/*
 * Walks the workshop's folders below `built` and deletes files that are not in `current`, then
 * folders left empty. Paths are compared as written, so `current` must spell them as the walk
 * does, beginning with the same `built`.
 */
#include "Leftovers.h"

#include <string>
#include <vector>

namespace fs = std::filesystem;

namespace {
std::vector<fs::path> In(const fs::path& folder) {
    // Collected first, because the callers delete entries while they go through them.
    std::vector<fs::path> paths;
    for (const auto& entry : fs::directory_iterator(folder)) paths.push_back(entry.path());
    return paths;
}

void RemoveOthers(const fs::path& folder, const std::set<fs::path>& current) {
    for (const fs::path& path : In(folder)) {
        if (fs::is_directory(path)) RemoveOthers(path, current);
        else if (!current.contains(path)) fs::remove(path);
    }
    if (fs::is_empty(folder)) fs::remove(folder);
}
}  // namespace

void RemoveLeftovers(const fs::path& built, const std::set<fs::path>& current) {
    for (const fs::path& folder : In(built)) {
        const std::string name = folder.filename().string();
        if (name.starts_with("art-") || name == "screens" || name == "figures") RemoveOthers(folder, current);
    }
}
