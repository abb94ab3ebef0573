// What is larger than a sheet, such as a street, is cut into tiles that lie side by side.
#pragma once

#include <vector>

#include "Matrix.h"
#include "Piece.h"

struct Tile {
    Box area;
    Edges goesOn;  // sides on which the next tile goes on where this one ends
};

std::vector<Tile> InTiles(const Box& all);
