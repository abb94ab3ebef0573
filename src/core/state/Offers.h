// What the shops of the game have on show at the moment.
#pragma once

struct Offers {
    // The starter pack.
    bool HasOffer = false;          // the starter pack is offered today
    float FirstTimeOffer = 0;       // for how long the starter pack is offered
    int showCountDown = 1;          // 1: the starter pack shows how long it is still offered
    bool isShowLastChange = false;  // the starter pack's offer is about to end

    bool isNotCloseAds = false;  // the last video was watched to its end
};
