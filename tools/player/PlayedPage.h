// A restaurant's page in assets/gamedata/played: what playing has found, and the evenings for which it was found.
#pragma once

#include <array>
#include <map>
#include <string>

#include "core/rules/Restaurants.h"

struct PlayedPage {
    // Star class, level, and while the street still grows the level that comes next, else 0.
    using Evening = std::array<int, 3>;

    std::string curves;  // as they were when the evenings were played
    std::map<Evening, std::string> lines;

    // An empty page, if the restaurant has none yet.
    static PlayedPage Of(const Restaurant& restaurant);
    // False: the page is what it was.
    bool Write(const Restaurant& restaurant) const;
};
