// A copy of the progress at a glance, for the player who has to choose between two.
#pragma once

#include <array>
#include <string>
#include <string_view>

#include "core/storage/PlayerProgress.h"
#include "online/Account.h"

struct PlayerGameData;

struct BasicData {
    // Purchases from the player's other device were added to those of this one.
    static inline Stored<bool> isMerged{"is_merged_cloud_data", PreferenceKey::Travels};
    static constexpr const char* kFromCloud = "Cloud_Data";  // stands in place of a time

    int Level = 0;
    int Whisks = 0;  // gems
    int Coins = 0;
    int IsMergedCloudData = 0;
    std::string LastTimeSync = {};
    std::string deviceName = {};

    static BasicData GetLocalBasicData();
    static BasicData GetCloudSyncBasicData(const PlayerGameData& playerGameData);
    static BasicData GetServerBasicData(const Account::Copy& copy);  // damaged values stay at their first value
    static bool Tells(std::string_view key);                         // the value under this key is part of it

private:
    struct Number {
        std::string_view key;
        int BasicData::*number;
    };
    static const std::array<Number, 4> LIST_BASIC_DATA_KEY;
};
