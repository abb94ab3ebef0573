// Puts a player elsewhere on the way through the game: a mail from the makers may do that, and a try-out.
#pragma once

#include "core/rules/GiftData.h"
#include "engine/stage/Announcement.h"

struct GameUtils {
    // Sets what the player has, and how far the player has come, to the values of a gift.
    static void ForceSetGiftData(const GiftData& giftData);
    static void SetLevel(int level, int tier);
    static void SetTier(int tier);

    // A player who has come so far needs none of the lessons on the way.
    static void SetTutorialByLevel(int levelComplete);
    static void SkipWayToSecondRestaurant();            // it is open: the way there needn't be taught any more
    static inline Announcement<int> lessonsAreSkipped;  // of all levels before this one: each kitchen knows its own
};
