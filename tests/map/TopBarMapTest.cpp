// The bar above the map, and what changes with the time of day while the map is open.
#include "core/state/SettingsList.h"
#include "core/storage/Deadline.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/Purse.h"
#include "core/wallet/TimerHeart.h"
#include "map/UIMapHandle.h"
#include "map/UIWhatNews.h"
#include "store/ShopManager.h"
#include "tests/map/World.h"
#include "ui/bar/TopBarMap.h"

namespace {
class TopBarMapTest : public World {
protected:
    // The bar reads its state as the scene opens, so purse, clock and preferences are set before
    // this is called. The two seconds let TopBarMap::instance come to life.
    static void Enter() {
        Scenes::Enter(2);
        Run(2);
    }
};

TEST_F(TopBarMapTest, PlacesForHeartsThatMustBeBoughtShowALock) {
    GameConstan::isBoostHeart = true;
    // One heart less leaves the third place, index 2, merely empty, while index 3 is locked
    // because room for it hasn't been bought.
    Purse::Change({.hearts = -1}, Why::Makers);
    Enter();
    const auto place = [](std::size_t i) { return TopBarMap::instance->Heart[i]->Shown()->name; };
    EXPECT_EQ(place(2), "parts/heart-empty");
    EXPECT_EQ(place(3), "parts/heart-empty-locked");
    // The lock goes while the map stays open; no second Enter is needed.
    GameConstan::hasRoomForFive = true;
    Run(1);
    EXPECT_EQ(place(3), "parts/heart-empty");
}

TEST_F(TopBarMapTest, HeartsAreEndlessInTheFreeHourAndWhenTheyWereBought) {
    const DateTime today{2024, 5, 17};
    const struct {
        DateTime now;
        const char* boughtUntil;
        HEART_INFINITE why;
        // The free hour counts to 17:59:59: from 17:10 that is 00:49:59, and at 17:59:59 itself it
        // is over. A purchase until 17:30 ends sooner and changes nothing, while one until 18:30
        // outlasts the hour and shows 01:20:00. From noon to 18:00 the next day is 30 hours, but
        // the count stops at 24:00:00.
        const char* count;
    } kCases[] = {
        {today.At(16, 59, 58), "", HEART_INFINITE::NONE, ""},
        {today.At(17, 10), "", HEART_INFINITE::FREE_HOUR, "00:49:59"},
        {today.At(17, 10), "2024-05-17 17:30:00", HEART_INFINITE::FREE_HOUR, "00:49:59"},
        {today.At(17, 10), "2024-05-17 18:30:00", HEART_INFINITE::FREE_BY_IAP, "01:20:00"},
        {today.At(17, 59, 59), "", HEART_INFINITE::NONE, ""},
        {today.At(12), "2024-05-18 18:00:00", HEART_INFINITE::FREE_BY_IAP, "24:00:00"},
        {today.At(12), "2024-05-17 11:59:59", HEART_INFINITE::NONE, ""},
    };
    for (const auto& one : kCases) {
        SCOPED_TRACE(one.now.Text() + " " + one.boughtUntil);
        WallClock::Set(one.now);
        // The purchase of the row before would otherwise carry over into rows that have none.
        Preferences::DeleteKey("TIME_INFINITE_HEART");
        if (*one.boughtUntil) Preferences::SetString("TIME_INFINITE_HEART", one.boughtUntil);
        Deadline::FollowClock();  // as the game does when it starts
        Enter();
        const TopBarMap& bar = *TopBarMap::instance;
        EXPECT_EQ(TimerHeart::heartInfinite(), one.why);
        EXPECT_EQ(bar.count, one.count);
        // The row of hearts gives way to the count, so exactly one of them tells the player how
        // things stand.
        EXPECT_EQ(bar.rowOfHearts->IsShown(), one.why == HEART_INFINITE::NONE);
    }
}

TEST_F(TopBarMapTest, FollowsThePurseAndTheHearts) {
    Purse::Set(&ModelReward::coin, 100);
    Enter();
    const TopBarMap& bar = *TopBarMap::instance;
    EXPECT_EQ(bar.txtCoins->Shown(), "100");
    // The last argument keeps these 50 coins off the bar, although the purse has them. The next
    // change brings the bar up to date with everything: 100 + 50 + 50 - 20 is 180.
    Purse::Change({.coin = 50}, Why::Makers, false);
    Run(1.5f);
    EXPECT_EQ(bar.txtCoins->Shown(), "100") << "they are still on their way";
    Purse::Change({.coin = 50}, Why::Makers);
    Run(0.3f);
    Purse::Change({.coin = -20}, Why::Makers);
    Run(1.5f);
    EXPECT_EQ(bar.txtCoins->Shown(), "180");

    EXPECT_FALSE(bar.addHeart->IsShown());
    // Two of five hearts go, so three are left, the wait for the next starts at 30:00, and the
    // button to add hearts appears.
    for (int lost = 0; lost < 2; ++lost) TimerHeart::Sub_1Heart();
    Run(0.1f);
    EXPECT_EQ(HeartsShown(), 3);
    EXPECT_EQ(bar.txtTimeHeart->Shown(), "30:00");
    EXPECT_TRUE(bar.addHeart->IsShown());
}

TEST_F(TopBarMapTest, ANewDayBeginsWhileTheMapIsOpen) {
    WallClock::Set({2024, 5, 17, 23, 59, 50});
    Enter();
    GameData::countTotalWinLevel = 7;
    Preferences::SetInt("ItemDailyHappinessDone3", 1);
    Run(5);
    EXPECT_EQ(GameData::countTotalWinLevel, 7);
    // The clock moves from ten seconds before midnight to at least five seconds after it. The map
    // isn't entered again, so it must notice the new day by itself and reset both the counter and
    // the daily mark.
    WallClock::Advance(15);
    Run(5);
    EXPECT_EQ(GameData::countTotalWinLevel, 0);
    EXPECT_FALSE(Preferences::HasKey("ItemDailyHappinessDone3"));
}

TEST_F(TopBarMapTest, TellsOfANewVersionUntilItsNotesWereRead) {
    SettingsList::saveContentPlist();
    Preferences::SetString("Version", "1.2.0");
    Enter();
    // The button is fetched once and watched throughout: closing the notes must hide it at once,
    // without entering the map again.
    Object& button = *UIMapHandle::Instance->btnWhatNew;
    EXPECT_TRUE(button.IsShown());
    Template::Find("Prefab/Map/WhatNews")->Copy(Stage::Scene());
    Run(0.1f);
    Stage::Scene()["WhatNews(Clone)"].Get<UIWhatNews>()->OnClickBtnClose();
    EXPECT_FALSE(button.IsShown());
    // Reading the notes counts for that version only, so another version number makes them due
    // again.
    Preferences::SetString("Version", "1.3.0");
    EXPECT_TRUE(UIWhatNews::IsDue());
}
}  // namespace
