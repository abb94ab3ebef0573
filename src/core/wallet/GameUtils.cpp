/*
 * Overwrites the player's belongings and progress with given values instead of adding to them. A
 * gift sets the goods first, then moves the player to a level or only changes the stars of levels
 * already won. A move also marks the lessons on the way as learnt, judged by the level, the open
 * restaurants and what has been bought.
 */
#include "core/wallet/GameUtils.h"

#include <algorithm>
#include <optional>

#include "core/rules/KitchenItems.h"
#include "core/rules/Openings.h"
#include "core/rules/Restaurants.h"
#include "core/storage/PlayerProgress.h"
#include "core/wallet/EndlessHearts.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/LevelStars.h"
#include "core/wallet/Purse.h"
#include "core/wallet/SupportEndless.h"

namespace {
constexpr int kLastLevel = Restaurants.back().lastLevel;
}  // namespace

void GameUtils::ForceSetGiftData(const GiftData& giftData) {
    // A missing number becomes -1 and leaves the good as it is, while a 0 is set and takes all of
    // it away.
    const auto set = [](Good good, std::optional<int> number) {
        if (number.value_or(-1) >= 0) Purse::Set(good, *number);
    };
    set(&ModelReward::coin, giftData.coin);
    set(&ModelReward::whisk, giftData.gem);
    set(&ModelReward::tickets, giftData.ticket);
    set(&ModelReward::stars, giftData.set_stars);
    for (const BoosterRow& row : Boosters) set(row.id, giftData.boosters[row.id]);
    if (const int seconds = giftData.infinite_heart.value_or(-1); seconds >= 0) EndlessHearts::OnSetSeconds(seconds);

    // A level of 0 counts as none given. The tier then stands alone, and may be 0, which leaves
    // the won levels without stars.
    if (giftData.set_levels.value_or(0) > 0) {
        SetLevel(*giftData.set_levels, giftData.set_tier.value_or(0));
    } else if (giftData.set_tier.value_or(-1) >= 0) {
        SetTier(*giftData.set_tier);
    }
}

void GameUtils::SetLevel(int level, int tier) {
    const int before = GameConstan::GetLevelOpen();
    level = std::clamp(level, 1, kLastLevel + 1);
    GameConstan::SetLevelOpen(level);
    GameConstan::SetlevelUnlock(RestaurantOfLevel(level).lastLevel);
    PlayerProgress::isInTodaysOrder = true;

    // Only one of the two loops runs. From 10 to 13, levels 10, 11 and 12 get at least one star
    // each; from 13 back to 10, the same three are forgotten.
    for (int won = before; won < level; ++won) LevelStars::Set(won, std::max(tier, 1));
    for (int lost = level; lost < before; ++lost) LevelStars::Forget(lost);
    SetTutorialByLevel(level);
}

void GameUtils::SetTier(int tier) {
    const int next = GameConstan::GetLevelOpen();
    for (int won = 1; won < next; ++won) LevelStars::Set(won, tier);
}

void GameUtils::SetTutorialByLevel(int levelComplete) {
    for (const Opening& one : Opening::Lessons())
        if (levelComplete >= one.skippedFrom) GameConstan::Learn(one);
    lessonsAreSkipped(levelComplete);

    // Reads the last open level, so SetLevel must have stored it before it calls this.
    if (GameConstan::GetLevelUnlock() > Restaurants.front().lastLevel) {
        SkipWayToSecondRestaurant();
        GameConstan::Learn(Feature::NextStreet);
    }
    if (ItemCalled("Pan1").Bought() > 1) GameConstan::Learn(Feature::Pans);
    if (ItemCalled("Disk1").Bought() > 1) GameConstan::Learn(Feature::Upgrades);
    if (SupportEndless::GetLevelRestaurant(0)) GameConstan::Learn(Feature::NightShift);
}

void GameUtils::SkipWayToSecondRestaurant() {
    for (const Feature one : {Feature::MoreStars, Feature::MissingStar, Feature::NextRestaurant})
        GameConstan::Learn(one);
}
