// A served dish arrives in the guest's bubble: it swells there, light spreads from it, and crumbs jump.
#pragma once

class Object;

namespace Landing {
void Show(Object& wish);  // wish: the dish's place in the bubble
}
