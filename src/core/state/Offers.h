// The starter pack, as it is offered today.
#pragma once

struct Offers {
    bool HasOffer = false;     // it is offered
    float FirstTimeOffer = 0;  // hours before its end from which on it is the last chance
    int showCountDown = 1;     // 1: it shows how long it is still offered
};
