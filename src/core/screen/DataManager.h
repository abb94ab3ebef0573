// Hears the back key. It closes the window on top, or asks whether to close the game.
#pragma once

#include "engine/stage/Object.h"

class DataManager final : public Component {
public:
    static inline Ref<DataManager> Instance;

    static inline Ref<Object> showPauseUI;  // the popup that the back key opened, while it is there

    static void OnShowPauseUI();  // asks whether to close the game

    void OnCreate() override;
    void OnFrame() override;
};
