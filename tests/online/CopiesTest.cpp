// The progress on its way to a server or a cloud, and back.
#include <cstdlib>

#include "core/storage/KeyUpgrade.h"
#include "core/support/SkeletonIRVExample.h"
#include "core/wallet/GameUtils.h"
#include "core/wallet/Purse.h"
#include "engine/stage/Stage.h"
#include "engine/store/Log.h"
#include "online/APIServerHandler.h"
#include "online/AccountSync.h"
#include "online/DataCloudController.h"
#include "online/GPGS_CloudSave.h"
#include "online/PretendAccount.h"
#include "online/SyncPayload.h"
#include "tests/core/NewPlayer.h"

namespace {
class Cloud final : public GPGS_CloudSave {
public:
    // The single slot for whatever name is asked for, so these tests don't depend on the names of
    // the saved games.
    std::string kept;
    bool isFull = false;

    bool IsSignedIn() const override { return true; }
    void SignIn(Answer<bool> isSignedIn) override { isSignedIn(true); }
    std::string Read(std::string_view) override { return kept; }
    bool Write(std::string_view, const std::string& text) override {
        if (!isFull) kept = text;
        return !isFull;
    }
};

class CopiesTest : public NewPlayer {
protected:
    CopiesTest() {
        // A row gives a key, its short name in the text and, in fourth place, the category it is
        // filed under: PlayerCoins travels as "c" under "2". Keys without a row go under "9999" by
        // their full name. PlayerStar has a row and still isn't sent.
        APIServerHandler::modelConfigSync() = ModelConfigSync::Read(R"([
            ["PlayerCoins","c",0,2,0,0], ["PlayerGems1","g",0,2,0,0], ["Levels","l",0,3,0,0], ["Money","m",1,3,0,0],
            ["is_merged_cloud_data","i",0,3,0,0], ["PlayerStar","s",0,4,1,0],
            ["DayBuyVip1","v1",2,9998,0,0], ["DayBuyVip2","v2",2,9998,0,0], ["DayBuyVip3","v3",2,9998,0,0]])");
        GPGS_CloudSave::service = cloud;
    }
    ~CopiesTest() override {
        APIServerHandler::modelConfigSync() = {};
        APIServerHandler::callBackDataAction = {};
        DataCloudController::cloud_playerGameData.reset();
        DataCloudController::isDataOnCloud = 0;
        GPGS_CloudSave::service = nullptr;
        Account::service = nullptr;
    }

    // Fills the store of the running test and leaves it filled, so a test that needs an empty
    // device has to call DeleteAll afterwards.
    static PlayerGameData LateGame() {
        GameUtils::SetLevel(205, 2);
        Purse::Set(&ModelReward::coin, 48210);
        Preferences::SetString("DayBuyVip2", "2024-05-01 10:00:00");
        Preferences::SetInt("LikeFB", 1);
        for (const std::string& key : KeyUpgrade::ListAllKeyUprade()) Preferences::SetInt(key, 3);
        // The values run 2, 3 up to 7, then 1, and so on. None is 0, so a lost key can't pass for
        // an unset one, and neighbours differ, so swapped keys show.
        int number = 0;
        for (const auto* keys :
             {&KeyUpgrade::ListKeyTime(), &KeyUpgrade::ListKeyAchievement(), &KeyUpgrade::ListKeyAchievementScore(),
              &KeyUpgrade::ListKeyDecorate(), &KeyUpgrade::ListKeyEndless()})
            for (const std::string& key : *keys) Preferences::SetInt(key, ++number % 7 + 1);
        Preferences::SetInt("KEY_OPEN_ENDLESS", 1);
        return PlayerGameData::FromStore();
    }

    Log::Listener log;
    const std::shared_ptr<Cloud> cloud = std::make_shared<Cloud>();
};

