// The starter pack is offered on some days of the week.
#pragma once

// Looks at today's, and remembers the last day of the offer for its countdown.
void CheckOfferStarterPack();
