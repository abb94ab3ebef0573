/*
 * Measures the children first, the widest of each column and the highest of each row, then places
 * them row by row from the top, each in the middle of its cell. Y grows upwards, so a lower row
 * has a smaller y.
 */
#include "engine/touch/Rows.h"

#include <algorithm>
#include <vector>

#include "engine/stage/Object.h"

void PutInRows(Object& parent, const Rows& rows) {
    std::vector<Object*> children;
    for (const auto& child : parent.Everything())
        if (!child->name.empty() && child->IsShown()) children.push_back(child.get());
    // At least 1, so that a parent with no children to place doesn't divide by zero below.
    const std::size_t columns =
        rows.columns > 0 ? static_cast<std::size_t>(rows.columns) : std::max<std::size_t>(children.size(), 1);

    std::vector<float> widths(std::min(columns, children.size()));
    // Rounded up: 7 children in 3 columns make (7 + 2) / 3 = 3 rows.
    std::vector<float> heights((children.size() + columns - 1) / columns);
    for (std::size_t i = 0; i < children.size(); ++i) {
        widths[i % columns] = std::max(widths[i % columns], children[i]->rect.width);
        heights[i / columns] = std::max(heights[i / columns], children[i]->rect.height);
    }
    const auto total = [](const std::vector<float>& sizes, std::size_t count, float gap) {
        float sum = gap * static_cast<float>(count > 0 ? count - 1 : 0);
        for (std::size_t i = 0; i < count; ++i) sum += sizes[i];
        return sum;
    };

    Rect& rect = parent.rect;
    const float height = total(heights, heights.size(), rows.gap.y);
    if (!rows.isCentred) {
        const float width = total(widths, widths.size(), rows.gap.x);
        // Read before the rectangle changes: its upper left corner stays, and only the other edges
        // move.
        const float top = rect.Top();
        rect = {rect.left, top - height - 2 * rows.edge.y, width + 2 * rows.edge.x, height + 2 * rows.edge.y};
    }
    float top = rows.isCentred ? rect.Middle().y + height / 2 : rect.Top() - rows.edge.y;
    for (std::size_t row = 0; row < heights.size(); ++row) {
        // The last row may be short: of 7 children in 3 columns it holds min(3, 7 - 6) = 1.
        const std::size_t inRow = std::min(columns, children.size() - row * columns);
        float left = rows.isCentred ? rect.Middle().x - total(widths, inRow, rows.gap.x) / 2 : rect.left + rows.edge.x;
        for (std::size_t column = 0; column < inRow; ++column) {
            Object& child = *children[row * columns + column];
            const Vec2 middle{left + widths[column] / 2, top - heights[row] / 2};
            // A child's rectangle is relative to its position, so an off-centre middle has to be
            // taken off.
            child.position = middle - child.rect.Middle();
            left += widths[column] + rows.gap.x;
        }
        top -= heights[row] + rows.gap.y;
    }
}
