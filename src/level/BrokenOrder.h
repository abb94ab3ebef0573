// What is left of an order when its guest goes away hungry: the bubble breaks in two, and the dishes that never came
// fall with it.
#pragma once

class Object;

namespace BrokenOrder {
void Show(Object& bubble, Object& floor);  // floor: where the guests stand
}
