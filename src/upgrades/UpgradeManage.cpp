/*
 * Runs the shop's screen and keeps tiles, recommendation and tip board in step with the purse.
 * News from Purse::isShown refreshes the tiles and then the recommendation; a purchase comes back
 * from SetInfoProduct through ShowBought, which does the same and starts the celebration. The two
 * ways out load the map or the kitchen for decorating.
 */
#include "upgrades/UpgradeManage.h"

#include <algorithm>

#include "core/screen/GameSupportUI.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/state/UpgradeLesson.h"
#include "core/streets/PlayersWay.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/Purse.h"
#include "level/AfterEvening.h"
#include "numbers/LevelReader.h"
#include "ui/effects/Tie.h"
#include "ui/popups/PopupMotion.h"
#include "upgrades/UpgradeNews.h"

UpgradeManage::UpgradeManage(const Restaurant& itsRestaurant) : restaurant(itsRestaurant) {
    Tie(*btnBack, [this] { BackMap(); });
    Tie(*btnDecorate, [this] { LoadSceneDecorate(); });
    Tie(*Tip, [this] { recommended_->ClickButton(); });
    Tie((*Tip)["Buy"], [this] {
        // While a purchase is celebrated, a tap on the board's button buys nothing.
        if (!isEffectUpgrade) infoProduct->Sell(*recommended_);
    });
}

void UpgradeManage::OnCreate() { intance = *this; }

void UpgradeManage::OnStart() {
    AfterEvening::last = AfterEvening::Result();  // the map says nothing about that evening any more
    btnDecorate->Show(GameConstan::Has(Feature::Decoration));
    After(0.5f, &UpgradeManage::updateRecomentShow);
    Purse::isShown.Listen(*this, [this] {
        for (const auto& tile : productUpgrade) tile->updateState();
        updateRecomentShow();
    });
}

// Null if no tile has the key.
DragProductUpgrade* UpgradeManage::TileOf(std::string_view key) const {
    const auto tile = std::ranges::find(productUpgrade, key, [](const auto& one) { return one->ware.item.key; });
    return tile == productUpgrade.end() ? nullptr : tile->Get();
}

// Recommends a ware, but not while the cook teaches: he alone points at something then.
void UpgradeManage::updateRecomentShow() {
    const Ware* choice = UpgradeLesson::isTutorial ? nullptr : RecommendedIn(restaurant);
    recommended_ = choice ? TileOf(choice->item.key) : nullptr;
    if (recommended_) recommended_->SetStatusRecoment();
    if (recommended_ && recommended_->IsToBeHad()) ShowTip(*recommended_);
    else Tip->Hide();
    // Whatever can be bought now counts as seen at its present rank; after a purchase the higher
    // rank makes a new entry.
    for (const auto& tile : productUpgrade)
        if (tile->IsToBeHad()) UpgradeNews::seen->emplace(tile->ware.item.key, tile->ware.Rank());
}

void UpgradeManage::ShowTip(const DragProductUpgrade& tile) {
    const int rank = tile.ware.Rank();
    tile.portray((*Tip)["Picture"], rank + 1);
    tile.ShowValues((*Tip)["Now"], rank, tile.offer->dbCurrent);
    tile.ShowValues((*Tip)["Then"], rank + 1, tile.offer->dbLevelUp);
    (*Tip)["Buy/txtPrice"].GetOrAdd<Text>().Show(tile.txtPrice->Shown());
    // The contents above are refreshed each time, but the opening motion plays only when the board
    // was hidden.
    if (Tip->IsShown()) return;
    Tip->Show();
    PopupMotion::OpenPanel(*Tip);
}

void UpgradeManage::ShowBought(DragProductUpgrade& tile) {
    for (const auto& other : productUpgrade)
        if (other.Get() != &tile) other->updateState();
    // The new offer must be read before updateRecomentShow, which takes price and values from it.
    // The other tiles keep their offers and just look at the smaller purse again.
    tile.updateGrade();
    updateRecomentShow();
    constexpr const KitchenItem& kWall = ItemCalled("OvenPizza");  // brick ovens are part of it, and can't swell
    // Items are compared by address, so this must be the entry itself and not a copy.
    tile.ShowEffectUpgrade(&tile.ware.item != &kWall);
    bought();
}

void UpgradeManage::BackMap() {
    SoundManager::SoundButtonClick();
    GameSupportUI::OnLoadNextScene(GameSupportUI::kMapScene);
    LevelReader::LoadInfoGameplay(PlayersWay::Newest(), 1);
}

void UpgradeManage::LoadSceneDecorate() {
    LevelReader::LoadDecorating(GameSetting.Num_Levels);
    SoundManager::SoundButtonClick();
    GameSupportUI::OnLoadNextScene(restaurant.KitchenScene());
}
