// What the player has, and how far the player has come: everybody asks here. Purse gives and takes, LevelStars has the
// stars of a level.
//     if (GameConstan::GetHeart() == 0) …
//     if (!GameConstan::Knows(Feature::Wheel)) …
//     GameConstan::SetLevelOpen(30);
#pragma once

#include "core/rules/Boosters.h"
#include "core/rules/Openings.h"
#include "core/state/GameSetting.h"
#include "core/state/Remembered.h"
#include "core/storage/Stored.h"
#include "core/support/App.h"

struct GameConstan {
    static constexpr const char* dataName = App::database;

    static int GetCoin();
    static int GetGem();
    static int GetStar();
    static int GetBooster(Booster booster);

    static int GetHeart();
    static int maxHeart();
    // All players have room for five hearts. Where isBoostHeart is set, as only try-outs do today, two of them are
    // bought.
    static inline Stored<bool> hasRoomForFive{"BoostShopHeart", PreferenceKey::Device};
    static inline Remembered<bool> isBoostHeart;

    static int GetLevelOpen();  // the highest level that may be played; 251 once all are won
    static void SetLevelOpen(int level);
    static int GetLevelUnlock();  // the last level of the restaurants that are open
    static void SetlevelUnlock(int level);

    // Whether the player has a feature or a booster. Has: the player is far enough. Knows: the cook has also explained
    // it. A restaurant stands for its first lesson; any other lesson is asked for by its key.
    static bool Has(const Opening& what);
    static bool Has(std::string_view lesson) = delete;  // a lesson comes with no level: ask whether the player Knows it
    static bool Knows(const Opening& what);
    static void Learn(const Opening& what);   // the cook needn't explain this any more
    static void Forget(const Opening& what);  // the cook explains this again

    static inline Remembered<int> LevelUnlockWhenNoHeart;  // the level that waits for a heart; 0: none does
    static constexpr float speedCus = 0.8f;                // how fast customers walk, in world units a second
};
