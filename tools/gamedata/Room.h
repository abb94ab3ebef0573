// An evening that ends with its last guest earns so much and no more. A goal leaves room there: one lost tip or a slow
// dish must not decide after everybody was served. Uses nothing else of the workshop: the game's own tools ask as well.
#pragma once

// The highest goal of an evening that would bring so much if all went well.
constexpr int LeavingRoom(int everything, int stars) { return everything * (stars < 3 ? 90 : 95) / 100; }

// Whoever serves everybody wins a first star, also without a combo: those bring a fifth of what is planned. A hot level
// is no gift: there it takes one run after the other, unless nobody may leave, which is hard enough.
constexpr int LeavingRoom(int everything, int stars, bool isHot, bool nobodyLeaves, bool countsCoins) {
    if (!countsCoins || stars > 1) return LeavingRoom(everything, stars);
    return isHot && !nobodyLeaves ? everything * 6 / 5 : everything * 4 / 5;
}
