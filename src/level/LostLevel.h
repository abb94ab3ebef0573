// What a lost level changes: a heart, the goals of the day, and the statistics. All of that is done before the player
// reads of the loss.
#pragma once

struct LostLevel {
    static void Settle();
};
