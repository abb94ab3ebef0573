// Clouds that gather where two streets will meet, and go by with them: they hide where one ends and the other begins.
#pragma once

class Object;

namespace Billows {
Object& Gather(Object& window, float edge);  // from which the next street comes
void GoBy(Object& bank, float seconds);      // to the other edge, and they are gone
}  // namespace Billows
