#include "numbers/EconomyReader.h"

#include <fmt/format.h>

#include <array>
#include <string_view>
#include <vector>

#include "core/state/GameSetting.h"
#include "core/storage/GameDatabase.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/SupportEndless.h"
#include "core/wallet/TimerHeart.h"
#include "numbers/DataManager.h"

namespace {
constexpr GameSettingRecord& Game = GameSetting;
using Fields = std::vector<Field>;

Fields PricesOf(PriceLadder& ladder) {
    Fields prices;
    for (int& price : ladder.prices) prices.emplace_back(&price);
    return prices;
}
Fields All(std::array<int, 9>& numbers) {
    Fields all;
    for (int& number : numbers) all.emplace_back(&number);
    return all;
}
Fields AmountsIn(ModelReward& reward) {
    return {&reward.coin,       &reward.whisk,    &reward.boostIce, &reward.boostCake,
            &reward.boostServe, &reward.boostPan, &reward.boostX2,  &reward.boostTime};
}
Fields ChancesIn(ModelReward& reward) {
    return {&reward.coinPercent,       &reward.whiskPercent,    &reward.boostIcePercent, &reward.boostCakePercent,
            &reward.boostServePercent, &reward.boostPanPercent, &reward.boostX2Percent,  &reward.boostTimePercent};
}
Fields WeekendIn(ModelReward& reward) {
    return {&reward.coin,    &reward.whisk,     &reward.boostCake,    &reward.boostPan,
            &reward.boostX2, &reward.boostTime, &reward.infiniteHeart};
}
Fields ContentOf(StoreReward& pack) {
    return {&pack.gems,     &pack.doubleCoin, &pack.noBurn,    &pack.fastCook,
            &pack.lollipop, &pack.timeStop,   &pack.serveFast, &pack.tickets};
}

// Side by side in a row of a table, from a column on.
struct Shelf {
    std::string_view table;
    int row;
    int column;
    Fields fields;
};

void Read(const Shelf& shelf) {
    const std::string_view key = shelf.table == "IAPBundles" ? "type" : "Level";
    const auto row = ConnectDB().Find(fmt::format("SELECT * FROM {} WHERE {} = ?", shelf.table, key), shelf.row);
    if (row) Fill(shelf.fields, *row, shelf.column);
}

ModelReward& starterPack = DataManager::rewardBuyStarterPack;

const Shelf kBurning = {"TimeBurnItem", 1, 1, {&GameConstan.TimeBurnItemBurger, &GameConstan.TimeBurnItem}};

const Shelf kVideos = {"SingleParams", 1, 4, {&Game.timeDelayWatchAds, &Game.NumberWatchAds}};
const Shelf kComboTime = {"SingleParams", 1, 2, {&Game.timeCoutCombo}};
const Shelf kComboCoins = {"SingleParams", 1, 6, {&Game.rewardCombo3, &Game.rewardCombo4, &Game.rewardCombo5}};

// clang-format off
const Shelf kShelves[] = {
    {"SingleParams", 1, 10, {&Game.gemSkipGame}},
    {"SingleParams", 1, 13, {&Game.TurnOnSnow}},
    {"SingleParams", 1, 17, {&GameConstan.exchangeRate}},
    {"GameConstant", 1, 3, {&SupportEndless::PriceUnlock, &SupportEndless::PriceCoinUnlock}},

    // Help and boosters, for gems.
    {"PriceNMT", 1, 6, PricesOf(Game.priceBuyNMC)},
    {"PriceNMT", 1, 11, PricesOf(Game.priceBuyNSC)},
    {"PriceBoost", 1, 1, {&Game.PriceBoostIce, &Game.PriceBoostCake, &Game.PriceBoostServer}},
    {"PriceBoost", 1, 7, {&SupportEndless::priceBuyX1}},
    {"PriceBoost", 2, 1, {&Game.PriceBoostIceX3, &Game.PriceBoostCakeX3, &Game.PriceBoostServerX3,
                          &Game.priceBoostNoBurnX3, &Game.priceBoostFastCookX3, &Game.priceBoostDoubleCoinX3,
                          &SupportEndless::priceBuyX3}},

    // What the store's packs hold, and what they cost.
    {"IAP", 1, 1, {&Game.iapGem1, &Game.iapGem2, &Game.iapGem3,
                   &Game.iapGemPackGem1, &Game.iapGemPackGem2, &Game.iapGemPackGem3,
                   &Game.iapCoinStarterPack, &Game.iapGemStarterPack}},
    {"IAP", 1, 7, {&starterPack.coin, &starterPack.whisk, &starterPack.boostIce, &starterPack.boostCake,
                   &starterPack.boostServe, &starterPack.infiniteHeart, &Game.totalCoinPantryLevel1}},
    {"IAP", 1, 16, {&Game.totalCoinPantryLevel2}},
    {"IAP", 2, 1, {&Game.moneyPack1, &Game.moneyPack2, &Game.moneyPack3, &Game.moneyPantry}},
    {"IAP", 2, 7, {&Game.moneyPack4}},
    {"IAP", 2, 9, {&Game.moneyPack5}},
    {"IAP", 2, 11, {&Game.moneyPack6}},
    {"IAP", 2, 13, {&Game.moneyStarterPack, &Game.moneyStarterPackSale}},
    {"IAPBundles", 1, 1, ContentOf(Game.rewardIAPBundles[0])},
    {"IAPBundles", 2, 1, ContentOf(Game.rewardIAPBundles[1])},
    {"IAPBundles", 3, 1, ContentOf(Game.rewardIAPBundles[2])},
    {"IAPBundles", 4, 1, ContentOf(Game.rewardIAPBundles[3])},
    {"IAPBundles", 5, 1, ContentOf(Game.rewardIAPVip[0])},
    {"IAPBundles", 6, 1, ContentOf(Game.rewardIAPVip[1])},
    {"IAPBundles", 7, 1, ContentOf(Game.rewardIAPVip[2])},
    {"IAPBundles", 8, 1, ContentOf(Game.rewardIAPNormal)},

    // Presents.
    {"LuckyBoxNew", 1, 1, All(Game.rewardLuckyBox)},
    {"LuckyBoxNew", 2, 1, All(Game.percentRewardLuckyBox)},
    {"RewardFreeCoinGem", 1, 1, {&Game.rewardGemConnect, &Game.rewardGemLike, &Game.rewardGemFollowPinter,
                                 &Game.rewardGemFollowIntar, &Game.rewardCoinInvite, &Game.rewardCoinLike,
                                 &Game.rewardCoinFollowPinter, &Game.rewardCoinFollowIntar}},
    {"DailyRewardIAP", 1, 1, AmountsIn(DataManager::rewardDailyRewardIAP)},
    {"DailyRewardIAP", 2, 1, ChancesIn(DataManager::rewardDailyRewardIAP)},
    {"DailyRewardIAP", 2, 9, {&Game.percentSaleBoost}},
    {"DailyTaskReward", 1, 2, AmountsIn(DataManager::reward7DaysDailyGoal)},
    {"DailyTaskReward", 2, 2, ChancesIn(DataManager::reward7DaysDailyGoal)},
    {"DailyTaskReward", 3, 2, AmountsIn(DataManager::rewardHardTypeDailyGoal)},
    {"DailyTaskReward", 4, 2, ChancesIn(DataManager::rewardHardTypeDailyGoal)},
    {"QuestWeekend", 1, 1, WeekendIn(DataManager::reward6LevelsQuestWeekend)},
    {"QuestWeekend", 2, 1, WeekendIn(DataManager::reward12LevelsQuestWeekend)},
};
// clang-format on
}  // namespace

void EconomyReader::LoadAll() {
    for (const Shelf& shelf : kShelves) Read(shelf);
    LoadValueParFromDB();
    LoadTimeBurn();
    if (const auto single = ConnectDB().Find("SELECT * FROM SingleParams WHERE Level = ?", 1))
        TimerHeart::timeCoutHeart = single->Real(3, 30) * 60;
    if (const auto entries = ConnectDB().Find("SELECT * FROM GameConstant WHERE Level = ?", 1))
        Game.isShowSubcription = entries->Text(5) == "YES";
}

void EconomyReader::LoadTimeBurn() { Read(kBurning); }
void EconomyReader::LoadTimesAds() { Read(kVideos); }

void EconomyReader::LoadValueParFromDB() {
    Read(kComboTime);
    Read(kComboCoins);
    LoadTimesAds();
}
