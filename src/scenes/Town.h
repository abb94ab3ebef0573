// For scenes that are still being built: the map shows the whole town, and a kitchen stands before its own house.
// Tapping a house leads to it.
#pragma once

class Object;

void TownInsteadOfMap(Object& canvas);
void TownInsteadOfKitchen(Object& canvas);
