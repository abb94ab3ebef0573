// Memory for pictures.
#include <gtest/gtest.h>

#include <algorithm>
#include <random>
#include <span>
#include <vector>

#include "engine/store/LargePages.h"

namespace {
TEST(LargePages, BlocksThatComeAndGoLeaveTheirNeighboursAlone) {
    // A fixed seed gives the same hundred turns on each run, so a failure can be repeated.
    std::mt19937 dice(1);
    std::vector<std::span<char>> blocks(12);
    for (int turn = 0; turn < 100; ++turn) {
        const std::size_t one = dice() % blocks.size();
        // A slot not yet used hands in null here, as an empty span's data() is null.
        LargePages::GiveBack(blocks[one].data());
        const std::size_t size = 1 + dice() % (turn % 3 == 0 ? 5'000'000 : 50'000);
        blocks[one] = {static_cast<char*>(LargePages::Take(size)), size};
        // Slot 0 holds ones, slot 11 twelves: a block that reaches into another shows at its first
        // or last byte.
        std::ranges::fill(blocks[one], static_cast<char>(one + 1));
        if (turn % 4 == 0) LargePages::Trim();
        for (std::size_t i = 0; i < blocks.size(); ++i) {
            if (blocks[i].empty()) continue;
            ASSERT_EQ(blocks[i].front(), static_cast<char>(i + 1)) << "in turn " << turn;
            ASSERT_EQ(blocks[i].back(), static_cast<char>(i + 1)) << "in turn " << turn;
        }
    }
    for (const std::span<char> block : blocks) LargePages::GiveBack(block.data());
}
}  // namespace
