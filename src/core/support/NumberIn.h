// Reads a text that is one number and nothing else: "12", but not "12 " or "12x", nor one that the type can't hold.
#pragma once

#include <charconv>
#include <optional>
#include <string_view>

template <class Number = int>
std::optional<Number> NumberIn(std::string_view text) {
    Number number{};
    const char* const end = text.data() + text.size();
    const auto [rest, trouble] = std::from_chars(text.data(), end, number);
    if (trouble != std::errc() || rest != end) return {};
    return number;
}
