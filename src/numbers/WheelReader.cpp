/*
 * Looks up the wheel's items in the SpinWheel table; a price takes one step more, from the number
 * of the spin to the item whose row holds it.
 */
#include "numbers/WheelReader.h"

#include <iterator>
#include <string>

#include "core/storage/GameDatabase.h"

namespace {
// The first spin's price stands beside the coins, the second one's beside the gems, and so on.
constexpr std::string_view kPriced[] = {"Coins",       "Gems",  "TryAgain", "Teflon", "EcoBooster",
                                        "InstantCook", "Heart", "FreeSpin", "Get1Gem"};

int Cell(std::string_view item, const char* column) {
    const std::optional<Row> row = FindRow("SpinWheel", "Item", std::string(item));
    return row ? row->Int(column) : 0;
}
}  // namespace

std::string_view WheelReader::onGetColumn(int timesSpin) {
    // Spins count from 1 and the array from 0, so spin 3 reads index 2, "TryAgain". Numbers
    // outside 1 to 9 get the first price.
    const bool isPriced = timesSpin >= 1 && timesSpin <= static_cast<int>(std::size(kPriced));
    return kPriced[isPriced ? timesSpin - 1 : 0];
}

int WheelReader::OnGetPriceSpin(int spinTime) { return Cell(onGetColumn(spinTime), "PriceGem"); }
int WheelReader::OnGetRewardItem(std::string_view itemType) { return Cell(itemType, "Amount"); }
int WheelReader::OnGetProbability(std::string_view itemType) { return Cell(itemType, "Weight"); }
