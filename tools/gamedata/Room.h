// An evening that ends with its last guest earns so much and no more. A goal leaves room there: one lost tip or a slow
// dish must not decide after everybody was served. Uses nothing else of the workshop: the game's own tools ask as well.
#pragma once

// The highest goal of an evening that would bring so much if all went well.
constexpr int LeavingRoom(int everything, int stars) { return everything * (stars < 3 ? 90 : 95) / 100; }

// A player who serves all guests wins a first star, even without combos, which bring a fifth of what is planned. A hot
// level takes combos, too, unless no guest may leave there, which is hard enough.
constexpr int LeavingRoom(int everything, int stars, bool isHot, bool nobodyLeaves, bool countsCoins) {
    if (!countsCoins || stars > 1) return LeavingRoom(everything, stars);
    return isHot && !nobodyLeaves ? everything * 6 / 5 : everything * 4 / 5;
}
