/*
 * Holds the changes to the running evening and to the boosters chosen for it. Open replaces the
 * whole evening, the calls between add to it, and Close keeps its result before wiping it. Coins
 * are announced as they change, while the counters are raised silently.
 */
#include "level/Tonight.h"

#include <algorithm>

#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/Purse.h"
#include "core/wallet/TimerHeart.h"
#include "level/AfterEvening.h"
#include "level/LevelNews.h"
#include "level/Reach.h"

void Tonight::Open() {
    const bool isVeryFirst = !GameConstan::Knows(Restaurants.front());
    Run = {.state = LevelRun::Playing,
           .lengthWithHelp = GameSetting.LengthAtOpening(),
           .costsNoHeart = GameSetting.staysFree || isVeryFirst || TimerHeart::SecondsEndless() > 0};
    // Must follow the assignment above, which would wipe the pace again.
    static_cast<LevelPace&>(Run) = GameSetting.paceAtOpening;
    if (!GameSetting.takesBoosters) Chosen = {};
    AfterEvening::due = AfterEvening::Due();
}

void Tonight::Close() {
    // Emptied first, so that an evening without a goal, or one left undecided, leaves no older
    // result behind.
    AfterEvening::Result& last = AfterEvening::last = AfterEvening::Result();
    if (GameSetting.hasGoal && Run.state == LevelRun::Won) last.won = GameSetting.Num_Levels;
    if (GameSetting.hasGoal && Run.state == LevelRun::Lost)
        last = {.lost = GameSetting.Num_Levels, .lacked = Reach::Lacked()};
    Run = {};
}

void Tonight::ReachRound(int round) {
    Run.LevelEndless = round;
    Run.numberChacterVip = 0;
}

void Tonight::Invite(int guests) { Run.CUS_NUM += guests; }

void Tonight::Earn(int coins) {
    // Coins may be negative but never take the sum below zero: 30 and a change of -50 leave 0.
    Run.Current_Coins = std::max(Run.Current_Coins + coins, 0);
    LevelNews::Earned();
}

void Tonight::Switch(Booster booster, bool isOn) { Chosen.useBoost[booster] = isOn; }
void Tonight::Give(Booster booster, bool isGiven) { Chosen.freeBoost[booster] = isGiven; }
// Clearing the switch makes a second call return false, so a booster isn't paid for twice. A gift
// is used up in the same way, and then the purse isn't touched.
bool Tonight::Begin(Booster booster) {
    if (!std::exchange(Chosen.useBoost[booster], false)) return false;
    if (!std::exchange(Chosen.freeBoost[booster], false)) Purse::Use(booster);
    return Run.atWork[booster] = true;
}
void Tonight::SetHappyHour(float seconds) { Run.happyHour = seconds; }
void Tonight::Pardon() { Run.isBuyNM = true; }

void Tonight::Decorated(int percentCoin, int percentWisk) {
    Run.PercentTotalCoin = percentCoin;
    Run.PercentTotalWisk = percentWisk;
}

void Tonight::LeaveGem() { ++Run.WiskEarnDecorate; }

void Tonight::Count(int LevelTally::*what, int number) { Run.*what += number; }
void Tonight::CountCombo(COMBO_TYPE type) { ++Run.combos.at(static_cast<std::size_t>(type)); }

void Tonight::CountIdFoodByType(ID_FOOD_TYPE type, int idFood) {
    // Dishes with the id 0 are left out.
    if (idFood != 0 && GameSetting.countsDishes) ++Run.foods.at(static_cast<std::size_t>(type))[idFood];
}

void Tonight::BoostChange(BOOST_CHANCE_TYPE type, Booster booster, int number) {
    Run.boosts.at(static_cast<std::size_t>(type))[booster] += number;
}

void Tonight::CountGoods(const ModelReward& change, const Reason& why) {
    using enum BOOST_CHANCE_TYPE;
    const auto gained = why.why == Why::MoreBoosters ? PURCHASE : EARNED;
    for (const BoosterRow& row : Boosters) {
        // The sign picks the column and the size is added: -2 counts as 2 spent, while 2 counts as
        // bought or earned, depending on the reason. Zero changes nothing.
        const int number = change.boosters[row.id];
        BoostChange(number < 0 ? SPENT : gained, row.id, std::abs(number));
    }
    if (why.why == Why::TreasureBox) Run.whisk_3star += change.whisk;
}

void Tonight::TakePace(int patience, float gap, int burnsAfter) {
    Run.TIME_CUS = patience;
    // One gap for the whole list, so that whichever entry is taken, the pace is the same.
    Run.ListTimeCusRandom.fill(gap);
    Run.burnsAfter = static_cast<float>(burnsAfter);
}
