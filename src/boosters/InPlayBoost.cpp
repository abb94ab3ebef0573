/*
 * A tap runs through ClickUsed, which leaves early when the level isn't in play, a tap came too
 * soon, or the stock is empty. Only after Help has succeeded does it take a booster from the purse
 * and announce the use.
 */
#include "boosters/InPlayBoost.h"

#include "ads/QuenorAnalyticsManager.h"
#include "boosters/ScaleButton.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/Purse.h"
#include "events/goals/CountDeeds.h"
#include "level/LevelState.h"
#include "ui/effects/Motions.h"

int InPlayBoost::Stock() const { return GameConstan::GetBooster(kind.id); }

void InPlayBoost::OnCreate() {
    Purse::isShown.Listen(*this, [this] {
        // The purse also reports other changes. Comparing with the number on show keeps the button
        // from bouncing then.
        if (txtNumber->Shown() == std::to_string(Stock())) return;
        Refresh();
        ScaleButton(object);
    });
}

void InPlayBoost::Refresh() {
    const int stock = Stock();
    txtNumber->Show(stock);
    btnNumber->Show(stock > 0);
    btnPlus->Show(stock < 1);
    object.Show(GameConstan::Has(kind.id));
}

void InPlayBoost::ClickUsed() {
    if (!LevelState::IsInPlay()) return;
    if (!calm_.HasCome()) return calm_.TapGoesOn();
    if (Stock() < 1 && !GameSetting.isTutorial()) return ClickButtonAdd();
    // Help stands last because it acts on the guests. An empty stock in the tutorial ends here
    // too, without the shop.
    if (Stock() < 1 || !MayBeUsed() || !Help()) return Refuse(object);
    calm_.Await(Calm::kRush);
    Purse::Use(kind.id);
    Report();
    used(kind.id);
}

void InPlayBoost::ClickButtonAdd() {
    if (LevelState::IsInPlay()) popupBuyBoost->Show();
}

void InPlayBoost::Report() const {
    Deeds::Count(Deed::UseBooster, 1, kind.id);
    QuenorAnalyticsManager::boost_playscreen_clicked(kind.id);
    if (GameSetting.isEndlessLv) QuenorAnalyticsManager::Endless_boost_used(kind.id);
}
