// The world map: the street of one restaurant, and the way to all others.
#pragma once

#include <functional>
#include <string_view>

#include "engine/stage/Announcement.h"

class LoadData;
class Object;

void Map(Object& canvas);

// Features join the map here, before any of it is alive: with hidden popups, buttons, and a turn on arrival.
//
//     MapIsBuilt.Listen([](Object& canvas, LoadData& arrival) {
//         MapButton("wheelButton", OpenWheel, IsWheelOpen);
//         arrival.Add(Arrival::Wheel, ShowWheelIfDue);
//     });
inline Announcement<Object&, LoadData&> MapIsBuilt;
inline Announcement<Object&> StreetIsBuilt;  // announced each time that a street comes into view

// One of the buttons drawn at the map's edges. Without isThere the button is always there. Its red note and its "Label"
// for a countdown are hidden until its feature shows them.
Object& MapButton(std::string_view name, std::function<void()> onTap, std::function<bool()> isThere = {});
