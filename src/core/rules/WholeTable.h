// Checks that a table has a row for each member of an enumeration, in the same order. The compiler refuses a table that
// lacks one.
//
//     static_assert(IsWhole(Boosters), "a booster lacks its row, or stands at another one's place");
#pragma once

#include <cstddef>
#include <string_view>

// Whether the value is a member of its enumeration. The compiler writes any other value as a number: "(Booster)6".
template <auto kWord>
constexpr bool IsWord() {
    return std::string_view(__PRETTY_FUNCTION__).find("= (") == std::string_view::npos;
}

template <class Row, std::size_t kRows>
constexpr bool IsWhole(const Row (&table)[kRows]) {
    using Word = decltype(Row::id);
    for (std::size_t row = 0; row < kRows; ++row)
        if (table[row].id != static_cast<Word>(row)) return false;
    return !IsWord<static_cast<Word>(kRows)>();
}
