// The ground for tests of the map: the real one, with notes about which of its popups opens.
#pragma once

#include "engine/picture/Animations.h"
#include "engine/picture/Pictures.h"
#include "engine/stage/Drawing.h"
#include "engine/stage/Scenes.h"
#include "engine/stage/Template.h"
#include "engine/store/Files.h"
#include "map/DragSelectLevel.h"
#include "map/GridMapControl.h"
#include "map/LoadData.h"
#include "map/MapController.h"
#include "map/TopBarMap.h"
#include "scenes/Everything.h"
#include "tests/BuiltAssets.h"
#include "tests/core/NewPlayer.h"
#include "tests/engine/Scrapbook.h"

class World : public NewPlayer {
protected:
    World() {
        Files::SetAssets(kBuiltAssets);
        Pictures::Open(Files::Assets());
        Animations::Read(Files::Assets() / "animations.json");
        Stage::Clear();
        RegisterEverything();
        LoadData::levelScroll = 0;
        LoadData::fromUgrade = false;
        // Whoever tests the map has heard its lessons.
        for (const char* lesson :
             {"TutorialMap1", "TutorialMap2", "TutorialLevel8", "TutorialLevel13", "TutorialEnterStar1",
              "TutorialEnterStar2", "TutorialOpenRestaurant", "TutorialSubHeart"})
            Preferences::SetInt(lesson, 1);
    }
    ~World() override {
        Stage::Clear();
        Time::scale = 1;
        Scenes::ForgetAll();
        Template::ForgetAll();
        Drawing::ForgetAll();
        Drawing::label = {};
        Pictures::Close();
        Files::SetAssets({});
    }

    static void HasWon(int levels, int stars = 1) {
        for (int level = 1; level <= levels; ++level) Preferences::SetInt("LevelUp" + std::to_string(level), stars);
        GameConstan::SetLevelOpen(levels + 1);
    }

    void Arrive(float seconds = 2) {
        ASSERT_TRUE(Scenes::Enter(2));
        Run(0.1f);
        notes_.clear();
        opened_.clear();
        TakeNotes(MapController::instance->levelScreen, "level screen");
        TakeNotes(MapController::instance->popupNotJob, "nothing left");
        TakeNotes(TopBarMap::instance->buyHeart, "buy a heart");
        Run(seconds);
    }

    static void Run(float seconds) {
        for (float left = seconds; left > 0.025f; left -= 0.05f) {
            Scenes::Step();
            Stage::Step(0.05f);
        }
    }

    static DragSelectLevel& Level(int number) { return *GridMapControl::instance->ButtonOf(number); }

    // What a tap on the level opened; nothing else opened anything.
    std::string Tap(int level) {
        opened_.clear();
        for (const Ref<Object>& note : notes_) note->Hide();
        Level(level).ClickButton();
        Run(0.5f);
        return opened_;
    }
    std::string opened_;

private:
    // In place of the popup stands somebody who says that it was to open.
    void TakeNotes(Ref<Object>& popup, const char* what) {
        Object& note = Stage::Scene().AddChild(what);
        note.Hide();
        note.Add<Diarist>([this, what](Diarist&, const std::string& step) {
            if (step == "enabled") opened_ += what;
        });
        popup = note;
        notes_.push_back(note);
    }

    std::vector<Ref<Object>> notes_;
};
