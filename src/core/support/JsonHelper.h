// Lists that are stored or sent as JSON: {"v":[…]}. A bare list is read as well.
#pragma once

#include <nlohmann/json.hpp>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

struct JsonHelper {
    template <class T>
    static std::string ToListJson(const std::vector<T>& list, bool prettyPrint = false) {
        return nlohmann::json{{"v", list}}.dump(prettyPrint ? 4 : -1);
    }

    // The list in that text. None if the text is damaged, or holds something else.
    template <class T>
    static std::optional<std::vector<T>> FromListJson(std::string_view text) {
        const nlohmann::json node = nlohmann::json::parse(text, nullptr, false);
        try {
            return (node.is_object() ? node.at("v") : node).get<std::vector<T>>();
        } catch (const nlohmann::json::exception&) {
            return std::nullopt;
        }
    }
};
