// The world map: the street of one restaurant, and the way to all others.
#pragma once

class Object;

void Map(Object& canvas);
void RegisterMap();
