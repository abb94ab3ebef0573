/*
 * Puts the player's saved values through ordinary use, a killed process, damaged files and a full
 * disk. The fixture opens a store in a folder of its own; the tests change values through the
 * static Preferences and then call Open again, which makes them read what really reached the file.
 * Log::Listener and Trouble show what was reported. Close comes before a file is changed from
 * outside, so that the store doesn't work on it meanwhile.
 */
#include <fcntl.h>
#include <gtest/gtest.h>
#include <sys/file.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <random>

#include "engine/store/Files.h"
#include "engine/store/Log.h"
#include "engine/store/Preferences.h"
#include "engine/store/Trouble.h"

namespace {
namespace fs = std::filesystem;

class PreferencesTest : public testing::Test {
protected:
    PreferencesTest() {
        fs::remove_all(folder);
        fs::create_directories(folder);
        Preferences::Open(file);
    }
    ~PreferencesTest() override {
        Preferences::Close();
        fs::remove_all(folder);
    }

    // The process number keeps test runs at the same time out of each other's folder. folder
    // stands before file, which is made from it.
    const fs::path folder = fs::temp_directory_path() / ("preferences-test-" + std::to_string(getpid()));
    const fs::path file = folder / "player.db";
};

// For as long as it lives, the disk takes nothing more.
class FullDisk {
public:
    // Writing past the limit raises SIGXFSZ, which ends the process by default. Ignored, it lets
    // the write fail with an error instead.
    FullDisk() : signal_(std::signal(SIGXFSZ, SIG_IGN)) {
        getrlimit(RLIMIT_FSIZE, &before_);
        // Only the soft limit drops to 0. The hard one stays, or an ordinary process couldn't
        // raise the limit again afterwards.
        const rlimit nothing{0, before_.rlim_max};
        setrlimit(RLIMIT_FSIZE, &nothing);
    }
    ~FullDisk() {
        setrlimit(RLIMIT_FSIZE, &before_);
        std::signal(SIGXFSZ, signal_);
    }
    FullDisk(const FullDisk&) = delete;
    FullDisk& operator=(const FullDisk&) = delete;

private:
    void (*signal_)(int);
    rlimit before_{};
};
}  // namespace

TEST_F(PreferencesTest, KeepsValuesWithTheirTypes) {
    Preferences::SetInt("Levels", 0);
    Preferences::SetFloat("SoundSetting", 2.75f);
    Preferences::SetFloat("Huge", 3e9f);
    // The length counts bytes: ë and é take two each and the zero is one of them, 14 in all.
    // Without it the string would end at the zero.
    Preferences::SetString("Name", std::string("Zoë's \0 café", 14));
    Preferences::SetString("Digits", "12");
    Preferences::SetInt("Gone", 1);
    Preferences::Commit();
    Preferences::DeleteKey("Gone");

    for (int start = 0; start < 2; ++start) {
        EXPECT_EQ(Preferences::GetInt("Levels", 1), 0);
        EXPECT_EQ(Preferences::GetFloat("Levels", 1), 0);
        EXPECT_EQ(Preferences::GetFloat("SoundSetting"), 2.75f);
        // A fraction is cut off, 2.75 to 2; 3e9 is beyond a 32-bit int's 2,147,483,647 and gives
        // the default, as does text that only looks like a number.
        EXPECT_EQ(Preferences::GetInt("SoundSetting"), 2);
        EXPECT_EQ(Preferences::GetInt("Huge", 5), 5);
        EXPECT_EQ(Preferences::GetString("Name"), std::string("Zoë's \0 café", 14));
        EXPECT_EQ(Preferences::GetInt("Digits", 5), 5);
        EXPECT_EQ(Preferences::GetString("Levels", "none"), "none");
        EXPECT_FALSE(Preferences::HasKey("Gone"));
        EXPECT_EQ(Preferences::GetInt("Gone", 5), 5);
        Preferences::Open(file);
    }
}

