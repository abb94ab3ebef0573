// The player arrives on the map: it shows the right part of the world, and whatever is due, one thing at a time.
#pragma once

#include "engine/stage/Object.h"
#include "engine/time/Task.h"
#include "engine/touch/ScrollView.h"
#include "numbers/LevelReader.h"
#include "numbers/WheelReader.h"

class LoadData final : public Component, public LevelReader, public WheelReader {
public:
    static inline Ref<LoadData> instance;
    static inline int levelScroll = 0;      // the map opens at this level; 0: wherever the player is
    static inline bool fromUgrade = false;  // … and its level screen opens by itself

    Ref<Object> buleBg;  // keeps fingers off the map while it is busy
    Ref<Object> grid;    // the street that is scrolled
    Ref<ScrollView> scrollrectMap;

    // Shows the first thing that is due. Whatever it opens comes back here when it closes, or to the level screen.
    void CheckTutorial();
    void CallLevelScreen();
    bool ShowUnlockRes();  // the next restaurant can be opened

    void LoadShowLevel();                                   // the levels look as far as the player has come
    void SetStreet(Object& street);                         // another one is shown
    void ScrollTo(const Object& place, float seconds = 0);  // into the middle of the screen

    void OnCreate() override { instance = *this; }
    void OnStart() override { Arrive(); }

private:
    Task Arrive();
};
