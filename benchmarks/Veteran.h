// Somebody who has won, learnt and bought everything, and has decorated every restaurant.
#pragma once

#include "core/rules/Restaurants.h"

void BecomeVeteran();  // in the save that is open

// Each chooses where to go next, as a tap on the map would, and returns the scene's number.
int ToStreet(const Restaurant& restaurant);
int ToLastLevel(const Restaurant& restaurant);
int ToUpgrades(const Restaurant& restaurant);
int ToDecorating(const Restaurant& restaurant);

void FillKitchen();  // that is open: every plate is full and every pan on the fire
