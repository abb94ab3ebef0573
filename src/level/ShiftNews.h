// What happens in a shift, for the rooms above that join in: lessons, boosters, decoration, goals, the night shift.
#pragma once

#include "core/state/LevelRun.h"
#include "engine/stage/Announcement.h"

class GameManage;
class Object;
class PlayerController;

namespace ShiftNews {
inline Announcement<GameManage&> Began;  // everything stands, and no guest has come yet
inline Announcement<> Earned;            // coins or served guests have changed

// A visit, in this order.
inline Announcement<PlayerController&> GuestCame;  // at the door
inline Announcement<PlayerController&> GuestOrdered;
inline Announcement<PlayerController&> GuestAngry;
inline Announcement<PlayerController&> GuestServed;  // has had everything, and leaves a tip
inline Announcement<PlayerController&> GuestLeftHungry;
inline Announcement<int> TipTaken;  // the tip lay at this place of the counter

// Kitchens report these to Mishaps.
inline Announcement<Object&> FoodBurnt;  // in this pan
inline Announcement<Object&> BurntFoodBinned;
inline Announcement<> DishBinned;
inline Announcement<Object&> DishInTheWay;        // no guest wants it, and the player can't get rid of it
inline Announcement<LevelRun::TypeError> Mishap;  // by night: food burnt or binned, or a guest left hungry

inline Announcement<> RunIsLeft;  // the player wants to go from a night shift to the map

inline Announcement<> Counting;  // it is about to be decided how the level ends: what is still owed is paid now
inline Announcement<> Ending;    // an offer, a second chance, the win or the loss takes the screen
inline Announcement<> GoesOn;    // the player has paid to play on: guests are patient again, no pan is about to burn

// The star and the coins of a won level are the player's already, or the heart of a lost one is gone. Whoever counts
// wins and losses listens, as scenes/Bookkeeping.cpp does for goals and statistics.
inline Announcement<> Won;
inline Announcement<> Lost;
}  // namespace ShiftNews
