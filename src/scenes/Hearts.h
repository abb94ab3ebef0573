// The map's side of hearts: buying them, getting them as a gift, and the lessons of the map.
#pragma once

class Object;

void MapHearts(Object& canvas);
void RegisterHearts();
