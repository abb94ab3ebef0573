// Handing a dish over the counter: who gets it, what it brings, and what it counts for.
#pragma once

class Place;
class PlayerController;

struct Serving {
    // Of the guests who want this dish, the one who has waited longest. Null: no guest wants it.
    static PlayerController* WhoWants(int idFood);

    // Gives the dish at that place to a guest. False: no guest wants it.
    static bool Offer(Place& place);
};
