// How the player comes to the map, and where the way goes on there: kitchens, shops and popups leave it here.
#pragma once

#include <optional>

#include "engine/stage/Announcement.h"

struct MapReturn {
    int levelScroll = 0;        // the map opens at this level; 0: wherever the player is
    bool fromUgrade = false;    // the level screen of levelScroll opens by itself
    bool isAnotherTry = false;  // the same after a lost level: no other popup comes up during this visit
    bool fromMapScene = false;  // no level has begun since the map was open

    enum State_Endless { Normal, Decorate, Upgrade };
    State_Endless StateEndless = Normal;  // to which shop the card of a night shift has sent the player
    int Id_Restaurant_Click = 0;          // that card's restaurant, from 0: on the map it opens again

    int LevelUnlockWhenNoHeart = 0;  // the level that waits for a heart; 0: none
    bool isHeartAnimation = false;   // a heart was lost, and the map hasn't shown it yet
    bool sawStarterPack = false;     // on the way from a lost level: the map doesn't offer it at once again

    int stoodAt = 0;    // the level at which the map last showed the player; 0: it hasn't yet
    int starsSeen = 0;  // how many the player had then

    std::optional<int> jarBefore;  // coins in the savings jar before the last win: once, the map counts up from there

    static void ToScreenOf(int level);

    static inline Announcement<int> levelIsWanted;  // leads to that level as if its button were tapped
};
