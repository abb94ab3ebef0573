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
    {"barnaby", -7, {"punch", "fume"}},    {"bruno", -7, {"punch", "fold-arms"}}, {"festive", -6, {"cheer", "fume"}},
    {"hugo", -6, {"punch", "fume"}},       {"gus", -5, {"bow", "fold-arms"}},     {"tariq", -5, {"punch", "fold-arms"}},
    {"mateo", -4, {"punch", "fume"}},      {"cyrus", -4, {"bow", "fold-arms"}},   {"kenji", -3, {"bow", "drum"}},
    {"enzo", -3, {"punch", "fume"}},       {"dex", -2, {"punch", "fold-arms"}},   {"buddy", -1, {"punch", "fold-arms"}},
    {"vip", -2, {"bow", "fume"}},          {"odette", -1, {"clap", "fold-arms"}}, {"rosa", 0, {"clap", "drum"}},
    {"ottavia", 1, {"clap", "drum"}},      {"amara", 1, {"cheer", "drum"}},       {"ximena", 2, {"clap", "fume"}},
    {"isla", 1.5f, {"clap", "fold-arms"}}, {"odile", 2.5f, {"clap", "drum"}},     {"milo", 3, {"cheer", "fold-arms"}},
    {"peggy", 3, {"clap", "fume"}},        {"yumi", 4, {"bow", "fold-arms"}},     {"tilda", 3.5f, {"cheer", "drum"}},
    {"lola", 5, {"cheer", "drum"}},        {"ingrid", 5, {"cheer", "fold-arms"}}, {"florian", 4, {"cheer", "drum"}},
    {"ruby", -0.5f, {"cheer", "fume"}},    {"otto", -3.5f, {"bow", "fold-arms"}}, {"pip", 6, {"cheer", "drum"}},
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