TEST_F(CopiesTest, ThePushTextIsExact) {
    EXPECT_EQ(SyncPayload::GetAllKeysSyncForceData(true), R"({"2":{},"3":{},"9998":{}})");
    Preferences::SetInt("PlayerStar", 4);
    EXPECT_EQ(SyncPayload::GetAllKeysSyncPush(), "");
    EXPECT_EQ(SyncPayload::GetAllKeysSyncForceData(false), "");

    // Replace reports nothing as changed. LikeFB is therefore old news here, and later goes out as
    // a deletion alone.
    Preferences::Replace({{"LikeFB", 1}});  // from an earlier evening
    Preferences::SetInt("PlayerCoins", 70);
    Preferences::SetString("TimePack", "a \"b\"");
    Preferences::SetFloat("Money", 0.1f);
    Preferences::DeleteKey("LikeFB");
    Preferences::DeleteKey("PlayerCoins");
    // PlayerCoins was written and then deleted since the last push, so it stands in both lists.
    // The categories follow the order in which they were first touched, and 0.1f has to be written
    // as 0.1 without the digits of its rounding.
    EXPECT_EQ(SyncPayload::GetAllKeysSyncPush(),
              R"({"2":{"changed":{"c":70},"deleted":["c"]},"9999":{"changed":{"TimePack":"a \"b\""},)"
              R"("deleted":["LikeFB"]},"3":{"changed":{"m":0.1}}})");
    // The push above has emptied the list, so Money is alone in the next text.
    // GetAllKeysSyncForceData(false) doesn't empty it: the same 2.0 is there again in the last
    // check.
    Preferences::SetFloat("Money", 2);
    EXPECT_EQ(SyncPayload::GetAllKeysSyncForceData(false), R"({"3":{"changed":{"m":2.0}}})");
    Preferences::SetInt("AchievementAlertType22500", 1);  // such keys have no row in any table
    EXPECT_EQ(SyncPayload::GetAllKeysSyncForceData(false),
              R"({"3":{"changed":{"m":2.0}},"9999":{"changed":{"AchievementAlertType22500":1}}})");
}

TEST_F(CopiesTest, APullIsWholeOrNothingAndLeavesTheDeviceAlone) {
    const Preferences::Entries before{{"PATH_PLIST", "mine"}, {"PlayerGems1", 9}};
    Preferences::Replace(before);
    // Some of these are good up to their last part, such as a sound "2" followed by a broken "3".
    // Everything has to be read before anything is written, or c would already be stored.
    // 4294967296 is 2 to the power of 32 and doesn't fit an int.
    for (const char* damaged : {"", "{", "[]", R"({"two":"{}"})", R"({"2":{"c":1}})", R"({"2":"{\"c\":1}","3":"[1]"})",
                                R"({"2":"{\"c\":1,\"g\":null}"})", R"({"2":"{\"c\":\"many\"}"})",
                                R"({"2":"{\"c\":4294967296}"})", R"({"2":"{\"c\":2.5}"})"}) {
        EXPECT_FALSE(SyncPayload::SaveDataFromServer(damaged, true)) << damaged;
        EXPECT_EQ(Preferences::All(), before) << damaged;
    }
    EXPECT_TRUE(SyncPayload::SaveDataFromServer(
        R"({"2":"{\"c\":\"12\",\"m\":3,\"s\":5}","9999":"{\"LikeFB\":1,\"PlayerStar\":5,\"PATH_PLIST\":\"x\",)"
        R"(\"FACEBOOK_ACCESSTOKEN_KEY\":\"secret\"}"})",
        true));
    // The pull replaces what was there, so PlayerGems1 is gone. The text "12" becomes a number and
    // 3 becomes 3.0f, as their keys demand. PlayerStar is refused by either name, the path of this
    // device stays its own, and the token isn't stored.
    EXPECT_EQ(Preferences::All(),
              (Preferences::Entries{{"PlayerCoins", 12}, {"Money", 3.0f}, {"LikeFB", 1}, {"PATH_PLIST", "mine"}}));
    EXPECT_FALSE(DataSyncUtils::IsNeedSync());
}

