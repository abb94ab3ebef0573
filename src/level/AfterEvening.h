// What is left of an evening for a star once its kitchen is closed: its result, and what is due besides, such as a
// request for a rating. The map asks here, as no evening runs there.
#pragma once

#include <optional>

#include "core/rules/Boosters.h"
#include "core/state/Remembered.h"

namespace AfterEvening {
struct Result {
    int won = 0, lost = 0;          // the level that was just won or lost; 0: none
    std::optional<Booster> lacked;  // the booster that would have won the lost level

    bool IsNews() const { return won != 0 || lost != 0; }
};

struct Due {
    bool hasStaterPack = false;   // the starter pack is to be offered after a lost level
    bool sawStarterPack = false;  // the player has just seen it, so the map doesn't offer it again
    bool hasRate = false;         // the player is to be asked for a rating after a won level
};

inline Remembered<Result> last;
inline Remembered<Due> due;        // each evening begins with nothing due
inline Remembered<int> NumberSBR;  // levels won since the game was started

// These two note what is due: after so many wins a request for a rating; after a lost level, every so many
// evenings, an advertisement or the starter pack.
void showRateCouter(int wins);
void showSbrOrAds(int indexGameOver);

// These two show what is due. True: a popup has opened, and leads on.
bool showRateStand();
bool showStarterPack();
}  // namespace AfterEvening
