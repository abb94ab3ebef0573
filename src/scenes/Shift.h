// What all nine kitchens share: the one who leads the level, the places at the counter with their tips, and the
// customers.
#pragma once

#include <string_view>
#include <vector>

class GameManage;
class Object;

// They come to every restaurant, dressed for the place, and take turns in this order.
inline constexpr std::string_view kRegulars[] = {"milo", "amara", "gus", "lola", "hugo"};

// The locals, by the names of their figures, come between the regulars. The place is its folder of pictures.
GameManage& Shift(Object& canvas, std::string_view place, const std::vector<std::string_view>& locals);
void RegisterShift();  // what a shift makes many of: customers, cheers, tips that fly