TEST_F(PreferencesTest, ReplacesEverythingInOneGo) {
    for (const char* key : {"SYNC_USER_ID", "Levels", "Coins"}) Preferences::SetInt(key, 7);
    Preferences::Commit();

    Preferences::Entries restored = Preferences::All();
    restored.erase("Coins");
    restored["Levels"] = 12;
    restored["Name"] = "Mia";
    Preferences::Replace(restored);
    Preferences::Open(file);
    EXPECT_EQ(Preferences::All(), (Preferences::Entries{{"Levels", 12}, {"Name", "Mia"}, {"SYNC_USER_ID", 7}}));

    Preferences::DeleteAll();
    Preferences::Open(file);
    EXPECT_TRUE(Preferences::All().empty());
}

// A player whose game is killed finds every frame that was shown, and never half a frame.
TEST_F(PreferencesTest, KillingTheGameLosesNothingThatWasShown) {
    // Each child opens the store for itself; an open one would otherwise be shared with it across
    // fork.
    Preferences::Close();
    constexpr int kPages = 30;  // long entries: a frame touches many places of the file
    const auto page = [](int i) { return "Page" + std::to_string(i); };
    const auto text = [](int frame) { return std::string(300, ' ') + std::to_string(frame); };

    std::mt19937 random(1);
    for (int round = 0; round < 50; ++round) {
        if (round % 5 == 0) fs::remove(file);
        int shown[2];
        ASSERT_EQ(pipe(shown), 0);
        const pid_t game = fork();
        if (game == 0) {
            close(shown[0]);
            Preferences::Open(file);
            for (int frame = Preferences::GetInt("Reward") + 1;; ++frame) {
                // Reward goes in first and Claimed last with the pages between, so a half-written
                // frame shows as a difference among them.
                Preferences::SetInt("Reward", frame);
                for (int i = 0; i < kPages; ++i) Preferences::SetString(page(i), text(frame));
                Preferences::SetInt("Claimed", frame);
                Preferences::Commit();
                // Told only after Commit: a number in the pipe stands for a frame that must
                // survive.
                if (write(shown[1], &frame, sizeof frame) != sizeof frame) _exit(1);
            }
        }
        // With this end still open here, the draining below would never meet the end of the pipe
        // and would hang.
        close(shown[1]);
        int lastShown = 0;
        for (auto frames = random() % 30; frames > 0; --frames) {
            ASSERT_EQ(read(shown[0], &lastShown, sizeof lastShown), sizeof lastShown) << "the game stopped by itself";
        }
        usleep(random() % 3000);
        kill(game, SIGKILL);
        waitpid(game, nullptr, 0);
        while (read(shown[0], &lastShown, sizeof lastShown) > 0) continue;
        close(shown[0]);

        Log::Listener log;
        Preferences::Open(file);
        const int reward = Preferences::GetInt("Reward");
        // Reward may be ahead, if the kill fell between Commit and the write to the pipe.
        ASSERT_GE(reward, lastShown) << "round " << round;
        ASSERT_EQ(Preferences::GetInt("Claimed"), reward) << "round " << round;
        for (int i = 0; reward && i < kPages; ++i) {
            ASSERT_EQ(Preferences::GetString(page(i)), text(reward)) << "round " << round;
        }
        ASSERT_TRUE(log.messages.empty()) << log.messages[0];
        Preferences::Close();
    }
}

