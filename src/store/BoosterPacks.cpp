#include "store/BoosterPacks.h"

#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/Purse.h"

int BoosterPack::Price(Booster booster) { return GameSetting.PriceBoostX3[booster]; }

void BoosterPack::Give(Booster booster, int units) {
    GameConstan::AddBooster(booster, units);
    restocked(booster);
}

bool BoosterPack::Sell(Booster booster, int gems, BUY_LOCATION where, int units) {
    if (gems <= 0 || !Purse::Pay(gems, EVENT_NAME::BUY_BOOST, About(booster).gemBook, where)) return false;
    Give(booster, units);
    return true;
}
