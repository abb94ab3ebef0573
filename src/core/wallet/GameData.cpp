/*
 * Hands out a reward part by part: each amount above zero goes to the call that adds its kind, and
 * zero or less is passed over. Only coins and gems, here called whisk, take the refresh flag
 * along.
 */
#include "core/wallet/GameData.h"

#include "core/wallet/GameConstan.h"
#include "core/wallet/SupportEndless.h"
#include "core/wallet/TimerHeart.h"

void GameData::OnRewardByModelReward(const ModelReward& modelReward, bool refresh) {
    if (modelReward.coin > 0) GameConstan::AddCoin(modelReward.coin, refresh);
    if (modelReward.whisk > 0) GameConstan::AddGem(modelReward.whisk, refresh);
    if (modelReward.tickets > 0) SupportEndless::AddTicketEndless(modelReward.tickets);
    for (const BoosterRow& row : Boosters)
        if (const int number = modelReward.boosters[row.id]; number > 0) GameConstan::AddBooster(row.id, number);
    if (modelReward.hearts > 0) GameConstan::AddHeart(modelReward.hearts);
    if (const int seconds = modelReward.infiniteHeart; seconds > 0) TimerHeart::OnAddSeconds(seconds);
}
