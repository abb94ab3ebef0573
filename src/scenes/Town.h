// For kitchens that are still being built: the player stands before the restaurant's house.
#pragma once

class Object;

void TownInsteadOfKitchen(Object& canvas);
