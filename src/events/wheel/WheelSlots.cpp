/*
 * Finds the prize under the pointer and pays it in two steps: Promise stores the slot's name, and
 * a later PayPromised looks that name up in kWheelSlots and fills the purse.
 */
#include "events/wheel/WheelSlots.h"

#include <algorithm>
#include <cmath>

#include "core/storage/Stored.h"
#include "core/wallet/Purse.h"
#include "numbers/Presents.h"
#include "numbers/WheelReader.h"

namespace {
Stored<std::string> promised{"WheelPrize", PreferenceKey::Travels};
constexpr int kSlice = 40;  // degrees

}  // namespace

int WheelSlot::Amount() const {
    const int amount = WheelReader::OnGetRewardItem(row);
    return good == &ModelReward::coin ? Presents::Coins(amount) : amount;
}

std::string WheelSlot::HowMuch() const {
    const std::string amount = std::to_string(Amount());
    return good == &ModelReward::coin ? amount : "x" + amount;
}

void WheelSlot::Promise() const { promised = std::string(name); }

const WheelSlot* WheelSlot::At(float degrees) {
    // Rounds to the nearest slice and wraps into 0 to 359, also for negative turns: 275 and -80
    // both give 280. No slot lies at 0, so 10 degrees give null.
    const int nearest = (static_cast<int>(std::lround(degrees / kSlice)) * kSlice % 360 + 360) % 360;
    const auto slot = std::ranges::find(kWheelSlots, nearest, &WheelSlot::angle);
    return slot == kWheelSlots.end() ? nullptr : &*slot;
}

const WheelSlot* WheelSlot::PayPromised() {
    if (!promised.IsThere()) return nullptr;
    const auto slot = std::ranges::find(kWheelSlots, promised.Get(), &WheelSlot::name);
    // Forgotten before it is paid, so a second call can't pay it again. A name that no slot has is
    // dropped too.
    promised.Forget();
    if (slot == kWheelSlots.end()) return nullptr;
    ModelReward prize;
    prize[slot->good] = slot->Amount();
    Purse::Give(prize, Why::Wheel);
    return &*slot;
}
