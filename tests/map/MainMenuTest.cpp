// What the map looks after on arrival: older progress, promotions, testers and newer versions.
#include <SQLiteCpp/SQLiteCpp.h>
#include <unistd.h>

#include "map/MainMenu.h"
#include "map/Migration.h"
#include "map/Promotion.h"
#include "map/UIWhatNews.h"
#include "tests/map/World.h"

namespace {
using MainMenuTest = World;

// Levels 41 to 70 of an old save move to 131 to 160, and those from 71 to 160 move down by 30.
// Each row gives the cap and the next level before and after, and the gems paid where the moved
// restaurant is no longer open.
TEST_F(MainMenuTest, StarsMoveWithTheirRestaurants) {
    const struct {
        int cap, next;
        int capAfter, nextAfter;
        std::array<int, 4> stars;  // of the levels 41, 71, 101 and 160
        int gems;
    } cases[] = {{15, 9, 15, 9, {}, 0},
                 {70, 60, 70, 41, {}, 200},
                 {100, 101, 70, 71, {2, 0, 0, 0}, 200},
                 {160, 161, 130, 131, {2, 3, 2, 0}, 200},
                 {190, 170, 190, 170, {2, 3, 2, 1}, 0}};
    for (const auto& one : cases) {
        SCOPED_TRACE(one.cap);
        Preferences::DeleteAll();
        // Each block of thirty gets a number of stars unlike its neighbour's, so a move shows. In
        // the last row level 41 ends with the 2 that stood at 71, and level 160 with the 1 that
        // stood among 41 to 70.
        for (int level = 41; level < one.next; ++level)
            LevelStars::Set(level, level <= 70 ? 1 : level <= 100 || level > 130 ? 2 : 3);
        GameConstan::Learn(RestaurantOf(GameSupport::DONUT));
        GameConstan::SetLevelOpen(one.next);
        GameConstan::SetlevelUnlock(one.cap);
        Arrive();
        if (one.gems > 0) TapOn(Find("btnOk"), 2);
        EXPECT_FALSE(Stage::FindComponent<UIRewardSushi>());
        // A second arrival must neither move the levels again nor pay twice: the gems stay at 200,
        // not 400.
        Arrive();
        EXPECT_FALSE(Migration::IsDue());
        EXPECT_EQ(GameConstan::GetLevelUnlock(), one.capAfter);
        EXPECT_EQ(GameConstan::GetLevelOpen(), one.nextAfter);
        EXPECT_EQ((std::array{LevelStars::Of(41), LevelStars::Of(71), LevelStars::Of(101), LevelStars::Of(160)}),
                  one.stars);
        EXPECT_EQ(GameConstan::GetGem(), one.gems);
        EXPECT_EQ(GameConstan::Knows(RestaurantOf(GameSupport::DONUT)), one.cap != 100);
    }
}

TEST_F(MainMenuTest, APromotionPaysItsDeviceOnce) {
    // The process number in the name keeps test runs at the same time off each other's file.
    const auto file = std::filesystem::temp_directory_path() / ("promotion-" + std::to_string(getpid()) + ".db");
    // The database is a temporary object, so it is closed at the end of this statement, before the
    // promotion reads the file. Of the two rows for this device the later one pays, 300 and 8, and
    // they aren't added up.
    SQLite::Database(file.string(), SQLite::OPEN_READWRITE | SQLite::OPEN_CREATE)
        .exec(
            "CREATE TABLE AddGemsAndCoins(deviceId, coins, gems, uid, ice);"
            "INSERT INTO AddGemsAndCoins VALUES ('it''s me',1,1,'old',0), ('it''s me',300,8,'new',2), "
            "('you',9,9,'x',9)");
    Promotion::fetched = file.string();
    Preferences::SetString("SYNC_DEVICE_ID", "it's me");
    Arrive();
    ASSERT_TRUE(Stage::FindComponent<RewardPromote>());
    const Object* claim = Find("btnOk", Stage::FindComponent<RewardPromote>()->object);
    TapOn(claim, 0);
    // The tap lets no time pass, so the window is still there when the claim is made once more.
    // The coins and gems below show that it paid once.
    Stage::FindComponent<RewardPromote>()->OnRewardPromoteCode();
    // The window is looked up before every tap, since it goes away with its chest, and six taps at
    // most keep a window that stays from hanging the test.
    for (int tap = 0; tap < 6 && Stage::FindComponent<RewardPromote>(); ++tap) {
        const Object* chestsButton = Find("btnClaim", Stage::FindComponent<RewardPromote>()->object);
        TapOn(chestsButton ? chestsButton : &Stage::FindComponent<RewardPromote>()->object, 2);
    }
    EXPECT_FALSE(Stage::FindComponent<RewardPromote>()) << "it goes with its chest";
    Arrive();
    EXPECT_FALSE(Stage::FindComponent<RewardPromote>());
    EXPECT_EQ(GameConstan::GetCoin(), 300);
    EXPECT_EQ(GameConstan::GetGem(), 8);
    EXPECT_EQ(GameConstan::GetBooster(Booster::HappyHour), 5);
    std::filesystem::remove(file);
}

TEST_F(MainMenuTest, OnlyASoundListMakesTestersAndNewVersions) {
    const auto list = [](const std::string& key, const std::string& value) {
        return R"(<plist version="1.0"><dict><key>)" + key + "</key><string>" + value + "</string></dict></plist>";
    };
    // A broken list changes nothing. Device names must match to the letter: " me" with its space
    // and "ME" don't make "me" a tester.
    const struct {
        std::string list;
        bool isNewer, isTester;
    } cases[] = {{"<plist", false, false},
                 {list("Version", "9.0"), true, false},
                 {list("DeviceIdTester", "you; me;ME"), false, false},
                 {list("DeviceIdTester", "you;me"), false, true}};
    Preferences::SetString("SYNC_DEVICE_ID", "me");
    for (const auto& one : cases) {
        Preferences::SetString("KEY_CONTENT_PLIST", one.list);
        Arrive(0.2f);
        EXPECT_EQ(UIWhatNews::isWhatNewShow, one.isNewer) << one.list;
        EXPECT_EQ(GameSetting.isTester, one.isTester) << one.list;
        EXPECT_EQ(Stage::FindComponent<MainMenu>()->testButton->IsShown(), one.isTester) << one.list;
    }
}
}  // namespace
