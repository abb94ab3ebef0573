// Progress that comes from outside, from the disk or from another device, is checked here once. After that the game
// counts and looks things up with its numbers without asking again.
#pragma once

// Brings each number that no game can reach back to the nearest one that can be reached, with a message.
void MendImpossibleNumbers();
