// What happens in an evening, for the rooms above that join in: lessons, boosters, decoration, goals, the night shift.
#pragma once

#include "core/state/LevelRun.h"
#include "engine/stage/Announcement.h"

class GameManage;
class Object;
class PlayerController;

namespace LevelNews {
inline Announcement<GameManage&> Began;  // the kitchen is complete, and no guest has come yet
inline Announcement<> Earned;            // the number of coins or served guests has changed

// The steps of a guest's visit, in this order.
inline Announcement<PlayerController&> GuestCame;  // at the door
inline Announcement<PlayerController&> GuestOrdered;
inline Announcement<PlayerController&> GuestAngry;
inline Announcement<PlayerController&> GuestServed;  // the guest has had everything, and leaves a tip
inline Announcement<PlayerController&> GuestLeftHungry;
inline Announcement<int> TipTaken;  // the place at the counter where the tip lay

// Kitchens report these to Mishaps, which announces them.
inline Announcement<Object&> FoodBurnt;  // the pan with the burnt food
inline Announcement<Object&> BurntFoodBinned;
inline Announcement<> DishBinned;
inline Announcement<Object&> DishInTheWay;        // a dish that no guest wants, and that the player can't get rid of
inline Announcement<LevelRun::TypeError> Mishap;  // by night: food burnt or binned, or a guest left hungry

inline Announcement<Booster> BoosterBegan;  // one for the whole evening is paid for, and works from now on

inline Announcement<> RunIsLeft;  // the player wants to go from a night shift to the map

inline Announcement<> Counting;  // the end of the level is about to be decided: whoever owes the player coins pays now
inline Announcement<> Ending;    // an offer, a second chance, the win or the loss takes the screen
inline Announcement<> GoesOn;    // the player has paid to play on: guests are patient again, no pan is about to burn

// The star and the coins of a won level are the player's already, or the heart of a lost one is gone. Code that counts
// wins and losses listens here, as scenes/Bookkeeping.cpp does for goals and statistics.
inline Announcement<> Won;
inline Announcement<> Lost;
}  // namespace LevelNews
