/*
 * Checks and converts the account server's JSON: Categories splits the outer object into texts,
 * ValuesIn parses one of them, and the ValueAs pair turns single values into the store's types.
 */
#include "online/ServerCopy.h"

#include <cmath>
#include <stdexcept>

#include "core/support/NumberIn.h"
#include "online/ModelConfigSync.h"

namespace {
using ServerCopy::Json;

template <class Number>
Number NumberThatFits(std::string_view text) {
    // Infinity and NaN are refused as well as text that doesn't parse.
    const auto number = NumberIn<Number>(text);
    if (!number || !std::isfinite(static_cast<double>(*number)))
        throw std::invalid_argument("\"" + std::string(text) + "\" is no number that fits");
    return *number;
}

Json ObjectIn(std::string_view text) {
    Json node = Json::parse(text);
    if (!node.is_object()) throw std::invalid_argument("an object was expected");
    return node;
}
}  // namespace

std::vector<std::string> ServerCopy::Categories(std::string_view allData) {
    std::vector<std::string> texts;
    if (allData.empty()) return texts;
    const Json copy = ObjectIn(allData);
    for (const auto& category : copy.items()) {
        // Called only for its check: a category's name must be a whole number, or the copy is
        // refused.
        NumberThatFits<int>(category.key());
        texts.push_back(category.value().get<std::string>());
    }
    return texts;
}

Json ServerCopy::ValuesIn(const std::string& category) { return ObjectIn(category); }

Value ServerCopy::ValueAs(const Json& data, int dataType) {
    if (data.is_null()) throw std::invalid_argument("a value is null");
    std::string text = data.is_string() ? data.get<std::string>() : data.dump();
    if (dataType == FLOAT) return NumberThatFits<float>(text);
    if (dataType != INT) return text;
    // A JSON 5.0 is cut to "5" and passes as an int; 5.5 keeps its fraction. A quoted "5.0" isn't
    // shortened.
    if (data.is_number_float() && text.ends_with(".0")) text.resize(text.size() - 2);
    return NumberThatFits<int>(text);
}

Value ServerCopy::ValueOfItsOwnKind(const Json& data) {
    if (data.is_number_integer()) return ValueAs(data, INT);
    return ValueAs(data, data.is_number_float() ? FLOAT : STRING);
}
