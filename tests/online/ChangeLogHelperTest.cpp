/*
 * Checks the log of gem changes, which AddChangeLog extends and Entries reads back from the text
 * stored under CHANGE_LOG_STORAGE. The first test sends it through a database file that is closed
 * and opened again, the second starts from damaged texts, and the third writes more than the log
 * may hold. An entry combines what the caller passes with the purse, level and clock of that
 * moment, so those have to be set before the call.
 */
#include <unistd.h>

#include <filesystem>

#include "core/wallet/Purse.h"
#include "engine/store/Log.h"
#include "online/ChangeLogHelper.h"
#include "tests/core/NewPlayer.h"

namespace {
class ChangeLogHelperTest : public NewPlayer {
protected:
    ~ChangeLogHelperTest() override {
        // Closed first, so that the file is no longer in use when it goes. A test that never
        // opened it has nothing to remove, which is no error.
        Preferences::Close();
        std::filesystem::remove(file);
    }

    // The process number keeps test runs at the same time out of each other's file.
    const std::filesystem::path file =
        std::filesystem::temp_directory_path() / ("change-log-test-" + std::to_string(getpid()) + ".db");
};

TEST_F(ChangeLogHelperTest, SurvivesARestart) {
    Preferences::Open(file);
    Purse::Set(&ModelReward::whisk, 80);
    Pen<LevelSetup>.Num_Levels = 12;
    // Logging doesn't move the purse. The entry notes the 80 whisks that are there, not 80 - 20 =
    // 60.
    ChangeLogHelper::AddChangeLog(EVENT_NAME::BUY_NMC, -20, {});
    ChangeLogHelper::AddChangeLog(EVENT_NAME::UPGRADE, 0, "Stove");
    ChangeLogHelper::AddChangeLog(EVENT_NAME::UPGRADE, -5, "Stove");
    ChangeLogHelper::AddChangeLog(EVENT_NAME::BUY_BOOST, -9, "Teflon", BUY_LOCATION::GAME_PAUSE);
    Preferences::Commit();
    Preferences::Close();
    Preferences::Open(file);

    const auto entries = ChangeLogHelper::Entries();
    ASSERT_EQ(entries.size(), 3u) << "a change by nothing is none";
    // Events are stored as numbers, so renumbering EVENT_NAME would change the meaning of logs
    // already saved.
    EXPECT_EQ(entries[0].event, 23);
    EXPECT_EQ(entries[0].delta, -20);
    EXPECT_EQ(entries[0].gems, 80);
    EXPECT_EQ(entries[0].level, 12);
    EXPECT_EQ(entries[0].desc, "");
    EXPECT_EQ(entries[0].time, "2024-05-17 12:00:00");
    EXPECT_EQ(entries[1].desc, "UPGRADE : Stove");
    EXPECT_EQ(entries[1].detail, "");
    EXPECT_EQ(entries[2].desc, "BUY_BOOST : Teflon");
    EXPECT_EQ(entries[2].detail, R"({"LOCATION":"GAME_PAUSE"})");
}

TEST_F(ChangeLogHelperTest, GoesOnAfterDamage) {
    const std::string good = R"({"event":1,"delta":4,"gems":9,"level":2,"desc":"","detail":"","time":""})";
    const struct {
        std::string stored;
        // How many stored entries must survive. In the second case "x" and 7 are dropped one by
        // one and two good entries remain, three with the new one; a text cut short loses
        // everything.
        std::size_t kept;
    } cases[] = {
        {R"({"v":[)" + good + "," + good + "]}", 2},
        {R"({"v":[)" + good + R"(,{"event":"x"},7,)" + good + "]}", 2},
        {R"({"v":[)" + good + R"(,{"eve)", 0},
        {R"({"w":1})", 0},
        {"\xff\xfe", 0},
    };
    for (const auto& [stored, kept] : cases) {
        Log::Listener log;
        Preferences::SetString("CHANGE_LOG_STORAGE", stored);
        ChangeLogHelper::AddChangeLog(EVENT_NAME::DAILY_GOAL, 1, {});
        EXPECT_EQ(log.messages.empty(), stored == cases[0].stored) << stored;
        const auto entries = ChangeLogHelper::Entries();
        ASSERT_EQ(entries.size(), kept + 1) << stored;
        EXPECT_EQ(entries.back().event, 5) << stored;
    }
}

TEST_F(ChangeLogHelperTest, ForgetsTheOldest) {
    const int most = static_cast<int>(ChangeLogHelper::kMost);
    // Three too many: changes 1, 2 and 3 fall out, and 4 becomes the oldest.
    for (int change = 1; change <= most + 3; ++change)
        ChangeLogHelper::AddChangeLog(EVENT_NAME::DAILY_GOAL, change, {});
    const auto entries = ChangeLogHelper::Entries();
    ASSERT_EQ(entries.size(), ChangeLogHelper::kMost);
    EXPECT_EQ(entries.front().delta, 4);
    EXPECT_EQ(entries.back().delta, most + 3);
}
}  // namespace
