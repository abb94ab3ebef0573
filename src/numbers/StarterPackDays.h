// The starter pack is offered on some days of the week.
#pragma once

#include "core/storage/Deadline.h"

// Looks at today's offer, and remembers its last day for the countdown.
void CheckOfferStarterPack();

Deadline StarterPackOffer(int moreDays = 6);  // some time on its last day, in this week
