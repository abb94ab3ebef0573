// Handing a dish over the counter: who gets it, what it brings, and what it counts for.
#pragma once

class Place;
class PlayerController;

struct Serving {
    // Of the guests who wait for it, the one who has waited longest. None: no guest wants it.
    static PlayerController* WhoWants(int idFood);

    // The player has tapped what lies there: a guest gets it. False: no guest wants it.
    static bool Offer(Place& place);
};
