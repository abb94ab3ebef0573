#include "store/BoosterPacks.h"

#include <algorithm>

#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/GameUtils.h"
#include "core/wallet/Purse.h"
#include "engine/store/Preferences.h"

namespace {
using Stock = struct GameConstan;
using enum KindBoost;

// clang-format off
constexpr BoosterPack kPacks[] = {
    {Boost1,         &Economy::priceBoostNoBurnX3,     Stock::GetNumberNotFire,        Stock::AddNumberNotFire,        "TutorialLevel12",        "TutorialLevel12",        12, "ui_31", "ui_32", "interface/icons/no-burn",      BOOST_TYPE::TEFLON},
    {Boost2,         &Economy::priceBoostDoubleCoinX3, Stock::GetNumberDoubleCoin,     Stock::AddNumberDoubleCoin,     "TutorialLevel6",         "TutorialLevel6",          6, "ui_29", "ui_30", "interface/icons/double-coins", BOOST_TYPE::MONEY_MAKER},
    {Boost3,         &Economy::priceBoostFastCookX3,   Stock::GetNumberFastCook,       Stock::AddNumberFastCook,       "TutorialLevel19",        "TutorialLevel19",        19, "ui_35", "ui_36", "interface/icons/fast-cooking", BOOST_TYPE::FLASH_FRY},
    {BoostIce,       &Economy::PriceBoostIceX3,        Stock::GetNumberBoostStopTime,  Stock::AddNumberBoostStopTime,  "TutorialBoostHappyHour", "TutorialBoostHappyHour", 10, "ui_33", "ui_34", "interface/icons/happy-hour",   BOOST_TYPE::HAPPY_HOUR},
    {BoostCake,      &Economy::PriceBoostCakeX3,       Stock::GetNumberCupcake,        Stock::AddNumberCupcake,        "TutorialLevel8",         "TutorialUseCake",         8, "ui_37", "ui_38", "interface/icons/lollipop",     BOOST_TYPE::LOLLIPOP},
    {BoostServeFast, &Economy::PriceBoostServerX3,     Stock::GetNumberBoostServeFast, Stock::AddNumberBoostServeFast, "TutorialBoostGroceries", "TutorialBoostGroceries", 15, "ui_39", "ui_40", "interface/icons/groceries",    BOOST_TYPE::GROSERY},
};
// clang-format on
}  // namespace

std::span<const BoosterPack> BoosterPack::All() { return kPacks; }

const BoosterPack* BoosterPack::Of(KindBoost kind) {
    const BoosterPack* found = std::ranges::find(kPacks, kind, &BoosterPack::kind);
    return found == std::end(kPacks) ? nullptr : found;
}

int BoosterPack::Price() const { return GameSetting.*price; }

bool BoosterPack::IsUnlocked() const { return Preferences::HasKey(unlockKey); }

void BoosterPack::Give(int units) const {
    add(units);
    restocked(kind);
}

bool BoosterPack::Sell(int gems, BUY_LOCATION where, int units) const {
    if (gems <= 0 || !Purse::Pay(gems, EVENT_NAME::BUY_BOOST, GameUtils::GetBoosterNameByType(kind), where))
        return false;
    Give(units);
    return true;
}
