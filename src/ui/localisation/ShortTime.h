// A length of time, as short as can be: "1h30m", "1 ч 30 мин".
#pragma once

#include <array>
#include <string>
#include <string_view>

using ShortUnits = std::array<std::string_view, 3>;  // the signs for hours, minutes and seconds
std::string FormatTextInfiniteHeart(int numberSeconds, const ShortUnits& units);
std::string ShortTime(int seconds);  // in the player's language
