// Guests dress for the place: a sombrero in the evening sun, a cape in the rain.
#pragma once

#include <span>
#include <string_view>

class Object;

// The beginning of a name says where a thing is worn: "hat", "band", "neckwear", "coat" under the arms, "cape" over
// them. The pictures are in the place's folder; a name may be empty.
void Dress(Object& figure, std::string_view place, std::span<const std::string_view> things);
