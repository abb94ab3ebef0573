// The starter pack is offered on some days of the week.
#pragma once

#include "core/state/Remembered.h"
#include "core/storage/Deadline.h"

struct Offers {
    bool HasOffer = false;     // it is offered today
    float FirstTimeOffer = 0;  // hours before its end from which on it is the last chance
    int showCountDown = 1;     // 1: it shows how long it is still offered
};
inline Remembered<Offers> OfferOfToday;

// Looks at today's offer, and remembers its last day for the countdown.
void CheckOfferStarterPack();

// Some time on its last day, in this week.
inline const Deadline StarterPackOffer{"TimePack", PreferenceKey::Travels, [] { return WallClock::Now().PlusDays(6); }};
