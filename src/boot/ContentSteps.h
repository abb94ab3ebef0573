// What is fetched while the game starts, if there is a service for it: newer numbers, a promotion, newer settings. If a
// download breaks off, the game starts with what it has.
#pragma once

#include <string>

#include "engine/stage/Component.h"

class ContentSteps : public Component {
public:
    enum Step { Nothing, GameDatabase, Promotion, Settings };

    Step indexDownload = Nothing;
    bool needDownloadDB = true;
    bool isDownloadDone = false;  // the game starts without what is still missing, and fetches it next time

    void StartDownload();

    // Without a service that keeps them new, numbers and settings that were fetched earlier are dropped for those that
    // ship with the game.
    static void ForgetFetched();

private:
    void Fetch(Step step);
    void OnSavedToDisk(const std::string& path);
    void TakeSettings();
};
