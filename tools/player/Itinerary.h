// Chooses what a player goes for next, by what the map shows.
#pragma once

struct Diary;
struct Restaurant;

// Level by level as far as this one, with the stars that open each street; then, street by street, until all have so
// many stars. 0: it is all done. The diary tells how it went so far.
int NextLevel(int until, int stars, const Diary& diary);

// The nth of the levels, from the latest back, that are won and have a star left. 0: there is none.
int LevelForFun(int nth);

// The latest restaurant for whose night shift the tickets or the gems are enough. Null: there is none.
const Restaurant* NightWithinMeans();
bool CanSpareANight();  // tickets or gems lie idle
