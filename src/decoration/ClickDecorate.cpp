/*
 * Decides which look a spot shows and which signs lie on it, and opens the matching popup on a
 * tap. RefeshItem is the centre: it reads the data anew and sets lookInWork, priceOfFirst and
 * isFinest_, on which the shop, the call for a tap and the idle movement rely. It must run again
 * after the data or isWrapped has changed. A spot without iconTime is one where guests come: it
 * shows its piece and skips all signs.
 */
#include "decoration/ClickDecorate.h"

#include <algorithm>
#include <string>

#include "decoration/BuyTimeDecorate.h"
#include "decoration/CountTimeDecorate.h"
#include "decoration/DecorateManager.h"
#include "decoration/DecorateNews.h"
#include "decoration/DiningRoom.h"
#include "decoration/UIDecorateControl.h"
#include "engine/stage/Canvas.h"
#include "engine/time/Tween.h"
#include "ui/effects/Bursts.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/Parts.h"
#include "ui/popups/PriceTag.h"

void ClickDecorate::OnStart() {
    RefeshItem();
    if (!iconTime) MakeRoomForGuests();
}

// While guests come, the piece is lower than their brows, and its foot stands at the counter's edge.
void ClickDecorate::MakeRoomForGuests() {
    constexpr float kSize = 0.7f, kFoot = 100;
    object.scale = {kSize, kSize};
    // A foot 100 units from the middle is only 70 away after scaling, so the piece moves by the
    // missing 30. The shift adds up, so this may run only once for a spot.
    object.position.y -= kFoot * (1 - kSize);
}

void ClickDecorate::RefeshItem() {
    bool hasAny = false;
    for (int look = 1; look <= DecorateData::kLooks; ++look) hasAny = hasAny || data.GetValues(_type, look);
    lookInWork = iconTime ? data.LookWithTimer(_type) : 0;

    // A wrapped present counts as look 0, even over work in progress; a look that is being built
    // goes before the one in use.
    int look = hasAny ? data.GetImageUse(_type) : 0;
    if (isWrapped) look = 0;
    else if (lookInWork != 0) look = lookInWork;
    if (tellTheRoom) tellTheRoom(look);
    const std::string name = data.PictureOf(_type, look);
    // A wrapped table stays visible, while other pieces are hidden.
    const bool isUnderBox = isWrapped && _type != Decorate_Type::Table;
    picture->object.Show(!name.empty() && !isUnderBox);
    if (!name.empty()) picture->ShowNative(name);
    isFinest_ = look == DecorateData::kLooks;
    Stir();
    // The signs below exist only together with iconTime.
    if (!iconTime) return;

    const bool isAtRest = lookInWork == 0 && !isWrapped;
    // Prices matter only until the first look is there. Without them priceOfFirst is kNotForSale,
    // which no purse can pay, so CallForTap stays quiet.
    const auto prices = hasAny ? std::nullopt : data.LoadPrices(_type);
    priceOfFirst = prices ? prices->front().PriceCoin : kNotForSale;
    iconTime->object.Show(lookInWork != 0 && !isWrapped);
    empty->Show(isAtRest && prices);
    editMark->Show(isAtRest && hasAny);
    wish->Show(!hasAny && name.empty());
    txtPrice->Show(priceOfFirst > 0 ? std::to_string(priceOfFirst) : LocalizationText::GetText("free"));
    PriceTag::Put(*txtPrice, 0, priceOfFirst, DecoratePrice::kRest);
    // Comes last, so that the room finds the new priceOfFirst and signs.
    Room().PointOutNext();
}

// Shows the sign of an empty spot so strongly, from 0 to 1. The drawn piece fades as the sign appears.
void ClickDecorate::ShowSign(float strength) {
    constexpr float kUnseen = 0.001f;  // with no alpha at all the sign would let taps through
    button->alpha = std::max(strength, kUnseen);
    // Only the sign of an empty spot makes the piece fade; under the edit mark it stays fully
    // drawn.
    picture->object.alpha = empty->IsShown() ? 1 - strength : 1;

    constexpr float kHalf = 58;
    const float reach = Canvas::width / 2 - kHalf * object.scale.x, x = object.position.x;
    // On a canvas 800 wide at scale 1, reach is 342: a spot at 380 gets its sign moved by -38. The
    // division turns canvas units into the scaled object's own. The canvas must be wide enough to
    // keep reach from going negative.
    empty->position.x = (std::clamp(x, -reach, reach) - x) / object.scale.x;  // seen whole, on narrow screens too
}

void ClickDecorate::CallForTap(bool isNext) {
    // A price that needs gems in place of coins doesn't call; a free look does.
    const bool calls = isNext && Payment::For(priceOfFirst, 0).IsOutright();
    (*empty)["Next"].Show(calls);
    Drawn((*empty)["Niche"])->Show(calls ? "decoration/niche-next" : "decoration/niche");
}

void ClickDecorate::Tap() {
    if (isWrapped && !DecorateNews::isTutorial) return;
    // The work may have ended since the last refresh, and OpenShop chooses the popup by
    // lookInWork.
    RefeshItem();
    OpenShop();
    DecorateNews::spotTapped();
}

void ClickDecorate::OpenShop() {
    auto prices = data.LoadPrices(_type);
    if (!prices) return;
    if (DecorateNews::isTutorial && _type == kPresent) prices->front().PriceCoin = prices->front().PriceGem = 0;
    const UIDecorateControl& display = *UIDecorateControl::instace;
    // Looks count from 1, prices from 0: look 2 has its price in entry 1.
    if (lookInWork != 0) display.popupBuyTime->Open(*this, (*prices)[lookInWork - 1]);
    else display.popupDecorate->Open(*this, *prices);
}

// The hop takes 0.62 seconds; Stir then starts the idle movement again, which shares the same
// scale.
void ClickDecorate::Hop() {
    Tween::Scales(picture->object, {{{1.16f, 0.88f}, 0.1f}, {{0.96f, 1.2f}, 0.12f}, {{1, 1}, 0.4f, Ease::OutBack}},
                  Clock::Real, [this] { Stir(); });
}

void ClickDecorate::Appear() {
    Hop();
    // Stars of an earlier appearance go first, so they don't pile up.
    if (stars_) stars_->Destroy();
    stars_ = Scatter(object, Bursts::kStars).object;
    Room().Admire();
}

DiningRoom& ClickDecorate::Room() const { return *UIDecorateControl::instace->room; }

// Each piece moves at times of its own, so that they never hop all at once.
void ClickDecorate::Stir() {
    Object& thing = picture->object;
    // A tween stopped halfway would leave the piece squashed, so its size is set back.
    Tween::Stop(thing, Tween::Size);
    thing.scale = {1, 1};
    const bool hangsOnWall = data.names.at(static_cast<std::size_t>(_type)) == "picture";
    if (!isFinest_ || hangsOnWall) return;
    // Type 0 rests 4 seconds between two hops, type 3 rests 6.7.
    const float rest = 4 + 0.9f * static_cast<float>(_type);
    Tween::ScalesForever(
        thing, {{{1, 1}, rest}, {{1.03f, 0.97f}, 0.14f}, {{0.98f, 1.03f}, 0.16f}, {{1, 1}, 0.4f, Ease::OutBack}},
        Clock::Game);
}
