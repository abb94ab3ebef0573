#include "endless/EndlessMapControl.h"

#include "ads/QuenorAnalyticsManager.h"
#include "core/screen/GameSupportUI.h"
#include "core/sound/SoundManager.h"
#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/Purse.h"
#include "core/wallet/SupportEndless.h"
#include "endless/PopupGoalEndless.h"
#include "engine/store/Preferences.h"
#include "engine/touch/Button.h"
#include "numbers/EconomyReader.h"
#include "online/DownloadAsset.h"
#include "store/AskIfDear.h"
#include "ui/localisation/LocalizationText.h"

namespace {
// The whole menu of each restaurant, and the level that stands for it in a run.
constexpr struct Night {
    int kinds, food1, food2, food3, level;
} kNights[] = {
    {7, 4, 0, 0, 14},   {16, 5, 1, 0, 40},  {19, 2, 4, 1, 70},  {19, 4, 4, 1, 100}, {21, 4, 1, 1, 130},
    {12, 5, 2, 0, 160}, {15, 5, 1, 0, 190}, {18, 2, 3, 1, 220}, {16, 2, 3, 0, 250},
};

void SetInforGeneral() {
    GameSetting.isEndlessLv = true;
    GameSetting.isFinish = 1;
    GameSetting.TIME_LEVEL = 0;
    GameSetting.CUS_NUM = 1000000;
    GameSetting.STAR1 = 50;
    GameSetting.PercentTimeBar = 100;
    GameSetting.TIME_CUS = 30;
    GameSetting.ListTimeCusRandom = {3, 4};
    GameConstan.notFire = GameConstan.doubleCoin = GameConstan.fastCooking = false;
    GameSetting.useBoost1 = GameSetting.useBoost2 = GameSetting.useBoost3 = false;
}

void SetInforGamePlay(const Night& night) {
    GameSetting.Num_Levels = night.level;
    GameSetting.NUM_FOOD = night.kinds;
    GameSetting.FoodID1 = night.food1;
    GameSetting.FoodID2 = night.food2;
    GameSetting.FoodID3 = night.food3;
}
}  // namespace

// On the map every run is over, and things burn at their usual pace again.
void EndlessMapControl::OnEnable() {
    instance = *this;
    if (std::exchange(GameSetting.isEndlessLv, false)) EconomyReader::LoadTimeBurn();
}

bool EndlessMapControl::ComeBackToPopup() {
    if (SupportEndless::StateEndless == SupportEndless::Normal) return false;
    ClickEndlessLevel(SupportEndless::Id_Restaurant_Click);
    return popupGoalEndless->isPartOfArrival = popupGoalEndless->object.IsShown();
}

bool EndlessMapControl::CheckDownloadDone(int index) {
    const Restaurant* restaurant = SupportEndless::At(index);
    return !restaurant || DownloadAsset::IsDownloaded(*restaurant);
}

void EndlessMapControl::ClickButton(int index) {
    if (CheckDownloadDone(index)) ClickEndlessLevel(index);
}

void EndlessMapControl::GetLevelOpenEndless() {
    for (int index = 0; index < std::ssize(listBtnEndless); ++index) {
        Object* button = listBtnEndless[static_cast<std::size_t>(index)].Get();
        if (!button || !SupportEndless::GetLevelRestaurant(index)) continue;
        button->Show();
        if (!button->Get<Button>()) button->Add<Button>([this, index] { ClickButton(index); });
    }
}

void EndlessMapControl::ClickEndlessLevel(int index) {
    if (!SupportEndless::At(index) || ShowInterruptedRun()) return;  // a new run would write over the old one
    popupGoalEndless->indexRestaurant = SupportEndless::indexRestaurant = index;
    popupGoalEndless->object.ToFront();
    popupGoalEndless->object.Show();
}

bool EndlessMapControl::ShowInterruptedRun() {
    const int stage = Preferences::GetInt(SupportEndless::KEY_LEVEL_ENDLESS);
    if (stage < 1) return false;
    SupportEndless::LevelEndless = std::min(stage, SupportEndless::kLastStage);
    popupRewardEndless->ToFront();
    popupRewardEndless->Show();
    return true;
}

void EndlessMapControl::SetEventEndless(int index) {
    if (isLeaving_ || !popupGoalEndless->IsListening()) return;
    if (!popupGoalEndless->isUnlock) return Unlock();
    if (SupportEndless::GetTicketEndless() < 1) return popupGoalEndless->ShowPopupNeedTicket();
    if (!PrepareRun(index)) return popupGoalEndless->Refuse();

    isLeaving_ = true;
    SupportEndless::AddTicketEndless(-1);
    popupGoalEndless->SetTextInfor();
    GameSupportUI::OnLoadNextScene(SupportEndless::At(index)->KitchenScene());
    PlaySoundOf(&SoundManager::SoundButtonClick);
    QuenorAnalyticsManager::Buffet_ticket_used();
    SupportEndless::isTutorial = false;
}

void EndlessMapControl::Unlock() {
    if (const int gems = SupportEndless::PriceUnlock; gems >= 1) {
        const std::string& restaurant =
            LocalizationText::GetText(SupportEndless::At(popupGoalEndless->indexRestaurant)->name);
        return AskIfDear(gems, LocalizationText::GetText("ui_104") + " · " + restaurant, [this, gems] {
            if (Purse::Pay(gems, EVENT_NAME::BUY_TICKET, "Unlock_" + SupportEndless::CheckNameRestaurant()))
                popupGoalEndless->PlayEffectUnlock();
        });
    }
    if (GameConstan::GetCoin() < SupportEndless::PriceCoinUnlock) return popupGoalEndless->ShowPopupCoin();
    GameConstan::AddCoin(-SupportEndless::PriceCoinUnlock, true);
    popupGoalEndless->PlayEffectUnlock();
}

bool EndlessMapControl::PrepareRun(int index) {
    const Restaurant* restaurant = SupportEndless::At(index);
    if (!restaurant) return false;
    SupportEndless::indexRestaurant = index;
    SupportEndless::LoadGoalEndless();
    if (SupportEndless::List_Time_Cus[0] <= 0) return false;
    SetInforGeneral();
    SetInforGamePlay(kNights[index]);
    return true;
}
