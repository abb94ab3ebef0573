// Memory for pictures, in pages so large that the system rarely has to hand out another one: for a scene's sheets that
// took longer than unpacking them. Only for the game's main thread.
#pragma once

#include <cstddef>

namespace LargePages {
void* Take(std::size_t bytes);  // the memory isn't cleared; null: there is no more
void GiveBack(void* memory);    // large blocks go back to the system, too; null is allowed
void Trim();  // also gives the gaps between blocks back to the system, though they are slower to fill again

// At the start of a program: the first megabytes of all its small things lie on large pages as well.
void UseForHeap();
}  // namespace LargePages
