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
    {"hugo", -6, {"punch", "fume", "rub-hands"}},
    {"gus", -5, {"bow", "fold-arms", "rub-hands"}},
    {"tariq", -5, {"punch", "hips", "ponder"}},
    {"mateo", -4, {"punch", "fume", "rub-hands"}},
    {"cyrus", -4, {"bow", "fold-arms", "ponder"}},
    {"kenji", -3, {"bow", "drum"}},
    {"enzo", -3, {"punch", "fume", "ponder"}},
    {"dex", -2, {"punch", "hips", "raise-hand"}},
    {"buddy", -1, {"punch", "fold-arms", "raise-hand"}},
    {"vip", -2, {"bow", "hips"}},
    {"odette", -1, {"clap", "fold-arms", "ponder"}},
    {"rosa", 0, {"clap", "drum", "dream"}},
    {"ottavia", 1, {"clap", "drum", "rub-hands"}},
    {"amara", 1, {"cheer", "drum"}},
    {"ximena", 2, {"clap", "fume", "rub-hands"}},
    {"isla", 1.5f, {"clap", "fold-arms", "raise-hand"}},
    {"odile", 2.5f, {"clap", "drum", "dream"}},
    {"milo", 3, {"cheer", "fold-arms", "ponder"}},
    {"peggy", 3, {"clap", "hips", "dream"}},
    {"yumi", 4, {"bow", "fold-arms", "dream"}},
    {"tilda", 3.5f, {"cheer", "drum", "raise-hand"}},
    {"lola", 5, {"cheer", "drum", "dream"}},
    {"ingrid", 5, {"cheer", "fold-arms"}},
    {"florian", 4, {"cheer", "drum", "dream"}},
    {"ruby", -0.5f, {"cheer", "fume", "rub-hands"}},
    {"otto", -3.5f, {"bow", "fold-arms", "ponder"}},
    {"pip", 6, {"cheer", "drum", "raise-hand"}},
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

Manners MannersOf(std::string_view guest, std::span<const Manners> others) {
    const Guest* known = Find(guest);
    Manners manners = known ? known->manners : Manners{};
    for (const auto way : {&Manners::waits, &Manners::cross}) {
        const auto isTaken = [way, others](const Manners& one) {
            return std::ranges::find(others, one.*way, way) != others.end();
        };
        if (!isTaken(manners)) continue;
        const auto* free = std::ranges::find_if_not(kGuests, isTaken, &Guest::manners);
        if (free != std::end(kGuests)) manners.*way = free->manners.*way;
    }
    return manners;
}
