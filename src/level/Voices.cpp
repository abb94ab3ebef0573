#include "level/Voices.h"

#include <algorithm>
#include <cmath>

#include "engine/store/Log.h"

namespace {
struct Guest {
    std::string_view name;
    float higher;  // semitones, than the woman who was recorded
};
constexpr Guest kGuests[] = {{"barnaby", -7}, {"bruno", -7},  {"festive", -6}, {"hugo", -6},    {"gus", -5},
                             {"tariq", -5},   {"mateo", -4},  {"cyrus", -4},   {"kenji", -3},   {"enzo", -3},
                             {"dex", -2},     {"buddy", -1},  {"vip", -2},     {"odette", -1},  {"rosa", 0},
                             {"ottavia", 1},  {"amara", 1},   {"ximena", 2},   {"isla", 1.5f},  {"odile", 2.5f},
                             {"milo", 3},     {"peggy", 3},   {"yumi", 4},     {"tilda", 3.5f}, {"lola", 5},
                             {"ingrid", 5},   {"florian", 4}, {"ruby", -0.5f}, {"otto", -3.5f}, {"pip", 6}};
}  // namespace

float VoiceOf(std::string_view guest) {
    const auto* found = std::ranges::find(kGuests, guest, &Guest::name);
    if (found != std::end(kGuests)) return std::exp2(found->higher / 12);
    Log::Once("{} has no voice yet: it is a row in level/Voices.cpp", guest);
    return 1;
}
