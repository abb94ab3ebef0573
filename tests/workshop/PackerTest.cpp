/*
 * Packs 200 pictures onto sheets of at most 1024 a side and checks the result by brute force.
 * Every spot must lie inside its sheet and clear of all spots before it, and the pictures must
 * cover more than 85 percent of the sheets' area.
 */
#include <gtest/gtest.h>

#include <random>

#include "Packer.h"

namespace {
// The comparisons are strict, so pictures may touch: one at x 0 with width 8 doesn't overlap one
// at x 8.
bool Overlap(const Packed::Spot& a, PackSize sizeA, const Packed::Spot& b, PackSize sizeB) {
    return a.sheet == b.sheet && a.x < b.x + sizeB.width && b.x < a.x + sizeA.width && a.y < b.y + sizeB.height &&
           b.y < a.y + sizeA.height;
}
}  // namespace

TEST(Packer, GivesEveryPictureARoomOfItsOwnAndWastesLittle) {
    // The fixed seed repeats the same sizes from run to run.
    std::mt19937 chance(7);
    std::uniform_int_distribution<int> length(8, 240);
    // Two strips as long as a sheet and one picture that fills a sheet: the limit itself must
    // still fit.
    std::vector<PackSize> pictures{{1024, 3}, {3, 1024}, {1024, 1024}};
    while (pictures.size() < 200) pictures.push_back({length(chance), length(chance)});

    const Packed packed = Pack(pictures, 1024);
    double used = 0;
    double sheets = 0;
    for (const PackSize& sheet : packed.sheets) {
        EXPECT_LE(std::max(sheet.width, sheet.height), 1024);
        sheets += sheet.width * sheet.height;
    }
    for (std::size_t i = 0; i < pictures.size(); ++i) {
        const auto [sheet, x, y] = packed.spots[i];
        ASSERT_GE(std::min(x, y), 0);
        ASSERT_LE(x + pictures[i].width, packed.sheets.at(sheet).width);
        ASSERT_LE(y + pictures[i].height, packed.sheets.at(sheet).height);
        used += pictures[i].width * pictures[i].height;
        for (std::size_t j = 0; j < i; ++j) {
            ASSERT_FALSE(Overlap(packed.spots[i], pictures[i], packed.spots[j], pictures[j])) << i << " and " << j;
        }
    }
    EXPECT_GT(used / sheets, 0.85);
}
