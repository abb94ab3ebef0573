// An evening as one value: how it was planned, what the player has switched on for it, what has happened so far, and
// what follows from that, such as whether the goal is reached. GameSetting is the evening that runs; a test makes up
// any other, without a kitchen.
#pragma once

#include <optional>

#include "core/state/GoalTypes.h"
#include "core/state/LevelRun.h"
#include "core/state/LevelSetup.h"

struct OneEvening : LevelSetup, ChosenBoosters, LevelRun {
    const GoalType* Goal() const { return GoalTypes::Of(isFinish); }
    bool LevelTimer() const { return Has(GameSupport::TIME_LIMIT); }  // time is the limit; else the customers
    bool LevelCoin() const { return Has(GameSupport::COIN); }         // coins are the goal; else served customers
    const char* GoalIcon() const { return LevelCoin() ? "interface/icons/coin" : "interface/icons/customer"; }
    const char* LimitIcon() const {
        return LevelTimer() ? "interface/icons/clock" : "interface/icons/customer-waiting";
    }
    bool LevelNoBurn() const { return Has(GameSupport::NO_BURN); }
    bool LevelNoTrash() const { return Has(GameSupport::NO_TRASH); }
    bool LevelNoCusMove() const { return Has(GameSupport::NO_CUSTOMER_LEAVE); }

    // Guests still to come in, and guests still to leave, where the evening has a fixed number of them.
    int GuestsToCome() const { return CUS_NUM - total_cus; }
    int GuestsToLeave() const { return CUS_NUM - num_customer; }
    bool IsTimeUp() const { return LevelTimer() && TIME_LEVEL <= 0; }

    bool IsRunning() const { return hasGuests && state == Playing; }
    bool IsDecided() const { return state == Won || state == Lost; }
    int Reached() const { return LevelCoin() ? Current_Coins : Current_Cus; }  // coins or guests, as the goal asks
    bool IsPassLevel() const { return Reached() >= STAR1; }
    bool IsNearMiss() const;  // little or nothing is missing for the goal, so a lost evening was nearly won
    bool IsClosing() const;   // only the last seconds or guests are left, and the music hurries

    // How many guests may leave hungry where a number of them has to be served. Below 0, only more guests can still
    // win.
    std::optional<int> MayLeave() const;

    // What one purchase of help adds: guests, or seconds where these count.
    int Help() const;
    // How many guests the evening has before any help, or seconds where these count.
    int LengthAtOpening() const { return LevelTimer() ? paceAtOpening.TIME_LEVEL : paceAtOpening.CUS_NUM; }
    bool IsOnlyHelpLeft() const;  // the evening goes on only because help was bought
    // How often the player has to buy help to win, if the rest of the evening earns so many times more. 0: those who
    // come anyway can be enough. None: it would take as much again as a whole evening.
    std::optional<int> TimesToHelp(float more = 1) const;

private:
    bool Has(GameSupport::LEVEL_TYPE feature) const { return Goal() && Goal()->Has(feature); }
    int ToCome() const;  // guests or seconds that are left
};
