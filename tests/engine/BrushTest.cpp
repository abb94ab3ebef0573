// Painting without a graphics chip.
#include <gtest/gtest.h>

#include <algorithm>
#include <numbers>
#include <vector>

#include "engine/picture/Bristles.h"
#include "engine/picture/Brush.h"
#include "engine/picture/Painter.h"

namespace {
constexpr int kSize = 64;
constexpr SDL_Rect kAll{0, 0, kSize, kSize};

// The page starts as opaque black, with alpha in the top byte and red in the lowest. Field points
// into the page's own vector, so it must not outlive the page.
struct Page {
    std::vector<std::uint32_t> pixels = std::vector<std::uint32_t>(kSize * kSize, 0xFF000000);
    PixelField Field() { return {pixels.data(), kSize, kSize, kSize}; }
};

// Splits a quad along the line from corner 0 to corner 2, which both triangles then share. The
// corners have to come in order around the shape.
void PaintHalves(Page& page, const PixelField& sheet, const std::array<BrushPoint, 4>& corners, Colour colour,
                 SDL_Rect clip = kAll) {
    PaintTriangle(page.Field(), clip, sheet, {corners[0], corners[1], corners[2]}, colour);
    PaintTriangle(page.Field(), clip, sheet, {corners[0], corners[2], corners[3]}, colour);
}

// With each set of bristles.
class Brush : public testing::TestWithParam<const Bristles*> {
    // GTEST_SKIP returns before the choice is changed, so bristles that the processor lacks are
    // not put in use.
    void SetUp() override {
        if (GetParam() == &Bristles::kWide && !Bristles::HasWide()) GTEST_SKIP() << "this processor hasn't got them";
        Bristles::inUse = GetParam();
    }
    void TearDown() override { Bristles::inUse = before_; }

