/*
 * Copies numbers from rows of the game database into the live settings, through the writable
 * reference Game. Tables of shelves say which column goes to which number, and kRewards names the
 * rewards that take a whole row. LoadAll walks both tables, then handles the values that need a
 * conversion or a target of their own. The two smaller loaders read only their own shelves, and
 * LoadAll reaches those through LoadValueParFromDB.
 */
#include "numbers/EconomyReader.h"

#include <array>
#include <optional>
#include <string_view>
#include <vector>

#include "core/rules/LuckyPrize.h"
#include "core/state/Pen.h"
#include "core/storage/GameDatabase.h"

// Nested in EconomyReader and complete only from here on. The code below gets its write access to
// the numbers through this one reference.
struct EconomyReader::Hand {
    static constexpr Economy& economy = PenCase<Economy>::pen;
};

namespace {
// A reference and no copy: the addresses that the tables below take must lead into the settings
// themselves.
constexpr Economy& Game = EconomyReader::Hand::economy;
using Fields = std::vector<Field>;
using enum LuckyPrize::Kind;

// Pairs columns with prices by position: columns[0] fills prices[0], and columns[4] fills
// prices[4]. The order of the names in the call therefore decides which step of the ladder gets
// which price. The fields point into the ladder that is passed in, so it has to outlive them.
Fields PricesOf(PriceLadder& ladder, const std::array<const char*, 5>& columns) {
    Fields prices;
    for (std::size_t i = 0; i < columns.size(); ++i) prices.push_back({columns[i], &ladder.prices[i]});
    return prices;
}
// A row of a table, and which of the game's numbers it holds.
struct Shelf {
    // The name also decides in Find which column the row number is compared with.
    std::string_view table;
    // A value of the key column, not a position in the table.
    int row;
    // One row may serve several shelves: row 1 of IAP fills three of them, each with other
    // columns.
    Fields fields;
};

// IAPBundles has its row numbers in the column Type, and the other tables read here have them in
// Level. A new table with another key column needs a case here.
std::optional<Row> Find(std::string_view table, int row) {
    return FindRow(table, table == "IAPBundles" ? "Type" : "Level", row);
}

// If the row is absent, the whole shelf is skipped and its numbers stay as they are.
void Read(const Shelf& shelf) {
    if (const auto row = Find(shelf.table, shelf.row)) Fill(shelf.fields, *row);
}

// Short names for the table below. They have to be references, or the shelves would fill copies
// that nobody reads.
ModelReward& starterPack = Game.rewardBuyStarterPack;
std::array<int, 9>& luckyBox = Game.rewardLuckyBox;
std::array<int, 9>& luckyChance = Game.percentRewardLuckyBox;

// Kept out of kShelves, because LoadTimesAds reads it alone.
const Shelf kVideos = {
    "SingleParams", 1, {{"VideoWait", &Game.timeDelayWatchAds}, {"VideoLimit", &Game.NumberWatchAds}}};
// Also apart from kShelves: LoadValueParFromDB reads it together with the videos, without touching
// the other prices.
const Shelf kCombos = {"SingleParams",
                       1,
                       {{"ComboSeconds", &Game.timeCoutCombo},
                        {"Combo3", &Game.rewardCombo3},
                        {"Combo4", &Game.rewardCombo4},
                        {"Combo5", &Game.rewardCombo5}}};

// clang-format off
const Shelf kShelves[] = {
    {"SingleParams", 1, {{"SkipGems", &Game.gemSkipGame}, {"Snow", &Game.TurnOnSnow},
                         {"ExchangeRate", &Game.exchangeRate}}},
    {"TimeBurnItem", 1, {{"Burger", &Game.TimeBurnItemBurger}, {"Others", &Game.TimeBurnItem}}},
    {"GameConstant", 1, {{"EndlessGems", &Game.PriceUnlock},
                         {"EndlessCoins", &Game.PriceCoinUnlock},
                         {"MovedCoins", &Game.rewardRestaurantsMoved.coin},
                         {"MovedGems", &Game.rewardRestaurantsMoved.whisk}}},

    // The gems that help and boosters cost.
    {"PriceNMT", 1, PricesOf(Game.priceBuyNMC, {"Continue1", "Continue2", "Continue3", "Continue4", "Continue5"})},
    {"PriceNMT", 1, PricesOf(Game.priceBuyNSC, {"SecondChance1", "SecondChance2", "SecondChance3", "SecondChance4",
                                                "SecondChance5"})},
    {"PriceBoost", 1, {{"Ticket", &Game.priceBuyX1}, {"Heart", &Game.priceHeart}}},
    {"PriceBoost", 2, {{"Ticket", &Game.priceBuyX3}, {"Heart", &Game.priceAllHearts}}},

    // What the store's packs hold, and what they cost.
    {"IAP", 1, {{"Gems1", &Game.iapGem1}, {"Gems2", &Game.iapGem2}, {"Gems3", &Game.iapGem3},
                {"Gems4", &Game.iapGemPackGem1}, {"Gems5", &Game.iapGemPackGem2}, {"Gems6", &Game.iapGemPackGem3},
                {"Price1", &Game.moneyPack1}, {"Price2", &Game.moneyPack2}, {"Price3", &Game.moneyPack3},
                {"Price4", &Game.moneyPack4}, {"Price5", &Game.moneyPack5}, {"Price6", &Game.moneyPack6}}},
    {"IAP", 1, {{"StarterCoins", &starterPack.coin}, {"StarterGems", &starterPack.whisk},
                {"StarterHappyHours", &starterPack.boosters[Booster::HappyHour]}, {"StarterLollipops", &starterPack.boosters[Booster::Lollipop]},
                {"StarterGroceries", &starterPack.boosters[Booster::Groceries]}, {"StarterHeartSeconds", &starterPack.infiniteHeart},
                {"StarterPrice", &Game.moneyStarterPack}, {"StarterSalePrice", &Game.moneyStarterPackSale}}},
    {"IAP", 1, {{"BigJarCoins", &Game.totalCoinPantryLevel2}, {"JarPrice", &Game.moneyPantry}}},

    // Presents.
    {"LuckyBoxNew", 1, {{"FewGems", &luckyBox[FewGems]}, {"FewGemsChance", &luckyChance[FewGems]},
                        {"ManyGems", &luckyBox[ManyGems]}, {"ManyGemsChance", &luckyChance[ManyGems]},
                        {"Coins", &luckyBox[Coins]}, {"CoinsChance", &luckyChance[Coins]},
                        {"Booster", &luckyBox[ForEvening]}, {"BoosterChance", &luckyChance[ForEvening]},
                        {"Lollipops", &luckyBox[Lollipops]}, {"LollipopsChance", &luckyChance[Lollipops]},
                        {"HappyHours", &luckyBox[HappyHours]}, {"HappyHoursChance", &luckyChance[HappyHours]},
                        {"Groceries", &luckyBox[Groceries]}, {"GroceriesChance", &luckyChance[Groceries]}}},
    {"DailyRewardIAP", 2, {{"SalePercent", &Game.percentSaleBoost}}},
};

// Whole rewards.
const struct {
    std::string_view table;
    int row;
    // Where a reward has an upTo, that part comes from a row of its own: in DailyRewardIAP row 1
    // fills the reward and row 2 its upTo. The same row 2 also gives the sale percentage, through
    // kShelves.
    ModelReward& reward;
} kRewards[] = {
    {"IAPBundles", 1, Game.rewardIAPBundles[0]},
    {"IAPBundles", 2, Game.rewardIAPBundles[1]},
    {"IAPBundles", 3, Game.rewardIAPBundles[2]},
    {"IAPBundles", 4, Game.rewardIAPBundles[3]},
    {"IAPBundles", 5, Game.rewardIAPVip[0]},
    {"IAPBundles", 6, Game.rewardIAPVip[1]},
    {"IAPBundles", 7, Game.rewardIAPVip[2]},
    {"IAPBundles", 8, Game.rewardIAPNormal},
    {"DailyRewardIAP", 1, Game.rewardDailyRewardIAP},
    {"DailyRewardIAP", 2, Game.rewardDailyRewardIAP.upTo},
    {"DailyTaskReward", 1, Game.reward7DaysDailyGoal},
    {"DailyTaskReward", 2, Game.reward7DaysDailyGoal.upTo},
    {"DailyTaskReward", 3, Game.rewardHardTypeDailyGoal},
    {"DailyTaskReward", 4, Game.rewardHardTypeDailyGoal.upTo},
    {"QuestWeekend", 1, Game.reward6LevelsQuestWeekend},
    {"QuestWeekend", 2, Game.reward12LevelsQuestWeekend},
};
// clang-format on
}  // namespace

void EconomyReader::LoadAll() {
    for (const Shelf& shelf : kShelves) Read(shelf);
    for (const auto& [table, number, reward] : kRewards)
        if (const auto row = Find(table, number)) Fill(reward, *row);
    // Row 1 was used before for the prices of a ticket and a heart. Here the same row fills
    // PriceBoost as a whole, and row 2 does so for PriceBoostX3.
    if (const auto one = Find("PriceBoost", 1)) Fill(Game.PriceBoost, *one);
    if (const auto three = Find("PriceBoost", 2)) Fill(Game.PriceBoostX3, *three);
    LoadValueParFromDB();
    // The column is multiplied by 60 on its way in, so 30 there becomes 1800 in timeCoutHeart.
    if (const auto single = Find("SingleParams", 1)) Game.timeCoutHeart = single->Real("HeartMinutes", 30) * 60;
    // Only the exact text YES turns the flag on. Another text turns it off, while an absent row
    // leaves it as it was.
    if (const auto entries = Find("GameConstant", 1)) Game.isShowSubcription = entries->Text("VipEntry") == "YES";
}

void EconomyReader::LoadTimesAds() { Read(kVideos); }

void EconomyReader::LoadValueParFromDB() {
    Read(kCombos);
    LoadTimesAds();
}
