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
    Foods opensWith;         // the first dish with any of these opens it. None: it is sold among the upgrades
    bool isOnStove = false;  // the station's cover is drawn for a hob

    bool IsOpen() const { return state == Open; }
};

// The drawing's "Covers" hold the cloths. A cloth over a station that is open now is lifted off.
void LayCovers(Object& covers, std::span<const Station> stations);

Object* CoverOver(const Object& station, Object& covers);  // its own one, or the cloth. Null: the station is open
