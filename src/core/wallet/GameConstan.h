// What the player has, and how far the player has come, as every screen reads and changes it. It lives in the
// preferences only, so every reader sees the last write. Purse gives and takes, LevelStars has the stars of a level.
//
//     const int hearts = GameConstan::GetHeart();
//     const int level = GameConstan::GetLevelOpen();
#pragma once

#include <string_view>

#include "core/rules/Openings.h"
#include "core/state/GameSetting.h"
#include "core/state/Remembered.h"
#include "core/support/App.h"

struct GameConstan {
    static constexpr const char* dataName = App::database;

    // To take something, add a negative number; a purse that is below 0 stays as it is. With refresh the map's top bar
    // shows the new sum at once, without it some coins are still on their way there.
    static int GetCoin();
    static void SetCoin(int coins);
    static void AddCoin(int number, bool refresh);
    static int GetGem();
    static void SetGem(int gems);
    static void AddGem(int number, bool refresh);
    static bool BuyUpgrade(int numberCoins, int numberGems, std::string_view what = {});

    static int GetHeart();
    static int maxHeart();
    static void AddHeart(int number);  // what is missing grows back, see TimerHeart

    static int GetStar();
    static void AddStar(int number);

    static int GetLevelOpen();  // the highest level that may be played; 251 once all are won
    static void SetLevelOpen(int level);
    static int GetLevelUnlock();  // the last level of the restaurants that are open
    static void SetlevelUnlock(int level);

    static int GetBooster(Booster booster);
    static void AddBooster(Booster booster, int number);  // no stock of those for a whole evening falls below 0

    // What came into the game on the way, a booster as well as Feature::Decoration. Has: the player is far enough.
    // Knows: and has had it explained.
    static bool Has(const Opening& what);
    static bool Knows(const Opening& what);
    static void Learn(const Opening& what);  // it needs to be explained no more

    static inline Remembered<int> LevelUnlockWhenNoHeart;  // this level waits for a heart; 0: none does
    static constexpr float speedCus = 0.8f;                // how fast customers walk, in world units a second
};
