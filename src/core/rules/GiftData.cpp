/*
 * Turns a mail's optional values into a plain reward, in which a missing value and a 0 can no
 * longer be told apart.
 */
#include "core/rules/GiftData.h"

ModelReward GiftData::GetModelRewardByGift() const {
    ModelReward reward{
        .coin = coin.value_or(0),
        .whisk = gem.value_or(0),
        .infiniteHeart = infinite_heart.value_or(0),
        .tickets = ticket.value_or(0),
        .stars = set_stars.value_or(0),
        .level = set_levels.value_or(0),
        .tie = set_tier.value_or(0),
    };
    for (const BoosterRow& row : Boosters) reward.boosters[row.id] = boosters[row.id].value_or(0);
    return reward;
}
