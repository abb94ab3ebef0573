#include "map/GridMapControl.h"

#include <fmt/format.h>

#include <algorithm>
#include <utility>

#include "core/state/Remembered.h"
#include "core/storage/PlayerProgress.h"
#include "core/streets/GateSign.h"
#include "core/streets/PlayersWay.h"
#include "core/streets/Streets.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/LevelStars.h"
#include "core/wallet/SupportEndless.h"
#include "endless/EndlessMapControl.h"
#include "engine/picture/Image.h"
#include "engine/text/Text.h"
#include "level/AfterEvening.h"
#include "map/DragSelectLevel.h"
#include "map/LoadData.h"
#include "map/MapNews.h"
#include "map/MapWindow.h"
#include "map/StreetTalk.h"
#include "ui/effects/Tie.h"

namespace {
Remembered<int> starsSeen;  // how many stars the player had when the map last opened
}

GridMapControl::GridMapControl(const Restaurant& its) : restaurant(its) {
    Tie(*btnEnless, [this] { ClickEndlesBtn(); });
}

void GridMapControl::OnCreate() { instance = *this; }

void GridMapControl::OnStart() {
    PlayerProgress::street = restaurant.id;
    LoadShowLevel();
    OnCheckShowUnlockItem();
    if (auto* const window = object.GetAbove<MapWindow>()) {
        window->SetStreet(object, {iconUnlockRes, gate, object["Street/carCupcake"]},
                          {house, object.Child("Street/btnCommingSoon")});
        window->calling.clear();
        for (const Ref<DragSelectLevel>& level : dragLevel)
            if (level->calls) window->calling.emplace_back(level->object);
    }
    FixPosition();
    CelebrateNewStar();
    MapNews::streetIsShown();
}

// Celebrates a star that the player has brought back from a level.
void GridMapControl::CelebrateNewStar() {
    const int stars = GameConstan::GetStar();
    const bool hasMore = std::exchange(*starsSeen, stars) < stars;
    if (!hasMore) return;
    if (DragSelectLevel* won = ButtonOf(AfterEvening::last->won))
        After(
            0.45f, [won] { won->Celebrate("star-1"); }, Clock::Real);
}

DragSelectLevel* GridMapControl::ButtonOf(int level) const {
    const auto place = static_cast<std::size_t>(level - restaurant.firstLevel);
    return place < dragLevel.size() ? dragLevel[place].Get() : nullptr;  // a damaged drawing may lack the button
}

void GridMapControl::LoadShowLevel() {
    const int last = Street::IsOpen(restaurant) ? GameConstan::GetLevelOpen() : 0;
    const int here = PlayersWay::Here();
    for (const Ref<DragSelectLevel>& button : dragLevel) button->SetState(button->idLevel <= last, here);

    btnEnless->Show(SupportEndless::GetLevelRestaurant(restaurant.Endless()));
    if (gate && restaurant.id != Restaurants.back().id) {
        const Restaurant& next = RestaurantOf(restaurant.id + 1);
        const bool isOpen = Street::IsOpen(next);
        gate->GetOrAdd<Image>().Show(
            fmt::format("map/{}/{}", Street::Of(restaurant).name, isOpen ? "gate" : "gate-locked"));
        if (!iconUnlockRes) return;
        iconUnlockRes->Show(!isOpen);  // the sign goes once the next restaurant is paid for
        ShowSign(next);
    }
}

void GridMapControl::ShowSign(const Restaurant& next) {
    const GateSign sign = GateSign::Of(next);
    iconUnlockRes->GetOrAdd<Image>().Show(sign.board);
    Text& words = (*iconUnlockRes)["txtStar"].GetOrAdd<Text>();
    words.Show(sign.words);
    words.colour = sign.isMet ? Colour{0xff, 0xe2, 0x7a} : Colour{};
}

void GridMapControl::ClickEndlesBtn() const { EndlessMapControl::instance->ClickButton(restaurant.Endless()); }

void GridMapControl::OnCheckShowUnlockItem() {
    const int open = GameConstan::GetLevelOpen();
    const auto next =
        std::ranges::find_if(itemUnlockHandle, [open](const auto& item) { return open < item.unlockAtLevel; });
    if (next != itemUnlockHandle.end()) return next->ingredientItem->Show();
    if (Street::IsGrowing(restaurant)) return AnnounceFeast();
    // No sign stands at the cook's own level, as the cook speaks of its star.
    for (const int here = PlayersWay::Here(); const auto& [level, sign] : secondStars)
        sign->Show(LevelStars::Of(level) < 2 && level != here && !StreetTalk::OfSign(level).words.empty());
}

// Shows the sign of the feast over the last level. It is one of the signs for second stars, with another picture.
void GridMapControl::AnnounceFeast() {
    const DragSelectLevel* last = ButtonOf(restaurant.lastLevel);
    if (secondStars.empty() || !last || GameConstan::GetLevelOpen() == last->idLevel)
        return;  // the player's figure stands there
    const auto& [level, sign] = secondStars.back();
    if (const DragSelectLevel* usual = ButtonOf(level))
        sign->position += last->object.position - usual->object.position;
    constexpr float kWreath = 30;
    if (last->object["Wreath"].IsShown()) sign->position.y += kWreath;
    (*sign)["Thing"].GetOrAdd<Image>().Show(StreetTalk::Ahead(GameConstan::GetLevelOpen()).picture);
    sign->Show();
}

// Scrolls the street to the level that the player comes back for, or to the newest level of another street.
void GridMapControl::FixPosition() {
    auto* const arrival = object.GetAbove<LoadData>();
    if (!arrival) return;
    const DragSelectLevel* level = ButtonOf(arrival->comesFor.levelScroll);
    if (!level || !level->unlock)
        level = ButtonOf(std::clamp(PlayersWay::Here(), restaurant.firstLevel, restaurant.lastLevel));
    if (level) arrival->ScrollTo(level->object);
}
