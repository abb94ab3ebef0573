// What serves the whole game, in each scene in which the player may begin: sounds, the network, hearts, prices, and the
// right language.
#pragma once

void OpenHouse();
