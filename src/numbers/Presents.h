// Coins that are given away. They grow with the streets, so that they are worth the same everywhere.
#pragma once

struct Presents {
    static int Coins(int inFirstStreet);  // what so many coins of the first street are worth in the player's newest one
};
