// Tells the player which file is damaged or missing, one message at a time. The game stands still meanwhile.
#pragma once

void TellOfTrouble();  // to be called once a frame
