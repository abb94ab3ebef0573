// The room behind the guests shows what the street tells of tonight.
#pragma once

#include <string>
#include <vector>

#include "engine/stage/Geometry.h"

class Object;

struct Scenery {
    static std::string Props();                           // the folder of pictures that only evenings like tonight need
    static std::vector<std::string> PicturesOfTheDark();  // none by day
    static Colour Light();             // the light on guests and on what was bought: as by day, until the lamps are lit
    static Colour LightOnFurniture();  // the light on furniture, which stands in the shade behind the guests
    static std::string ThingOfTonight();  // the large thing in the room that tells of tonight; empty: there is none
    static void StandIn(Colour light, Object& thing);
    static void Set(Object& canvas);
    static void Decorate(Object& canvas, const std::string& place, int look);  // "decor-machine-", 3: shows that look
    static bool Shine(Object& canvas, const std::string& place, int look);     // true: that look is the room's lamp
};
