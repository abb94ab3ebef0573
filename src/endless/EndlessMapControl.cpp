/*
 * Leads from a tap on the map into a night shift. ClickButton first makes sure that the kitchen is
 * downloaded, and ClickEndlessLevel opens the goal popup unless an interrupted night waits for its
 * reward. The popup's big button comes back through SetEventEndless, which either sells the night
 * shift or prepares the run, takes a ticket and loads the kitchen.
 */
#include "endless/EndlessMapControl.h"

#include "core/screen/GameSupportUI.h"
#include "core/screen/Lacks.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/Purse.h"
#include "core/wallet/SupportEndless.h"
#include "endless/PopupGoalEndless.h"
#include "engine/store/Preferences.h"
#include "numbers/LevelReader.h"
#include "online/DownloadAsset.h"
#include "store/AskIfDear.h"
#include "ui/localisation/LocalizationText.h"

bool EndlessMapControl::CheckDownloadDone(int index) {
    const Restaurant* restaurant = SupportEndless::At(index);
    // An unknown index passes as downloaded, and ClickEndlessLevel turns it away. The callback
    // keeps only the index and looks up the instance when it runs, which may be much later.
    return !restaurant || DownloadAsset::AskToEnter(*restaurant, [index] { instance->ClickEndlessLevel(index); });
}

void EndlessMapControl::ClickButton(int index) {
    if (CheckDownloadDone(index)) ClickEndlessLevel(index);
}

void EndlessMapControl::ClickEndlessLevel(int index) {
    if (!SupportEndless::At(index) || ShowInterruptedRun()) return;  // a new run would write over the old one
    SupportEndless::Choose(index);
    popupGoalEndless->indexRestaurant = index;
    popupGoalEndless->object.ToFront();
    popupGoalEndless->object.Show();
}

bool EndlessMapControl::ShowInterruptedRun() {
    // Below 1 no round was reached, so there is nothing to pay out and a new run may begin.
    if (SupportEndless::KEY_LEVEL_ENDLESS < 1) return false;
    popupRewardEndless->ToFront();
    popupRewardEndless->Show();
    return true;
}

void EndlessMapControl::SetEventEndless(int index) {
    // Play sets isLeaving before it pays, so a second tap while the scene changes can't take
    // another ticket.
    if (popupGoalEndless->IsClosing() || popupGoalEndless->isLeaving) return;
    popupGoalEndless->isUnlock ? Play(index) : Unlock();
}

void EndlessMapControl::Play(int index) {
    if (SupportEndless::GetTicketEndless() < 1) return PlayerLacks(Lacks::Tickets);
    // Prepared before the ticket is paid: if the restaurant's numbers are missing, the popup
    // refuses and the player keeps the ticket.
    if (!PrepareRun(index)) return popupGoalEndless->Refuse();

    popupGoalEndless->isLeaving = true;
    Purse::Pay({.tickets = 1}, Why::NightShift);
    popupGoalEndless->SetTextInfor();
    GameSupportUI::OnLoadNextScene(SupportEndless::At(index)->KitchenScene());
    SoundManager::SoundButtonClick();
}

void EndlessMapControl::Unlock() {
    // A night shift that is given away skips both prices and opens at once.
    if (SupportEndless::IsGift(popupGoalEndless->indexRestaurant)) {
        GameConstan::Learn(Feature::NightShift);
        return popupGoalEndless->PlayEffectUnlock();
    }
    // Both prices end here. The lock opens only if the payment went through.
    const auto pay = [this](const Price& price) {
        if (Purse::Pay(price, Why::NightShift)) popupGoalEndless->PlayEffectUnlock();
    };
    // A price in gems goes first: with PriceUnlock at 20 the player is asked about 20 gems, and
    // the price in coins isn't looked at. Coins count only when PriceUnlock is below 1.
    if (const int gems = GameSetting.PriceUnlock; gems >= 1) {
        const std::string& restaurant =
            LocalizationText::GetText(SupportEndless::At(popupGoalEndless->indexRestaurant)->name);
        return AskIfDear(gems, LocalizationText::GetText("night-shift") + " · " + restaurant,
                         [pay, gems] { pay({.whisk = gems}); });
    }
    // Too few coins lead to the coin popup, and no payment is tried.
    if (GameConstan::GetCoin() < GameSetting.PriceCoinUnlock) return popupGoalEndless->ShowPopupCoin();
    pay({.coin = GameSetting.PriceCoinUnlock});
}

bool EndlessMapControl::PrepareRun(int index) {
    const Restaurant* restaurant = SupportEndless::At(index);
    if (!restaurant) return false;
    SupportEndless::Choose(index);
    // The first stage must have a pace, since no earlier one could stand in for it; gaps in later
    // stages are bridged during the night. The level is loaded only after this test.
    return SupportEndless::chosen->List_Time_Cus[0] > 0 && LevelReader::LoadNight(*restaurant);
}
