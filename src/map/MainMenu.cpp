/*
 * On arrival at the map, notes that the game has been opened, marks a listed device as a tester's
 * and then looks at the version. That order counts, because the popup about a new version depends
 * on the tester mark. The rest drives the testers' panel: clicks flip switches through
 * Testers::Set, and the captions are then read back from GameSetting. Tools that change level
 * progress also have the map load its levels anew.
 */
#include "map/MainMenu.h"

#include "core/screen/Layer.h"
#include "core/state/GameSetting.h"
#include "core/state/SettingsList.h"
#include "core/support/App.h"
#include "core/support/Links.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/LevelStars.h"
#include "core/wallet/Purse.h"
#include "core/wallet/SupportEndless.h"
#include "map/LoadData.h"
#include "map/UIWhatNews.h"
#include "numbers/MenuController.h"
#include "numbers/Testers.h"
#include "online/GPGS_CloudSave.h"
#include "ui/effects/Tie.h"
#include "ui/localisation/LocalizationText.h"
#include "ui/localisation/TranslatedText.h"
#include "ui/popups/UIManager.h"
#include "ui/popups/UIMessageBox.h"

namespace {
Stored<bool> hasOpened{"NumberOpenGame", PreferenceKey::Stays};  // only written, so that the support can look it up

void ShowLevelsAnew() {
    if (LoadData::instance) LoadData::instance->LoadShowLevel();
}
}  // namespace

void MainMenu::OnStart() {
    LogicShowSP();
    CheckTester();
    checkNewVersion();
}

void MainMenu::LogicShowSP() {
    if (!hasOpened.IsThere()) hasOpened = true;
}

// Sets the mark but doesn't take it back: a device that isn't listed keeps the value it has and
// just doesn't get the button.
void MainMenu::CheckTester() {
    const bool isListed = Testers::IsListed();
    if (isListed) Testers::Set(&ThisDevice::isTester, true);
    if (testButton) testButton->Show(isListed);
}

void MainMenu::checkNewVersion() {
    // The exchange stands last, so the flag is used up only when both other conditions hold and
    // the popup really opens.
    if (GameSetting.isTester && Testers::IsTestVersion() && !std::exchange(*isTestButton, true)) ShowNewVersionPopUp();
    UIWhatNews::isWhatNewShow = MenuController::compareString(App::version, SettingsList::Text("Version"));
}

void MainMenu::ShowNewVersionPopUp() {
    // Without a StorePage the yes-text stays empty, since openNewVersionFromAppStore() would have
    // no page to open.
    const bool hasPage = !SettingsList::Text("StorePage").empty();
    UIManager::Instance().CreateUIMsgBox(object).Init({.msg = LocalizationText::GetText("new-version"),
                                                       .txtYes = hasPage ? LocalizationText::GetText("update-now") : "",
                                                       .txtNo = LocalizationText::GetText("later"),
                                                       .chooseYes = openNewVersionFromAppStore},
                                                      Layer::OverPopup);
}

void MainMenu::openNewVersionFromAppStore() { Links::Open(SettingsList::Text("StorePage")); }

TesterPanel::TesterPanel() {
    Tie(object["panelObject/btnUnlock"], [this] { ClickUnlock(); });
    Tie(object["panelObject/btnLessons"], [this] { ClickDeleteTutorialMap(); });
    Tie(object["panelObject/Cloud/btnSave"], [this] { Save(); });
    Tie(object["panelObject/Cloud/btnLoad"], [this] { Load(); });
}

void TesterPanel::OnStart() {
    version->Show(LocalizationText::Format("version", App::version));
    log->Show("");
    NameSwitches();
}

// Both balances are read anew in each frame, so Add10Card() and Add1Ticket() needn't tell the
// panel.
void TesterPanel::OnFrame() {
    stars->Show(GameConstan::GetStar());
    tickets->Show(SupportEndless::GetTicketEndless());
}

// The captions show the switches' present values, so this has to run after each change of one.
void TesterPanel::NameSwitches() {
    Translate::SetTextItem(nameBtnUnlockAll.Get(),
                           GameSetting.unlock_aLl_level ? "testers-unlocked" : "testers-locked");
    Translate::SetTextItem(nameBtnDeleteTutorialMap.Get(),
                           GameSetting.deleteTutorialMap ? "testers-no-lessons" : "testers-lessons");
}

void TesterPanel::ClickUnlock() {
    Testers::Set(&ThisDevice::unlock_aLl_level, !GameSetting.unlock_aLl_level);
    NameSwitches();
}

void TesterPanel::ClickResetLv() {
    // Relies on level numbers that run on from 1 through all restaurants.
    for (int level = 1; level <= Restaurants.back().lastLevel; ++level) LevelStars::Set(level, 0);
    ShowLevelsAnew();
}

void TesterPanel::ClickDeleteTutorialMap() {
    Testers::Set(&ThisDevice::deleteTutorialMap, !GameSetting.deleteTutorialMap);
    NameSwitches();
    // Switching off ends here: what was unlocked when the switch went on isn't locked again.
    if (!GameSetting.deleteTutorialMap) return;
    GameConstan::SetlevelUnlock(Restaurants.back().lastLevel);
    ShowLevelsAnew();
}

void TesterPanel::Add10Card() { Purse::Change({.stars = 10}, Why::Makers); }
void TesterPanel::Add1Ticket() { Purse::Change({.tickets = 1}, Why::Makers); }

void TesterPanel::Init() {
    // The empty callback drops the result of signing in.
    if (GPGS_CloudSave::service && !GPGS_CloudSave::Authenticated()) GPGS_CloudSave::service->SignIn([](bool) {});
}

void TesterPanel::ShowUI() {
    if (GPGS_CloudSave::service) GPGS_CloudSave::service->showUI();
}

void TesterPanel::Save() { log->Show(GPGS_CloudSave::SaveToCloud()); }
void TesterPanel::Load() { log->Show(GPGS_CloudSave::LoadFromCloud()); }
