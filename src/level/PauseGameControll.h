// The popup of a paused level. The level goes on when it closes.
#pragma once

#include "level/LevelPopup.h"
#include "ui/popups/Parts.h"

class PauseGameControll final : public LevelPopup {
public:
    // The signs of the two switches.
    Ref<Image> music = Drawn(object["panelObject/ButtonSound/btnMusic/Sign"]);
    Ref<Image> sound = Drawn(object["panelObject/ButtonSound/btnSound/Sign"]);

    PauseGameControll();

    // The words that the player reads before leaving the evening. A reached goal isn't won yet, and the words say so
    // first.
    static std::string AskToLeave(const std::string& question);

    void ContinusGame();
    static void AskAnew();  // whether to begin the level once more; also without a pause
    void ClickBackMap();    // asks before the player leaves, as that costs a heart

    void SwitchMusic();
    void SwitchSound();

    void OnCreate() override;
    void OnEnable() override;
    void OnAway(bool away) override;

protected:
    // Playing on costs nothing, so that button listens soon. The buttons that end the evening have a calm of their
    // own.
    Calm::Wait ListensAfter() const override { return Calm::kAgain; }

private:
    static void KeepBoosters();
    static void ResetGame();
    void ShowSwitches();
    static void ShowAds();

    Calm calm_;  // tells whether a tap on a button that ends the evening is meant
};
