// The button of the burger restaurant's older endless level, which rests for two hours after a run, and the popup that
// points the player to it. No scene of the game has them; `--scene older/…` shows this folder's screens.
#pragma once

#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "engine/touch/Button.h"

class EndlessControl final : public Component {
public:
    static inline Ref<EndlessControl> instance;

    Ref<Object> handEndless;
    Ref<Button> BtnEndlessLevel;
    Ref<Text> TimeReloadEndless;
    double timeLeftReloadEndless = 0;  // seconds

    static void saveTimeReloadEndless();  // the rest begins

    void OnCreate() override { instance = *this; }
    void OnStart() override { object.Hide(); }
    void OnFrame() override;
};

class CongratEndless final : public Component {
public:
    void Closed();

    void OnStart() override;
};
