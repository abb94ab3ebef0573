#include "Tiles.h"

#include <algorithm>
#include <cmath>

namespace {
// Three pixels for each unit still fit into a sheet of 4096.
constexpr double kLargest = 1365;

int Count(double length) { return static_cast<int>(std::ceil(length / kLargest)); }

// Even units fall on whole pixels at one and a half pixels per unit, too.
double Step(double length) { return Count(length) == 1 ? length : 2 * std::ceil(length / Count(length) / 2); }
}  // namespace

std::vector<Tile> InTiles(const Box& all) {
    const int columns = Count(all.width);
    const int rows = Count(all.height);
    const double width = Step(all.width);
    const double height = Step(all.height);
    std::vector<Tile> tiles;
    for (int row = 0; row < rows; ++row) {
        for (int column = 0; column < columns; ++column) {
            tiles.push_back({{all.x + column * width, all.y + row * height, std::min(width, all.width - column * width),
                              std::min(height, all.height - row * height)},
                             {column > 0, row > 0, column + 1 < columns, row + 1 < rows}});
        }
    }
    return tiles;
}
