#include "map/ScrollNavication.h"

#include <fmt/format.h>

#include "core/screen/GameSupportUI.h"
#include "core/sound/SoundManager.h"
#include "core/state/Streets.h"
#include "core/wallet/GameConstan.h"
#include "engine/time/Tween.h"
#include "map/CanvasPopupMap.h"
#include "map/LoadData.h"
#include "map/Mapcontenner.h"

namespace {
constexpr float kBelow = -700;
constexpr float kShown = -16;
constexpr float kSlide = 0.3f;
constexpr Colour kDark{172, 152, 212};
}  // namespace

void ScrollNavication::OnCreate() {
    intance = *this;
    panelNavi->position.y = kBelow;
    panelNavi->Hide();
    bgBlue->Hide();
}

void ScrollNavication::ClickButton() {
    if (Tween::IsRunning(*panelNavi)) return;
    if (panelNavi->IsShown()) {
        PlaySoundOf(&SoundManager::SoundButtonClosed);
        Tween::FadeAll(*bgBlue, 0, kSlide).Real().Then([this] { bgBlue->Hide(); });
        Tween::MoveY(*panelNavi, kBelow, kSlide).As(Ease::InCubic).Real().Then([this] { panelNavi->Hide(); });
        return;
    }
    PlaySoundOf(&SoundManager::SoundButtonClick);
    panelNavi->Show();
    bgBlue->Show();
    bgBlue->alpha = 0;
    Tween::FadeAll(*bgBlue, 1, kSlide).Real();
    Tween::MoveY(*panelNavi, kShown, kSlide).As(Ease::OutBack).Real();
}

void ScrollNavication::btnCommingSoon() {
    if (CanvasPopupMap::intance) CanvasPopupMap::intance->ShowPopupCommingSoon();
    ClickButton();
}

void ItemNavication::OnEnable() {
    const Restaurant& restaurant = Restaurants.at(static_cast<std::size_t>(indexResNavi - 1));
    const bool isOpen = Street::IsOpen(restaurant);
    imgBg->Show(indexResNavi == GameSetting.idRestaurant ? "interface/parts/tile-on" : "interface/parts/tile");
    iconRes->colour = isOpen ? Colour{} : kDark;
    Closed->Show(!isOpen);
    txtStar->Show(fmt::format("{}/{}", GameConstan::GetStar(), Street::Of(restaurant).stars));
}

void ItemNavication::ClickItem() {
    const Restaurant& restaurant = Restaurants.at(static_cast<std::size_t>(indexResNavi - 1));
    if (!Street::IsOpen(restaurant)) {
        if (LoadData::IsGateDue(restaurant)) {
            ScrollNavication::intance->ClickButton();
            CanvasPopupMap::intance->ShowUnlockRes(restaurant.id);
        } else if (!Tween::IsRunning(*Closed)) Tween::ShakeTurn(*Closed, 10, 4, 0.35f).Real();
        return;
    }
    ScrollNavication::intance->ClickButton();
    Mapcontenner::intane->ScrollToRestaurant(indexResNavi);
}
