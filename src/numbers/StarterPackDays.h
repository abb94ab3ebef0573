// The starter pack is offered on some days of the week.
#pragma once

#include "core/storage/Deadline.h"

// Looks at today's, and remembers the last day of the offer for its countdown.
void CheckOfferStarterPack();

Deadline StarterPackOffer(int moreDays = 6);  // some time on its last day, in this week
