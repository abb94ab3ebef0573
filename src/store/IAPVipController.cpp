#include "store/IAPVipController.h"

#include <algorithm>

#include "core/state/GameSetting.h"
#include "core/storage/DataSyncUtils.h"
#include "core/storage/PreferenceKeys.h"
#include "core/storage/TimeUtils.h"
#include "engine/store/Preferences.h"
#include "online/Purchases.h"
#include "store/IAPControler.h"
#include "store/IAPInfo.h"
#include "store/PurchaseShow.h"
#include "ui/localisation/LocalizationText.h"

namespace {
int Day() { return GameSetting.isTester ? 60 : 24 * 60 * 60; }
}  // namespace

std::string Membership::DayKey() const { return "DayBuyVip" + std::to_string(product.number + 1); }

int Membership::SecondsRun() const {
    const DateTime began = TimeUtils::OnGetDateTimeByKey(Preferences::GetString(DayKey()));
    return static_cast<int>(std::max(WallClock::Now() - began, 0.0));
}

// Under the product's name stands the last day whose gift was taken.
void Membership::Begin() const {
    DataSyncUtils::SetString(DayKey(), WallClock::Now().Text());
    DataSyncUtils::SetInt(product.id, 0);
}

bool Membership::IsRunning() const {
    return Purchases::service && Preferences::HasKey(DayKey()) && Purchases::service->Owns(product.id);
}

bool Membership::IsGiftDue() const { return IsRunning() && SecondsRun() / Day() > PreferenceKeys::Number(product.id); }

bool Membership::IsAnyGiftDue() {
    return std::ranges::any_of(Product::All(), [](const Product& one) {
        return one.kind == Product::Membership && Membership{one}.IsGiftDue();
    });
}

int Membership::SecondsToNextGift() const { return Day() - SecondsRun() % Day(); }

void Membership::Claim() const {
    if (!IsGiftDue()) return;
    DataSyncUtils::SetInt(product.id, SecondsRun() / Day());
    IAPControler::addCoinGem(product.goods);
    PurchaseShow::Play(0, product.goods.whisk);
}

void IAPVipController::OnEnable() {
    Popup::OnEnable();
    InitData();
    Every(0.5f, 0.5f, &IAPVipController::InitData, Clock::Real);
}

void IAPVipController::InitData() {
    for (int number = 0; const Card& card : cards) {
        const Membership club{Product::Of(Product::Membership, number++)};
        const bool waits = club.IsRunning() && !club.IsGiftDue();
        card.button->Show(waits ? "interface/parts/button-small-off" : "interface/parts/button-small");
        if (waits) card.txtButton->Show(TimeUtils::GetTimeString("%hh:%mm:%ss", club.SecondsToNextGift()));
        else if (club.IsRunning()) card.txtButton->Show(LocalizationText::GetText("789"));
        else ShowPrice(*card.txtButton, club.product);
    }
}

void IAPVipController::ClickButton(int number) {
    if (IsClosing()) return;
    const Membership club{Product::Of(Product::Membership, number)};
    if (club.IsRunning()) club.Claim();
    else IAPControler::Order(club.product);
    InitData();
}
