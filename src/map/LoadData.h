// The player arrives on the map: it shows the right part of the world, and whatever is due, one thing at a time.
#pragma once

#include <functional>
#include <map>

#include "core/state/MapReturn.h"
#include "engine/stage/Object.h"
#include "engine/time/Task.h"
#include "engine/touch/ScrollView.h"
#include "map/Arrival.h"
#include "numbers/LevelReader.h"
#include "numbers/WheelReader.h"

class LoadData final : public Component, public LevelReader, public WheelReader, public MapReturn {
public:
    static inline Ref<LoadData> instance;

    Ref<Object> buleBg;  // keeps fingers off the map while it is busy
    Ref<Object> grid;    // the street that is scrolled
    Ref<ScrollView> scrollrectMap;

    // show answers true when it has shown something: then the rest waits.
    void Add(Arrival turn, std::function<bool()> show);

    // Shows the first thing that is due. Whatever it opens comes back here when it closes, or to the level screen.
    void CheckTutorial();
    void CallLevelScreen();
    bool ShowUnlockRes();  // the next restaurant can be opened

    void LoadShowLevel();                                   // the levels look as far as the player has come
    void SetStreet(Object& street);                         // another one is shown
    void ScrollTo(const Object& place, float seconds = 0);  // into the middle of the screen

    void OnCreate() override;
    void OnStart() override { Arrive(); }

private:
    Task Arrive();

    std::map<Arrival, std::function<bool()>> arrival_;
};
