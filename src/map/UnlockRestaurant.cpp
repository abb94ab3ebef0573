#include "map/UnlockRestaurant.h"

#include <fmt/format.h>

#include "core/sound/SoundManager.h"
#include "core/state/Streets.h"
#include "core/storage/DataSyncUtils.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/LevelStars.h"
#include "map/GridMapControl.h"
#include "map/LoadData.h"
#include "map/Mapcontenner.h"
#include "ui/localisation/TranslatedText.h"

namespace {
int LevelsWon() { return GameConstan::GetLevelOpen() - 1; }

// The next star is won there: the player's next level, or else the second and third stars, in the newest street first.
int LevelWithNextStar() {
    if (const int newLevel = LevelStars::NewLevel()) return newLevel;
    int found = 0;
    for (const int stars : {2, 3}) {
        for (const Restaurant& one : Restaurants)
            if (const int level = LevelStars::NextWithout(stars, one.lastLevel)) found = level;
        if (found) break;
    }
    return found;
}

void ShowPart(Text& text, Image& bar, int have, int need) {
    text.Show(fmt::format("{}/{}", have, need));
    bar.fill = std::min(static_cast<float>(have) / static_cast<float>(std::max(need, 1)), 1.0f);
}
}  // namespace

void UnlockRestaurant::OnEnable() {
    intance = *this;
    SetData();
    Popup::OnEnable();
}

void UnlockRestaurant::SetData() {
    restaurant_ = &ShownRestaurant();
    const Street& street = Street::Of(*restaurant_);
    House->Show(street.House());
    Translate::SetTextItem(txtName.Get(), restaurant_->name);
    ShowPart(*txtStarCollect, *processStar, GameConstan::GetStar(), street.stars);
    ShowPart(*txtLevelPlay, *processLevel, LevelsWon(), restaurant_->firstLevel - 1);
    const bool canOpen = CanOpen();
    btnUnlock->Show(canOpen ? "interface/parts/button" : "interface/parts/button-blue");
    txtGotoPlay->outlineColour = canOpen ? Colour{29, 92, 18} : Colour{18, 62, 122};
    Translate::SetTextItem(txtGotoPlay.Get(), canOpen ? "ui_157" : "ui_156");
}

bool UnlockRestaurant::CanOpen() const {
    return GameConstan::GetStar() >= Street::Of(*restaurant_).stars && LevelsWon() >= restaurant_->firstLevel - 1 &&
           GameConstan::GetLevelUnlock() < restaurant_->lastLevel;
}

void UnlockRestaurant::ClickButton() {
    if (IsClosing()) return;
    if (CanOpen()) {
        isOpened_ = true;
        if (LoadData::instance->buleBg) LoadData::instance->buleBg->Show();
        GameConstan::AddStar(-Street::Of(*restaurant_).stars);
        GameConstan::SetlevelUnlock(restaurant_->lastLevel);
        DataSyncUtils::SetInt("TutorialOpenRestaurant", 1);  // whoever has found the gate needn't be led there
    } else {
        wantedLevel_ = LevelWithNextStar();
    }
    Close();
}

// The map goes on showing the street that it showed, or leads to the new one.
void UnlockRestaurant::WhenClosed() {
    if (GridMapControl::instance) GameSetting.idRestaurant = GridMapControl::instance->restaurant.id;
    if (isOpened_ && Mapcontenner::intane) Mapcontenner::intane->OpenRestaurant(*restaurant_);
    if (wantedLevel_) MapReturn::levelIsWanted(wantedLevel_);
    Popup::WhenClosed();
}
