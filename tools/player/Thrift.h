// What the newcomer thinks worth gems: a booster when it gets hard, a night shift now and then, a second chance only
// after several losses or with plenty, and never a heart.
#pragma once

class LevelScreen;
class Object;
class PreLevelBoost;

// The price that a button shows. 0: none, or "Free".
int PriceOn(const Object& button);

// The booster that the screen recommends, if it is in stock, or worth its gems after so many losses. Null: there is
// none.
PreLevelBoost* BoosterWithinMeans(const LevelScreen& screen, int losses);

bool IsWorthPaying(const Object& button, int losses);  // of the level that is being played
bool HasGemsToSpare(int price);                        // for what is only nice to have
bool HasTicketsFor(int nights);                        // or gems to spare for another one

// A player with gems to spare makes up for the last few coins, rather than play another evening for them.
constexpr int kSmallChange = 300;
bool IsPayable(int coins, int gems);
