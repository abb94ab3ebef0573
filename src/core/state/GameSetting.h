// The game as it runs right now. Every screen and every kitchen reads and writes it; nothing of it outlives the game:
// what must be kept is in the preferences.
#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "core/rules/GoalTypes.h"
#include "core/state/Economy.h"
#include "core/state/LevelRun.h"
#include "core/state/LevelSetup.h"
#include "core/state/Notifications.h"
#include "core/state/Offers.h"
#include "core/state/RunningGame.h"
#include "engine/store/WallClock.h"

struct GameSettingRecord : LevelSetup, LevelRun, RunningGame, Economy, Offers, Notifications {
    // The level's goal.
    bool LevelTimer() const { return Has(GameSupport::TIME_LIMIT); }  // else the customers are counted
    bool LevelCoin() const { return Has(GameSupport::COIN); }         // else the served customers are
    bool LevelHard() const { return GoalTypes::Of(isFinish) && GoalTypes::Of(isFinish)->IsHard(); }
    bool LevelNoBurn() const { return Has(GameSupport::NO_BURN); }
    bool LevelNoTrash() const { return Has(GameSupport::NO_TRASH); }
    bool LevelNoCusMove() const { return Has(GameSupport::NO_CUSTOMER_LEAVE); }

    // What help costs at its first, second, … purchase in a level. The first evenings help for nothing.
    int PriceOfHelp(const PriceLadder& ladder, int purchase) const;

    bool isTutorial() const;   // a lesson is running
    bool HasTutorial() const;  // the level begins with one

    // Everything the restaurant sells is at its best. They are counted as in the shop.
    bool isFullUpgradeInRestaurant(int indexRes) const;
    bool isFullUpgradeResCurrent() const;

    int GetIdResOpened() const;  // the last restaurant that the player may enter
    bool PushCloudSyn() const;   // there is progress worth keeping elsewhere

    // About how many days lie between two dates, as the login calendar counts them.
    int GetNumberDay(const DateTime& Spanday1, const DateTime& Spanday2) const;

    bool ScreenIpad() const;  // nearly square

private:
    bool Has(GameSupport::LEVEL_TYPE feature) const;
};

inline GameSettingRecord GameSetting;
