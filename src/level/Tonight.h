// What the rooms above may change in the running evening: kitchens, boosters, decoration, the night shift.
#pragma once

#include "core/rules/ModelReward.h"
#include "core/rules/Reasons.h"
#include "core/state/Pen.h"

struct Tonight {
    static void Open();   // a kitchen opens, and with it a fresh evening
    static void Close();  // the player leaves, and nothing but the result remains

    static void ReachRound(int round);  // of a night shift

    static void Invite(int guests);                   // more than were to come
    static void Earn(int coins);                      // counts at once, and is announced
    static void Switch(Booster booster, bool isOn);   // for the whole evening; it works once it is paid
    static void Give(Booster booster, bool isGiven);  // a booster that was given costs none of the player's own
    static bool Begin(Booster booster);               // pays for it. False: it isn't switched on
    static void SetHappyHour(float seconds);          // how long the happy hour still lasts
    static void Pardon();                             // a broken rule is made good

    // What the decoration brings: so much more coins for a won level, and a gem from so many of a hundred guests.
    // LeaveGem: one of them did.
    static void Decorated(int percentCoin, int percentWisk);
    static void LeaveGem();

    // For the statistics at the end: Count(&LevelRun::cus_Angry).
    static void Count(int LevelTally::*what, int number = 1);
    static void CountCombo(COMBO_TYPE type);
    static void CountIdFoodByType(ID_FOOD_TYPE type, int idFood);
    static void BoostChange(BOOST_CHANCE_TYPE type, Booster booster, int number);
    static void CountGoods(const ModelReward& change, const Reason& why);  // hears of all changes of the purse

    static void TakePace(int patience, float gap, int burnsAfter);  // from now on, in seconds

private:
    friend struct ComboRun;
    friend struct LevelState;
    friend class Verdict;
    friend struct WonLevel;
    static constexpr LevelRun& Run = PenCase<LevelRun>::pen;
    static constexpr ChosenBoosters& Chosen = PenCase<ChosenBoosters>::pen;
};
