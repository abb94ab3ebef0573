// Starts the game: shows a tip, waits for newer content, asks the player to accept the terms, and opens the first
// kitchen for new players and the map for all others.
#pragma once

#include <vector>

#include "boot/ContentSteps.h"
#include "engine/stage/Object.h"
#include "engine/time/Task.h"

class Text;

class EasyDownloaderExample final : public ContentSteps {
public:
    static inline Ref<EasyDownloaderExample> instance;
    static constexpr float patience = 10;  // seconds that the game waits for newer content at most

    Ref<Object> process;  // the bar
    Ref<Text> processtxt;
    Ref<Text> loadingTxt;
    std::vector<Ref<Object>> stepsBack;  // hidden while the player reads the terms

    void OnInitData();       // goes on with the start when the wait is over
    void OnLoadNextScene();  // enters the first kitchen, or the map

    void OnCreate() override;
    void OnEnable() override;
    void OnStart() override;

private:
    Task WaitForContent();
    void GoOn();
    Task loadingDay(int nextScene);
    void Show(float part);

    float part_ = 0;  // how full the bar is, 0 to 1
};
