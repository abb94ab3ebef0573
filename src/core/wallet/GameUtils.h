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
    static void SkipWayToSecondRestaurant();            // once that restaurant is open, the way there needs no lesson
    static inline Announcement<int> lessonsAreSkipped;  // of the levels before this one: each kitchen knows its own
};
