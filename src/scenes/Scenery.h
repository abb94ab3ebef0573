// The room behind the guests shows what the street tells of tonight.
#pragma once

#include <string>
#include <vector>

#include "engine/stage/Geometry.h"

class Object;

struct Scenery {
    static std::string Props();                           // the folder of what only evenings like tonight bring
    static std::vector<std::string> PicturesOfTheDark();  // none by day
    static Colour Light();                // on guests and what was bought: as by day, until the lamps are lit
    static Colour LightOnFurniture();     // it stands in the shade behind the guests
    static std::string ThingOfTonight();  // the picture of the large thing in the room that tells of it, if any
    static void StandIn(Colour light, Object& thing);
    static void Set(Object& canvas);
    static void Decorate(Object& canvas, const std::string& place, int look);  // "decor-machine-", 3: that look is seen
    static bool Shine(Object& canvas, const std::string& place, int look);     // whether that look is the room's lamp
};
