#include "map/UIMapHandle.h"

#include "ads/QuenorAnalyticsManager.h"
#include "core/state/Pause.h"
#include "core/state/SetData.h"
#include "core/storage/DataSyncUtils.h"
#include "core/storage/TimeUtils.h"
#include "core/wallet/GameData.h"
#include "engine/stage/Template.h"
#include "engine/store/Preferences.h"
#include "engine/time/Tween.h"
#include "map/UIWhatNews.h"
#include "numbers/DataManager.h"
#include "store/ShopManager.h"
#include "ui/settings/SettingControler.h"

namespace {
// Missing buttons leave no gap: those below move up.
void CloseRanks(const std::vector<Ref<Object>>& buttons) {
    std::vector<Vec2> places;
    places.reserve(buttons.size());
    for (const Ref<Object>& button : buttons) places.push_back(button->position);
    auto place = places.begin();
    for (const Ref<Object>& button : buttons)
        if (button->IsShown()) button->position = *place++;
}

// True once the day is over in which it was asked for the first time.
bool IsDayOver(const char* key) {
    const auto end = DateTime::Parse(Preferences::GetString(key));
    if (!end) DataSyncUtils::SetString(key, TimeUtils::OnGetTomorrowTimestamp().Text());
    if (!end || !TimeUtils::IsPastDay(*end)) return false;
    DataSyncUtils::DeleteKey(key);
    return true;
}
}  // namespace

void UIMapHandle::OnCreate() {
    UISceneHandle::OnCreate();
    Instance = *this;
}

void UIMapHandle::OnStart() {
    DataManager::OnUnlockBackKey();
    if (std::exchange(SetData::startGame, false)) ComeNearer();
    GameSetting.CountBurger = 0;
    CheckWhatNew();
    Every(0, 4, &UIMapHandle::OnCheckAndResetDataHappiness);
}

// Back from a kitchen, the player sees the street from close by for a moment. Time stands still meanwhile; another
// scene lets it run again.
void UIMapHandle::ComeNearer() {
    mapBG->scale = {1.3f, 1.3f};
    auto& still = object.Add<Pause>(Pause::Time);
    Tween::Scale(*mapBG, 1, 1.5f).Real().Then([&still] { still.Enable(false); });
}

void UIMapHandle::OnSettings() {
    QuenorAnalyticsManager::Settings_clicked_on_map_UI();
    if (SettingControler::intance) SettingControler::intance->object.Show();
    else if (const Template* settings = Template::Find("Prefab/Settings")) settings->Copy(*canvasParent);
}

void UIMapHandle::CheckWhatNew() {
    btnWhatNew->Show(UIWhatNews::IsDue());
    CloseRanks(listBtnLeft);
    CloseRanks(listBtnRight);
}

void UIMapHandle::OnCheckAndResetDataHappiness() {
    if (IsDayOver("time_daily_reward_iap")) ShopManager::totalWinLevel(0);
    if (!IsDayOver("TIME_DAILY_HAPPINESS")) return;
    GameData::countTotalWinLevel(0);
    for (const std::string& task : PreferenceKeys::Family("ItemDailyHappinessDone{5}")) Preferences::DeleteKey(task);
}
