// The player's whole progress in one record, as it is kept at the maker of the device.
#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "core/rules/Boosters.h"

// The names of the fields are those of the stored text. Each list follows its list of keys in KeyUpgrade.
struct PlayerGameData {
    std::string savedDate;
    std::string fileName = "Vindaro_Data";
    int totalPlayerCoins = 0, totalPlayerGems = 0, numberLive = 0, numberStar = 0, completedLevels = 0, levelUnlock = 0;
    std::vector<int> completeStarLevels;
    PerBooster<int> boosters;
    int rewardChangeRestaurant = 0;
    std::vector<int> UpgradeLevelItem, TimeClock, ahievementLevel, ahievementScore, decorate, endless;
    std::string iapVip1, iapVip2, iapVip3;
    int numberRewardipaVip1 = 0, numberRewardipaVip2 = 0, numberRewardipaVip3 = 0;
    int starterPack = 0, rating = 0, loginFB = 0, liKeFb = 0, followPinter = 0, followIntar = 0;
    int isMergedDataCloud = 0, LevelUpCupcake = 0;

    friend bool operator==(const PlayerGameData&, const PlayerGameData&) = default;

    static PlayerGameData FromStore();
    std::string ToJson() const;
    static std::optional<PlayerGameData> FromJson(std::string_view text);  // none: some part of the text is damaged

    // Puts this progress in place of the player's. False: no game can have reached it, and nothing has changed.
    static bool SetGameData(const PlayerGameData& playerGameData);

    static void LoadSave(std::string_view name = "PlayerGameData");
    static void CompareProgress(const PlayerGameData& playerGameDataFromCloud);
    static void SetGameData();  // takes the copy that was loaded; a player with an account is asked first

    static void UpDataToCloud() {}  // does nothing: the progress waits for the account's next push
    static void UpDataToCloudForce();

    struct Keys;  // may write the player's money and progress; defined only where PlayerGameData needs it
};
