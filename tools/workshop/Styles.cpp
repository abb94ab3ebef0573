/*
 * Works out which value a drawing gives to a property of one element, much as CSS does. The
 * constructor gathers the text of the style blocks and has Read turn each selector into a weighted
 * rule. It then sorts the rules once, and Own relies on that order when it stops at the first rule
 * that fits. Value asks Own for the element and then for one parent after the other until
 * something is said.
 */
#include "Styles.h"

#include <algorithm>
#include <cstring>
#include <functional>
#include <optional>

namespace {
constexpr const char* kSpaces = " \t\r\n";

std::string_view Trimmed(std::string_view text) {
    const std::size_t first = text.find_first_not_of(kSpaces);
    if (first == std::string_view::npos) return {};
    return text.substr(first, text.find_last_not_of(kSpaces) - first + 1);
}

template <class Visit>
void Split(std::string_view text, char at, Visit visit) {
    while (!text.empty()) {
        const std::size_t end = std::min(text.find(at), text.size());
        if (const std::string_view part = Trimmed(text.substr(0, end)); !part.empty()) visit(part);
        // Without another separator, end is the size of the text, and the min keeps the step from
        // going beyond it.
        text.remove_prefix(std::min(end + 1, text.size()));
    }
}

using Values = std::map<std::string, std::string, std::less<>>;

Values ReadValues(std::string_view text) {
    Values values;
    Split(text, ';', [&](std::string_view line) {
        const std::size_t colon = line.find(':');
        if (colon == std::string_view::npos) return;
        std::string_view value = Trimmed(line.substr(colon + 1));
        // The mark is cut off so that "red !important" is stored as "red". Without a mark, find
        // gives npos and substr keeps the whole value.
        value = Trimmed(value.substr(0, value.find("!important")));
        values.insert_or_assign(std::string(Trimmed(line.substr(0, colon))), std::string(value));
    });
    return values;
}

std::string WithoutComments(std::string_view text) {
    std::string plain;
    while (true) {
        const std::size_t start = text.find("/*");
        plain += text.substr(0, start);
        if (start == std::string_view::npos) return plain;
        const std::size_t end = text.find("*/", start + 2);
        // A comment that is never closed swallows the rest of the sheet.
        if (end == std::string_view::npos) return plain;
        text.remove_prefix(end + 2);
    }
}

// Nothing for selectors that go beyond tags, ids and classes.
std::optional<std::vector<Styles::Part>> ReadSelector(std::string_view text) {
    if (text.find_first_of(":[+~@") != std::string_view::npos) return {};
    std::vector<Styles::Part> path;
    for (std::size_t i = 0; i < text.size();) {
        if (std::strchr(kSpaces, text[i])) {
            ++i;
            continue;
        }
        if (text[i] == '>') {
            // The mark goes to the part before the sign: in "g > text" it is g that must be the
            // direct parent.
            if (!path.empty()) path.back().directly = true;
            ++i;
            continue;
        }
        Styles::Part part;
        const std::size_t stop = std::min(text.find_first_of(" \t\r\n>", i), text.size());
        while (i < stop) {
            // The search begins one letter further on, so a leading "." or "#" stays with its
            // word: "g.hard" is read as "g" and then ".hard".
            const std::size_t end = std::min(text.find_first_of(".#", i + 1), stop);
            const std::string_view word = text.substr(i, end - i);
            if (word[0] == '.') part.classes.emplace_back(word.substr(1));
            else if (word[0] == '#') part.id = word.substr(1);
            else if (word != "*") part.tag = word;
            i = end;
        }
        path.push_back(std::move(part));
    }
    return path;
}

bool HasClass(const pugi::xml_node& element, std::string_view wanted) {
    bool has = false;
    Split(element.attribute("class").value(), ' ', [&](std::string_view name) { has = has || name == wanted; });
    return has;
}

bool Fits(const Styles::Part& part, const pugi::xml_node& element) {
    return (part.tag.empty() || part.tag == element.name()) &&
           (part.id.empty() || part.id == element.attribute("id").value()) &&
           std::ranges::all_of(part.classes, [&](const std::string& name) { return HasClass(element, name); });
}

// Whether the first `steps` parts of the path lead to the element.
bool Leads(const std::vector<Styles::Part>& path, std::size_t steps, pugi::xml_node element) {
    if (!Fits(path[steps - 1], element)) return false;
    if (steps == 1) return true;
    for (element = element.parent(); element.type() == pugi::node_element; element = element.parent()) {
        if (Leads(path, steps - 1, element)) return true;
        // Only the direct parent was allowed, and it has just failed.
        if (path[steps - 2].directly) return false;
    }
    return false;
}
}  // namespace

Styles::Styles(const pugi::xml_node& drawing) {
    for (const pugi::xpath_node& block : drawing.select_nodes("//*[local-name()='style']")) {
        std::string text;
        // The text of a block can be spread over several nodes, such as plain text and CDATA.
        for (const pugi::xml_node& piece : block.node().children()) text += piece.value();
        Read(WithoutComments(text));
    }
    // Own takes the first rule that fits, but in CSS the later of two equally heavy rules wins.
    // Reversing puts the later one in front, and the sort by falling weight must be stable to
    // leave it there.
    std::ranges::reverse(rules_);
    std::ranges::stable_sort(rules_, std::greater(), &Rule::weight);
}

void Styles::Read(std::string_view sheet) {
    while (true) {
        const std::size_t open = sheet.find('{');
        const std::size_t close = sheet.find('}', open);
        if (open == std::string_view::npos || close == std::string_view::npos) return;
        const auto values = ReadValues(sheet.substr(open + 1, close - open - 1));
        Split(sheet.substr(0, open), ',', [&](std::string_view selector) {
            const auto path = ReadSelector(selector);
            if (!path || path->empty()) return;
            int weight = 0;
            for (const Part& part : *path) {
                // "g.hard text" weighs 1 + 100 + 1 = 102, so it wins over ".hard" with 100, and a
                // single id wins over both.
                weight += (part.id.empty() ? 0 : 10000) + 100 * static_cast<int>(part.classes.size()) +
                          (part.tag.empty() ? 0 : 1);
            }
            rules_.push_back({*path, weight, values});
        });
        sheet.remove_prefix(close + 1);
    }
}

// The style attribute comes before the rules, and the rules come before a plain attribute such as
// fill="red". When none of them has the property, the result is an empty string.
std::string Styles::Own(const pugi::xml_node& element, const char* property) const {
    if (const pugi::xml_attribute style = element.attribute("style")) {
        const Values values = ReadValues(style.value());
        if (const auto value = values.find(property); value != values.end()) return value->second;
    }
    for (const Rule& rule : rules_) {
        const auto value = rule.values.find(property);
        if (value != rule.values.end() && Leads(rule.path, rule.path.size(), element)) return value->second;
    }
    return element.attribute(property).value();
}

std::string Styles::Value(const pugi::xml_node& element, const char* property) const {
    // The document above the root is no element, so the climb ends there.
    for (pugi::xml_node at = element; at.type() == pugi::node_element; at = at.parent()) {
        std::string value = Own(at, property);
        if (!value.empty() && value != "inherit") return value;
    }
    return {};
}
