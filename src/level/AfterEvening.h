// What is due after an evening, besides its result: a request for a rating, the starter pack, an advertisement.
#pragma once

struct AfterEvening {
    static void showRateCouter(int NumberSBR);  // after a win: notes whether a request for a rating is due
    static void showSbrOrAds(
        int indexGameOver);       // after an evening: an advertisement or the starter pack, if it is due
    static bool showRateStand();  // asks for a rating if that is due; true: a popup asks, and leads on
};
