// What the rooms above may change in the running evening: kitchens, boosters, decoration, the night shift.
#pragma once

#include "core/rules/ModelReward.h"
#include "core/rules/Reasons.h"
#include "core/state/Pen.h"

struct Tonight {
    static void Open();   // begins a fresh evening, for a kitchen that opens
    static void Close();  // ends the evening, of which only the result remains

    static void ReachRound(int round);  // notes the round that a night shift has reached

    static void Invite(int guests);                   // lets so many more guests come than were planned
    static void Earn(int coins);                      // adds coins, which count at once and are announced
    static void Switch(Booster booster, bool isOn);   // for the whole evening; the booster works once it is paid
    static void Give(Booster booster, bool isGiven);  // a booster that was given uses up none of the player's own
    static bool Begin(Booster booster);               // pays for a booster that is switched on. False: it isn't
    static void SetHappyHour(float seconds);          // how many seconds the happy hour still lasts
    static void Pardon();                             // forgives a broken rule

    // What the decoration brings: so many percent more coins for a won level, and a gem from so many of a hundred
    // guests. LeaveGem: a guest has left one.
    static void Decorated(int percentCoin, int percentWisk);
    static void LeaveGem();

    // Adds to one of the evening's counters: Count(&LevelRun::cus_Angry).
    static void Count(int LevelTally::*what, int number = 1);
    static void CountCombo(COMBO_TYPE type);
    static void CountIdFoodByType(ID_FOOD_TYPE type, int idFood);
    static void BoostChange(BOOST_CHANCE_TYPE type, Booster booster, int number);
    static void CountGoods(const ModelReward& change, const Reason& why);  // hears of all changes of the purse

    static void TakePace(int patience, float gap, int burnsAfter);  // sets the pace from now on, in seconds

private:
    friend struct ComboRun;
    friend struct LevelState;
    friend class Verdict;
    friend struct WonLevel;
    static constexpr LevelRun& Run = PenCase<LevelRun>::pen;
    static constexpr ChosenBoosters& Chosen = PenCase<ChosenBoosters>::pen;
};
