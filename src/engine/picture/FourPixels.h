// The brush's arithmetic, on four pixels side by side: the processor works on all of them at once.
#pragma once

#include <bit>
#include <cstdint>
#include <cstring>

namespace FourPixels {
inline constexpr int kAtOnce = 4;
using Four = std::uint32_t __attribute__((vector_size(16)));
using Lanes = std::uint16_t __attribute__((vector_size(16)));
using Pairs = std::uint64_t __attribute__((vector_size(16)));

inline constexpr std::uint32_t kOpaque = 0xFF000000;

inline bool IsZero(Four bits) {
    const auto pairs = std::bit_cast<Pairs>(bits);
    return (pairs[0] | pairs[1]) == 0;
}

// The same, with room for a product beside each byte.
struct Spread {
    Lanes redBlue;
    Lanes greenAlpha;

    static Spread Of(Four pixels) { return {std::bit_cast<Lanes>(pixels) & 0xFF, std::bit_cast<Lanes>(pixels) >> 8}; }
    Four Gathered() const { return std::bit_cast<Four>(redBlue | greenAlpha << 8); }
};

inline Spread Mix(const Spread& from, const Spread& to, Four parts) {  // 0 to 256
    const auto part = std::bit_cast<Lanes>(parts | parts << 16);
    const Lanes rest = 256 - part;
    return {(from.redBlue * rest + to.redBlue * part) >> 8, (from.greenAlpha * rest + to.greenAlpha * part) >> 8};
}

inline Four Tinted(Four pixels, const Spread& tone) {
    const auto times = [](Lanes value, Lanes by) {
        const Lanes product = value * by + 128;
        return (product + (product >> 8)) >> 8;
    };
    const Spread spread = Spread::Of(pixels);
    return Spread{times(spread.redBlue, tone.redBlue), times(spread.greenAlpha, tone.greenAlpha)}.Gathered();
}

inline Four Read(const std::uint32_t* from) {
    Four pixels;
    std::memcpy(&pixels, from, sizeof pixels);
    return pixels;
}

inline Four Over(Four below, Four colours) {
    const Four alpha = colours >> 24;
    return Mix(Spread::Of(below), Spread::Of(colours), alpha + (alpha >> 7)).Gathered() | kOpaque;
}

// Lays colours over a row of the target. `next` has four each time; of the last four, those beyond the row aren't used.
template <class Next>
[[gnu::always_inline]] inline void Lay(std::uint32_t* target, int count, Next next) {
    for (; count > 0; count -= kAtOnce, target += kAtOnce) {
        Four colours = next();
        if (IsZero(colours & kOpaque)) continue;
        if (count < kAtOnce) {
            const Four below{target[0], target[count > 1], target[count - 1], 0};
            colours = Over(below, colours);
            target[count - 1] = colours[count - 1];
            target[count > 1] = colours[count > 1];
            target[0] = colours[0];
            return;
        }
        if (!IsZero(~colours & kOpaque)) colours = Over(Read(target), colours);
        std::memcpy(target, &colours, sizeof colours);
    }
}
}  // namespace FourPixels
