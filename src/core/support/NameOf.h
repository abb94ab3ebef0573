// The name of an enumeration's member as it stands in the code: some are written into logs and keys.
#pragma once

#include <array>
#include <cstddef>
#include <string_view>
#include <utility>

template <auto Member>
constexpr std::string_view MemberName() {
    constexpr std::string_view text = __PRETTY_FUNCTION__;  // "… [with auto Member = EVENT_COIN::WIN_LEVEL; …]"
    constexpr std::size_t end = text.find_first_of(";]", text.find("Member = "));
    constexpr std::size_t before = text.find_last_of(": )", end - 1);
    return text.substr(before + 1, end - before - 1);
}

template <class E, std::size_t... number>
constexpr auto NamesOf(std::index_sequence<number...>) {
    return std::array{MemberName<static_cast<E>(number)>()...};
}

// For members from 0 to 63.
template <class E>
constexpr std::string_view NameOf(E member) {
    constexpr auto names = NamesOf<E>(std::make_index_sequence<64>());
    return names.at(static_cast<std::size_t>(member));
}
