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

namespace {
constexpr int kLastLevel = Restaurants.back().lastLevel;
}  // namespace

std::string GameUtils::FormatTextInfiniteHeart(int numberSeconds, const Units& units) {
    std::string text;
    const auto add = [&text](int number, std::string_view unit) {
        if (number == 0) return;
        if (!text.empty() && unit.find(' ') != std::string_view::npos) text += ' ';
        std::string words(unit);
        if (const std::size_t gap = words.find("{0}"); gap != std::string::npos)
            words.replace(gap, 3, std::to_string(number));
        text += words;
    };
    add(numberSeconds / 3600, units[0]);
    add(numberSeconds / 60 % 60, units[1]);
    add(numberSeconds % 60, units[2]);
    return text;
}

int GameUtils::CalculateGridConstantRow(int totalGift, int splitNum) { return (totalGift + splitNum - 1) / splitNum; }

ModelReward GameUtils::GetModelRewardByGift(const GiftData& giftData) {
    ModelReward reward{
        .coin = giftData.coin.value_or(0),
        .whisk = giftData.gem.value_or(0),
        .infiniteHeart = giftData.infinite_heart.value_or(0),
        .tickets = giftData.ticket.value_or(0),
        .stars = giftData.set_stars.value_or(0),
        .level = giftData.set_levels.value_or(0),
        .tie = giftData.set_tier.value_or(0),
    };
    for (const BoosterRow& row : Boosters) reward.boosters[row.id] = giftData.boosters[row.id].value_or(0);
    return reward;
}

bool GameUtils::IsEndlessOpen(const Restaurant& restaurant) {
    const bool isPassed = GameConstan::GetLevelOpen() > restaurant.lastLevel;
    if (restaurant.id != GameSupport::BURGER) return isPassed;

    // The first restaurant asks for two second stars, too, unless the next one is open already.
    if (GameConstan::GetLevelUnlock() > restaurant.lastLevel) return true;
    if (GameConstan::Knows(Feature::NightShift)) return true;
    constexpr int kFirstStars = Restaurants.front().lastLevel;
    return isPassed && LevelStars::Of(restaurant) >= kFirstStars + 2;
}

void GameUtils::ForceSetGiftData(const GiftData& giftData) {
    const auto set = [](Good good, std::optional<int> number) {
        if (number.value_or(-1) >= 0) Purse::Set(good, *number);
    };
    set(&ModelReward::coin, giftData.coin);
    set(&ModelReward::whisk, giftData.gem);
    set(&ModelReward::tickets, giftData.ticket);
    set(&ModelReward::stars, giftData.set_stars);
    for (const BoosterRow& row : Boosters) set(row.id, giftData.boosters[row.id]);
    if (const int seconds = giftData.infinite_heart.value_or(-1); seconds >= 0) EndlessHearts::OnSetSeconds(seconds);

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

    if (SkipWayToSecondRestaurant()) GameConstan::Learn(Feature::NextStreet);
    const auto isBetter = [](std::string_view key) {
        return std::ranges::find(ItemsOf::Burger, key, &KitchenItem::key)->Bought() > 1;
    };
    if (isBetter("Pan1")) GameConstan::Learn(Feature::Pans);
    if (isBetter("Disk1")) GameConstan::Learn(Feature::Upgrades);
    if (IsEndlessOpen(Restaurants.front())) GameConstan::Learn(Feature::NightShift);
}

bool GameUtils::SkipWayToSecondRestaurant() {
    if (GameConstan::GetLevelUnlock() <= Restaurants.front().lastLevel) return false;
    for (const Feature one : {Feature::MoreStars, Feature::MissingStar, Feature::NextRestaurant})
        GameConstan::Learn(one);
    return true;
}
