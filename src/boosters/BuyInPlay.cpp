/*
 * Everything here follows from one quantity, which returns to one at each opening. Both buttons go
 * through Choose, which turns down anything below one and redraws the popup. The price and the
 * sale read the same quantity, so what is shown and what is sold agree.
 */
#include "boosters/BuyInPlay.h"

#include "boosters/ScaleButton.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/state/Pause.h"
#include "level/LevelNews.h"
#include "store/BoosterPacks.h"

void BuyInPlay::OnCreate() {
    BoosterOffer::OnCreate();
    object.Add<Pause>(Pause::Time);
    // If this popup stayed open when a night ends, the game would stand still behind the result.
    LevelNews::Ending.Listen(*this, [this] { object.Hide(); });
}

void BuyInPlay::OnEnable() {
    quantity = 1;
    BoosterOffer::OnEnable();
    ShowQuantity();
}

void BuyInPlay::Choose(int number) {
    if (IsClosing()) return;
    SoundManager::SoundButtonClick();
    if (number < 1) return;
    quantity = number;
    SetLayOut();
    ShowQuantity();
    ScaleButton(icon->object);
}

void BuyInPlay::ShowQuantity() {
    txtQuantity->Show("×" + std::to_string(quantity));
    btnSubtract->alpha = quantity > 1 ? 1 : 0.45f;
}

// With a piece at 20 gems, for example, three cost 60.
int BuyInPlay::Price() const { return quantity * GameSetting.PriceBoost[booster]; }

bool BuyInPlay::Sell(int gems) { return BoosterPack::Sell(booster, gems, BUY_LOCATION::GAME_PLAY, quantity); }
