// The level waits. However this popup closes, the level doesn't stay frozen behind it.
#pragma once

#include "engine/picture/Image.h"
#include "level/LevelPopup.h"

class PauseGameControll final : public LevelPopup {
public:
    Ref<Image> music, sound;  // signs of the two switches

    void ContinusGame();
    void ResetGame();
    void ClickBackMap();  // asks first: it costs a heart

    void SwitchMusic();
    void SwitchSound();

    void OnCreate() override;
    void OnEnable() override;

private:
    void ShowSwitches();
};
