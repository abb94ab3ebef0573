// The game as it runs right now, for every screen and every kitchen to read; what must outlive it is in the
// preferences. Each part names its only Writer, who has a pen for it (core/state/Pen.h).
#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "core/state/Economy.h"
#include "core/state/OneEvening.h"
#include "core/state/RunningGame.h"
#include "engine/store/WallClock.h"

// All of this begins anew when another player takes over, like everything Remembered.
struct PlayersGame : OneEvening, RunningGame {
    using Writer = class PlayersMemory;
};

struct GameSettingRecord : PlayersGame, Economy, ThisDevice {
    // What help costs at its first, second, … purchase in a level. In the first evenings help is free.
    int PriceOfHelp(const PriceLadder& ladder, int purchase) const;

    bool isTutorial() const;   // a lesson is running
    bool HasTutorial() const;  // the level begins with a lesson

    bool isFullUpgradeInRestaurant(const Restaurant& restaurant) const;  // everything that it sells is at its best

    int GetIdResOpened() const;  // the last restaurant that the player may enter

    // About how many days lie between two dates, as the login calendar counts them.
    int GetNumberDay(const DateTime& Spanday1, const DateTime& Spanday2) const;

    bool ScreenIpad() const;  // nearly square

    static constexpr const GameSettingRecord& Now() { return now_; }

private:
    template <class Part>
    friend class PenCase;
    friend struct MadeUp;
    static GameSettingRecord now_;
};

inline GameSettingRecord GameSettingRecord::now_;
inline constexpr const GameSettingRecord& GameSetting = GameSettingRecord::Now();
