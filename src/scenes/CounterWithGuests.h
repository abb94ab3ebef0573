// What all nine kitchens share: the places at the counter with their tips, and the customers.
#pragma once

#include <array>
#include <span>
#include <string_view>

class Object;
struct Regular;

// Who comes to every restaurant, but only at night. All but the festive guest are star guests: up to three of them may
// be there at once, so they are three people. The Queen comes first, and the lesson about them speaks of her.
inline constexpr std::array<std::string_view, 4> kNightVisitors{"festive", "vip", "king", "princess"};

// Adds the counter and its guests. place: the folder of pictures with what some of the guests wear there.
void CounterWithGuests(Object& canvas, std::string_view place, std::span<const Regular> guests);
