// What is larger than a sheet, such as a street, is cut into tiles that lie side by side.
#pragma once

#include <vector>

#include "Matrix.h"
#include "Piece.h"

struct Tile {
    Box area;
    Edges goesOn;  // sides where the next tile takes up what this one leaves off
};

std::vector<Tile> InTiles(const Box& all);
