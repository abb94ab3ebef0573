// Clouds that rise where two streets meet, and go by with them, so that nobody sees one end and the other begin.
#pragma once

class Object;

namespace Billows {
// Along the edge from which the next street comes, to the other edge, in so many seconds.
void GoBy(Object& window, float from, float seconds);
}  // namespace Billows
