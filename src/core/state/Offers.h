// What the shops of the game have on show at the moment.
#pragma once

struct Offers {
    // The starter pack.
    bool HasOffer = false;          // it is offered today
    float FirstTimeOffer = 0;       // how long
    int showCountDown = 1;          // 1: the time left is shown
    bool isShowLastChange = false;  // it is about to end

    bool isNotCloseAds = false;  // the last video was watched to its end
};
