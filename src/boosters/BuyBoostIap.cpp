#include "boosters/BuyBoostIap.h"

#include "core/screen/GameSupportUI.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "engine/time/Tween.h"
#include "store/BoosterPacks.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/PriceTag.h"

void BoosterOffer::OnEnable() {
    object.ToFront();
    Popup::OnEnable();
    SetLayOut();
}

void BoosterOffer::SetLayOut() {
    const BoosterPack* pack = BoosterPack::Of(Kind());
    if (!pack) return;
    txtTitle->Show(LocalizationText::GetText(pack->title));
    txtContent->Show(LocalizationText::Format(pack->content, GameSetting.timeStopBoost));
    txtPrice->Show(Price(*pack));
    PriceTag::Put(*txtPrice, Price(*pack));
    icon->Show(pack->icon);
}

void BoosterOffer::ClickBuy() {
    const BoosterPack* pack = BoosterPack::Of(Kind());
    if (IsClosing() || !pack || Price(*pack) <= 0 || !Sell(*pack)) return;
    Close();
    PlaySoundOf(&SoundManager::Sound_cash);
}

void BuyBoostIap::OnEnable() {
    BoosterOffer::OnEnable();
    FadeBehind(0);
}

void BuyBoostIap::FadeBehind(float alpha) {
    for (const Ref<Object>& part : behind) Tween::FadeAll(*part, alpha, GameSupportUI::timeClose).Real();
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
