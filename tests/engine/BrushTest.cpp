// Painting without a graphics chip.
#include <gtest/gtest.h>

#include <algorithm>
#include <numbers>
#include <vector>

#include "engine/picture/Brush.h"

namespace {
constexpr int kSize = 64;
constexpr SDL_Rect kAll{0, 0, kSize, kSize};

struct Page {
    std::vector<std::uint32_t> pixels = std::vector<std::uint32_t>(kSize * kSize, 0xFF000000);
    PixelField Field() { return {pixels.data(), kSize, kSize, kSize}; }
};

void PaintQuad(Page& page, const PixelField& sheet, const std::array<BrushPoint, 4>& corners, Colour colour,
               SDL_Rect clip = kAll) {
    PaintTriangle(page.Field(), clip, sheet, {corners[0], corners[1], corners[2]}, colour);
    PaintTriangle(page.Field(), clip, sheet, {corners[0], corners[2], corners[3]}, colour);
}

TEST(Brush, TheTwoHalvesOfAPictureMeetWithoutGapOrOverlap) {
    for (int degrees = 0; degrees < 90; degrees += 7) {
        Page page;
        const float angle = static_cast<float>(degrees) * std::numbers::pi_v<float> / 180;
        std::array<BrushPoint, 4> corners;
        for (std::size_t i = 0; i < 4; ++i) {
            const float turned = angle + static_cast<float>(i) * std::numbers::pi_v<float> / 2;
            corners[i].at = {32.3f + 25 * std::cos(turned), 31.8f + 25 * std::sin(turned)};
        }
        PaintQuad(page, {}, corners, {255, 255, 255, 128});
        std::vector<std::uint32_t> tones = page.pixels;
        std::ranges::sort(tones);
        tones.erase(std::ranges::unique(tones).begin(), tones.end());
        EXPECT_EQ(tones.size(), 2U) << "turned by " << degrees << ": black, and one single grey";
    }
}

TEST(Brush, PicturesAreCopiedPixelByPixelOrScaledSmoothly) {
    std::vector<std::uint32_t> dots(8 * 8);
    for (std::size_t i = 0; i < dots.size(); ++i)
        dots[i] = i % 3 == 0 ? 0x00FFFFFF : 0xFF000000 | static_cast<std::uint32_t>(i * 1000);
    const PixelField sheet{dots.data(), 8, 8, 8};
    Page page;
    PaintQuad(page, sheet, {{{{10, 20}, {0, 0}}, {{18, 20}, {8, 0}}, {{18, 28}, {8, 8}}, {{10, 28}, {0, 8}}}}, {});
    for (std::size_t y = 0; y < 8; ++y)
        for (std::size_t x = 0; x < 8; ++x) {
            const std::uint32_t dot = dots[y * 8 + x];
            EXPECT_EQ(page.pixels[(20 + y) * kSize + 10 + x], dot >> 24 ? dot : 0xFF000000);
        }

    std::vector<std::uint32_t> step(4 * 4, 0xFF000000);
    for (std::size_t i = 0; i < step.size(); ++i)
        if (i % 4 >= 2) step[i] = 0xFF0000FF;
    PaintQuad(page, {step.data(), 4, 4, 4},
              {{{{0, 0}, {0, 0}}, {{64, 0}, {4, 0}}, {{64, 64}, {4, 4}}, {{0, 64}, {0, 4}}}}, {}, {0, 0, kSize, 32});
    std::uint32_t before = 0;
    for (std::size_t x = 0; x < kSize; ++x) {
        const std::uint32_t red = page.pixels[5 * kSize + x] & 0xFF;
        EXPECT_GE(red, before);
        EXPECT_LE(red - before, 20U) << "no hard step";
        before = red;
    }
    EXPECT_EQ(before, 255U);
    EXPECT_EQ(page.pixels[40 * kSize + 63], 0xFF000000) << "nothing outside of the clip";
}

TEST(Brush, AnEmptyRimStaysEmptyAtTheSheetsEdge) {
    std::vector<std::uint32_t> dots(4 * 4);
    dots[5] = dots[6] = dots[9] = dots[10] = 0xFFFFFFFF;
    Page page;
    PaintQuad(page, {dots.data(), 4, 4, 4},
              {{{{0, 0}, {0, 0}}, {{64, 0}, {4, 0}}, {{64, 64}, {4, 4}}, {{0, 64}, {0, 4}}}}, {});
    EXPECT_EQ(page.pixels[32 * kSize + 32], 0xFFFFFFFF);
    for (const std::size_t edge : {6U, 58U}) {
        EXPECT_EQ(page.pixels[edge * kSize + 32], 0xFF000000) << "row " << edge;
        EXPECT_EQ(page.pixels[32 * kSize + edge], 0xFF000000) << "column " << edge;
    }
}

TEST(Brush, RowsOfAnyLengthAreTintedUpToTheirLastPixelAndNoFarther) {
    std::vector<std::uint32_t> white(16 * 16, 0xFFFFFFFF);
    for (const float scale : {1.0f, 0.5f})
        for (int length = 1; length <= 9; ++length) {
            Page page;
            const auto wide = static_cast<float>(length);
            const float far = 2 + wide * scale;
            PaintQuad(page, {white.data(), 16, 16, 16},
                      {{{{0, 0}, {2, 2}}, {{wide, 0}, {far, 2}}, {{wide, 1}, {far, 3}}, {{0, 1}, {2, 3}}}},
                      {200, 100, 0, 128});
            for (int x = 0; x < 16; ++x)
                EXPECT_EQ(page.pixels[x], x < length ? 0xFF003264 : 0xFF000000) << x << " of " << length;
        }
}
}  // namespace
