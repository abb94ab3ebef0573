// What all nine kitchens share: the places at the counter with their tips, and the customers.
#pragma once

#include <span>
#include <string_view>

class Object;
struct Regular;

// Adds the counter and its guests. place: the folder of pictures with what some of the guests wear there.
void Shift(Object& canvas, std::string_view place, std::span<const Regular> guests);
