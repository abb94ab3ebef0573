// The guests who come to a restaurant again and again: they sit at its counter, and stand beside its panels.
#pragma once

#include <string_view>

class Object;
struct Regular;

// Draws a guest. place: the folder of pictures with what some of the guests wear there.
void Portray(const Regular& guest, std::string_view place, Object& figure);

// Puts one of the guests who frequent this kitchen wherever the drawing of a screen has just some "Guest".
void InviteRegulars(Object& screen);
void InviteLocals(Object& screen, int level);  // as InviteRegulars, but on the map, with guests of that level
