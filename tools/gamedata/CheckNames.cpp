/*
 * Collects the keys of all texts in a folder and reports each product on sale whose own key is not
 * among them.
 */
#include "CheckNames.h"

#include <fmt/format.h>

#include <fstream>
#include <set>
#include <sstream>

#include "TextTables.h"

namespace {

// A text begins with its keys: "[item51 tomato] name: in a taco".
std::set<std::string> KeysIn(const std::filesystem::path& texts) {
    std::set<std::string> keys;
    for (const auto& file : std::filesystem::directory_iterator(texts)) {
        std::ifstream source(file.path());
        for (std::string line; std::getline(source, line);) {
            if (!line.starts_with('[')) continue;
            // The second argument is a length: in "[item51 tomato] name" the bracket closes at
            // position 14, and the 13 characters after the first make two keys. Without a closing
            // bracket the rest of the line is taken as keys.
            std::istringstream names(line.substr(1, line.find(']') - 1));
            for (std::string name; names >> name;) keys.insert(name);
        }
    }
    return keys;
}

}  // namespace

std::vector<std::string> CheckNames(const TextTables& tables, const std::filesystem::path& texts) {
    if (!std::filesystem::is_directory(texts)) return {};
    const std::set<std::string> keys = KeysIn(texts);
    std::vector<std::string> faults;
    for (const TextTables::Row& product : tables.Rows("Products")) {
        const auto& [key, place] = product.at("Text");
        // A product with 0 evenings is not sold and needs no name. std::stod throws if the cell
        // does not begin with a number.
        const bool isSold = std::stod(product.at("Evenings").text) > 0;
        if (!isSold || keys.contains(key)) continue;
        faults.push_back(fmt::format("{}: {} has no name in the shop: no file of assets/texts has a text [{}]", place,
                                     product.at("Product").text, key));
    }
    return faults;
}
