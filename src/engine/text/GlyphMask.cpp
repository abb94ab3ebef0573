/*
 * Turns a glyph's outline into a grey mask: scales it to 64ths of a pixel, lays a frame around it,
 * lets FreeType fill that frame, and for a bold or outlined look works out the pixels anew from
 * their distance to the edge. The outline lies in the face's glyph slot and is changed in place,
 * so each step builds on what the one before left there. Bold comes before the outline, which
 * reads the thickened mask to tell what lies inside. FreeType's y goes up and the mask's goes
 * down, hence the minus signs.
 */
#include "engine/text/GlyphMask.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/stage/Geometry.h"
#include "engine/text/FontFile.h"

#include FT_OUTLINE_H

namespace {
constexpr float kParts = 64;  // FreeType counts in parts of a pixel

Vec2 PixelOf(const FT_Vector& point) {
    return Vec2{static_cast<float>(point.x), static_cast<float>(point.y)} * (1 / kParts);
}

// How far each pixel's middle lies from the letter's edge. An outline is what lies near enough: that keeps it whole in
// narrow places, where the parallels of two edges would cross.
class EdgeDistances {
public:
    // The squares start at reach squared, so a pixel that no line comes near reports the reach
    // itself. Only the frame's place and size are used: its pixels may change later without
    // changing the distances.
    EdgeDistances(const FT_Outline& letter, const GlyphMask& frame, float reach)
        : frame_(frame), reach_(reach), squares_(frame.pixels.size(), reach * reach) {
        FT_Outline_Funcs steps{};
        steps.move_to = [](const FT_Vector* to, void* self) { return Of(self).Move(PixelOf(*to)); };
        steps.line_to = [](const FT_Vector* to, void* self) { return Of(self).Line(PixelOf(*to)); };
        steps.conic_to = [](const FT_Vector* bend, const FT_Vector* to, void* self) {
            return Of(self).Curve(PixelOf(*bend), PixelOf(*to));
        };
        steps.cubic_to = [](const FT_Vector* bend1, const FT_Vector* bend2, const FT_Vector* to, void* self) {
            return Of(self).Curve(PixelOf(*bend1), PixelOf(*bend2), PixelOf(*to));
        };
        // FreeType closes each contour with a line back to its start, and goes on only while the
        // steps return 0.
        FT_Outline_Decompose(const_cast<FT_Outline*>(&letter), &steps, this);
    }

    float operator[](std::size_t pixel) const { return std::sqrt(squares_[pixel]); }

private:
    static EdgeDistances& Of(void* self) { return *static_cast<EdgeDistances*>(self); }

    int Move(Vec2 to) {
        pen_ = to;
        return 0;
    }

    int Curve(Vec2 bend, Vec2 to) {
        // A copy, since Line moves the pen with each piece while the curve still counts from its
        // start.
        const Vec2 from = pen_;
        return Pieces((from - bend * 2 + to).Length(),
                      [&](float t) { return (from * (1 - t) + bend * t) * (1 - t) + (bend * (1 - t) + to * t) * t; });
    }

    int Curve(Vec2 bend1, Vec2 bend2, Vec2 to) {
        const Vec2 from = pen_;
        // A cubic's second derivative is at most 6 times this bow, a conic's is 2 times its own.
        // Three times the bow lets Pieces treat both alike.
        const float bow = std::max((from - bend1 * 2 + bend2).Length(), (bend1 - bend2 * 2 + to).Length());
        return Pieces(bow * 3, [&](float t) {
            const float s = 1 - t;
            return from * (s * s * s) + bend1 * (3 * s * s * t) + bend2 * (3 * s * t * t) + to * (t * t * t);
        });
    }

    // Cuts a curve into as many straight pieces as keep within a twentieth of a pixel.
    template <class At>
    int Pieces(float bow, At at) {
        // With n pieces, a chord strays from the curve by at most bow / (4 * n * n). A bow of 4
        // gives 4 + 1 = 5 pieces and an error of 0.04.
        const int count = static_cast<int>(std::sqrt(bow * 5)) + 1;
        for (int i = 1; i <= count; ++i) Line(at(static_cast<float>(i) / static_cast<float>(count)));
        return 0;
    }

    int Line(Vec2 to) {
        const Vec2 from = std::exchange(pen_, to);
        const Vec2 way = to - from;
        const float length = way.x * way.x + way.y * way.y;
        if (length == 0) return 0;
        // Divided by the squared length, so that a dot product with it runs from 0 to 1 along the
        // line. From (0, 0) to (4, 0), a pixel's middle at (5, 1) gives 1.25, is held to 1, and
        // has a squared distance of 1 + 1 = 2.
        const Vec2 part = way * (1 / length);
        const auto pixels = [&](float a, float b, int begin, int end) {
            return std::pair{std::clamp(static_cast<int>(std::floor(std::min(a, b) - reach_)) - begin, 0, end),
                             std::clamp(static_cast<int>(std::ceil(std::max(a, b) + reach_)) - begin, 0, end)};
        };
        const auto [left, right] = pixels(from.x, to.x, frame_.left, frame_.width);
        const auto [top, bottom] = pixels(-from.y, -to.y, frame_.top, frame_.height);
        for (int row = top; row < bottom; ++row) {
            float* squares = squares_.data() + std::ptrdiff_t{row} * frame_.width;
            // The middle of the pixel, seen from the line's start, with y going up as in the
            // outline.
            const float y = -0.5f - static_cast<float>(frame_.top + row) - from.y;
            const float x0 = 0.5f + static_cast<float>(frame_.left) - from.x;
            for (int column = left; column < right; ++column) {
                const float x = x0 + static_cast<float>(column);
                const float along = x * part.x + y * part.y;
                const float nearest = along < 0 ? 0 : along > 1 ? 1 : along;
                const float dx = x - way.x * nearest;
                const float dy = y - way.y * nearest;
                const float square = dx * dx + dy * dy;
                squares[column] = square < squares[column] ? square : squares[column];
            }
        }
        return 0;
    }