TEST_F(PreferencesTest, SavesWhatItCanFromADamagedFile) {
    Preferences::Entries before;
    for (int level = 1; level <= 1000; ++level) before["LevelUp" + std::to_string(level)] = level;
    Preferences::Replace(before);
    Preferences::Close();
    const std::string whole = Files::Read(file).value();

    constexpr std::size_t kSector = 512;
    const std::size_t sectors = whole.size() / kSector;
    // Offsets are whole sectors: of 80, the middle one starts at 40 * 512 = 20480 and the cut
    // falls at 60 * 512 = 30720. saved is the least number of entries that must come back.
    const struct {
        const char* name;
        std::size_t from, length, saved;
    } cases[] = {
        {"a sector in the middle is lost", sectors / 2 * kSector, kSector, 950},
        {"the end is cut off", sectors * 3 / 4 * kSector, std::string::npos, 400},
        {"the start is lost", 0, kSector, 0},
    };
    for (const auto& [name, from, length, saved] : cases) {
        SCOPED_TRACE(name);
        std::string damaged = whole;
        if (length == std::string::npos) damaged.resize(from);
        else damaged.replace(from, length, length, '\xA5');
        ASSERT_TRUE(Files::Write(file, damaged));
        // With this copy there, the entries might come from it rather than from the damaged file.
        fs::remove(folder / "player.db.good");

        Log::Listener log;
        Preferences::Open(file);
        ASSERT_EQ(log.messages.size(), 1u);
        EXPECT_NE(log.messages[0].find(file.string() + " is damaged"), std::string::npos) << log.messages[0];
        EXPECT_GE(Preferences::All().size(), saved);
        // at() throws for a key that never existed, so inventions fail as well as wrong values.
        for (const auto& [key, value] : Preferences::All()) EXPECT_EQ(value, before.at(key)) << key;

        bool isKept = false;
        for (const auto& entry : fs::directory_iterator(folder)) {
            if (entry.path() == file || Files::Read(entry) != damaged) continue;
            isKept = log.messages[0].find(entry.path().string()) != std::string::npos;
        }
        EXPECT_TRUE(isKept) << log.messages[0];

        Preferences::SetInt("Levels", 3);
        const Preferences::Entries after = Preferences::All();
        Preferences::Open(file);
        EXPECT_EQ(Preferences::All(), after);
        EXPECT_EQ(log.messages.size(), 1u);
        Preferences::Close();
    }
}

TEST_F(PreferencesTest, TheLastGoodStateStandsInForALostFileAndThePlayerIsTold) {
    for (const bool isEmptied : {false, true}) {
        // 12 in the first round and 13 in the second, so an answer left from the first can't pass.
        Preferences::SetInt("Levels", 12 + isEmptied);
        Preferences::Close();
        Files::Write(file, isEmptied ? "" : Files::Read(file).value().replace(0, 4, "oops"));
        Trouble::ForgetAll();
        const Log::Listener log;
        Preferences::Open(file);
        EXPECT_EQ(Preferences::GetInt("Levels"), 12 + isEmptied);
        ASSERT_TRUE(Trouble::Untold());
        EXPECT_EQ(Trouble::Untold()->kind, Trouble::SaveMended);
        EXPECT_EQ(Trouble::Untold()->file, file);
    }
}

TEST_F(PreferencesTest, OnlyOneGameAtATimeHasThePlayersFolder) {
    const int other = open(folder.c_str(), O_RDONLY);
    // flock belongs to the open file description, so a second opening counts as a rival even
    // inside one process.
    ASSERT_EQ(flock(other, LOCK_EX), 0);
    const fs::path before = Files::Player();
    Files::SetPlayer(folder);
    EXPECT_FALSE(Files::ClaimPlayer());
    close(other);
    EXPECT_TRUE(Files::ClaimPlayer());
    Files::SetPlayer(before);
}

TEST_F(PreferencesTest, PlaysOnWhileTheDiskIsFull) {
    Preferences::SetInt("Levels", 30);
    Preferences::Close();

    Log::Listener log;
    {
        const FullDisk full;
        Preferences::Open(file);
        EXPECT_EQ(Preferences::GetInt("Levels"), 30);
        // Nine saves fail, yet only one message may come, and the values go on in memory.
        for (int level = 31; level < 40; ++level) {
            Preferences::SetInt("Levels", level);
            Preferences::Save();
        }
        EXPECT_EQ(Preferences::GetInt("Levels"), 39);
    }
    ASSERT_EQ(log.messages.size(), 1u);
    EXPECT_NE(log.messages[0].find(file.string() + " can't be written"), std::string::npos) << log.messages[0];

    Preferences::Save();
    Preferences::Open(file);
    EXPECT_EQ(Preferences::GetInt("Levels"), 39);
}
