// The player arrives on the map: it shows the right part of the world, and then what is due, one thing at a time.
#pragma once

#include <functional>
#include <map>
#include <optional>
#include <utility>

#include "core/screen/GameSupportUI.h"
#include "engine/stage/Object.h"
#include "engine/time/Task.h"
#include "map/Arrival.h"
#include "map/MapWindow.h"
#include "numbers/LevelReader.h"
#include "numbers/WheelReader.h"

// LevelReader and WheelReader are bases only so that LoadData::LoadInfoGameplay and LoadData::OnGetPriceSpin are other
// names for theirs. The game asks the readers themselves.
class LoadData final : public MapWindow, public LevelReader, public WheelReader {
public:
    static inline Ref<LoadData> instance;

    MapReturn comesFor = std::exchange(*GameSupportUI::comesFor, {});  // changes when the player opens a level

    // show opens what is due, and answers whether it has. The map goes on by itself when that has closed again.
    void Add(Arrival turn, std::function<bool()> show);

    // Shows due things, one after the other, and then leads on. Also called in the middle of a visit, when the player
    // has brought something about.
    void CheckTutorial();

    bool HasTapped(const Object& thing) const;  // the player tapped this while the map wasn't listening yet

    void LoadShowLevel();  // shows the levels as far as the player has come

    void OnCreate() override;
    void OnStart() override { Arrive(); }

private:
    Task Arrive();
    Task TellWhatIsDue();
    Task UntilPlayerIsFree();
    Task LeadTo(int level);
    void CallLevelScreen();
    bool ShowUnlockRes();
    void OpenAwaitedLevel();

    std::map<Arrival, std::function<bool()>> turns_;
    std::optional<Task> telling_;
    std::optional<Vec2> tapped_;
    bool hasSeenEnough_ = false;  // only what the coming evening needs still comes up
};
