// The player arrives on the map: it shows the right part of the world, and whatever is due, one thing at a time.
#pragma once

#include <functional>
#include <map>

#include "engine/stage/Object.h"
#include "engine/time/Task.h"
#include "map/Arrival.h"
#include "map/MapWindow.h"
#include "numbers/LevelReader.h"
#include "numbers/WheelReader.h"

struct Restaurant;

class LoadData final : public MapWindow, public LevelReader, public WheelReader {
public:
    static inline Ref<LoadData> instance;

    // show answers true when it has shown something: then the rest waits.
    void Add(Arrival turn, std::function<bool()> show);

    // Shows the first thing that is due. Whatever it opens comes back here when it closes, or ends the arrival. As long
    // as the player learns, one thing is enough for a visit; the next one is still due after the next level.
    // Only the truck doesn't wait: its lollipops are needed in the evening that follows.
    void CheckTutorial() { OnceFree(&LoadData::ShowWhatIsDue); }
    // The arrival is over: on to the next restaurant, or to the level that the player came for.
    void CallLevelScreen() { OnceFree(&LoadData::LeadOn); }
    bool ShowUnlockRes();  // opens the next restaurant's popup; false: it can't be opened yet
    static bool IsGateDue(const Restaurant& next);
    static bool IsWindowOpen();  // a window is open over the map

    void LoadShowLevel();  // the levels look as far as the player has come

    void OnCreate() override;
    void OnStart() override { Arrive(); }

private:
    Task Arrive();
    void AwaitCalm() const;
    Task LeadTo(int level);
    Task OnceFree(void (LoadData::*goOn)());
    void ShowWhatIsDue();
    void LeadOn();
    void OpenAwaitedLevel();
    bool Show(Arrival turn) const;

    std::map<Arrival, std::function<bool()>> arrival_;
    bool hasShownSomething_ = false;
};
