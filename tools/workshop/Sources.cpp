/*
 * Reads the .svg and .anim files below three folders into one sorted map when the object is made,
 * and later lookups go to that map instead of the disk. The keys are relative paths with forward
 * slashes, the same form that Resolve gives back. Each text has a fingerprint beside it, so that a
 * change can be noticed without comparing texts.
 */
#include "Sources.h"

#include <fmt/format.h>

#include "Complaints.h"
#include "Files.h"
#include "Fingerprint.h"

namespace fs = std::filesystem;

Sources::Sources(fs::path assets, const fs::path& also) : assets_(std::move(assets)) {
    Read(assets_);
    if (!also.empty()) Read(also);
}

void Sources::Read(const fs::path& from) {
    for (const char* folder : {"pictures", "screens", "figures"}) {
        if (!fs::is_directory(from / folder)) continue;
        for (const auto& entry : fs::recursive_directory_iterator(from / folder)) {
            const fs::path& path = entry.path();
            if (path.extension() != ".svg" && path.extension() != ".anim") continue;
            std::string text = ReadWhole(path);
            const std::uint64_t print = Fingerprint().Add(text).Value();
            // emplace leaves an existing entry alone, so a name found in both folders keeps the
            // text from the assets folder, which is read first.
            files_.emplace(path.lexically_relative(from).generic_string(), File{std::move(text), print});
        }
    }
}

std::vector<std::string> Sources::In(const std::string& folder, const std::string& ending) const {
    std::vector<std::string> names;
    // Names that begin alike are neighbours in the sorted map, so the first one that doesn't ends
    // the search. The slash keeps "screens2/a.svg" out of "screens".
    for (auto file = files_.lower_bound(folder + "/"); file != files_.end(); ++file) {
        if (!file->first.starts_with(folder + "/")) break;
        if (file->first.ends_with(ending)) names.push_back(file->first);
    }
    return names;
}

const std::string& Sources::Text(const std::string& file) const {
    const auto found = files_.find(file);
    if (found == files_.end()) throw Fault(fmt::format("{} is missing", file));
    return found->second.text;
}

std::uint64_t Sources::PrintOf(const std::string& file) const {
    const auto found = files_.find(file);
    return found == files_.end() ? 0 : found->second.print;
}

std::uint64_t Sources::PrintOfAll() const {
    Fingerprint all;
    // Adding the names makes a renamed file count as a change.
    for (const auto& [name, file] : files_) all.Add(name).Add(file.print);
    return all.Value();
}

std::string Sources::Resolve(const std::string& from, const std::string& reference) {
    // From "screens/boot.svg", "../pictures/coin.svg" becomes "pictures/coin.svg"; a ".." that is
    // still in front afterwards leads out of the assets.
    std::string name = (fs::path(from).parent_path() / reference).lexically_normal().generic_string();
    if (name.starts_with("..") || name.starts_with("/")) {
        throw Fault(fmt::format("{} lies outside of the assets", reference));
    }
    return name;
}
