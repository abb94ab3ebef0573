// The first picture: the name drops in letter by letter, the street wakes up, and the bar shows how far the game has
// come.
#pragma once

class Object;

void Boot(Object& canvas);
