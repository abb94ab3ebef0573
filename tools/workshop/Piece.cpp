/*
 * Turns what cairo has drawn into pixels for a sheet. Visible finds the smallest box with paint in
 * it, Cut copies that box into a Piece with a transparent rim and converts its colours, and
 * SpreadColours then works on the rim and the faint pixels. The order matters: Visible flushes the
 * surface, which Cut reads without doing so, and SpreadColours expects the layout and colour order
 * that Cut produces.
 */
#include "Piece.h"

#include <algorithm>
#include <cstring>
#include <string_view>

#include "Fingerprint.h"

namespace {
constexpr std::uint32_t kAlpha = 0xff000000;
// Below this alpha a pixel is nearly invisible, and its colour too rough to be mixed with others.
constexpr std::uint32_t kFaint = 4;

const std::uint32_t* Row(cairo_surface_t* surface, int y) {
    return reinterpret_cast<const std::uint32_t*>(cairo_image_surface_get_data(surface) +
                                                  static_cast<std::ptrdiff_t>(y) *
                                                      cairo_image_surface_get_stride(surface));
}

// cairo keeps blue in the lowest byte and colours multiplied by alpha; sheets begin with red and keep them pure.
std::uint32_t Pure(std::uint32_t pixel) {
    const std::uint32_t alpha = pixel >> 24;
    if (alpha == 0) return 0;
    const auto pure = [&](int shift) {
        const std::uint32_t colour = (pixel >> shift) & 255;
        // Undoes the multiplication, with rounding: colour 64 at alpha 128 gives (64 * 255 + 64) /
        // 128 = 128. The limit keeps a colour above its alpha from spilling into the next byte.
        return alpha == 255 ? colour : std::min(255U, (colour * 255 + alpha / 2) / alpha);
    };
    return pure(16) | pure(8) << 8 | pure(0) << 16 | alpha << 24;
}

// The colour that the visible neighbours have on average, each counted by its alpha. Without any, the pixel's own.
std::uint32_t ColourAround(const std::uint32_t* pixel, std::ptrdiff_t stride) {
    // Reads all eight neighbours unchecked, so the caller must provide a border around the pixel.
    // The result carries no alpha.
    std::uint32_t red = 0;
    std::uint32_t green = 0;
    std::uint32_t blue = 0;
    std::uint32_t sum = 0;
    for (const std::ptrdiff_t step :
         {-stride - 1, -stride, -stride + 1, std::ptrdiff_t{-1}, std::ptrdiff_t{1}, stride - 1, stride, stride + 1}) {
        const std::uint32_t other = pixel[step];
        const std::uint32_t alpha = other >> 24;
        if (alpha < kFaint) continue;
        red += (other & 255) * alpha;
        green += (other >> 8 & 255) * alpha;
        blue += (other >> 16 & 255) * alpha;
        sum += alpha;
    }
    if (sum == 0) return *pixel & ~kAlpha;
    return red / sum | green / sum << 8 | blue / sum << 16;
}
}  // namespace

Surface NewSurface(int width, int height) {
    return {cairo_image_surface_create(CAIRO_FORMAT_ARGB32, width, height), &cairo_surface_destroy};
}

PixelBox Visible(cairo_surface_t* surface, const PixelBox& inside) {
    cairo_surface_flush(surface);
    // Both start at the opposite edge, so that the first row with paint sets them. A bottom of 0
    // means that no such row was found yet, as a found one makes it at least 1.
    int left = inside.x + inside.width;
    int right = inside.x;
    int top = 0;
    int bottom = 0;
    for (int y = inside.y; y < inside.y + inside.height; ++y) {
        const std::uint32_t* row = Row(surface, y);
        const std::uint32_t* begin = row + inside.x;
        const std::uint32_t* end = begin + inside.width;
        begin = std::find_if(begin, end, [](std::uint32_t pixel) { return pixel & kAlpha; });
        // Past this line the row has a visible pixel, so the search from the right stops there at
        // the latest.
        if (begin == end) continue;
        while (!(end[-1] & kAlpha)) --end;
        left = std::min(left, static_cast<int>(begin - row));
        right = std::max(right, static_cast<int>(end - row));
        if (bottom == 0) top = y;
        bottom = y + 1;
    }
    if (bottom == 0) return {};
    return {left, top, right - left, bottom - top};
}

Piece Cut(cairo_surface_t* surface, const PixelBox& box) {
    Piece piece;
    piece.width = box.width;
    piece.height = box.height;
    const std::ptrdiff_t stride = box.width + 2;
    // The new pixels are zero, which leaves the rim transparent. In a piece 10 wide a row takes
    // 12, so the first drawn pixel goes to index 1 * 12 + 1 = 13.
    piece.pixels.resize(static_cast<std::size_t>(stride) * (box.height + 2));
    for (int y = 0; y < box.height; ++y) {
        const std::uint32_t* from = Row(surface, box.y + y) + box.x;
        std::transform(from, from + box.width, piece.pixels.data() + (y + 1) * stride + 1, Pure);
    }
    return piece;
}

void SpreadColours(Piece& piece, Edges cutOff) {
    const std::ptrdiff_t stride = piece.width + 2;
    const std::ptrdiff_t last = piece.height + 1;
    std::uint32_t* all = piece.pixels.data();

    if (!piece.IsSolid()) {
        // A copy with one more row of nothing around it, so that every pixel has eight neighbours.
        const std::ptrdiff_t wide = stride + 2;
        std::vector<std::uint32_t> before(wide * (last + 3));
        for (std::ptrdiff_t y = 0; y <= last; ++y) {
            std::copy_n(all + y * stride, stride, before.data() + (y + 1) * wide + 1);
        }
        for (std::ptrdiff_t y = 0; y <= last; ++y) {
            // Reading from the copy keeps new colours from being averaged again, so colour spreads
            // by just one pixel.
            const std::uint32_t* from = before.data() + (y + 1) * wide + 1;
            for (std::ptrdiff_t x = 0; x < stride; ++x) {
                const std::uint32_t alpha = from[x] & kAlpha;
                if (alpha >> 24 < kFaint) all[y * stride + x] = ColourAround(from + x, wide) | alpha;
            }
        }
    }

    // The sides come first, so that the rows copied afterwards already hold them and the corners
    // are filled too.
    for (std::ptrdiff_t y = 0; y <= last; ++y) {
        std::uint32_t* row = all + y * stride;
        if (cutOff.left) row[0] = row[1];
        if (cutOff.right) row[stride - 1] = row[stride - 2];
    }
    if (cutOff.top) std::copy_n(all + stride, stride, all);
    if (cutOff.bottom) std::copy_n(all + (last - 1) * stride, stride, all + last * stride);
}

bool Piece::IsSolid() const {
    const std::ptrdiff_t stride = width + 2;
    for (int y = 1; y <= height; ++y) {
        const std::uint32_t* row = pixels.data() + y * stride + 1;
        if (!std::all_of(row, row + width, [](std::uint32_t pixel) { return (pixel & kAlpha) == kAlpha; })) {
            return false;
        }
    }
    return true;
}

// The width tells apart pieces whose bytes are equal: 1 x 4 and 4 x 1 both hold 18 pixels with
// their rims.
std::uint64_t Piece::Print() const {
    const std::string_view bytes{reinterpret_cast<const char*>(pixels.data()), pixels.size() * sizeof(pixels[0])};
    return Fingerprint().Add(static_cast<std::uint64_t>(width)).Add(bytes).Value();
}