TEST_F(CopiesTest, NothingIsBuiltForWhoeverTakesOverOtherProgress) {
    const PlayerGameData other = LateGame();
    Preferences::SetString("Dem1table2", "2024-05-01 10:00:00");
    // Forgets what LateGame has written, so that the lists below show what SetGameData alone
    // reports.
    DataSyncUtils::ClearAllKeySync();
    EXPECT_TRUE(PlayerGameData::SetGameData(other));
    EXPECT_FALSE(Preferences::HasKey("Dem1table2"));
    EXPECT_TRUE(DataSyncUtils::Deleted().empty());
    // The lessons that count as heard are news.
    for (const auto& [key, value] : DataSyncUtils::Changed())
        for (const char* restored : {"PlayerCoins", "Levels", "LevelUp1", "Pan1", "LevelCupcake"})
            EXPECT_NE(key, restored);
}

TEST_F(CopiesTest, TheChosenCopyWinsTheMergeAndTheOtherFillsItsGaps) {
    const char* server = R"({"9998":"{\"v1\":\"there\",\"v2\":\"there\"}"})";
    for (const bool chooseLocal : {true, false}) {
        Preferences::SetString("DayBuyVip1", "here");
        Preferences::SetString("DayBuyVip2", "");
        Preferences::SetString("DayBuyVip3", "here");
        // Has to be worked out before the server's copy overwrites the device, or "here" in
        // DayBuyVip3 would be lost. An empty text counts as a gap: DayBuyVip2 becomes "there" even
        // when the local copy is chosen.
        const auto merged = SyncPayload::GetAllMergedData(server, chooseLocal, false);
        if (!chooseLocal) SyncPayload::SaveDataFromServer(server, true);
        DataSyncUtils::ClearAllKeySync();
        SyncPayload::SaveDictionaryData(merged);
        EXPECT_FALSE(DataSyncUtils::IsNeedSync());
        EXPECT_EQ(Preferences::GetString("DayBuyVip1"), chooseLocal ? "here" : "there");
        EXPECT_EQ(Preferences::GetString("DayBuyVip2"), "there");
        EXPECT_EQ(Preferences::GetString("DayBuyVip3"), "here");
    }
}

TEST_F(CopiesTest, ALateGameComesBackAsItLeft) {
    cloud->kept = LateGame().ToJson();
    EXPECT_TRUE(
        cloud->kept.starts_with(R"({"savedDate":"NO_SAVE","fileName":"Vindaro_Data","totalPlayerCoins":48210,)"));
    // Walks through the text from field to field; each has to stand behind the one before it.
    std::size_t at = 0;
    for (const char* field : {"completeStarLevels", "numberBoostPan", "numberBoostOrganic", "numberBoostTefon",
                              "numberBoostHappyHour", "numberLolliPop", "numberBoostGroceries", "rewardChange"}) {
        EXPECT_GT(cloud->kept.find(field), at) << field;
        at = cloud->kept.find(field);
    }
    const Preferences::Entries before = Preferences::All();
    Preferences::DeleteAll();
    // Set after the wipe, to show that loading adds to the device and doesn't clear it first.
    Preferences::SetInt("is_buy_starter_pack", 1);

    PlayerGameData::LoadSave();
    const Preferences::Entries after = Preferences::All();
    for (const auto& [key, value] : before) EXPECT_TRUE(after.contains(key) && after.at(key) == value) << key;
    EXPECT_EQ(Preferences::GetInt("is_buy_starter_pack"), 1);
    EXPECT_EQ(Preferences::GetInt("is_merged_cloud_data"), 1);
    EXPECT_TRUE(AccountSync::replacesAll) << "an account that signs in later has none of it";
}

TEST_F(CopiesTest, AMembershipOfThisDeviceOutlivesASnapshotWithoutOne) {
    APIServerHandler::modelConfigSync() = {};
    cloud->kept = LateGame().ToJson();
    Preferences::DeleteAll();
    Preferences::SetString("DayBuyVip1", "2024-05-10 09:00:00");
    Preferences::SetInt("com.brennic.tavolin.vip1new", 7);
    PlayerGameData::LoadSave();
    // Shows that the snapshot was really taken; otherwise it would prove nothing that the
    // membership is still there.
    EXPECT_EQ(GameConstan::GetLevelOpen(), 205);
    EXPECT_EQ(Preferences::GetString("DayBuyVip1"), "2024-05-10 09:00:00");
    EXPECT_EQ(Preferences::GetInt("com.brennic.tavolin.vip1new"), 7);
}

