// The inner loops of the brush, compiled once for each width. They call no function that other files could share: the
// linker might keep the copy with wide instructions, and crash a processor that lacks them.
#pragma once

#include "engine/picture/Bristles.h"

#ifdef __AVX2__
#include <immintrin.h>
#endif

namespace {
#ifdef __AVX2__
constexpr int kAtOnce = 8;
#else
constexpr int kAtOnce = 4;
#endif

// Pixels side by side: the processor works on all of them at once.
using Pixels = std::uint32_t __attribute__((vector_size(4 * kAtOnce)));
using Numbers = std::int32_t __attribute__((vector_size(4 * kAtOnce)));
using Lanes = std::uint16_t __attribute__((vector_size(4 * kAtOnce)));
using Pairs = std::uint64_t __attribute__((vector_size(4 * kAtOnce)));

constexpr std::uint32_t kOpaque = 0xFF000000;
constexpr std::uint32_t kWhite = 0xFFFFFFFF;

template <class To, class From>
To As(From bits) {
    return __builtin_bit_cast(To, bits);
}

// Copying bytes lets `from` lie at any pixel, where a cast pointer would need the alignment of a
// whole vector. The caller must have as many bytes there as Some holds.
template <class Some = Pixels>
Some Read(const std::uint32_t* from) {
    Some pixels;
    __builtin_memcpy(&pixels, from, sizeof pixels);
    return pixels;
}

inline void Write(std::uint32_t* to, Pixels pixels) { __builtin_memcpy(to, &pixels, sizeof pixels); }

#ifdef __AVX2__
constexpr Numbers kCounted{0, 1, 2, 3, 4, 5, 6, 7};

inline bool AreClear(Pixels pixels) { return _mm256_testz_si256(As<__m256i>(pixels), As<__m256i>(Pixels{} + kOpaque)); }

// Lanes numbered below `count` get a mask of all ones. The others come back as 0 and their memory
// isn't touched, so a row may end with its buffer.
inline Pixels ReadFirst(const std::uint32_t* from, int count) {
    return As<Pixels>(_mm256_maskload_epi32(reinterpret_cast<const int*>(from), As<__m256i>(kCounted < count)));
}

inline void WriteFirst(std::uint32_t* to, int count, Pixels pixels) {
    _mm256_maskstore_epi32(reinterpret_cast<int*>(to), As<__m256i>(kCounted < count), As<__m256i>(pixels));
}
#else
constexpr Numbers kCounted{0, 1, 2, 3};

inline bool AreClear(Pixels pixels) {
    const auto pairs = As<Pairs>(pixels & kOpaque);
    return (pairs[0] | pairs[1]) == 0;
}

// For 1 to 3 pixels. Lanes past the end repeat a pixel that exists, so nothing beyond the row is
// read: a count of 1 reads places 0, 0, 0, and a count of 2 reads 0, 1, 1.
inline Pixels ReadFirst(const std::uint32_t* from, int count) {
    return Pixels{from[0], from[count > 1], from[count - 1], 0};
}

inline void WriteFirst(std::uint32_t* to, int count, Pixels pixels) {
    to[count - 1] = pixels[count - 1];
    to[count > 1] = pixels[count > 1];
    to[0] = pixels[0];
}
#endif

// Pixels with two bytes of room for each colour, so that a product fits.
struct Spread {
    Lanes redBlue;
    Lanes greenAlpha;

