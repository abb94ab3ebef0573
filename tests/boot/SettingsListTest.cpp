/*
 * Checks which settings list the game reads and what it takes over from it. The tests lay lists
 * into a folder that serves as the assets, or use the built ones, then call saveContentPlist and
 * look at Preferences, SettingsList::Text and the log. Preferences keep their values from one call
 * to the next, so an entry that a list lacks shows what was there before.
 */
#include <unistd.h>

#include <algorithm>
#include <filesystem>

#include "core/state/SettingsList.h"
#include "engine/store/Files.h"
#include "engine/store/Log.h"
#include "tests/BuiltAssets.h"
#include "tests/core/NewPlayer.h"

namespace {
namespace fs = std::filesystem;

// The entries go in as they are, so a test can pass escaped signs or broken bytes.
std::string ListOf(const std::string& entries) { return "<plist version=\"1.0\"><dict>" + entries + "</dict></plist>"; }
}  // namespace

class SettingsListTest : public NewPlayer {
protected:
    SettingsListTest() {
        fs::create_directories(folder);
        Files::SetAssets(folder);
    }
    ~SettingsListTest() override {
        Files::SetAssets({});
        fs::remove_all(folder);
    }

    // The process number keeps test runs at the same time out of each other's folder.
    const fs::path folder = fs::temp_directory_path() / ("settings-test-" + std::to_string(getpid()));
};

TEST_F(SettingsListTest, TheShippedListLacksNothingThatTheGameAsksFor) {
    Files::SetAssets(kBuiltAssets);
    Log::Listener log;
    SettingsList::saveContentPlist();
    // The text after << is only built when the check fails, so messages[0] is never read from an
    // empty log.
    EXPECT_TRUE(log.messages.empty()) << log.messages[0];
    EXPECT_TRUE(SettingsList::isCompleteDownloadPlist);
    EXPECT_EQ(Preferences::GetString("rateCounter1"), "7");
    EXPECT_EQ(Preferences::GetString("CanshowCustomPopup"), "NO");
    EXPECT_EQ(Preferences::GetString("KEY_CONTENT_PLIST"), Files::Read(Files::Assets() / "settings.plist"));
    EXPECT_EQ(SettingsList::Text("ForceUpdate"), "NO");
    EXPECT_EQ(SettingsList::Text("Nothing"), "");
    EXPECT_FALSE(DataSyncUtils::IsNeedSync());
}

TEST_F(SettingsListTest, WhatAListLacksStaysAsItWasAndIsTold) {
    // Each entry meets another fate: an integer is stored as text, an array is refused, &amp;
    // becomes a plain sign, and PlayerCoins must not get from a list into the player's
    // preferences.
    Files::Write(folder / "settings.plist",
                 ListOf("<key>AdsShowEvery</key><integer>9</integer><key>SPShowEvery</key><array/>"
                        "<key>LinkURL</key><string>a &amp; b</string><key>PlayerCoins</key><integer>9</integer>"
                        "<key>SupportMail</key><string>help@tavolin.example</string>"));
    Preferences::SetString("SPShowEvery", "6");
    Log::Listener log;
    SettingsList::saveContentPlist();
    EXPECT_EQ(Preferences::GetString("AdsShowEvery"), "9");
    EXPECT_EQ(Preferences::GetString("LinkURL"), "a & b");
    EXPECT_EQ(Preferences::GetString("SPShowEvery"), "6");
    EXPECT_EQ(SettingsList::Text("SupportMail"), "help@tavolin.example");
    EXPECT_FALSE(Preferences::HasKey("PlayerCoins"));
    const auto tellsOf = [&log](const char* entry) {
        return std::ranges::any_of(log.messages,
                                   [=](const std::string& told) { return told.find(entry) != told.npos; });
    };
    EXPECT_TRUE(tellsOf("SPShowEvery")) << "a list where a word should be";
    EXPECT_TRUE(tellsOf("rateCounter1")) << "it is missing";
    EXPECT_FALSE(tellsOf("AdsShowEvery"));
    // The flag tells that a list was read, not that it had every entry.
    EXPECT_TRUE(SettingsList::isCompleteDownloadPlist);
}

TEST_F(SettingsListTest, FetchedListComesFirstUnlessItIsBroken) {
    const fs::path fetched = folder / "fetched.plist";
    const std::string shipped = ListOf("<key>AdsShowEvery</key><integer>5</integer>");
    Files::Write(folder / "settings.plist", shipped);
    SettingsList::fetched = fetched.string();

    // Only the first list is usable. The others hold an array instead of a dict, another kind of
    // page, bytes that aren't UTF-8, and nothing. The first case leaves 8 behind, so the 5 after
    // it shows that the shipped list was really read again.
    const struct {
        std::string content;
        const char* adsShowEvery;
    } cases[] = {
        {ListOf("<key>AdsShowEvery</key><integer>8</integer>"), "8"},
        {"<plist version=\"1.0\"><array/></plist>", "5"},
        {"<html>404</html>", "5"},
        {ListOf("<key>AdsShowEvery</key><string>\xff\x80 8</string>"), "5"},
        {"", "5"},
    };
    for (const auto& [content, adsShowEvery] : cases) {
        Log::Listener log;
        Files::Write(fetched, content);
        SettingsList::saveContentPlist();
        EXPECT_EQ(Preferences::GetString("AdsShowEvery"), adsShowEvery) << content;
    }
    fs::remove(fetched);
    Log::Listener log;
    SettingsList::saveContentPlist();
    EXPECT_EQ(Preferences::GetString("KEY_CONTENT_PLIST"), shipped);

    // Without any list the last one stays in force.
    fs::remove(folder / "settings.plist");
    // Set back by hand, since the calls before have left it true and the check below would
    // otherwise tell nothing.
    SettingsList::isCompleteDownloadPlist = false;
    SettingsList::saveContentPlist();
    EXPECT_EQ(Preferences::GetString("AdsShowEvery"), "5");
    EXPECT_FALSE(SettingsList::isCompleteDownloadPlist);
}
