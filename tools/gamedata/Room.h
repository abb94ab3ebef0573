// How much room a goal leaves in an evening that ends with its last guest: one lost tip or a slow dish must not decide
// it after everybody was served. The game's own tools use this file, too, so it includes nothing else of the workshop.
#pragma once

// The highest goal of an evening that would bring so much if all went well.
constexpr int LeavingRoom(int everything, int stars) { return everything * (stars < 3 ? 90 : 95) / 100; }

// A hot first star takes combos, too, which bring a fifth more. If nobody may leave there, the rule is hard enough:
// whoever serves all guests wins, even without a combo.
constexpr int LeavingRoom(int everything, int stars, bool isHot, bool nobodyLeaves, bool countsCoins) {
    if (!countsCoins || stars > 1 || !isHot) return LeavingRoom(everything, stars);
    return nobodyLeaves ? everything * 4 / 5 : everything * 6 / 5;
}
