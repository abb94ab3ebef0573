#include "level/Voices.h"

#include <algorithm>
#include <cmath>

#include "engine/store/Log.h"

namespace {
struct Guest {
    std::string_view name;
    float higher;  // semitones, than the woman who was recorded
    Manners manners;
};
constexpr Guest kGuests[] = {
    {"barnaby", -7, {"punch", "fume"}},
    {"bruno", -7, {"punch", "fold-arms"}},
    {"festive", -6, {"cheer", "fume"}},
    {"hugo", -6, {"punch", "fume"}},
    {"gus", -5, {"bow", "fold-arms"}},
    {"tariq", -5, {"punch", "fold-arms", "ponder"}},
    {"mateo", -4, {"punch", "fume", "ponder"}},
    {"cyrus", -4, {"bow", "fold-arms", "ponder"}},
    {"kenji", -3, {"bow", "drum"}},
    {"enzo", -3, {"punch", "fume", "ponder"}},
    {"dex", -2, {"punch", "fold-arms"}},
    {"buddy", -1, {"punch", "fold-arms", "ponder"}},
    {"vip", -2, {"bow", "fume"}},
    {"odette", -1, {"clap", "fold-arms", "ponder"}},
    {"rosa", 0, {"clap", "drum", "dream"}},
    {"ottavia", 1, {"clap", "drum", "ponder"}},
    {"amara", 1, {"cheer", "drum"}},
    {"ximena", 2, {"clap", "fume", "dream"}},
    {"isla", 1.5f, {"clap", "fold-arms", "ponder"}},
    {"odile", 2.5f, {"clap", "drum", "dream"}},
    {"milo", 3, {"cheer", "fold-arms", "ponder"}},
    {"peggy", 3, {"clap", "fume", "dream"}},
    {"yumi", 4, {"bow", "fold-arms", "dream"}},
    {"tilda", 3.5f, {"cheer", "drum"}},
    {"lola", 5, {"cheer", "drum", "dream"}},
    {"ingrid", 5, {"cheer", "fold-arms"}},
    {"florian", 4, {"cheer", "drum", "dream"}},
    {"ruby", -0.5f, {"cheer", "fume"}},
    {"otto", -3.5f, {"bow", "fold-arms", "ponder"}},
    {"pip", 6, {"cheer", "drum", "dream"}},
};

const Guest* Find(std::string_view guest) {
    const auto* found = std::ranges::find(kGuests, guest, &Guest::name);
    if (found != std::end(kGuests)) return found;
    Log::Once("{} has no voice yet: it is a row in level/Voices.cpp", guest);
    return nullptr;
}
}  // namespace

float VoiceOf(std::string_view guest) {
    const Guest* known = Find(guest);
    return known ? std::exp2(known->higher / 12) : 1;
}

Manners MannersOf(std::string_view guest) {
    const Guest* known = Find(guest);
    return known ? known->manners : Manners{};
}
