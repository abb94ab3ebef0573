// Coins that are given away. They grow with the streets, so that they are worth the same everywhere.
#pragma once

struct Presents {
    static int Coins(int inFirstStreet);  // as many as that is where the player has come to
};
