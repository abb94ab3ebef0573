// The map's fixed parts and popups: its buttons, the level screen, what is coming soon.
#pragma once

class Object;

void MapScreens(Object& canvas);
