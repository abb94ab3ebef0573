// What a lost level changes: a heart, the goals of the day, and the statistics. It is done before the player reads of
// it.
#pragma once

struct LostLevel {
    static void Settle();
};
