#include "online/ServerCopy.h"

#include <charconv>
#include <cmath>
#include <stdexcept>

#include "online/ModelConfigSync.h"

namespace {
using ServerCopy::Json;

template <class Number>
Number NumberIn(std::string_view text) {
    Number number{};
    const char* const end = text.data() + text.size();
    const auto [rest, trouble] = std::from_chars(text.data(), end, number);
    if (trouble != std::errc() || rest != end || !std::isfinite(static_cast<double>(number)))
        throw std::invalid_argument("\"" + std::string(text) + "\" is no number that fits");
    return number;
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
        NumberIn<int>(category.key());
        texts.push_back(category.value().get<std::string>());
    }
    return texts;
}

Json ServerCopy::ValuesIn(const std::string& category) { return ObjectIn(category); }

Value ServerCopy::ValueAs(const Json& data, int dataType) {
    if (data.is_null()) throw std::invalid_argument("a value is null");
    std::string text = data.is_string() ? data.get<std::string>() : data.dump();
    if (dataType == FLOAT) return NumberIn<float>(text);
    if (dataType != INT) return text;
    if (data.is_number_float() && text.ends_with(".0")) text.resize(text.size() - 2);
    return NumberIn<int>(text);
}

Value ServerCopy::ValueOfItsOwnKind(const Json& data) {
    return ValueAs(data, data.is_number_integer() ? INT : data.is_number_float() ? FLOAT : STRING);
}
