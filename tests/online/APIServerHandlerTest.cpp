/*
 * Checks what a start of the game writes into the preferences and how the list of synchronised
 * keys is built. The fixture gives each test an empty assets folder, and a test writes
 * settings.plist into it between calls of APIServerHandler::Begin, each of which stands for one
 * start. The second test needs no files and looks at ModelConfigSync alone.
 */
#include <unistd.h>

#include <algorithm>
#include <filesystem>

#include "engine/store/Files.h"
#include "engine/store/Log.h"
#include "online/APIServerHandler.h"
#include "tests/core/NewPlayer.h"

namespace {
class APIServerHandlerTest : public NewPlayer {
protected:
    APIServerHandlerTest() {
        std::filesystem::create_directories(assets);
        Files::SetAssets(assets);
    }
    // Files lets go of the folder before it is deleted, so it never points to a place that is
    // gone.
    ~APIServerHandlerTest() override {
        Files::SetAssets({});
        std::filesystem::remove_all(assets);
    }

    // The process id keeps test processes that run side by side out of each other's folders.
    const std::filesystem::path assets =
        std::filesystem::temp_directory_path() / ("first-start-test-" + std::to_string(getpid()));
};

TEST_F(APIServerHandlerTest, EveryStartTakesTheSettingsOfItsVersion) {
    Log::Listener log;
    APIServerHandler::Begin();
    EXPECT_EQ(Preferences::GetString("HasOffer1"), "true");
    EXPECT_EQ(Preferences::GetInt("Levels"), 1);

    Files::Write(assets / "settings.plist",
                 R"(<plist version="1.0"><dict><key>rateCounter1</key><string>8</string></dict></plist>)");
    APIServerHandler::Begin();
    EXPECT_EQ(Preferences::GetString("rateCounter1"), "8") << "there was no list at the first start";

    // Progress made between two starts must survive: the list replaces the 8 by 99, while level 30
    // stays.
    GameConstan::SetLevelOpen(30);
    Files::Write(assets / "settings.plist",
                 R"(<plist version="1.0"><dict><key>rateCounter1</key><string>99</string></dict></plist>)");
    APIServerHandler::Begin();
    EXPECT_EQ(Preferences::GetString("rateCounter1"), "99");
    EXPECT_EQ(GameConstan::GetLevelOpen(), 30);
}

TEST_F(APIServerHandlerTest, EveryNameOnTheWayMeansOneKey) {
    const ModelConfigSync game;
    // Both lists drop repeated names, so a code shared by two keys would make the second one
    // shorter.
    EXPECT_EQ(game.listModelItemConfigByKey.size(), game.listModelItemConfigByCode.size());
    EXPECT_EQ(std::ranges::count(game.listModelItemConfigByKey, ModelConfigSync::kMerged, &ModelItemConfig::cate_type),
              6);
    for (const char* key : {"PlayerCoins", "PlayerGems1", "Levels", "is_merged_cloud_data"})
        EXPECT_EQ(std::ranges::count(game.listModelItemConfigByKey, key, &ModelItemConfig::key), 1) << key;

    // Three rows hold two keys, a and b, and two codes, x and y. Each list therefore comes down to
    // two entries, one for each name.
    const ModelConfigSync twice({{.key = "b", .code = "x"}, {.key = "a", .code = "x"}, {.key = "b", .code = "y"}});
    ASSERT_EQ(twice.listModelItemConfigByKey.size(), 2u);
    EXPECT_EQ(twice.listModelItemConfigByKey[0].code, "x");
    ASSERT_EQ(twice.listModelItemConfigByCode.size(), 2u);
    EXPECT_EQ(twice.listModelItemConfigByCode[0].key, "b");
}
}  // namespace
