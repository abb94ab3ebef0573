/*
 * Rebuilds the mission rows from the database whenever the list is enabled, and keeps a count of
 * missions done in Preferences. A row that has reached its target shows either a completed mark or
 * a claim button. The button's first showing adds one to the count, and a claim takes one off.
 * Keys in Preferences remember that first showing, by the mission's name, and the first payment,
 * by its content.
 */
#include "reserve/Missions.h"

#include "core/sound/SoundManager.h"
#include "core/storage/GameDatabase.h"
#include "core/wallet/Purse.h"
#include "engine/store/Log.h"
#include "engine/store/Preferences.h"
#include "engine/time/Tween.h"
#include "engine/touch/Rows.h"
#include "ui/localisation/LocalizationText.h"

namespace {
// With a prefix, no mission's words can be taken for another key. False: it was there already.
bool Remember(const std::string& words) {
    const std::string key = "Mission_" + words;
    // Asked before the write below, after which the key exists in any case.
    const bool isNew = !Preferences::HasKey(key);
    Preferences::SetString(key, words);
    return isNew;
}
constexpr const char* kDone = "Text_mission_done";
}  // namespace

int getNumberMission() { return Preferences::GetInt(kDone); }

void setNumberMission(int number) {
    const int done = getNumberMission() + number;
    // A result below zero is dropped: from 2, a change of -1 stores 1, but from 0 it stores
    // nothing.
    if (done >= 0) Preferences::SetInt(kDone, done);
}

void MissionInfo::Claim() {
    Log::Info("what's Name Missios :{}:", content);
    if (Remember(content)) Purse::Give({.coin = coins}, Why::DailyGoal);
    setNumberMission(-1);
}

void MisionManage::OnEnable() {
    SoundManager::SoundButtonClick();
    panelObject->scale = {};
    Tween::Scale(*panelObject, 1, 0.3f).As(Ease::OutBack).Real();
    LoadInfoMission();
}

void MisionManage::LoadInfoMission() {
    // Goes from the last to the first, so the indexes still to come hold even if a child leaves at
    // once.
    for (int i = _Grid->ChildCount() - 1; i >= 0; --i) {
        Log::Info("da ton tai roi -------------");
        _Grid->Child(i)->Destroy();
    }
    for (const Row& mission : ConnectDB().All("select * from MISSION")) {
        MissionInfo& row = _misson(*_Grid);
        row.name = mission.Text("Name");
        row.content = mission.Text("Text");
        row.coins = mission.Int("Coins");
        row.txtMissionName->Show(LocalizationText::GetText(row.name));
        row.txtMissionContent->Show(LocalizationText::GetText(row.content));
        row.txtCoins->Show(row.coins);
        row.txtXP->Show(mission.Int("XP"));
        // With a target of 5, a progress of 4 leaves the row as it was built; 5 or more goes on.
        if (mission.Int("Progress") < mission.Int("Target")) continue;
        if (mission.Int("Finished") == 1) showCompleteImage(row);
        else showClaimBtn(row);
    }
    PutInRows(*_Grid, {.edge = {8, 10}});
    // Read after the loop, since showClaimBtn may have raised the count.
    _numberMisionDone = getNumberMission();
    Log::Info("show mission number done {}", _numberMisionDone);
}

void MisionManage::showCompleteImage(MissionInfo& row) {
    row.btnClaim_Off->Hide();
    row.imgComplete->Show();
}

void MisionManage::showClaimBtn(MissionInfo& row) {
    row.btnClaim_Off->Hide();
    row.btnClaim_On->Show();
    // This runs at each load, so the remembered name keeps one mission from being counted twice.
    if (Remember(row.name)) setNumberMission(1);
}

void missionBtnController::ClosePopup() {
    Tween::Scale(*misson->panelObject, 0, 0.2f).As(Ease::InBack).Real().Then([&list = misson->object] { list.Hide(); });
}
