/*
 * Builds each language's table as a whole XML document in memory, then compares it with the file
 * on disk and writes it when the two differ. Table files the wording of an entry under each of its
 * keys.
 */
#include "Tables.h"

#include <fmt/format.h>

#include <fstream>
#include <map>
#include <pugixml.hpp>
#include <regex>
#include <sstream>

namespace {
// The French write "Bravo !" and "« oui »", others "5 %": no line may break at such a space.
std::string HeldTogether(const std::string& text) {
    static const std::regex before(" ([!?:;%]|»)"), after("« ");
    return std::regex_replace(std::regex_replace(text, before, "\u00a0$1"), after, "«\u00a0");
}

std::string Table(const std::vector<Entry>& entries, std::size_t language) {
    // emplace keeps the first text of a repeated key, and the map's sorted keys keep the output
    // steady for the comparison in WriteTables.
    std::map<std::string, std::string> texts;  // a key that stands twice would show an error instead of its text
    for (const Entry& entry : entries)
        for (const std::string& key : entry.keys) texts.emplace(key, HeldTogether(entry.In(language)));

    pugi::xml_document table;
    pugi::xml_node declaration = table.append_child(pugi::node_declaration);
    declaration.append_attribute("version") = "1.0";
    declaration.append_attribute("encoding") = "UTF-8";
    pugi::xml_node section = table.append_child("Tavolin").append_child("Texts");
    for (const auto& [key, text] : texts) {
        // Empty even after English has stepped in: the key gets no node.
        if (text.empty()) continue;
        pugi::xml_node node = section.append_child("TextKey");
        node.append_attribute("name") = key.c_str();
        node.text() = text.c_str();
    }
    std::ostringstream written;
    table.save(written, "  ");
    return written.str();
}
}  // namespace

void WriteTables(const std::vector<Entry>& entries, const std::filesystem::path& folder) {
    std::filesystem::create_directories(folder);
    for (std::size_t language = 0; language < kLanguages.size(); ++language) {
        const std::filesystem::path file = folder / fmt::format("{}.xml", kLanguages[language]);
        const std::string table = Table(entries, language);
        std::ostringstream old;
        // A file that can't be opened reads as empty, so it differs from the table and is written.
        old << std::ifstream(file).rdbuf();
        if (old.str() == table) continue;
        // Flushing inside the test brings out write errors that would otherwise first show when
        // the stream closes, where nobody looks.
        if (!(std::ofstream(file) << table << std::flush))
            throw std::runtime_error(fmt::format("{} can't be written", file.string()));
    }
}
