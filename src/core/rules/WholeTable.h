// For a table with a row for each word of an enumeration, in the same order: the compiler refuses a word without a row.
//
//     static_assert(IsWhole(Boosters), "a booster lacks its row, or stands at another one's place");
#pragma once

#include <cstddef>
#include <string_view>

// A number that is no word of its enumeration is called "(Booster)6" by the compiler.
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
