// Clouds that gather where two streets will meet, and go by with them, so that nobody sees one end and the other begin.
#pragma once

class Object;

namespace Billows {
Object& Gather(Object& window, float edge);  // from which the next street comes
void GoBy(Object& bank, float seconds);      // to the other edge, and they are gone
}  // namespace Billows
