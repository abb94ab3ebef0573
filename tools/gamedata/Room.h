// An evening that ends with its last guest earns so much and no more. A goal leaves room there: one lost tip or a slow
// dish must not decide after everybody was served. Uses nothing else of the workshop: the game's own tools ask as well.
#pragma once

// The highest goal of an evening that would bring so much if all went well.
constexpr int LeavingRoom(int everything, int stars) { return everything * (stars < 3 ? 90 : 95) / 100; }

// A hot level is no gift: where it counts coins, it takes one run after the other, and they bring up to a fifth more
// than was planned.
constexpr int LeavingRoom(int everything, int stars, bool isHot, bool countsCoins) {
    return isHot && countsCoins && stars == 1 ? everything * 6 / 5 : LeavingRoom(everything, stars);
}
