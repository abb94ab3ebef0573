// Those who serve the whole game, in whatever scene the player begins: sounds, the network, hearts, prices,
// and the right language.
#pragma once

void OpenHouse();
