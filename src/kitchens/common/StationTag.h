// A word over a station, for a moment: why a tap came to nothing. There is one at a time.
#pragma once

#include <string>
#include <string_view>

class Object;

namespace StationTag {
// The tag hangs above the box, which is the part of the station that was tapped.
void Show(const Object& box, std::string_view icon, const std::string& words);
// Shows a tag outside of a kitchen, such as over a sign on the map. The tag becomes the last child of that place.
void Show(Object& place, const Object& box, std::string_view icon, const std::string& words);
// Hangs up another drawing, which stays until somebody destroys it. Null: there is no such drawing.
Object* Raise(Object& place, const Object& box, std::string_view drawing);
}  // namespace StationTag
