// Progress that comes from outside, from the disk or from another device, is checked here once. After that the game
// counts and looks things up with its numbers without asking again.
#pragma once

// Each number that no game can reach becomes the nearest one that can, with a message.
void MendImpossibleNumbers();
