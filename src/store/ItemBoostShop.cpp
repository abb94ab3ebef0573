/*
 * Draws one ware of the shelf and sells it: a booster, all missing hearts, or a pack of tickets.
 * OnInitData works out the price and whether the ware is sold, and the purchase later takes that
 * stored price, so the player pays what was shown. ClickBuy sends hearts to BuyHeart, tickets
 * through a question about the price, and boosters straight to ShowPopUpBuy. A successful sale
 * ends in EffectBuyBoost, which draws the ware anew before it celebrates.
 */
#include "store/ItemBoostShop.h"

#include <fmt/format.h>

#include "ads/QuenorAnalyticsManager.h"
#include "core/screen/SceneHandle.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/Purse.h"
#include "core/wallet/SupportEndless.h"
#include "core/wallet/TimerHeart.h"
#include "engine/time/Tween.h"
#include "store/AskIfDear.h"
#include "store/BoosterPacks.h"
#include "store/DailyRewardManager.h"
#include "ui/effects/Bursts.h"
#include "ui/effects/Motions.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/popups/PriceTag.h"

namespace {
constexpr float kAsleep = 0.35f;  // how visible the icon behind a lock is

const std::string& Words(std::string_view key) { return LocalizationText::GetText(key); }
bool AreHeartsSold() { return TimerHeart::ForSale() > 0; }
}  // namespace

bool ItemBoostShop::IsUnlocked() const {
    if (booster) return GameConstan::Knows(booster->id);
    // Tickets wait for the night shift; hearts are never locked.
    return ware != Tickets || GameConstan::Knows(Feature::NightShift);
}

std::string ItemBoostShop::IconName() const {
    if (booster) return booster->Icon();
    return ware == Hearts ? "interface/icons/heart" : "interface/icons/ticket";
}

void ItemBoostShop::OnInitData() {
    const bool isHearts = ware == Hearts;
    const bool isOnSale = booster && DailyRewardManager::OnSale() == booster->id;
    // The booster's price already contains its sale. Hearts have one price for all that are
    // missing, and tickets have their own price for a pack.
    whiskCost = static_cast<float>(booster    ? BoosterPack::Price(booster->id)
                                   : isHearts ? GameSetting.priceAllHearts
                                              : GameSetting.priceBuyX3);
    imgSale->Show(isOnSale);
    txtSale->Show(fmt::format("{} -{}%", Words("fresh-offer"), GameSetting.percentSaleBoost));
    txtCost->Show(static_cast<int>(whiskCost));  // a whole number, as gems aren't halved
    imageTextBoost();

    const bool isUnlocked = IsUnlocked();
    // Unlocked is not the same as sold: hearts have no lock, but they lose their price and button
    // while none are for sale.
    const bool isSold = isUnlocked && (!isHearts || AreHeartsSold());
    iConLock->Show(!isUnlocked);
    icon->object.alpha = isUnlocked ? 1 : kAsleep;
    numberCurrent->object.Parent()->Show(isUnlocked);
    buttonBuy->Show(isSold ? "interface/parts/button-small-orange" : "interface/parts/row");  // a mere label
    object["Good/Glow"].Show(isSold);
    txtCost->object.Parent()->Show(isSold);
    txtUnits->object.Parent()->Show(isSold);  // how many the price buys is shown only with a price
    txtShut->object.Show(!isSold);
    if (isSold) PriceTag::Put(*txtCost, static_cast<int>(whiskCost));
    // A locked booster names its level. Hearts say that they are full if none is missing, and
    // anything else that isn't sold gets the general word.
    txtShut->Show(booster ? LocalizationText::Format("level", booster->level)
                          : Words(isHearts && TimerHeart::Missing() <= 0 ? "hearts-full" : "not-yet"));
}

// The store sells all missing hearts together.
void ItemBoostShop::ShowHearts() {
    numberCurrent->Show(GameConstan::GetHeart());
    // With 3 hearts missing this reads +3, the number that one purchase fills up.
    txtUnits->Show(fmt::format("+{}", TimerHeart::Missing()));
}

void ItemBoostShop::imageTextBoost() {
    if (booster) numberCurrent->Show(GameConstan::GetBooster(booster->id));
    else if (ware == Hearts) ShowHearts();
    else numberCurrent->Show(SupportEndless::GetTicketEndless());
}

