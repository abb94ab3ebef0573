// Nothing in a kitchen is empty: where a plate will come lies a napkin, over a flame without a pan a cloche, and a
// crate stands in for a tray. A cloth covers a board on which nothing is open yet.
#pragma once

#include <span>
#include <string>

#include "engine/stage/Object.h"
#include "numbers/Menu.h"

struct Station {
    Object* object;
    std::string cover;  // its picture
    bool isOpen;
    Foods opensWith;  // if it isn't: with the first dish of any of these. None: it is sold among the upgrades
};

// The drawing's "Covers" hold the cloths. A cloth over a station that is open now is lifted off.
void LayCovers(Object& covers, std::span<const Station> stations);

Object* CoverOver(const Object& station, Object& covers);  // the station's own cover, or the cloth. None: it is open
