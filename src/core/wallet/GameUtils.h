// What a mail may do to a player's game, and how some things are called or counted.
#pragma once

#include <array>
#include <string>
#include <string_view>

#include "core/rules/GiftData.h"
#include "core/rules/ModelReward.h"
#include "core/rules/Restaurants.h"
#include "engine/stage/Announcement.h"

struct GameUtils {
    using Units = std::array<std::string_view, 3>;  // how hours, minutes and seconds are written
    static std::string FormatTextInfiniteHeart(int numberSeconds, const Units& units = {"{0}h", "{0}m", "{0}s"});
    static int CalculateGridConstantRow(int totalGift, int splitNum);  // rows for so many things, splitNum in each

    static ModelReward GetModelRewardByGift(const GiftData& giftData);

    // Sets what the player has, and how far the player has come, to the values of a gift.
    static void ForceSetGiftData(const GiftData& giftData);
    static void SetLevel(int level, int tier);
    static void SetTier(int tier);

    // A restaurant has a night shift once its last level is won.
    static bool IsEndlessOpen(const Restaurant& restaurant);

    // A player who has come so far needs none of the lessons on the way.
    static void SetTutorialByLevel(int levelComplete);
    static bool SkipWayToSecondRestaurant();  // false: it isn't open yet, and the way there still has to be taught
    static inline Announcement<int> lessonsAreSkipped;  // of all levels before this one: each kitchen knows its own
};