    static Spread Of(Pixels pixels) { return {As<Lanes>(pixels) & 0xFF, As<Lanes>(pixels) >> 8}; }
    Pixels Gathered() const { return As<Pixels>(redBlue | greenAlpha << 8); }
};

// The parts, 0 to 256, are copied into both halves of each pixel to reach all its channels. Both
// weights add up to 256, so a sum is at most 255 * 256 = 65280 and fits 16 bits. From 100 to 200
// with 64 parts: (100 * 192 + 200 * 64) >> 8 = 125.
inline Spread Mix(const Spread& from, const Spread& to, Pixels parts) {  // parts of 256 that `to` has in the mixture
    const auto part = As<Lanes>(parts | parts << 16);
    const Lanes rest = 256 - part;
    return {(from.redBlue * rest + to.redBlue * part) >> 8, (from.greenAlpha * rest + to.greenAlpha * part) >> 8};
}

// The fraction of a place in 256ths: 1.5 pixels are 0x18000, which gives 0x80, or 128. It ends at
// 255, so the further pixel never counts alone.
inline Pixels PartsOf(Numbers fine) { return As<Pixels>(fine) >> 8 & 0xFF; }

// The colours at places between pixels. Each is mixed from four: the pixel at the place, its right neighbour, and the
// two below them.
#ifdef __AVX2__
inline Pixels Sampled(const std::uint32_t* upper, const std::uint32_t* lower, const int* places, Numbers x, Numbers y) {
    const auto both = [](auto... bytes) { return _mm256_broadcastsi128_si256(_mm_setr_epi8(bytes...)); };
    // Sixty-fourths, because maddubs takes its weights as signed bytes and adds two products in a
    // signed 16-bit lane: 255 * 64 = 16320 fits, and so does the difference of two rows.
    const Pixels right = As<Pixels>(x) >> 10 & 63;
    const auto across = As<__m256i>((64 - right) | right << 8);
    // The fraction as 15 bits stays positive in a signed lane; mulhrs multiplies by it and divides
    // by 32768 with rounding.
    const auto down = As<__m256i>(As<Pixels>(y) >> 1 & 0x7FFF);
    // Makes the pixels i, i + 1, i + 4 and i + 5. packus joins its arguments separately in each
    // 128-bit half, so half(0) and half(2) come out in the order 0 to 7.
    const auto half = [&](int i, __m256i toChannels) {
        const auto widened = [&](const std::uint32_t* row) {
            const auto pair = [&](int k) { return _mm256_set1_epi64x(Read<long long>(row + places[i + k])); };
            const __m256i pairs = _mm256_blend_epi32(_mm256_blend_epi32(pair(0), pair(1), 0x0C),
                                                     _mm256_blend_epi32(pair(4), pair(5), 0xC0), 0xF0);
            // Brings each channel of the left pixel next to that of the right one, as maddubs adds
            // neighbouring products.
            const __m256i sideBySide =
                _mm256_shuffle_epi8(pairs, both(0, 4, 1, 5, 2, 6, 3, 7, 8, 12, 9, 13, 10, 14, 11, 15));
            return As<Lanes>(_mm256_maddubs_epi16(sideBySide, _mm256_shuffle_epi8(across, toChannels)));
        };
        const Lanes from = widened(upper);
        // The way from the upper row to the lower can be negative. Adding it to unsigned lanes
        // wraps round to the right sum, which lies between the two rows.
        const __m256i way =
            _mm256_mulhrs_epi16(As<__m256i>(widened(lower) - from), _mm256_shuffle_epi8(down, toChannels));
        return As<__m256i>((from + As<Lanes>(way)) >> 6);
    };
    return As<Pixels>(_mm256_packus_epi16(half(0, both(0, 1, 0, 1, 0, 1, 0, 1, 4, 5, 4, 5, 4, 5, 4, 5)),
                                          half(2, both(8, 9, 8, 9, 8, 9, 8, 9, 12, 13, 12, 13, 12, 13, 12, 13))));
}
#else
inline Pixels Sampled(const std::uint32_t* upper, const std::uint32_t* lower, const int* places, Numbers x, Numbers y) {
    const auto widened = [&](const std::uint32_t* row) {
        const auto pair = [&](int i) { return Read<std::uint64_t>(row + places[i]); };
        const auto first = As<Pixels>(Pairs{pair(0), pair(1)});
        const auto second = As<Pixels>(Pairs{pair(2), pair(3)});
        return Mix(Spread::Of(__builtin_shufflevector(first, second, 0, 2, 4, 6)),
                   Spread::Of(__builtin_shufflevector(first, second, 1, 3, 5, 7)), PartsOf(x));
    };
    return Mix(widened(upper), widened(lower), PartsOf(y)).Gathered();
}
#endif

inline Pixels Tinted(Pixels pixels, const Spread& tone) {
    // Divides by 255 with rounding, but without a division. 255 * 255 + 128 is 65153, and (65153 +
    // 254) >> 8 is 255: a full tone changes nothing, and the sum still fits 16 bits.
    const auto times = [](Lanes value, Lanes by) {
        const Lanes product = value * by + 128;
        return (product + (product >> 8)) >> 8;
    };
    const Spread spread = Spread::Of(pixels);
    return Spread{times(spread.redBlue, tone.redBlue), times(spread.greenAlpha, tone.greenAlpha)}.Gathered();
}

inline Pixels Over(Pixels below, Pixels colours) {
    // Stretches 0 to 255 onto 0 to 256, so that an opaque colour replaces what is below entirely:
    // 255 becomes 256, 127 stays 127.
    const Pixels alpha = colours >> 24;
    return Mix(Spread::Of(below), Spread::Of(colours), alpha + (alpha >> 7)).Gathered() | kOpaque;
}

// Lays colours over a row. `coloursAt` gets the place, and how many pixels of the row are left.
template <class Colours>
[[gnu::always_inline]] inline void Lay(std::uint32_t* target, int count, Colours coloursAt) {
    int at = 0;
    for (; at + kAtOnce <= count; at += kAtOnce) {
        // Called in order, and before the test for clear pixels, because a Walk moves on with each
        // call: a skipped one would shift the rest of the row.
        const Pixels colours = coloursAt(at, kAtOnce);
        if (AreClear(colours)) continue;
        Write(target + at, AreClear(~colours) ? colours : Over(Read(target + at), colours));
    }
    if (const int rest = count - at; rest > 0)
        WriteFirst(target + at, rest, Over(ReadFirst(target + at, rest), coloursAt(at, rest)));
}

template <class Colours>
[[gnu::always_inline]] inline void Lay(const BrushRow& row, Colours coloursAt) {
    if (row.tone == kWhite) return Lay(row.target, row.count, coloursAt);
    const Spread tone = Spread::Of(Pixels{} + row.tone);
    Lay(row.target, row.count, [&](int at, int left) { return Tinted(coloursAt(at, left), tone); });
}

// Keeps a place on the sheet: beyond an edge, the outermost pixels go on.
inline int Within(int fine, int size) {
    // Leaves room for the neighbour that Sampled reads: for 10 pixels the last place is 9 * 65536
    // - 1, in pixel 8, with pixel 9 beside it.
    const int last = (size - 1) * kFine - 1;
    return fine < 0 ? 0 : fine < last ? fine : last;
}

// Walks along the places on the sheet that a row shows. Each call gives the next colours.
template <bool kMayLeaveSheet>
struct Walk {
    PixelField sheet;
    BrushRow row;