TEST_F(CopiesTest, ASnapshotThatIsDamagedOlderOrNotChosenChangesNothing) {
    const PlayerGameData late = LateGame();
    const auto with = [&late](auto change) {
        PlayerGameData copy = late;
        change(copy);
        return copy.ToJson();
    };
    std::string wrongKind = late.ToJson();
    // The 11 steps over "endless":[ with its quotes, so "x" becomes the first element. The text is
    // still valid JSON, but a number is expected there.
    wrongKind.insert(wrongKind.find("\"endless\":[") + 11, "\"x\",");
    Preferences::DeleteAll();
    GameConstan::SetLevelOpen(12);
    const Preferences::Entries before = Preferences::All();
    // In turn: empty, cut short, of the wrong kind, with 9 stars for a level, no further than the
    // device at 12, and merged before.
    for (const std::string& text :
         {std::string(), late.ToJson().substr(0, 900), wrongKind, with([](auto& c) { c.completeStarLevels[200] = 9; }),
          with([](auto& c) { c.completedLevels = 12; }), with([](auto& c) { c.isMergedDataCloud = 1; })}) {
        cloud->kept = text;
        PlayerGameData::LoadSave();
        EXPECT_EQ(Preferences::All(), before) << text;
    }

    // With an account the same good snapshot isn't taken either, but leaves a question waiting for
    // the player.
    Account::service = std::make_shared<PretendAccount>();
    Account::service->LogIn(LOGIN_TYPE::GOOGLE, [](bool) {});
    cloud->kept = late.ToJson();
    PlayerGameData::LoadSave();
    EXPECT_TRUE(APIServerHandler::HasCallBackSync());
    EXPECT_EQ(Preferences::All(), before);

    cloud->isFull = true;
    EXPECT_FALSE(GPGS_CloudSave::SaveToCloud().starts_with("Saving"));
}

TEST_F(CopiesTest, EachCopyHasItsSummary) {
    const auto numbers = [](const BasicData& of) { return std::array{of.Level, of.Whisks, of.Coins}; };
    EXPECT_EQ(numbers(BasicData::GetLocalBasicData()), (std::array{1, 0, 0}));
    const BasicData inCloud = BasicData::GetCloudSyncBasicData(LateGame());
    EXPECT_EQ(numbers(inCloud), (std::array{205, 0, 48210}));
    EXPECT_EQ(inCloud.LastTimeSync, "Cloud_Data");

    // "c" stands under both categories, and the 30 from "2" has to count, not the 99 from "3".
    const std::string copy = R"({"2":"{\"c\":30,\"g\":4}","3":"{\"l\":41,\"c\":99,\"i\":1}"})";
    const auto timeOf = [&copy](const char* time) {
        return BasicData::GetServerBasicData({copy, "", time}).LastTimeSync;
    };
    const BasicData server = BasicData::GetServerBasicData({copy, R"({"device_name":"Phone"})", ""});
    EXPECT_EQ(numbers(server), (std::array{41, 4, 30}));
    EXPECT_EQ(server.IsMergedCloudData, 1);
    EXPECT_EQ(server.deviceName, "Phone");
    // A time that can't be read is replaced by the present one of the test's clock.
    EXPECT_EQ(timeOf("never"), "2024-05-17 12:00:00");
    // Noon UTC is the 10th or the 11th of January depending on the time zone of the machine, and
    // this beginning fits both.
    EXPECT_TRUE(timeOf("2023-01-10 12:00:00").starts_with("2023-01-1"));
    // 14:30 at +02:30 is 12:00 UTC, so a time without a zone has to be read as UTC.
    EXPECT_EQ(timeOf("2023-01-10T14:30:00+02:30"), timeOf("2023-01-10 12:00:00"));
    EXPECT_EQ(BasicData::GetServerBasicData({"{}", "", "2023-01-10"}).LastTimeSync, "");
}
}  // namespace
