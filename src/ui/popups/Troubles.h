// Tells the player what is wrong and with which file, one thing at a time, while the game stands still.
#pragma once

void TellOfTrouble();  // once a frame
