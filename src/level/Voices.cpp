/*
 * Looks guests up by name in one table, which gives both the pitch and the manners. A name that
 * isn't there is logged, and gets pitch 1 and the default manners. MannersOf then exchanges the
 * ways of waiting and being cross that others already have, taking the replacements from the same
 * table.
 */
#include "level/Voices.h"

#include <algorithm>
#include <cmath>

#include "engine/store/Log.h"

namespace {
struct Guest {
    std::string_view name;
    float higher;  // how many semitones higher than the woman who was recorded
    Manners manners;
};
// The order matters: a replacement for a taken manner comes from the first row that has a free
// one. Rows with three words keep the default way of waiting.
constexpr Guest kGuests[] = {
    {"barnaby", -7, {"waddle", "punch", "fume"}},
    {"bruno", -7, {"waddle", "punch", "fold-arms"}},
    {"festive", -6, {"waddle", "cheer", "fume"}},
    {"hugo", -6, {"stride", "punch", "fume", "rub-hands"}},
    {"gus", -5, {"waddle", "bow", "fold-arms", "rub-hands"}},
    {"tariq", -5, {"stroll", "punch", "hips", "ponder"}},
    {"mateo", -4, {"stride", "punch", "fume", "rub-hands"}},
    {"cyrus", -4, {"stroll", "bow", "fold-arms", "ponder"}},
    {"kenji", -3, {"scurry", "bow", "drum"}},
    {"enzo", -3, {"stride", "punch", "fume", "ponder"}},
    {"dex", -2, {"skip", "punch", "hips", "raise-hand"}},
    {"buddy", -1, {"stride", "punch", "fold-arms", "raise-hand"}},
    {"vip", -2, {"stroll", "bow", "hips"}},
    {"king", -6, {"waddle", "punch", "fume"}},
    {"princess", 4, {"skip", "clap", "fold-arms"}},
    {"odette", -1, {"stroll", "clap", "fold-arms", "ponder"}},
    {"rosa", 0, {"waddle", "clap", "drum", "dream"}},
    {"ottavia", 1, {"waddle", "clap", "drum", "rub-hands"}},
    {"amara", 1, {"stride", "cheer", "drum"}},
    {"ximena", 2, {"skip", "clap", "fume", "rub-hands"}},
    {"isla", 1.5f, {"stroll", "clap", "fold-arms", "raise-hand"}},
    {"odile", 2.5f, {"scurry", "clap", "drum", "dream"}},
    {"milo", 3, {"skip", "cheer", "fold-arms", "ponder"}},
    {"peggy", 3, {"scurry", "clap", "hips", "dream"}},
    {"yumi", 4, {"scurry", "bow", "fold-arms", "dream"}},
    {"tilda", 3.5f, {"stride", "cheer", "drum", "raise-hand"}},
    {"lola", 5, {"skip", "cheer", "drum", "dream"}},
    {"ingrid", 5, {"skip", "cheer", "fold-arms"}},
    {"florian", 4, {"skip", "cheer", "drum", "dream"}},
    {"ruby", -0.5f, {"stride", "cheer", "fume", "rub-hands"}},
    {"otto", -3.5f, {"scurry", "bow", "fold-arms", "ponder"}},
    {"pip", 6, {"skip", "cheer", "drum", "raise-hand"}},
};

// The result points into the table, and is null for an unknown name.
const Guest* Find(std::string_view guest) {
    const auto* found = std::ranges::find(kGuests, guest, &Guest::name);
    if (found != std::end(kGuests)) return found;
    Log::Once("{} has no voice yet: it is a row in level/Voices.cpp", guest);
    return nullptr;
}
}  // namespace

float VoiceOf(std::string_view guest) {
    const Guest* known = Find(guest);
    // Twelve semitones double the pitch: 6 higher gives about 1.41, 6 lower about 0.71.
    return known ? std::exp2(known->higher / 12) : 1;
}

Manners MannersOf(std::string_view guest, std::span<const Manners> others) {
    const Guest* known = Find(guest);
    Manners manners = known ? known->manners : Manners{};
    // Walk and cheer may be shared. If others have "fume", barnaby gets "fold-arms" from bruno's
    // row; if "lean" is taken too, he waits with "rub-hands", from hugo's.
    for (const auto way : {&Manners::waits, &Manners::cross}) {
        const auto isTaken = [way, others](const Manners& one) {
            return std::ranges::find(others, one.*way, way) != others.end();
        };
        if (!isTaken(manners)) continue;
        const auto* free = std::ranges::find_if_not(kGuests, isTaken, &Guest::manners);
        // With no free row, the guest shares the manner after all.
        if (free != std::end(kGuests)) manners.*way = free->manners.*way;
    }
    return manners;
}