    Pixels operator()(int, int) {
        Numbers x = row.x + kCounted * row.stepX;
        Numbers y = row.y + kCounted * row.stepY;
        int places[kAtOnce];
#pragma GCC unroll 8
        for (int i = 0; i < kAtOnce; ++i, row.x += row.stepX, row.y += row.stepY) {
            const int onX = kMayLeaveSheet ? Within(row.x, sheet.width) : row.x;
            const int onY = kMayLeaveSheet ? Within(row.y, sheet.height) : row.y;
            places[i] = (onY >> 16) * sheet.pitch + (onX >> 16);
            if (!kMayLeaveSheet) continue;
            x[i] = onX;
            y[i] = onY;
        }
        return Sampled(sheet.pixels, sheet.pixels + sheet.pitch, places, x, y);
    }
};

// Whether all places of the row lie on the sheet, also those that are computed beyond the row's end.
inline bool StaysOn(const BrushRow& row, const PixelField& sheet) {
    // Places change evenly along the row, so its two ends speak for all between. The end is taken
    // kAtOnce further because the last call computes a whole vector.
    const auto stays = [&](int from, int step, int size) {
        const int to = from + step * (row.count + kAtOnce);
        return from == Within(from, size) && to == Within(to, size);
    };
    return stays(row.x, row.stepX, sheet.width) && stays(row.y, row.stepY, sheet.height);
}

[[gnu::flatten]] inline void Plain(const BrushRow& row) {
    Lay(row.target, row.count, [tone = Pixels{} + row.tone](int, int) { return tone; });
}

[[gnu::flatten]] inline void Copy(const BrushRow& row, const std::uint32_t* from) {
    Lay(row, [from](int at, int left) { return left == kAtOnce ? Read(from + at) : ReadFirst(from + at, left); });
}

[[gnu::flatten]] inline void Smooth(const BrushRow& row, const PixelField& sheet) {
    if (StaysOn(row, sheet)) Lay(row, Walk<false>{sheet, row});
    else Lay(row, Walk<true>{sheet, row});
}

// Writes whole vectors, up to kAtOnce - 1 pixels beyond the count, and neither blends nor tints.
// Between reads whole vectors from such rows in turn.
[[gnu::flatten]] inline void Widen(const BrushRow& row, const PixelField& sheet) {
    Walk<true> walk{sheet, row};
    for (int at = 0; at < row.count; at += kAtOnce) Write(row.target + at, walk(at, kAtOnce));
}

[[gnu::flatten]] inline void Between(const BrushRow& row, const std::uint32_t* upper, const std::uint32_t* lower) {
    const Pixels parts = PartsOf(Numbers{} + row.y);
    Lay(row,
        [&](int at, int) { return Mix(Spread::Of(Read(upper + at)), Spread::Of(Read(lower + at)), parts).Gathered(); });
}

// Filled by position: Smooth and Widen have the same signature, so swapping them would still
// compile.
constexpr Bristles kLoops{Plain, Copy, Smooth, Widen, Between};
}  // namespace
