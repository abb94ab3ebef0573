// The ground for tests of the map: the real one, with notes about which of its popups opens.
#pragma once

#include "core/screen/GameSupportUI.h"
#include "core/screen/SceneHandle.h"
#include "core/support/SkeletonIRVExample.h"
#include "engine/touch/Touch.h"
#include "events/goals/AchievementData.h"
#include "lessons/Teacher.h"
#include "lessons/TutorialMap.h"
#include "map/DragSelectLevel.h"
#include "map/GridMapControl.h"
#include "map/LoadData.h"
#include "map/MapController.h"
#include "tests/WholeGame.h"
#include "tests/lessons/Heard.h"
#include "ui/bar/TopBarMap.h"
#include "ui/popups/Popup.h"

class World : public WholeGame {
protected:
    using WholeGame::Tap;

    World() {
        HearMapLessons();
        // This weekend's quest and today's wheel are done.
        Preferences::SetString("TIME_LEFT_NEXT_QUEST_WEEKEND", "2024-05-23 23:59:59");
        Preferences::SetString("TIME_SPIN_WHEEL", "2024-05-17 23:59:59");
    }
    ~World() override { InternetReachabilityVerifier::isNetworkUp = {}; }

    static void GoOnline() {
        InternetReachabilityVerifier::isNetworkUp = [] { return true; };
        Object& network = Stage::Scene().AddChild("Network");
        network.Add<InternetReachabilityVerifier>();
        network.Add<SkeletonIRVExample>();
        Run(0.1f);
    }

    static void HasWon(int levels, int stars = 1) {
        for (int level = 1; level <= levels; ++level) LevelStars::Set(level, stars);
        GameConstan::SetLevelOpen(levels + 1);
    }

    // The map will open that level's screen by itself.
    static void ComeFor(int level, bool isAnotherTry = false) {
        GameSupportUI::comesFor = MapReturn{.levelScroll = level, .fromUgrade = true, .isAnotherTry = isAnotherTry};
        Pen<RunningGame>.idRestaurant = RestaurantOfLevel(level).id;
    }

    void Arrive(float seconds = 3) {
        if (!hearsOfTrophies_) KnowsOfAllTrophies();
        ASSERT_TRUE(Scenes::Enter(2));
        Run(0.1f);
        notes_.clear();
        opened_.clear();
        TakeNotes(MapController::instance->levelScreen, "level screen");
        TakeNotes(MapController::instance->popupNotJob, "nothing left");
        TakeNotes(TopBarMap::instance->buyHeart, "buy a heart");
        Run(seconds);
    }

    static void CloseWindows() {
        for (const auto& thing : SceneHandle::live->canvasParent->Everything())
            if (thing->Get<Popup>()) thing->Hide();
    }

    // The first one of that name that is shown.
    static Object* Find(std::string_view name, Object& in = Stage::Scene()) {
        if (!in.IsShown()) return nullptr;
        if (in.name == name) return &in;
        for (const auto& child : in.Everything())
            if (Object* found = Find(name, *child)) return found;
        return nullptr;
    }
    // With a finger: what covers the button gets it instead.
    static void TapOn(const Object* button, float wait = 0.8f) {
        ASSERT_TRUE(button);
        Tap(button->CanvasPosition());
        Run(wait);
    }

    // Does what the cook asks for on the map, or says OK.
    static void FollowCook(float wait = 1.5f) {
        const Object& lesson = TutorialMap::instance->object;
        const Object* ok = lesson.Child("Bubble/btnOk");
        TapOn(ok->IsShown() ? ok : lesson.Get<Teacher>()->Shown(), wait);
    }

    static auto HeartsShown() {
        return std::ranges::count(TopBarMap::instance->Heart, "parts/heart",
                                  [](const auto& icon) { return icon->Shown()->name; });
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
    bool hearsOfTrophies_ = false;

private:
    static void KnowsOfAllTrophies() {
        AchievementData::Load();
        for (const AchievementObj& one : AchievementData::listAchi) Preferences::SetInt(one.AlertKey(), 1);
    }

    // Puts a stand-in in the place of a popup, which notes that the popup was to open.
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