    // Taken when the fixture is built, before SetUp changes the shared choice, so that TearDown
    // can put it back for later tests.
    const Bristles* before_ = Bristles::inUse;
};

INSTANTIATE_TEST_SUITE_P(Bristles, Brush, testing::Values(&Bristles::kNarrow, &Bristles::kWide),
                         [](const auto& each) { return each.index == 0 ? "Narrow" : "Wide"; });

TEST_P(Brush, TheTwoHalvesOfAPictureMeetWithoutGapOrOverlap) {
    for (int degrees = 0; degrees < 90; degrees += 7) {
        Page page;
        const float angle = static_cast<float>(degrees) * std::numbers::pi_v<float> / 180;
        std::array<BrushPoint, 4> corners;
        for (std::size_t i = 0; i < 4; ++i) {
            const float turned = angle + static_cast<float>(i) * std::numbers::pi_v<float> / 2;
            corners[i].at = {32.3f + 25 * std::cos(turned), 31.8f + 25 * std::sin(turned)};
        }
        // Half-opaque white over black gives a grey near 128. A pixel on the diagonal that both
        // halves painted would be blended twice, to about 192, and count as a third tone.
        PaintHalves(page, {}, corners, {255, 255, 255, 128});
        std::vector<std::uint32_t> tones = page.pixels;
        std::ranges::sort(tones);
        tones.erase(std::ranges::unique(tones).begin(), tones.end());
        EXPECT_EQ(tones.size(), 2U) << "turned by " << degrees << ": black, and one single grey";
    }
}

TEST_P(Brush, PicturesAreCopiedPixelByPixelOrScaledSmoothly) {
    std::vector<std::uint32_t> dots(8 * 8);
    // Every third dot is white with zero alpha and must leave the page black. The others reach at
    // most 62 * 1000 = 62000, which fits in the low 16 bits and leaves their alpha alone.
    for (std::size_t i = 0; i < dots.size(); ++i)
        dots[i] = i % 3 == 0 ? 0x00FFFFFF : 0xFF000000 | static_cast<std::uint32_t>(i * 1000);
    const PixelField sheet{dots.data(), 8, 8, 8};
    Page page;
    PaintHalves(page, sheet, {{{{10, 20}, {0, 0}}, {{18, 20}, {8, 0}}, {{18, 28}, {8, 8}}, {{10, 28}, {0, 8}}}}, {});
    for (std::size_t y = 0; y < 8; ++y)
        for (std::size_t x = 0; x < 8; ++x) {
            const std::uint32_t dot = dots[y * 8 + x];
            EXPECT_EQ(page.pixels[(20 + y) * kSize + 10 + x], dot >> 24 ? dot : 0xFF000000);
        }

    std::vector<std::uint32_t> step(4 * 4, 0xFF000000);
    for (std::size_t i = 0; i < step.size(); ++i)
        if (i % 4 >= 2) step[i] = 0xFF0000FF;
    // Two black and two red columns are stretched sixteenfold. Between dot centres red climbs by
    // 255 / 16, about 16 a pixel, which stays under the limit of 20, while unsmoothed dots would
    // jump by 255 at once.
    PaintHalves(page, {step.data(), 4, 4, 4},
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

TEST_P(Brush, TilesMeetWithoutGapWhileTheyAreLargerByAHair) {
    std::vector<std::uint32_t> white(8 * 8, 0xFFFFFFFF);
    Page page;
    // A pixel belongs to the tile that holds its centre. Pixel 9, centred at 9.5, lies just left
    // of the seam at 9.5004, so the first tile takes it. Pixel 1 is centred right on the left edge
    // and counts, and pixel 17 at 17.5 still comes before 17.5008.
    for (const auto& [left, right] : {std::pair{1.5f, 9.5004f}, std::pair{9.5004f, 17.5008f}})
        PaintQuad(page.Field(), kAll, {white.data(), 8, 8, 8},
                  {{{{left, 0}, {0, 0}}, {{right, 0}, {8, 0}}, {{right, 8}, {8, 8}}, {{left, 8}, {0, 8}}}}, {});
    for (std::size_t x = 0; x < 24; ++x)
        EXPECT_EQ(page.pixels[3 * kSize + x], x >= 1 && x <= 17 ? 0xFFFFFFFF : 0xFF000000) << x;
}

TEST_P(Brush, AnEmptyRimStaysEmptyAtTheSheetsEdge) {
    std::vector<std::uint32_t> dots(4 * 4);
    // The four middle dots are white and the rim is transparent. A dot covers 16 pixels, so pixels
    // 6 and 58 lie beyond the outermost dot centres, at 8 and 56, where there is only rim to take.
    dots[5] = dots[6] = dots[9] = dots[10] = 0xFFFFFFFF;
    Page page;
    PaintHalves(page, {dots.data(), 4, 4, 4},
                {{{{0, 0}, {0, 0}}, {{64, 0}, {4, 0}}, {{64, 64}, {4, 4}}, {{0, 64}, {0, 4}}}}, {});
    EXPECT_EQ(page.pixels[32 * kSize + 32], 0xFFFFFFFF);
    for (const std::size_t edge : {6U, 58U}) {
        EXPECT_EQ(page.pixels[edge * kSize + 32], 0xFF000000) << "row " << edge;
        EXPECT_EQ(page.pixels[32 * kSize + edge], 0xFF000000) << "column " << edge;
    }
}

TEST_P(Brush, RowsOfAnyLengthAreTintedUpToTheirLastPixelAndNoFarther) {
    std::vector<std::uint32_t> white(16 * 16, 0xFFFFFFFF);
    for (const float scale : {1.0f, 0.5f})
        for (int length = 1; length <= 13; ++length) {
            Page page;
            const auto wide = static_cast<float>(length);
            const float far = 2 + wide * scale;
            PaintHalves(page, {white.data(), 16, 16, 16},
                        {{{{0, 0}, {2, 2}}, {{wide, 0}, {far, 2}}, {{wide, 1}, {far, 3}}, {{0, 1}, {2, 3}}}},
                        {200, 100, 0, 128});
            // Red is 200 * 128 / 255 = 100, or 0x64, and green 100 * 128 / 255 = 50, or 0x32.
            for (int x = 0; x < 16; ++x)
                EXPECT_EQ(page.pixels[x], x < length ? 0xFF003264 : 0xFF000000) << x << " of " << length;
        }
}

// Red grows to the right and green downwards, so each pixel tells where on the sheet it was taken from.
TEST_P(Brush, EveryPixelComesFromItsOwnPlaceOnTheSheet) {
    std::vector<std::uint32_t> ramps(16 * 16);
    // Dot 35 is column 3 of row 2: red 3 * 16 = 0x30 and green 2 * 16 = 0x20 make 0xFF002030.
    for (std::uint32_t i = 0; i < ramps.size(); ++i) ramps[i] = 0xFF000000 | i % 16 * 16 | i / 16 * 16 << 8;
    const struct {
        Vec2 right, down;  // on the sheet, for a pixel of the page
    } ways[] = {
        {{0.25f, 0.15f}, {-0.15f, 0.25f}}, {{-0.3f, 0}, {0, 0.4f}}, {{0.2f, 0}, {0, 0.1f}}, {{0.1f, 0}, {0, -0.2f}}};
    for (const auto& way : ways) {
        // The middle of the page falls on the middle of the sheet, (8, 8). The first way puts page
        // corner (0, 0) on (4.8, -4.8), so places off the sheet are tested too.
        const auto point = [&](float x, float y) {
            return BrushPoint{{x, y}, Vec2{8, 8} + way.right * (x - 32) + way.down * (y - 32)};
        };
        Page page;
        PaintQuad(page.Field(), kAll, {ramps.data(), 16, 16, 16},
                  {point(0, 0), point(64, 0), point(64, 64), point(0, 64)}, {});
        for (int y = 0; y < kSize; ++y)
            for (int x = 0; x < kSize; ++x) {
                // A dot shows its pure colour at its centre, so 3.5 on the sheet means 3 * 16 =
                // 48. Past the outermost centres the edge dot goes on, hence the clamp.
                const Vec2 on = point(static_cast<float>(x) + 0.5f, static_cast<float>(y) + 0.5f).on;
                const std::uint32_t pixel = page.pixels[y * kSize + x];
                ASSERT_NEAR(pixel & 0xFF, 16 * std::clamp(on.x - 0.5f, 0.0f, 15.0f), 2) << x << ", " << y;
                ASSERT_NEAR(pixel >> 8 & 0xFF, 16 * std::clamp(on.y - 0.5f, 0.0f, 15.0f), 2) << x << ", " << y;
            }
    }
}

TEST(Painter, APageIsPaintedInOrderAndOnceAllOverWithTheClipOfEachStroke) {
    SDL_Surface* page = SDL_CreateRGBSurfaceWithFormat(0, 1000, 400, 32, SDL_PIXELFORMAT_RGBA32);
    SDL_Renderer* renderer = SDL_CreateSoftwareRenderer(page);
    Painter painter(renderer, page);
    const std::array<Painter::Corner, 4> all{{{{0, 0}, {}}, {{1000, 0}, {}}, {{1000, 400}, {}}, {{0, 400}, {}}}};
    painter.Clear();
    // Red fills rows 50 to 349, then half-opaque green covers the whole page and leaves 127 / 255
    // of the red: 200 becomes 99, or 0x63. In the opposite order the red would hide the green, and
    // green laid on twice would exceed 0x32.
    painter.BeginClip({0, 50, 1000, 300});
    painter.Quad(nullptr, all, {200, 0, 0, 255});
    painter.EndClip();
    painter.Quad(nullptr, all, {0, 100, 0, 128});
    painter.Flush();
    for (std::ptrdiff_t y = 0; y < page->h; ++y)
        EXPECT_EQ(static_cast<const std::uint32_t*>(page->pixels)[y * page->w + 500],
                  y >= 50 && y < 350 ? 0xFF003263 : 0xFF003200)
            << "row " << y;
    SDL_DestroyRenderer(renderer);
    SDL_FreeSurface(page);
}
}  // namespace
