// The level waits. However this popup closes, the level doesn't stay frozen behind it.
#pragma once

#include "engine/picture/Image.h"
#include "level/LevelPopup.h"

class PauseGameControll final : public LevelPopup {
public:
    static inline bool inPauseGame = false;

    Ref<Image> music, sound;  // signs of the two switches

    void ContinusGame();
    void ResetGame();
    void ClickBackMap();  // asks first: it costs a heart

    void SwitchMusic();
    void SwitchSound();

    void OnEnable() override;
    void OnDisable() override;

private:
    void GoOn();
    void ShowSwitches();

    bool isClickQuit = false;  // a button has said what happens next
};