void ItemBoostShop::ClickBuy() {
    // Hearts never go through ShowPopUpBuy, which sells only boosters and tickets.
    if (ware == Hearts) return AreHeartsSold() ? BuyHeart() : ShowInfo();
    if (ware == Tickets) {
        if (!IsUnlocked()) return ShowInfo();
        // The answer may come after the item is gone, so the purchase goes on only if the
        // reference still holds.
        return AskIfDear(static_cast<int>(whiskCost), fmt::format("{} x{}", Words("tickets"), BoosterPack::kUnits),
                         [item = Ref(*this)] { item ? item->ShowPopUpBuy() : void(); });
    }
    ShowPopUpBuy();
}

void ItemBoostShop::ShowPopUpBuy() {
    SoundManager::SoundButtonClick();
    // The same cut to a whole number as in the label, so the amount paid equals the amount shown.
    const int price = static_cast<int>(whiskCost);
    if (booster) {
        // The button of a locked booster still takes taps, and answers them with the level that
        // opens it.
        if (!IsUnlocked()) return ShowLevelUnlock();
        // A sale that fails leaves early, so neither the statistics nor the effect report a
        // purchase that didn't happen.
        if (!BoosterPack::Sell(booster->id, price, BUY_LOCATION::IAP_POPUP)) return;
        QuenorAnalyticsManager::boost_store_clicked(booster->id, price);
    } else if (!SellTickets(price)) {
        return;
    }
    EffectBuyBoost();
}

bool ItemBoostShop::SellTickets(int price) const {
    // ShowPopUpBuy comes here for whatever is not a booster, so hearts have to be turned away, as
    // well as locked tickets and a price that was never set.
    if (ware != Tickets || !IsUnlocked() || price <= 0) return false;
    // Payment comes first: if it fails, no tickets are given.
    if (!Purse::Pay(price, Why::ThreeTickets)) return false;
    Purse::Give({.tickets = BoosterPack::kUnits}, Why::ThreeTickets);
    return true;
}

void ItemBoostShop::BuyHeart() {
    // Asked again although ClickBuy has checked, because this can also be called directly.
    if (!AreHeartsSold() || !TimerHeart::BuyAll()) return;
    EffectBuyBoost();
}

void ItemBoostShop::ShowLevelUnlock() {
    Inform(booster->name, LocalizationText::Format("opens-at-level", booster->level));
}

void ItemBoostShop::ShowInfo() {
    if (booster) Inform(booster->name, LocalizationText::Format(booster->text, GameSetting.timeStopBoost));
    else if (ware == Hearts)
        Inform("hearts", Words(TimerHeart::CanInfiniteHeart() ? "endless-hearts-text"
                               : TimerHeart::Missing() <= 0   ? "hearts-full"
                                                              : "hearts-refill-text"));
    else Inform("tickets", Words("tickets-pack-text"));
}

void ItemBoostShop::Inform(std::string_view title, const std::string& content) {
    // Only one explanation is open at a time, and without a live scene there is no place to show
    // it.
    if (!SceneHandle::live || InfoBoost::instance) return;
    auto& info = *SceneHandle::Open("Prefab/InfoBoost")->Get<InfoBoost>();
    info.icon->Show(IconName());
    info.title->Show(Words(title));
    info.textContent->Show(content);
}

// Three of the booster that was bought hop out among stars, and the stock's badge swells.
void ItemBoostShop::EffectBuyBoost() {
    // The stock has just changed, so the count, price and button are brought up to date first;
    // hearts that are now full lose their price here.
    OnInitData();
    SoundManager::Sound_cash();
    Effect three = Bursts::kStars;
    three.pictures = {IconName()};
    three.count = BoosterPack::kUnits;
    three.spread = 70;
    three.size = {0.7f, 0.8f};
    // Both effects hang on an object of their own, so destroying it after 1.2 seconds clears them
    // together and leaves iconEffect in place.
    Object& burst = iconEffect->AddChild();
    for (const Effect& effect : {Bursts::kStars, three}) Scatter(burst, effect);
    Tween::Wait(burst, 1.2f).Real().Then([&burst] { burst.Destroy(); });
    Object& badge = *numberCurrent->object.Parent();
    // Quick purchases in a row don't start a second swelling on top of one that still runs.
    if (!Tween::IsRunning(badge)) Bump(badge);
}
