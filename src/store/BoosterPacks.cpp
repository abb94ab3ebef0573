#include "store/BoosterPacks.h"

#include "core/state/GameSetting.h"
#include "core/wallet/Purse.h"
#include "store/ItemBoostShop.h"

int BoosterPack::Price(Booster booster) {
    const auto price = static_cast<float>(GameSetting.PriceBoostX3[booster]);
    const float off = ItemBoostShop::OnCheckSalesItem(booster) ? static_cast<float>(GameSetting.percentSaleBoost) : 0;
    return static_cast<int>(price + price * (off / -100));
}

void BoosterPack::Give(Booster booster, int units, const Reason& why) {
    Purse::Give({.boosters = {{booster, units}}}, why);
    restocked(booster);
}

bool BoosterPack::Sell(Booster booster, int gems, BUY_LOCATION where, int units) {
    const Reason sale{.gems = EVENT_NAME::BUY_BOOST, .what = About(booster).gemBook, .where = where};
    if (gems <= 0 || !Purse::Pay({.whisk = gems}, sale)) return false;
    Give(booster, units, sale);
    return true;
}
