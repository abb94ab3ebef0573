#include "upgrades/UpgradeManage.h"

#include <algorithm>

#include "core/screen/GameSupportUI.h"
#include "core/sound/SoundManager.h"
#include "core/state/CameFrom.h"
#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/WalletNews.h"
#include "engine/touch/Touch.h"
#include "level/LevelState.h"
#include "numbers/DataManager.h"

void UpgradeManage::OnCreate() {
    intance = *this;
    isEffectUpgrade = false;
}

void UpgradeManage::OnStart() {
    DataManager::OnUnlockBackKey();
    LevelState::Begin();
    Touches::multiTouch = false;
    btnDecorate->Show(GameConstan::GetLevelOpen() >= 7);
    After(0.5f, &UpgradeManage::updateRecomentShow);
    WalletNews.moneyChanged.Listen(*this, [this](bool) {
        for (const auto& tile : productUpgrade) tile->updateState();
        updateRecomentShow();
    });
}

DragProductUpgrade* UpgradeManage::TileOf(std::string_view key) const {
    const auto tile = std::ranges::find(productUpgrade, key, [](const auto& one) { return one->ware.item.key; });
    return tile == productUpgrade.end() ? nullptr : tile->Get();
}

// Where nothing is to be had yet, the first tile is something to look forward to.
void UpgradeManage::updateRecomentShow() {
    const auto isAdvised = [](const DragProductUpgrade& tile) { return tile.offer && tile.offer->indexRecoment >= 1; };
    DragProductUpgrade* choice = nullptr;
    for (const auto& tile : productUpgrade) {
        if (!isAdvised(*tile) || !tile->unlock) continue;
        if (!choice || tile->offer->indexRecoment < choice->offer->indexRecoment) choice = tile.Get();
    }
    if (!choice) choice = productUpgrade.front().Get();
    if (isAdvised(*choice)) choice->SetStatusRecoment();
}

void UpgradeManage::ShowBought(DragProductUpgrade& tile) {
    for (const auto& other : productUpgrade)
        if (other.Get() != &tile) other->updateState();
    tile.updateGrade();
    updateRecomentShow();
    const bool isBrickOven = restaurant.id == GameSupport::PIZZA && productUpgrade.front().Get() == &tile;
    tile.ShowEffectUpgrade(!isBrickOven);
    bought();
}

void UpgradeManage::BackMap() {
    PlaySoundOf(&SoundManager::SoundButtonClick);
    GameSupportUI::OnLoadNextScene(GameSupportUI::kMapScene);
    if (!CameFrom::fromMapScene) GameSetting.Num_Levels = GameConstan::GetLevelOpen();
}

void UpgradeManage::LoadSceneDecorate() {
    GameSetting.isDecorate = true;
    PlaySoundOf(&SoundManager::SoundButtonClick);
    GameSupportUI::OnLoadNextScene(restaurant.KitchenScene());
}
