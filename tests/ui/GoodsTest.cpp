/*
 * Checks two small helpers that need no stage: one writes a time in short form, the other counts
 * the rows of a grid.
 */
#include <gtest/gtest.h>

#include "ui/localisation/ShortTime.h"
#include "ui/popups/GoodsTray.h"

TEST(Goods, WritesTheTimeOfInfiniteHearts) {
    // Parts that are zero are left out, so 3610 seconds give "1h10s" and 0 gives nothing.
    for (const auto& [seconds, text] :
         {std::pair{3725, "1h2m5s"}, {600, "10m"}, {3610, "1h10s"}, {7200, "2h"}, {36000, "10h"}, {59, "59s"}, {0, ""}})
        EXPECT_EQ(FormatTextInfiniteHeart(seconds, {"{0}h", "{0}m", "{0}s"}), text) << seconds;
    EXPECT_EQ(FormatTextInfiniteHeart(5400, {"{0} ч", "{0} мин", "{0} с"}), "1 ч 30 мин");
    EXPECT_EQ(FormatTextInfiniteHeart(5400, {"{0}h", "{1}m", "{0}s"}), "1h{1}m") << "a faulty table";
}

TEST(Goods, LaysPresentsOutInRows) {
    // Fourteen presents fill two rows of seven, and the fifteenth begins a third.
    for (const auto& [presents, rows] : {std::pair{0, 0}, {1, 1}, {14, 2}, {15, 3}})
        EXPECT_EQ(CalculateGridConstantRow(presents, 7), rows) << presents;
}
