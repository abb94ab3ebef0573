// What all nine kitchens share: the one who leads the level, the places at the counter with their tips, and the
// customers.
#pragma once

#include <string_view>
#include <vector>

class GameManage;
class Object;

// They come to every restaurant, and take turns in this order.
inline constexpr std::string_view kRegulars[] = {"milo", "amara", "gus", "lola", "dex", "rosa", "hugo"};

// The kitchen's own guests, by the names of their figures, come between the regulars.
GameManage& Shift(Object& canvas, const std::vector<std::string_view>& ownGuests = {});
void RegisterShift();  // what a shift makes many of: customers, cheers, tips that fly
