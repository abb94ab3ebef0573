// A dish has come: it swells where it was wished for, light spreads from it, and crumbs jump.
#pragma once

class Object;

namespace Landing {
void Show(Object& wish);  // wish: the dish's place in the bubble
}
