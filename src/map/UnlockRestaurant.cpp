/*
 * Shows what the next restaurant needs and either opens it or leads the player to a level.
 * ShowUnlockRes opens the popup and SetData fills it for one restaurant. ClickButton pays and
 * records the outcome, then WhenClosed acts on it once the popup has closed. Closing without a
 * choice leaves both outcomes unset, so nothing follows.
 */
#include "map/UnlockRestaurant.h"

#include <algorithm>

#include "core/screen/SceneHandle.h"
#include "core/sound/SoundManager.h"
#include "core/state/MapReturn.h"
#include "core/streets/GateSign.h"
#include "core/streets/PlayersWay.h"
#include "core/streets/Streets.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/LevelStars.h"
#include "core/wallet/Purse.h"
#include "map/MapWindow.h"
#include "map/Mapcontenner.h"
#include "map/StreetTalk.h"
#include "ui/effects/Tie.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/localisation/TranslatedText.h"

namespace {
void ShowPart(Object& part, Text& text, Image& bar, const GateNeed& need) {
    text.Show(need.Words());
    part["Met"].Show(need.IsMet());
    // 5 of 20 fills a quarter, and 30 of 20 stops at full. A price of 0 counts as 1, so nothing is
    // divided by zero.
    bar.fill = std::min(static_cast<float>(need.have) / static_cast<float>(std::max(need.price, 1)), 1.0f);
}
// Tells how more stars are won, and what the next of these evenings bring.
std::string WhereStarsAre() {
    const int next = PlayersWay::Next();
    if (LevelStars::OnlyFirst(next))
        return LocalizationText::Format("three-stars-later", Restaurants.front().lastLevel);
    const std::string how = LocalizationText::GetText("three-stars"), news = StreetTalk::Ahead(next).words;
    return news.empty() ? how : how + '\n' + news;
}
}  // namespace

UnlockRestaurant::UnlockRestaurant() {
    Tie(object["panelObject/btnUnlock"], [this] { ClickButton(); });
    Tie(object["panelObject/btnClose"], [this] { ClosedPopup(); });
}

void UnlockRestaurant::ShowUnlockRes(int restaurant) {
    if (Object* popup = SceneHandle::Open("Prefab/Map/UnlockRestaurant"))
        popup->Get<UnlockRestaurant>()->SetData(RestaurantOf(restaurant));
}

void UnlockRestaurant::OnEnable() {
    intance = *this;
    Popup::OnEnable();
}

void UnlockRestaurant::SetData(const Restaurant& next) {
    restaurant_ = &next;
    House->Show(Street::Of(next).House());
    Translate::SetTextItem(txtName.Get(), next.name);
    const GateNeed stars = GateNeed::Stars(next);
    ShowPart(panel["Needs/Stars"], *txtStarCollect, *processStar, stars);
    ShowPart(panel["Needs/Levels"], *txtLevelPlay, *processLevel, GateNeed::Levels(next));
    const Restaurant* first = GateBefore();
    // Advice is left out only when no other restaurant comes first and the stars suffice, even if
    // levels are still missing.
    const bool hasAdvice = first || !stars.IsMet();
    panel["txtMoreStars"].Show(hasAdvice);
    constexpr float kLower = -24;
    panel["Needs"].position.y = hasAdvice ? 0 : kLower;  // without advice below, this stands in the middle
    Words(panel["txtMoreStars"])
        ->Show(first ? LocalizationText::Format("comes-first", LocalizationText::GetText(first->name))
                     : WhereStarsAre());
    const bool canOpen = PlayersWay::MayOpen(next);
    btnUnlock->Show(canOpen ? "interface/parts/button" : "interface/parts/button-blue");
    if (Text* words = txtGotoPlay.Get()) words->outlineColour = canOpen ? Colour{29, 92, 18} : Colour{18, 62, 122};
    // An earlier restaurant goes before everything else: the button then bears its name, and a tap
    // leads to its first level.
    if (first) return Translate::SetTextItem(txtGotoPlay.Get(), first->name);
    // With enough stars only levels are missing, and the popup names the next one.
    if (!canOpen && stars.IsMet()) txtGotoPlay->Show(LocalizationText::Format("level", PlayersWay::Next()));
    else Translate::SetTextItem(txtGotoPlay.Get(), canOpen ? "open-restaurant" : "earn-a-star");
}

// The restaurant that has to be opened before this one. Null: there is none.
const Restaurant* UnlockRestaurant::GateBefore() const {
    const Restaurant* next = PlayersWay::NextGate().restaurant;
    // Restaurants are compared by address, so SetData needs the listed entry itself, not a copy.
    // If no gate is left, this returns null as well.
    return next != restaurant_ ? next : nullptr;
}

void UnlockRestaurant::ClickButton() {
    // Another tap while the popup closes must not pay a second time.
    if (IsClosing()) return;
    // Paying stands last, so no stars are taken unless the restaurant may open. If the payment
    // fails, the tap leads to a level like any other refusal.
    if (PlayersWay::MayOpen(*restaurant_) && Purse::Pay({.stars = Street::Of(*restaurant_).stars}, Why::NextStreet)) {
        isOpened_ = true;
        object.GetAbove<MapWindow>()->Cover(true);
        GameConstan::SetlevelUnlock(restaurant_->lastLevel);
    } else {
        const Restaurant* gate = GateBefore();
        wantedLevel_ = gate ? gate->firstLevel : PlayersWay::Next();  // a tap on a locked level opens its gate's popup
    }
    Close();
}

void UnlockRestaurant::WhenClosed() {
    // restaurant_ is a pointer that is still used here, after closing, so the entry must outlive
    // the popup.
    if (isOpened_ && Mapcontenner::intane) Mapcontenner::intane->OpenRestaurant(*restaurant_);
    // 0 means that no level was asked for.
    if (wantedLevel_) MapReturn::levelIsWanted(wantedLevel_);
    Popup::WhenClosed();
}
