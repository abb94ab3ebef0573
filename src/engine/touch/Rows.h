// Lays out an object's children side by side: a row, a column or a grid.
#pragma once

#include "engine/stage/Geometry.h"

class Object;

struct Rows {
    int columns = 1;  // 1: one column; 0: all in one row
    Vec2 gap{};       // between neighbours
    Vec2 edge{};      // free room around all children together
    // True: the children stand in the middle of the parent's rectangle, each row by itself. False: they begin in its
    // upper left corner, and the rectangle becomes as large as they need, as for a list in a scroll view.
    bool isCentred = false;
};

// Hidden and unnamed children take no room. Columns are as wide as their widest child, rows as high as their highest; a
// child's scale doesn't count, since it may just be popping up.
void PutInRows(Object& parent, const Rows& rows);