    const GlyphMask& frame_;
    float reach_;
    std::vector<float> squares_;
    Vec2 pen_;
};

// A full cover must end at 255, as 256 wouldn't fit the byte.
std::uint8_t Shade(float cover) { return static_cast<std::uint8_t>(std::clamp(cover, 0.0f, 1.0f) * 255.99f); }

void Fill(GlyphMask& mask, FT_Library library, FT_Outline letter) {
    FT_Bitmap bitmap{};
    bitmap.rows = static_cast<unsigned>(mask.height);
    bitmap.width = static_cast<unsigned>(mask.width);
    bitmap.pitch = mask.width;
    bitmap.buffer = mask.pixels.data();
    bitmap.num_grays = 256;
    bitmap.pixel_mode = FT_PIXEL_MODE_GRAY;
    // FreeType puts the bitmap's lower left corner at 0. A frame with top -12 and height 16 ends 4
    // pixels below the line, so y is -256 and the letter moves up by 256.
    const FT_Pos x = FT_Pos{mask.left} * 64;
    const FT_Pos y = -FT_Pos{mask.top + mask.height} * 64;
    FT_Outline_Translate(&letter, -x, -y);
    FT_Outline_Get_Bitmap(library, &letter, &bitmap);
    // The copied struct shares its points with the caller, who measures distances from them next.
    FT_Outline_Translate(&letter, x, y);
}

// What lies well inside the letter is left out of its outline, or it would darken a letter that fades.
std::vector<std::uint8_t> OutlineOf(const GlyphMask& letter, const EdgeDistances& distances, float reach) {
    std::vector<std::uint8_t> pixels(letter.pixels.size());
    const auto width = static_cast<std::size_t>(letter.width);
    const auto isInside = [&](std::size_t i) { return letter.pixels[i] == 255; };
    // The first and last rows belong to the empty margin and stay 0, so the neighbours above and
    // below exist.
    for (std::size_t i = width; i + width < pixels.size(); ++i) {
        const bool isDeep =
            isInside(i) && isInside(i - 1) && isInside(i + 1) && isInside(i - width) && isInside(i + width);
        if (!isDeep) pixels[i] = Shade(0.5f + reach - distances[i]);
    }
    return pixels;
}
}  // namespace

GlyphMask GlyphMask::Of(const GlyphLook& look) {
    FT_Face face = look.file->outlines.get();
    if (FT_Load_Glyph(face, look.number, FT_LOAD_NO_SCALE) != 0 || face->glyph->outline.n_points == 0) return {};
    FT_Outline& letter = face->glyph->outline;
    // A 16.16 factor from font units to 64ths of a pixel: size 32 with 2048 units per em gives
    // 65536, which is 1.
    const FT_Fixed scale = std::lround(look.size * kParts / look.file->unitsPerEm * 65536);
    const FT_Matrix matrix{scale, 0, 0, scale};
    FT_Outline_Transform(&letter, &matrix);
    FT_Outline_Translate(&letter, std::lround(look.fraction * kParts), 0);

    const float reach = (look.bold + look.outline) / 2;
    const int margin = static_cast<int>(std::ceil(reach)) + 1;
    FT_BBox box;
    FT_Outline_Get_CBox(&letter, &box);
    GlyphMask mask;
    // Shifting by 6 rounds down, and adding 63 first rounds up: a yMax of 650 becomes 11, and with
    // a margin of 1 the top is -12.
    mask.left = static_cast<int>(box.xMin >> 6) - margin;
    mask.top = -static_cast<int>((box.yMax + 63) >> 6) - margin;
    mask.width = static_cast<int>((box.xMax + 63) >> 6) + margin - mask.left;
    mask.height = -static_cast<int>(box.yMin >> 6) + margin - mask.top;
    mask.pixels.resize(static_cast<std::size_t>(mask.width) * static_cast<std::size_t>(mask.height));
    Fill(mask, face->glyph->library, letter);
    if (reach <= 0) return mask;

    // One more than the reach, so that pixels far from the edge shade to 0.5 - 1, which is held to
    // 0.
    const EdgeDistances distances(letter, mask, reach + 1);
    if (look.bold > 0) {
        for (std::size_t i = 0; i < mask.pixels.size(); ++i) {
            // Distances have no sign, so half cover decides the side. With bold 1, a pixel 0.8
            // outside gets 0.5 + 0.5 - 0.8 = 0.2, or 51.
            const float outside = mask.pixels[i] < 128 ? distances[i] : -distances[i];
            mask.pixels[i] = Shade(0.5f + look.bold / 2 - outside);
        }
    }
    if (look.outline > 0) mask.pixels = OutlineOf(mask, distances, reach);
    return mask;
}
