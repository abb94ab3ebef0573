// The ground for tests of popups: a new player, an empty stage, and the popups as they are drawn.
#pragma once

#include "engine/touch/Touch.h"
#include "tests/WholeGame.h"
#include "ui/popups/UIManager.h"

class DrawnPopups : public WholeGame {
protected:
    DrawnPopups() {
        Time::scale = 0;  // as while a level is paused
    }

    static void Run(float seconds) { WholeGame::Run(seconds, 0.02f); }

    Ref<Object> canvas = Stage::Scene().AddChild("Canvas");
    UIManager& factory = UIManager::Instance();
};
