/*
 * Reads the table of names and looks for texts that call a named thing differently. ReadNames
 * turns each row into a Name, whose cells stand in the order of kLanguages. CheckNames searches
 * the English texts for each English name; where it finds one, each wording of that entry must
 * contain the name in its own language, which Speaks judges loosely by the beginnings of the
 * words.
 */
#include "Names.h"

#include <fmt/format.h>

#include <algorithm>
#include <fstream>
#include <regex>
#include <sstream>

#include "engine/text/Markup.h"

namespace {
// "| double coins | Golden Till | Goldkasse | …": what it is, and its names in the order of the languages.
std::vector<std::string> Cells(const std::string& row) {
    std::vector<std::string> cells;
    // Drops the bar at the front, so that no empty cell comes first; a bar at the very end only
    // closes the last cell.
    std::istringstream rest(row.substr(1));
    for (std::string cell; std::getline(rest, cell, '|');) {
        const auto first = cell.find_first_not_of(' ');
        cells.push_back(first == cell.npos ? "" : cell.substr(first, cell.find_last_not_of(' ') + 1 - first));
    }
    return cells;
}

std::u32string Lower(std::u32string text) {
    for (char32_t& letter : text) {
        const bool isLatin = (letter >= U'A' && letter <= U'Z') || (letter >= U'À' && letter <= U'Þ');
        // In these three ranges the small letter stands 32 after its capital, as with Ä (U+00C4)
        // and ä (U+00E4).
        if (isLatin || (letter >= U'А' && letter <= U'Я')) letter += 32;
    }
    return text;
}

// What a word begins with in all its forms: "Леденец" is "леденцы", too. Korean, Japanese and Chinese words have one.
std::u32string Stem(const std::u32string& word) {
    constexpr char32_t kFirstKorean = 0x1100;
    if (word.empty() || word.front() >= kFirstKorean || word.size() < 4) return word;
    // Up to three letters stay whole, four or five lose one, and longer words lose three:
    // "леденец" has seven and leaves "леде", which "леденцы" contains.
    return word.substr(0, word.size() - (word.size() > 5 ? 3 : 1));
}

bool Speaks(const std::string& text, const std::string& name) {
    const std::u32string all = Lower(Markup::Read(text).letters);
    std::u32string words = Lower(Markup::Read(name).letters);
    std::ranges::replace(words, U'-', U' ');
    // The words may stand anywhere in the text and in any order. An empty word is found
    // everywhere, so an empty name passes.
    for (std::size_t from = 0, to = 0; to != words.npos; from = to + 1) {
        to = words.find(U' ', from);
        if (all.find(Stem(words.substr(from, to - from))) == all.npos) return false;
    }
    return true;
}
}  // namespace

std::vector<Name> ReadNames(const std::filesystem::path& readme, Faults& faults) {
    std::vector<Name> names;
    std::ifstream source(readme);
    bool isHere = false;
    int number = 0;
    for (std::string line; std::getline(source, line);) {
        ++number;
        if (line.starts_with('#')) isHere = line == "## Names";
        if (!isHere || !line.starts_with("| ")) continue;
        const std::vector<std::string> cells = Cells(line);
        // The first cell says what the thing is, so a row has one cell more than there are
        // languages. The head row with the language codes passes this check and is left out below.
        if (cells.size() != kLanguages.size() + 1)
            faults.push_back({readme.filename(), number, "", "",
                              fmt::format("{} names, for {} languages", cells.size() - 1, kLanguages.size())});
        else if (cells[1] != kLanguages[kEnglish])
            std::ranges::copy(cells.begin() + 1, cells.end(), names.emplace_back().begin());
    }
    return names;
}

void CheckNames(const std::vector<Entry>& entries, const std::vector<Name>& names, Faults& faults) {
    std::vector<std::string> english;
    for (const Entry& entry : entries) english.push_back(entry.wordings[kEnglish].text);
    for (const Name& name : names) {
        const std::regex spoken("\\b" + name[kEnglish] + "s?\\b", std::regex::icase);
        for (std::size_t i = 0; i < entries.size(); ++i) {
            if (!std::regex_search(english[i], spoken)) continue;
            // Takes the name out of a copy that the later names search, too. So a longer name has
            // to stand in the table above a shorter one that it contains, or the shorter one is
            // found in it first.
            english[i] = std::regex_replace(english[i], spoken, "");  // a Lollipop Van is no Lollipop
            for (std::size_t language = 0; language < kLanguages.size(); ++language) {
                const Wording& wording = entries[i].wordings[language];
                if (wording.text.empty() || Speaks(wording.text, name[language])) continue;
                faults.push_back({entries[i].file, wording.line, entries[i].keys.front(),
                                  std::string(kLanguages[language]),
                                  fmt::format("README.md calls the {} '{}'", name[kEnglish], name[language])});
            }
        }
    }
}
