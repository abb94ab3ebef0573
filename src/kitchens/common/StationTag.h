// A word over a station, for a moment: why a tap came to nothing. There is one at a time.
#pragma once

#include <string>
#include <string_view>

class Object;

namespace StationTag {
void Show(const Object& box, std::string_view icon, const std::string& words);  // the box in which it feels a finger
// Also a sign on the map speaks this way. The tag stays in that place, above all that is there.
void Show(Object& place, const Object& box, std::string_view icon, const std::string& words);
// Another drawing in its place, which stands until it is destroyed. None: there is no such drawing.
Object* Raise(Object& place, const Object& box, std::string_view drawing);
}  // namespace StationTag
