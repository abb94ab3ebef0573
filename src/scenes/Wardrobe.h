// What guests wear. They dress for the place, with a sombrero in the evening sun or a cape in the rain, and for special
// evenings: the fire brigade comes in helmets.
#pragma once

#include <span>
#include <string>
#include <string_view>

class Object;

// What guests wear in this level, by its name in the folder of tonight's props. Quiet evenings have nothing.
std::string WornTonight();

// Dresses a guest in these things. The beginning of a name says where a thing is worn: "hat", "band", "nose",
// "neckwear", "coat" under the arms, "cape" over them. The pictures are in the place's folder; a name may be empty.
// Tonight's things go before the guest's own. At the marathon all runners have numbers of their own.
void Dress(Object& figure, std::string_view who, std::string_view place, std::span<const std::string_view> things);

// Tonight's hat is for guests whose turn it is; crowns and wreaths are for everybody, over the usual hat. There are
// four kinds: a guest gets one that none of the others wears, or at least not the first of them. A guest without a seat
// wears none.
void PutOnHatOfTonight(Object& figure, bool isTheirTurn, std::span<const Object* const> others);
bool WearsHatOfTonight(const Object& figure);
