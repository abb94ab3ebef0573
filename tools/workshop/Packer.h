// Finds places for many rectangles in as few and as small sheets as possible.
#pragma once

#include <vector>

struct PackSize {
    int width = 0;
    int height = 0;
};

struct Packed {
    struct Spot {
        int sheet = 0;
        int x = 0;
        int y = 0;
    };
    std::vector<Spot> spots;       // one for each rectangle, in the given order
    std::vector<PackSize> sheets;  // none larger than `largest` x `largest`
};

// Each rectangle must fit into a sheet on its own.
Packed Pack(const std::vector<PackSize>& rectangles, int largest);
