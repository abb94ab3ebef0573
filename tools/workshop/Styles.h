// The look that a drawing's <style> blocks, attributes and groups give to one of its elements.
#pragma once

#include <map>
#include <pugixml.hpp>
#include <string>
#include <string_view>
#include <vector>

class Styles {
public:
    explicit Styles(const pugi::xml_node& drawing);

    // What is said about the element itself, or nothing.
    std::string Own(const pugi::xml_node& element, const char* property) const;
    // What is said about the element or, for what children take over such as fill and font, about its groups.
    std::string Value(const pugi::xml_node& element, const char* property) const;

    struct Part {  // one step of a selector: "text", ".hard", "g.hard"
        std::string tag;
        std::string id;
        std::vector<std::string> classes;
        bool directly = false;  // must be the parent of the next step, not just any group around it
    };

private:
    struct Rule {
        std::vector<Part> path;
        int weight = 0;
        std::map<std::string, std::string, std::less<>> values;
    };
    void Read(std::string_view sheet);

    std::vector<Rule> rules_;  // the first of those that fit wins
};
