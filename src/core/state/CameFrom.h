// Where the player has been last, for screens that can be reached in several ways.
#pragma once

struct CameFrom {
    static inline bool fromMapScene = false;  // no level has begun since the map was open
};
