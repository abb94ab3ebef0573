// What is left of an order when its guest goes away hungry: the bubble cracks, its halves fall apart, and so does what
// nobody brought.
#pragma once

class Object;

namespace BrokenOrder {
void Show(Object& bubble, Object& floor);  // floor: where the guests stand
}
