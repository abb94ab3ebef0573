// The starter pack is offered on some days of the week.
#pragma once

#include "core/state/Remembered.h"
#include "core/storage/Deadline.h"

struct Offers {
    bool HasOffer = false;     // the pack is offered today
    float FirstTimeOffer = 0;  // hours before the offer's end from which on it is called the last chance
    int showCountDown = 1;     // 1: the offer shows how long it still lasts
};
inline Remembered<Offers> OfferOfToday;

// Looks at today's offer, and remembers its last day for the countdown.
void CheckOfferStarterPack();

// A moment on the last day of this week's offer.
inline const Deadline StarterPackOffer{"TimePack", PreferenceKey::Travels, [] { return WallClock::Now().PlusDays(6); }};
