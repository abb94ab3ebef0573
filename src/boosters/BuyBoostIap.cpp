#include "boosters/BuyBoostIap.h"

#include <fmt/format.h>

#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "store/BoosterPacks.h"
#include "ui/localisation/LocalizationText.h"

void BoosterOffer::OnEnable() {
    object.ToFront();
    Popup::OnEnable();
    SetLayOut();
}

void BoosterOffer::SetLayOut() {
    const BoosterPack* pack = BoosterPack::Of(Kind());
    if (!pack) return;
    txtTitle->Show(LocalizationText::GetText(pack->title));
    txtContent->Show(fmt::format(fmt::runtime(LocalizationText::GetText(pack->content)), GameSetting.timeStopBoost));
    txtPrice->Show(Price(*pack));
    icon->Show(pack->icon);
}

void BoosterOffer::ClickBuy() {
    const BoosterPack* pack = BoosterPack::Of(Kind());
    if (IsClosing() || !pack || Price(*pack) <= 0 || !Sell(*pack)) return;
    Close();
    PlaySoundOf(&SoundManager::Sound_cash);
}

bool BoosterOffer::Sell(const BoosterPack& pack) {
    if (!PayGems(Price(pack))) return false;
    pack.Give();
    return true;
}

KindBoost BuyBoostIap::Kind() const {
    switch (GameSetting.chooseBoost) {
        case 1: return KindBoost::Boost1;
        case 2: return KindBoost::Boost2;
        case 3: return KindBoost::Boost3;
        default: return KindBoost::None;
    }
}

int BuyBoostIap::Price(const BoosterPack& pack) const { return pack.Price(); }

bool BuyBoostIap::Sell(const BoosterPack& pack) { return pack.Sell(pack.Price(), location); }

bool BuyBoost::Sell(const BoosterPack& pack) { return pack.stock() > 0 || BoosterOffer::Sell(pack); }
