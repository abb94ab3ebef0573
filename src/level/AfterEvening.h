// What is due after an evening, besides its result: a request for a rating, the starter pack, an advertisement.
#pragma once

class AfterEvening {
public:
    bool hasStaterPack = false;  // the way back from a lost level leads past the starter pack
    bool hasRate = false;        // the way back from a won level leads past the request for a rating

    void showRateCouter(int NumberSBR);    // after a win: notes whether a request for a rating is due
    void showSbrOrAds(int indexGameOver);  // after an evening: an advertisement or the starter pack, if it is due
    bool showRateStand();                  // asks for a rating if that is due; true: a popup asks, and leads on
};
