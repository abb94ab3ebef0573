/*
 * Checks three small helpers with values worked out by hand: turning a stack over, searching a
 * list, and measuring the angle of a direction.
 */
#include <gtest/gtest.h>

#include "reserve/ToolsHelper.h"

TEST(ToolsHelper, TurnsAStackOver) {
    std::vector<char> stack = {'A', 'B', 'A'};  // the last one lies on top
    ToolsHelper::Shuffle(stack);
    // The result is shorter than what went in: of the two A's one is gone.
    EXPECT_EQ(stack, (std::vector<char>{'A', 'B'}));
}

TEST(ToolsHelper, FindsTheFirstThatFits) {
    const std::vector numbers{1, 4, 6};
    // Both 4 and 6 are even, so this shows that the first match wins. The answer points into the
    // list itself, and is null if nothing fits.
    EXPECT_EQ(ToolsHelper::ArrayFind(numbers, [](int one) { return one % 2 == 0; }), &numbers[1]);
    EXPECT_EQ(ToolsHelper::ArrayFind(numbers, [](int one) { return one > 6; }), nullptr);
}

TEST(ToolsHelper, TellsWhereAThingIsHeading) {
    // Zero is straight up and the angle grows counterclockwise. Diagonals to the right come out
    // negative, (1, 1) as -45 and not 315, while straight right is 270. Standing still gives 0.
    const struct {
        Vec2 velocity;
        float degrees;
    } cases[] = {{{0, 2}, 0},   {{-1, 1}, 45}, {{-3, 0}, 90},   {{-1, -1}, 135}, {{0, -1}, 180},
                 {{1, 0}, 270}, {{1, 1}, -45}, {{1, -1}, -135}, {{0, 0}, 0}};
    for (const auto& [velocity, degrees] : cases)
        EXPECT_FLOAT_EQ(ToolsHelper::CalculateAngle(velocity), degrees) << velocity.x << ' ' << velocity.y;
}
