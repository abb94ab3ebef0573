/*
 * Slides a panel of restaurant tiles in and out, and draws each tile by how far the player has
 * come. ClickButton is a toggle that goes by whether the panel is shown, so a tile or the
 * coming-soon button, tapped on the open panel, sends it away with the same call. Tiles reach the
 * panel through intance, which OnCreate must have set before.
 */
#include "map/ScrollNavication.h"

#include <fmt/format.h>

#include "core/screen/CoversScene.h"
#include "core/screen/GameSupportUI.h"
#include "core/screen/SceneHandle.h"
#include "core/sound/SoundManager.h"
#include "core/streets/GateSign.h"
#include "core/streets/PlayersWay.h"
#include "core/streets/Streets.h"
#include "engine/time/Tween.h"
#include "map/Mapcontenner.h"

namespace {
constexpr float kBelow = -700;
constexpr float kShown = -16;
constexpr float kSlide = 0.3f;
constexpr Vec2 kWithoutPrice{0.9f, 0.9f};  // the house grows into the room below it
constexpr Colour kDark{172, 152, 212};
constexpr Colour kGrey{171, 171, 171};
constexpr Colour kGold{0xff, 0xe2, 0x7a};  // as the sign at the gate
}  // namespace

void ScrollNavication::OnCreate() {
    intance = *this;
    panelNavi->position.y = kBelow;
    panelNavi->Hide();
    panelNavi->Add<CoversScene>([this] { return (*panelNavi)["btnClose"].Get<Button>(); });
    bgBlue->Hide();
}

void ScrollNavication::ClickButton() {
    // While the panel slides away it still counts as shown, so a tap in that time must not start
    // another slide.
    if (Tween::IsRunning(*panelNavi)) return;
    if (panelNavi->IsShown()) {
        SoundManager::SoundButtonClosed();
        // Held in a member because it has to last for the whole slide; the end of the panel's
        // tween takes it out.
        earplug_ = Earplug::PutIn(object);
        Tween::FadeAll(*bgBlue, 0, kSlide).Real().Then([this] { bgBlue->Hide(); });
        Tween::MoveY(*panelNavi, kBelow, kSlide).As(Ease::InCubic).Real().Then([this] {
            panelNavi->Hide();
            earplug_->TakeOut();
        });
        return;
    }
    SoundManager::SoundButtonClick();
    Earplug::PutIn(object).TakeOutAfter(Calm::kWindow);  // or the second tap on the bar would choose a restaurant
    panelNavi->Show();
    bgBlue->Show();
    bgBlue->alpha = 0;
    Tween::FadeAll(*bgBlue, 1, kSlide).Real();
    Tween::MoveY(*panelNavi, kShown, kSlide).As(Ease::OutBack).Real();
}

void ScrollNavication::btnCommingSoon() {
    SceneHandle::Open("Prefab/Map/ComingSoon");
    ClickButton();
}

void ItemNavication::OnEnable() {
    const Restaurant& restaurant = RestaurantOf(indexResNavi);
    const bool isOpen = Street::IsOpen(restaurant);
    const bool isWithinReach = PlayersWay::MayOpen(restaurant);
    const bool isHere = indexResNavi == GameSetting.idRestaurant;
    // An open restaurant gives "tile", or "tile-on" if the player is there. A closed one gives
    // "tile-tip" when it may be opened from elsewhere, and otherwise "tile-closed".
    const char* face = isOpen ? "" : isWithinReach && !isHere ? "-tip" : "-closed";
    imgBg->Show(fmt::format("interface/parts/tile{}{}", face, isHere ? "-on" : ""));
    iconRes->colour = isOpen || isWithinReach ? Colour{} : kDark;
    Closed->Show(!isOpen);
    if (isOpen) iconRes->object.scale = kWithoutPrice;
    const bool isNext = &restaurant == PlayersWay::NextGate().restaurant;
    iconStar->colour = isNext ? Colour{} : kGrey;
    // Being within reach goes before being next: a next restaurant that may be opened has gold
    // words, one that still lacks something has plain ones, and those further on are grey.
    txtStar->colour = isWithinReach ? kGold : isNext ? Colour{} : kGrey;
    txtStar->Show(GateNeed::Stars(restaurant).Words());
}

void ItemNavication::ClickItem() {
    // The visit doesn't wait for the slide, so it begins while the panel is still moving.
    ScrollNavication::intance->ClickButton();
    Mapcontenner::intane->Visit(RestaurantOf(indexResNavi));
}
