/*
 * Fills a restaurant's night popup each time it is enabled, and acts on its buttons. The unlock
 * state comes first because it decides which price the play button shows; prizes, rings, picture
 * and ticket price follow. Unlocking hands over tickets and the key, then draws the same state
 * again. Upgrade and decorate both leave through LeaveFor, which lets one departure through.
 */
#include "endless/PopupGoalEndless.h"

#include <fmt/format.h>

#include <utility>

#include "core/screen/GameSupportUI.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/streets/Streets.h"
#include "core/wallet/Purse.h"
#include "core/wallet/SupportEndless.h"
#include "endless/RoundPrizes.h"
#include "engine/time/Tween.h"
#include "numbers/LevelReader.h"
#include "store/AskIfDear.h"
#include "ui/effects/Bursts.h"
#include "ui/effects/Tie.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/localisation/TranslatedText.h"
#include "ui/popups/PriceTag.h"

PopupGoalEndless::PopupGoalEndless() {
    Tie(object["panelObject/btnClose"], [this] { Close(); });
    Tie(object["panelObject/Side/btnUpgrade"], [this] { ClickBtnUpgrade(); });
    Tie(object["panelObject/Side/btnDecorate"], [this] { ClickBtnDecorate(); });
    // A ticket bought or given while the popup is open reaches the label through this signal, as
    // BuyTicket itself redraws nothing.
    Purse::isShown.Listen(*this, [this] { ShowTickets(); });
}

void PopupGoalEndless::ShowTickets() { txtNumTicket->Show(fmt::format("x{}", SupportEndless::GetTicketEndless())); }

// The prizes and rings come from SupportEndless::chosen, the name and picture from
// indexRestaurant, so both must mean the same restaurant by now. txtPriceTicket has no default and
// must be bound before this runs.
void PopupGoalEndless::OnEnable() {
    instance = *this;
    Popup::OnEnable();
    UpdateStatusUnlock();
    RoundPrizes::Show(*Prizes);
    RingReachedRounds();
    bgRestaurant->Show(Street::Of(*SupportEndless::At(indexRestaurant)).House());
    txtPriceTicket->Show(GameSetting.priceBuyX1);
    PriceTag::Put(*txtPriceTicket, GameSetting.priceBuyX1);
}

// A golden ring marks the rounds that the best night has reached: the next one is the one to beat.
void PopupGoalEndless::RingReachedRounds() {
    for (const auto& [i, round] : Prizes->Numbered("Round")) {
        const int goal = SupportEndless::chosen->List_Goal_Endless.at(static_cast<std::size_t>(i));
        // A goal of 0 would count as reached by any score, so it gets no ring. With a best score
        // of 500, goals of 300 and 500 are ringed and 800 is not.
        round.get()["Reached"].Show(goal > 0 && SupportEndless::GetHightScoreEndless() >= goal);
    }
}

// Exactly one of the four icons shows: a ticket when unlocked, free for a gift, otherwise one of
// two prices. A PriceUnlock of 0 selects the coin price, 1 or more the other.
void PopupGoalEndless::UpdateStatusUnlock() {
    isUnlock = SupportEndless::CheckUnlockEndless(indexRestaurant);
    const bool isGift = !isUnlock && SupportEndless::IsGift(indexRestaurant);
    const bool isSold = !isUnlock && !isGift;
    iconTicket->Show(isUnlock);
    iconFree->Show(isGift);
    iconUnlock->Show(isSold && GameSetting.PriceUnlock >= 1);
    iconUnlockCoin->Show(isSold && GameSetting.PriceUnlock < 1);
    SetTextInfor();
}

void PopupGoalEndless::SetTextInfor() {
    ShowTickets();
    txtBestScore->Show(SupportEndless::GetHightScoreEndless());
    Translate::SetTextItem(txtNameRestaurant.Get(), SupportEndless::At(indexRestaurant)->name);
    txtPriceUnlock->Show(fmt::format("x{}", GameSetting.PriceUnlock));
    // This reads the icon that UpdateStatusUnlock has just set, so the texts must come after the
    // icons. The tag gets 0 while this price isn't asked.
    PriceTag::Put(*txtPriceUnlock, iconUnlock->IsShown() ? GameSetting.PriceUnlock : 0);
    txtPriceCoinUnlock->Show(fmt::format("x{}", GameSetting.PriceCoinUnlock));
}

void PopupGoalEndless::PlayEffectUnlock() {
    HandOver();
    Celebrate();
}

// The night shift comes with its first tickets.
void PopupGoalEndless::HandOver() {
    Purse::Give({.tickets = indexRestaurant == 0 ? SupportEndless::NumTicketAddUnlockBurger
                                                 : SupportEndless::NumTicketAddUnlock},
                Why::NightShift);
    // The key must be set before Celebrate runs, because UpdateStatusUnlock asks for it again to
    // change the button.
    SupportEndless::SetKeyUnlockEndless(indexRestaurant);
}

void PopupGoalEndless::Celebrate() {
    UpdateStatusUnlock();
    SoundManager::Sound_Open_Gift();
    txtNumTicket->object.AddChild().Add<Particles>(Bursts::kStars);
    Earplug::PutIn(object).TakeOutAfter(Calm::kWindow);  // a second tap must not press what the button is now
}

void PopupGoalEndless::Refuse() {
    SoundManager::PlaySound(object, "playError");
    Shake(*btnPlay);
}

void PopupGoalEndless::BuyTicket() {
    // A second tap while the popup closes would otherwise ask for the same purchase twice.
    if (popupNeedTicket->IsClosing()) return;
    popupNeedTicket->Close();
    AskIfDear(GameSetting.priceBuyX1, LocalizationText::GetText("ticket") + " x1", [] {
        // The price is taken when the player agrees, and a payment that fails gives no ticket.
        if (!Purse::Pay(GameSetting.priceBuyX1, Why::Ticket)) return;
        Purse::Give({.tickets = 1}, Why::Ticket);
    });
}

void PopupGoalEndless::ClosePopupCoin() {
    popupCoin->Close();
    Close();
}

void PopupGoalEndless::ClickBtnUpgrade() {
    LeaveFor(SupportEndless::Upgrade, SupportEndless::At(indexRestaurant)->UpgradeScene());
}

void PopupGoalEndless::ClickBtnDecorate() {
    LeaveFor(SupportEndless::Decorate, SupportEndless::At(indexRestaurant)->KitchenScene());
}

void PopupGoalEndless::LeaveFor(SupportEndless::State_Endless where, int scene) {
    // The exchange sets the flag and returns its old value, so a quick tap on the other button
    // can't load a second scene. While the popup is closing, the flag stays untouched.
    if (IsClosing() || std::exchange(isLeaving, true)) return;
    const Restaurant& restaurant = *SupportEndless::At(indexRestaurant);
    // prepareDecorating is null by default and must be set before the decorate button can be
    // pressed. Either preparation has to come before the scene is loaded.
    if (where == SupportEndless::Decorate) prepareDecorating(restaurant);
    else LevelReader::LoadInfoGameplay(restaurant.lastLevel, 1);
    SoundManager::SoundButtonClick();
    // The gate to the night shift stands at the last level.
    GameSupportUI::OnLoadNextScene(
        scene, {.levelScroll = restaurant.lastLevel, .StateEndless = where, .Id_Restaurant_Click = indexRestaurant});
}
