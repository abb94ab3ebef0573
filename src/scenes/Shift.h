// What all nine kitchens share: the one who leads the level, the places at the counter with their tips, and the
// customers.
#pragma once

class GameManage;
class Object;

GameManage& Shift(Object& canvas);
void RegisterShift();  // what a shift makes many of: customers, cheers, tips that fly
