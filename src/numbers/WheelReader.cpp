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

int Cell(std::string_view item, const char* column) {
    const std::optional<Row> row = ConnectDB().Find("SELECT * FROM SpinWheel WHERE Item = ?", std::string(item));
    return row ? row->Int(column) : 0;
}
}  // namespace

std::string_view WheelReader::onGetColumn(int timesSpin) {
    const bool isPriced = timesSpin >= 1 && timesSpin <= static_cast<int>(std::size(kPrizes));
    return kPrizes[isPriced ? timesSpin - 1 : 0].item;
}

int WheelReader::OnGetPriceSpin(int spinTime) { return Cell(onGetColumn(spinTime), "PriceGem"); }
int WheelReader::OnGetProbability(std::string_view itemType) { return Cell(itemType, "Weight"); }

int WheelReader::OnGetRewardItem(std::string_view itemType) {
    const Prize* prize = std::ranges::find(kPrizes, itemType, &Prize::item);
    if (prize != std::end(kPrizes)) percent[prize->slot] = OnGetProbability(itemType);
    return Cell(itemType, "Amount");
}
