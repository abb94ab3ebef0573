/*
 * Reads the file of texts line by line: a line with '[' in front opens a block and becomes an
 * Entry, and the lines below it that begin with a language code fill that entry's wordings.
 * Reading goes on after a fault, so one run reports all bad lines.
 */
#include "Source.h"

#include <fmt/format.h>

#include <algorithm>
#include <fstream>
#include <sstream>

namespace {
// std::getline can leave the \r of a Windows line end, which goes away here together with the
// spaces.
constexpr std::string_view kSpaces = " \t\r";

std::string_view Trimmed(std::string_view text) {
    // In a text of spaces alone the search gives npos, and min turns that into the whole length;
    // below, npos + 1 is 0, so the result is empty.
    text.remove_prefix(std::min(text.find_first_not_of(kSpaces), text.size()));
    return text.substr(0, text.find_last_not_of(kSpaces) + 1);
}

std::string WithLineBreaks(std::string_view text) {
    std::string whole(text);
    for (auto at = whole.find("\\n"); at != std::string::npos; at = whole.find("\\n", at)) whole.replace(at, 2, "\n");
    return whole;
}

// "[551 ui_63] title: what it is for"
bool ReadHeading(std::string_view line, Entry& entry) {
    const auto end = line.find(']');
    const auto colon = line.find(':', end);
    if (end == std::string_view::npos || colon == std::string_view::npos) return false;
    // The example above gives the keys "551" and "ui_63" and the place "title". The words behind
    // the colon have to be there, but aren't kept.
    std::istringstream keys{std::string(line.substr(1, end - 1))};
    for (std::string key; keys >> key;) entry.keys.push_back(key);
    entry.place = Trimmed(line.substr(end + 1, colon - end - 1));
    return !entry.keys.empty() && !entry.place.empty() && !Trimmed(line.substr(colon + 1)).empty();
}
}  // namespace

const std::string& Entry::In(std::size_t language) const {
    return wordings[wordings[language].text.empty() ? kEnglish : language].text;
}

std::vector<Entry> ReadTexts(const std::filesystem::path& file, Faults& faults) {
    std::vector<Entry> entries;
    const std::string name = file.filename();
    std::ifstream source(file);
    if (!source) faults.push_back({name, 0, "", "", "this file can't be read"});
    int number = 0;
    for (std::string whole; std::getline(source, whole);) {
        ++number;
        const std::string_view line = Trimmed(whole);
        const auto complain = [&](std::string_view language, std::string reason) {
            const std::string key = entries.empty() || line.starts_with('[') ? "" : entries.back().keys.front();
            faults.push_back({name, number, key, std::string(language), std::move(reason)});
        };
        if (line.empty() || line.front() == '#') continue;
        if (line.front() == '[') {
            Entry entry{.keys = {}, .place = {}, .file = name, .line = number, .wordings = {}};
            if (!ReadHeading(line, entry)) complain("", "a block begins like this: [key] place: what the text is for");
            // CheckTexts, CheckNames and complain use keys.front(), so an entry needs at least one
            // key.
            if (entry.keys.empty()) entry.keys = {"?"};
            // The entry is kept even after a bad heading, so that the texts below it don't land in
            // the block before.
            entries.push_back(std::move(entry));
            continue;
        }
        const std::string_view code = line.substr(0, line.find_first_of(kSpaces));
        const auto language = std::ranges::find(kLanguages, code);
        if (language == kLanguages.end()) {
            complain("", fmt::format("'{}' is none of the ten languages", code));
        } else if (entries.empty()) {
            complain(code, "this text has no [key] above it");
        } else {
            Wording& wording = entries.back().wordings[static_cast<std::size_t>(language - kLanguages.begin())];
            // Lines count from 1, so 0 means that this language has no text yet. A second text is
            // reported and then replaces the first.
            if (wording.line) complain(code, "this language has a text already");
            wording = {WithLineBreaks(Trimmed(line.substr(code.size()))), number};
        }
    }
    return entries;
}
