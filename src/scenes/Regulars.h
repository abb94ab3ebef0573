// The guests who come to a restaurant again and again: they sit at its counter, and stand beside its panels.
#pragma once

#include <string_view>

class Object;
struct Regular;

// The place is its folder of pictures, with what some of the guests wear there.
void Portray(const Regular& guest, std::string_view place, Object& figure);

// Wherever the drawing of a screen has just some "Guest", one of those who frequent this kitchen takes the place.
void InviteRegulars(Object& screen);
void InviteLocals(Object& screen, int level);  // as InviteRegulars, on the map and on the way: guests of that level
