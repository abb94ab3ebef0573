// The ten languages by their codes, in the game's own order.
#pragma once

#include <array>
#include <string_view>

constexpr std::array<std::string_view, 10> kLanguages{"EN", "DE", "CN", "ES", "FR", "IT", "JA", "KO", "PT", "RU"};
constexpr std::size_t kEnglish = 0;
