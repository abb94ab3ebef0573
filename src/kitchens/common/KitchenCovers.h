// Stations that the player can't use are covered, and the cover's shape tells why. A cloth covers a whole board on
// which nothing is open yet.
#pragma once

#include <span>
#include <string>

#include "engine/stage/Object.h"
#include "numbers/Menu.h"

struct Station {
    enum State { Open, NotBought, NotTonight, NotYet };

    Object* object;
    State state;
    Foods opensWith;         // the first dish of any of these. None: it is sold among the upgrades
    bool isOnStove = false;  // its cover is drawn for a hob

    bool IsOpen() const { return state == Open; }
};

// The drawing's "Covers" hold the cloths. A cloth over a station that is open now is lifted off.
void LayCovers(Object& covers, std::span<const Station> stations);

Object* CoverOver(const Object& station, Object& covers);  // the station's own cover, or the cloth. None: it is open
