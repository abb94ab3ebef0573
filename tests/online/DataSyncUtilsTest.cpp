/*
 * Checks which changes to the store are noted for the account. A write or deletion through
 * DataSyncUtils or Preferences reaches the store, and depending on its key also the lists that
 * Changed and Deleted return. ClearAllKeySync empties both lists without touching the store, which
 * the tests use to begin a new stage.
 */
#include "online/DataSyncUtils.h"
#include "tests/core/NewPlayer.h"

namespace {
// Copies into a vector, so that one comparison covers keys, values and order.
std::vector<std::pair<std::string, Value>> Changed() {
    std::vector<std::pair<std::string, Value>> changes;
    for (const auto& [key, value] : DataSyncUtils::Changed()) changes.emplace_back(key, value);
    return changes;
}

using Changes = std::vector<std::pair<std::string, Value>>;
using Deleted = std::vector<std::string>;
}  // namespace

using DataSyncUtilsTest = NewPlayer;

TEST_F(DataSyncUtilsTest, RemembersWhatMustTravel) {
    EXPECT_FALSE(DataSyncUtils::IsNeedSync());
    DataSyncUtils::SetInt("PlayerCoins", 10);
    DataSyncUtils::SetString("TimeDaily", "2024-05-17 12:00:00");
    // A second write keeps the place of the first and replaces its value, so PlayerCoins stays in
    // front with 25.
    DataSyncUtils::SetInt("PlayerCoins", 25);
    DataSyncUtils::SetFloat("Money", 2.5f);
    EXPECT_EQ(Changed(), (Changes{{"PlayerCoins", 25}, {"TimeDaily", "2024-05-17 12:00:00"}, {"Money", 2.5f}}));
    EXPECT_EQ(Preferences::GetInt("PlayerCoins"), 25);

    // Written, then deleted: both go out. Deleted, then written: only the write.
    DataSyncUtils::DeleteKey("TimeDaily");
    // Noted although the key was never there, and once despite two calls. Preferences::DeleteKey
    // differs: it notes nothing for a missing key.
    DataSyncUtils::DeleteKey("NumberCupcake");
    DataSyncUtils::DeleteKey("NumberCupcake");
    EXPECT_EQ(DataSyncUtils::Deleted(), (Deleted{"TimeDaily", "NumberCupcake"}));
    DataSyncUtils::SetInt("NumberCupcake", 1);
    EXPECT_EQ(DataSyncUtils::Deleted(), Deleted{"TimeDaily"});
    // PlayerCoins, TimeDaily, Money and NumberCupcake: the deletion of TimeDaily doesn't take back
    // its earlier write.
    EXPECT_EQ(Changed().size(), 4u);
    EXPECT_FALSE(Preferences::HasKey("TimeDaily"));

    DataSyncUtils::ClearAllKeySync();
    EXPECT_FALSE(DataSyncUtils::IsNeedSync());
    // The id stays on the device when it is written, yet its deletion is noted.
    DataSyncUtils::SetInt("SYNC_USER_ID", 5);
    EXPECT_FALSE(DataSyncUtils::IsNeedSync());
    EXPECT_EQ(Preferences::GetInt("SYNC_USER_ID"), 5);
    DataSyncUtils::DeleteKey("SYNC_USER_ID");
    EXPECT_EQ(DataSyncUtils::Deleted(), Deleted{"SYNC_USER_ID"});
}

TEST_F(DataSyncUtilsTest, TheTableOfKeysSaysWhatTravels) {
    Preferences::SetInt("CardLevel3", 1);
    Preferences::SetInt("is_show_congrastRes2", 1);
    EXPECT_EQ(Changed(), (Changes{{"is_show_congrastRes2", 1}}));
    for (const char* key : {"CardLevel3", "PlayerGems1", "is_show_congrastRes2"}) Preferences::DeleteKey(key);
    EXPECT_EQ(DataSyncUtils::Deleted(), Deleted{"is_show_congrastRes2"}) << "what wasn't there can't go";

    DataSyncUtils::ClearAllKeySync();
    Preferences::Replace({{"PlayerCoins", 25}});
    Preferences::DeleteAll();
    EXPECT_FALSE(DataSyncUtils::IsNeedSync()) << "a saved game that is restored is no news";
}

TEST_F(DataSyncUtilsTest, AnotherPlayerFindsTheDeviceAsItWas) {
    const Preferences::Entries device = {{"DEFAULT_LANGUAGE", "DE"},       {"MusicSetting", 0.5f},
                                         {"PATH_DATABASE1_1_7", "new.db"}, {"SYNC_USER_ID", 5},
                                         {"SoundSetting", 0.0f},           {"enableSound", 0}};
    Preferences::Replace(device);
    Preferences::SetInt("PlayerCoins", 25);
    Preferences::SetInt("CardLevel3", 1);

    DataSyncUtils::ClearAllKeysWithIgnore();
    EXPECT_EQ(Preferences::All(), device);
    // The wipe doesn't touch the list of changes. PlayerCoins is gone from the store but would
    // still be sent, so a caller that doesn't want that has to clear the list too.
    EXPECT_EQ(Changed(), (Changes{{"PlayerCoins", 25}}));
}
