// The map is the game's main menu: on each arrival the settings list takes effect, and our own devices get their
// switches.
#pragma once

#include "core/state/Remembered.h"
#include "engine/stage/Object.h"
#include "ui/popups/Parts.h"

class Text;

class MainMenu final : public Component {
public:
    Ref<Object> testButton = object["testButton"];

    static void LogicShowSP();
    void CheckTester();
    void checkNewVersion();

    static void openNewVersionFromAppStore();

    void OnStart() override;

private:
    void ShowNewVersionPopUp();

    static inline Remembered<bool> isTestButton;  // a tester has seen the popup about a newer version
};

// The panel with the testers' switches. ThisDevice keeps them until the game ends.
class TesterPanel final : public Component {
public:
    TesterPanel();

    Object& panel = object["panelObject"];
    Ref<Text> nameBtnUnlockAll = Words(panel["btnUnlock/txtName"]);
    Ref<Text> nameBtnDeleteTutorialMap = Words(panel["btnLessons/txtName"]);
    Ref<Text> version = Words(panel["txtVersion"]);
    Ref<Text> log = Words(panel["Cloud/txtLog"]);
    Ref<Text> stars = Words(panel["txtStars"]);
    Ref<Text> tickets = Words(panel["txtTickets"]);

    void ClickUnlock();
    static void ClickResetLv();
    void ClickDeleteTutorialMap();
    static void Add10Card();
    static void Add1Ticket();
    static void Init();    // signs in at the cloud
    static void ShowUI();  // the cloud's own list of saved games
    void Save();
    void Load();

    void OnStart() override;
    void OnFrame() override;

private:
    void NameSwitches();
};
