/*
 * Shows one ware of the upgrade shop with its next offer. updateGrade fetches the offer, writes
 * the prices and ends in updateState, which works out unlock and chooses the look; both looks need
 * an offer. A tap opens one of two popups of the UpgradeManage above, depending on unlock.
 * ShowEffectUpgrade sets isEffectUpgrade in that shop, and ClickButton does nothing until it is
 * cleared.
 */
#include "upgrades/DragProductUpgrade.h"

#include <algorithm>

#include "core/screen/Layer.h"
#include "core/sound/SoundManager.h"
#include "core/wallet/GameConstan.h"
#include "engine/store/Preferences.h"
#include "engine/time/Tween.h"
#include "ui/effects/Bursts.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/localisation/ShortTime.h"
#include "ui/popups/PriceTag.h"
#include "upgrades/UpgradeManage.h"

namespace {
constexpr float kSwells = 0.3f;

void Sparkle(Object& place) {
    // A copy, so that the changes below stay with this one burst.
    Effect twinkle = Bursts::kSparkles;
    twinkle.area = {170, 130};
    twinkle.repeats = false;
    twinkle.seconds = 0.4f;
    twinkle.life = {0.4f, 0.6f};
    for (const Effect& effect : {Bursts::kStars, twinkle}) Scatter(place, effect);
}
}  // namespace

const std::string& DragProductUpgrade::NameItem() const { return LocalizationText::GetText(ware.NameKey()); }

void DragProductUpgrade::OnStart() {
    const KitchenItem& item = ware.item;
    if (!Preferences::HasKey(item.key))
        Preferences::SetInt(item.key, item.Level());  // copies of the progress hold only stored values
    updateGrade();
}

void DragProductUpgrade::updateGrade() {
    offer = ware.Next();
    // A present is free only once it is sold; a locked one keeps its price. This comes first
    // because everything below reads the prices from offer.
    if (offer && ware.IsPresent() && ware.IsSold(*offer)) offer->price = offer->priceGem = 0;
    iconBest->Show(ware.IsBest());
    objPrice->Show(offer.has_value());
    objPriceGem->Show(offer && offer->priceGem > 0);
    if (offer) {
        coinIcon->object.Show(!offer->IsFree());
        txtPrice->Show(offer->IsFree() ? LocalizationText::GetText("free") : std::to_string(offer->price));
        txtPriceGem->Show(offer->priceGem);
        constexpr float kMargins = 20;
        Rect& tag = imgPrice->object.rect;
        // The tag grows around its middle with the words: a text 60 wide gets a tag 80 wide, and
        // the height stays.
        tag = Rect::Around(tag.Middle(), {txtPrice->Size().x + kMargins, tag.height});
    }
    updateState();
}

void DragProductUpgrade::updateState() {
    // Without a next offer nothing is left to unlock, so the lock goes too.
    unlock = !offer || ware.IsSold(*offer);
    iconLock->Show(!unlock);
    animate->Enable(unlock);
    // Each update takes down both marks of a tip, so SetStatusRecoment has to be called again
    // afterwards.
    recoment->Hide();
    frame->Hide();
    if (!offer) return;
    if (unlock && offer->FromPurse().isCovered) SetStatusActive();
    else SetStatusDeacive();
}

// Only what the player can pay for now shines.
void DragProductUpgrade::SetStatusRecoment() {
    recoment->Show();
    if (!IsToBeHad()) return;
    Price("interface/upgrades/tag-tip");
    constexpr float kAround = 16;
    const Rect& box = object.rect;
    frame->rect = Rect::Around(box.Middle(), {box.width + kAround, box.height + kAround});
    frame->Show();
}

void DragProductUpgrade::SetStatusDeacive() {
    Price("interface/upgrades/tag");
    // Has to follow Price, which sets the coin's alpha back to 1.
    coinIcon->object.alpha = 0;  // a ware that can't be bought yet shows no coin
}

void DragProductUpgrade::Price(std::string_view tag) {
    PriceTag::Put(*txtPrice, offer->priceGem, offer->price)->Wear(tag, unlock);
    coinIcon->object.alpha = 1;
}

void DragProductUpgrade::ShowValues(Object& values, int rank, int value) const {
    using enum TypeUpgrade;
    const TypeUpgrade type = ware.Type();
    const bool isBoth = type == TimeAndNumber;
    const auto row = [&values](std::string_view name, bool isShown, float x, const std::string& words) {
        Object& group = values[name];
        group.Show(isShown);
        group.position.x = x;
        group["txtValue"].GetOrAdd<Text>().Show(words);
    };
    constexpr float kAside = 62;
    // Ranks count from 1, places from 0. The places are read even if this group stays hidden, so
    // they must cover the rank for each type of ware. Two values stand 62 left and right of the
    // middle, a single one in the middle.
    row("groupNum", isBoth || type == Number, isBoth ? -kAside : 0, std::to_string(ware.item.places.at(rank - 1)));
    row("groupTime", isBoth || type == Time, isBoth ? kAside : 0, ShortTime(value));
    row("groupCoin", type == Price, 0, std::to_string(value));
    portrayPlace(values["groupNum/Picture"]);
}

void DragProductUpgrade::ClickButton() {
    const auto& shop = *object.GetAbove<UpgradeManage>();
    if (shop.isEffectUpgrade || !offer) return;
    if (unlock) shop.infoProduct->Open(*this);
    else shop.PopupInfo->Open(*this);
}

Task DragProductUpgrade::ShowEffectUpgrade(bool swells) {
    auto& shop = *object.GetAbove<UpgradeManage>();
    shop.isEffectUpgrade = true;
    // A copy, so that the ware can swell along with its stations without becoming one of them.
    std::vector<Ref<Object>> parts = stations;
    parts.emplace_back(object);
    if (swells) {
        for (const Ref<Object>& part : parts)
            Tween::Scales(*part, {{{1.2f, 1.2f}, kSwells, Ease::InBack}, {{1, 1}, kSwells}}, Clock::Real);
        co_await RealSeconds(2 * kSwells);  // the celebration waits for the popup to close, which would cover it
    }
    object.drawOrder = Layer::Raised;  // lifts the tag, but not the stations: another ware's tag may hang on them

    Object& star = object.AddChild("FxUpgradeItem");
    star.position = {0, 44};
    Sparkle(star);
    SoundManager::Sound_Open_Gift();
    co_await RealSeconds(1);
    star.Destroy();
    // Drops the order altogether; one that the ware had before the effect does not come back.
    object.drawOrder.reset();
    shop.isEffectUpgrade = false;
}
