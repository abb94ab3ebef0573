// The ground for every test that needs real screens: the whole game as it ships, a new player, and an empty stage.
#pragma once

#include "core/screen/DataManager.h"
#include "core/storage/PlayerProgress.h"
#include "engine/picture/Animations.h"
#include "engine/picture/Pictures.h"
#include "engine/stage/Scenes.h"
#include "engine/stage/Stage.h"
#include "engine/stage/Template.h"
#include "engine/store/Chance.h"
#include "engine/store/Files.h"
#include "engine/touch/Keys.h"
#include "engine/touch/Touch.h"
#include "scenes/Everything.h"
#include "tests/BuiltAssets.h"
#include "tests/core/NewPlayer.h"
#include "tests/engine/Scrapbook.h"

class WholeGame : public NewPlayer {
protected:
    WholeGame() {
        Files::SetAssets(kBuiltAssets);
        Pictures::Open(Files::Assets());
        Animations::Read(Files::Assets() / "animations.json");
        Stage::Clear();
        Chance::Seed(1);
        RegisterEverything();
        PlayerProgress::isInTodaysOrder = true;  // the restaurants stand in their present order
    }
    ~WholeGame() override {
        Stage::Clear();
        Time::scale = 1;
        ForgetEverything();
        Pictures::Close();
        Files::SetAssets({});
    }

    static void Run(float seconds, float step = 0.05f) {
        for (float left = seconds; left > step / 2; left -= step) {
            Scenes::Step();
            Stage::Step(step);
        }
    }
    // With a finger: whatever lies there on top gets it.
    static void Tap(Vec2 at) {
        Touches::Press(1, at);
        Touches::Release(1, at);
    }
    static void PressBack(float wait = 1) {
        if (!DataManager::Instance) Stage::Kept().AddChild("DataManager").Add<DataManager>();
        Keys::down = {Keys::kBack};
        Run(0.05f);
        Keys::down.clear();
        Run(wait);
    }
    template <class Condition>
    static bool RunUntil(Condition&& isSo, float atMost) {
        for (float passed = 0; passed < atMost; passed += 0.1f) {
            if (isSo()) return true;
            Run(0.1f);
        }
        return isSo();
    }
};
