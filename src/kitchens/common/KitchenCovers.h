// Nothing in a kitchen is empty: where a plate will come lies a napkin, over a flame without a pan a cloche, and a
// crate stands in for a tray. A cloth covers a board on which nothing is open yet.
#pragma once

#include <span>
#include <string>

#include "engine/stage/Object.h"

struct Station {
    Object* object;
    std::string cover;  // its picture
    bool isOpen;
};

// The drawing's "Covers" hold the cloths. Whatever lay over a station that is open now is lifted off.
void LayCovers(Object& covers, std::span<const Station> stations);
