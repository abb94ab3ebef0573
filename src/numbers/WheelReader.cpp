#include "numbers/WheelReader.h"

#include <algorithm>
#include <iterator>
#include <string>

#include "core/storage/GameDatabase.h"

namespace {
struct Prize {
    std::string_view item;
    WheelReader::prizes slot;
};

constexpr Prize kPrizes[] = {
    {"Coins", WheelReader::kCoins},   {"Gems", WheelReader::kGems},         {"TryAgain", WheelReader::kTryAgain},
    {"Teflon", WheelReader::kTeflon}, {"EcoBooster", WheelReader::kEco},    {"InstantCook", WheelReader::kInstant},
    {"Heart", WheelReader::kHeart},   {"FreeSpin", WheelReader::kFreeSpin}, {"Get1Gem", WheelReader::kFreeSpin},
};

std::optional<Row> Find(std::string_view item) {
    return ConnectDB().Find("SELECT * FROM SpinWheel WHERE Item = ?", std::string(item));
}
}  // namespace

int WheelReader::OnGetPriceSpin(int spinTime) {
    const bool isPriced = spinTime >= 1 && spinTime <= static_cast<int>(std::size(kPrizes));
    const std::optional<Row> item = Find(kPrizes[isPriced ? spinTime - 1 : 0].item);
    return item ? item->Int("PriceGem") : 0;
}

int WheelReader::OnGetRewardItem(std::string_view itemType) {
    const std::optional<Row> item = Find(itemType);
    const Prize* prize = std::ranges::find(kPrizes, itemType, &Prize::item);
    if (prize != std::end(kPrizes)) percent[prize->slot] = item ? item->Int(4) : 0;
    return item ? item->Int(2) : 0;
}
