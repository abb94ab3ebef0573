// What the device may fetch while the game starts: newer numbers, a promotion, newer settings. In this build nobody
// fetches anything. Whoever does finds here what is wanted next, and reports what has come.
#pragma once

#include <string>

#include "engine/stage/Component.h"

class ContentSteps : public Component {
public:
    enum Step { Nothing, GameDatabase, Promotion, Settings };

    static inline int remoteDBVersion = 0;     // of the newest game database; 0: nobody knows
    static inline bool startdownload = false;  // it was decided what is wanted
    static inline bool canFetch = false;       // whoever fetches says so; the start waits for nobody else

    Step indexDownload = Nothing;
    bool needDownloadDB = true;
    bool isDownloadDone = false;

    void StartDownload();
    void OnDownloadComplete();
    void OnSavedToDisk(const std::string& path);  // after it is complete
    void OnError();                               // the game starts with what it has

private:
    void TakeSettings();
};
