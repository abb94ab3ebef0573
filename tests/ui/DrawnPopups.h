// The ground for tests of popups: a new player, an empty stage, and the popups as they are drawn.
#pragma once

#include "engine/stage/Drawing.h"
#include "engine/stage/Template.h"
#include "engine/store/Files.h"
#include "engine/touch/Touch.h"
#include "scenes/Popups.h"
#include "tests/BuiltAssets.h"
#include "tests/core/NewPlayer.h"
#include "tests/engine/Scrapbook.h"
#include "ui/popups/UIManager.h"

class DrawnPopups : public NewPlayer {
protected:
    DrawnPopups() {
        Files::SetAssets(kBuiltAssets);
        RegisterPopups();
        Time::scale = 0;  // as while a level is paused
    }
    ~DrawnPopups() override {
        Stage::Clear();
        Time::scale = 1;
        Template::ForgetAll();
        Drawing::ForgetAll();
        Files::SetAssets({});
    }

    static void Run(float seconds) {
        for (float left = seconds; left > 0.01f; left -= 0.02f) Stage::Step(0.02f);
    }
    static void Tap(Vec2 at) {
        Touches::Press(1, at);
        Touches::Release(1, at);
    }

    static Object& EmptyStage() {
        Stage::Clear();
        return Stage::Scene();
    }

    Ref<Object> canvas = EmptyStage().AddChild("Canvas");
    UIManager& factory = UIManager::Instance();
};
