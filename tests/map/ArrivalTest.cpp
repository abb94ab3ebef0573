// Coming back to the map: where it stands, what comes up first, and the way into the next restaurant.
#include "core/screen/GameSupportUI.h"
#include "core/state/AnotherTry.h"
#include "core/state/CameFrom.h"
#include "core/wallet/TimerHeart.h"
#include "engine/touch/Button.h"
#include "events/gifts/DailyBonus.h"
#include "events/wheel/WheelDay.h"
#include "lessons/TutorialMap.h"
#include "level/WonLevel.h"
#include "map/CanvasPopupMap.h"
#include "map/RestaurantId.h"
#include "map/ScrollNavication.h"
#include "map/UIComingSoon.h"
#include "map/UnlockRestaurant.h"
#include "tests/map/World.h"

namespace {
class ArrivalTest : public World {
protected:
    // As the level's end does it.
    static void Win(int level) {
        GameSetting.Num_Levels = level;
        LevelState::Turn(LevelState::Won);
        Preferences::SetInt("LevelUp" + std::to_string(level), 1);
        WonLevel::Open(level + 1);
    }
    static DragSelectLevel* WhereThePlayerStands() {
        return MapController::instance->avatar->GetAbove<DragSelectLevel>();
    }
    static float DistanceFromMiddle(int level) { return std::abs(Level(level).object.CanvasPosition().x); }
};

TEST_F(ArrivalTest, AfterAWinThePlayerWalksOnAndTheNextLevelOpens) {
    HasWon(4);
    Arrive();
    Win(5);
    Arrive(0.3f);
    EXPECT_EQ(WhereThePlayerStands()->idLevel, 5);
    EXPECT_FALSE(Level(6).unlock);
    Run(3);
    EXPECT_EQ(WhereThePlayerStands()->idLevel, 6);
    EXPECT_TRUE(Level(6).unlock);
    EXPECT_LT(DistanceFromMiddle(6), 1);
    EXPECT_EQ(opened_, "level screen");
    EXPECT_EQ(GameSetting.Num_Levels, 6);
}

TEST_F(ArrivalTest, OnTheWayToSomethingNewAndBackNothingElseComesUp) {
    Preferences::DeleteKey("TIME_SPIN_WHEEL");
    HasWon(3);
    CameFrom::fromMapScene = false;
    Win(4);
    Arrive();
    EXPECT_EQ(opened_, "level screen");

    Preferences::SetInt("TutorialUpgrade", 1);
    LoadData::ToScreenOf(5);
    Arrive();
    EXPECT_EQ(opened_, "level screen") << "she has only been shopping";

    CameFrom::fromMapScene = false;
    LevelState::Begin();
    LoadData::ToScreenOf(5);
    Arrive();
    EXPECT_EQ(opened_, "level screen") << "… or decorating";

    for (const bool knowsBooster : {false, true}) {
        if (knowsBooster) Preferences::SetInt("TutorialLevel6", 1);
        CameFrom::fromMapScene = false;
        Win(5);
        Arrive();
        EXPECT_EQ(opened_, knowsBooster ? "" : "level screen")
            << "the wheel waits until there is nothing else to learn";
    }
}

TEST_F(ArrivalTest, TheWheelComesUpOnlyWithAFreeSpin) {
    HasWon(9);
    for (const bool hasSpun : {true, false}) {
        CameFrom::fromMapScene = false;
        Preferences::DeleteKey("TIME_SPIN_WHEEL");
        if (hasSpun) WheelDay::saveTime();
        else Preferences::DeleteKey("WheelDate");
        Win(8);
        Arrive();
        EXPECT_EQ(Preferences::HasKey("TIME_SPIN_WHEEL"), !hasSpun);
    }
}

TEST_F(ArrivalTest, WhoeverTriesAgainStandsBeforePlayAtOnce) {
    HasWon(9);
    Preferences::DeleteKey("TIME_SPIN_WHEEL");
    TimerHeart::isHeartAnimation = false;
    LoadData::ToScreenOf(10);
    AnotherTry::isWanted = true;
    ASSERT_TRUE(Scenes::Enter(GameSupportUI::kMapScene));
    Run(0.2f);
    EXPECT_TRUE(MapController::instance->levelScreen->IsShown());
    Run(5);
    EXPECT_FALSE(TutorialMap::isTutorialMap);
    EXPECT_FALSE(AnotherTry::isWanted);
}

// The street ends before level 13 could stand in the middle.
TEST_F(ArrivalTest, WhoeverHasWonLevel220StandsAt221) {
    HasWon(219);
    Arrive(0.1f);
    EXPECT_EQ(GameConstan::GetLevelOpen(), 220);
    Preferences::SetInt("LevelUp220", 1);
    Arrive(0.1f);
    EXPECT_EQ(GameConstan::GetLevelOpen(), 221);
}

TEST_F(ArrivalTest, TheLevelThatThePlayerLeftOpensAgain) {
    HasWon(15);
    LoadData::levelScroll = 13;
    LoadData::fromUgrade = true;
    Arrive();
    EXPECT_EQ(LoadData::levelScroll, 13);
    EXPECT_EQ(GameSetting.Num_Levels, 13);
    EXPECT_LT(DistanceFromMiddle(13), Canvas::width / 2);
}

TEST_F(ArrivalTest, TheWayFromStreetToStreetEndsAtTheOpenGate) {
    HasWon(40);
    GameConstan::SetlevelUnlock(40);
    GameConstan::AddStar(45);
    Preferences::DeleteKey("TutorialStreets");
    Arrive(4);
    for (int words = 0; words < 3; ++words) {
        ASSERT_TRUE(TutorialMap::isTutorialMap);
        EXPECT_FALSE(UnlockRestaurant::intance);
        FollowCook(3);
    }
    EXPECT_TRUE(UnlockRestaurant::intance);
}

TEST_F(ArrivalTest, TheNextRestaurantOpensForItsPrice) {
    HasWon(40);
    GameConstan::SetlevelUnlock(40);
    GameSetting.idRestaurant = GameSupport::CAKE_SHOP;
    GameConstan::AddStar(44);
    LoadData::levelScroll = 40;
    LoadData::fromUgrade = true;
    Arrive();
    EXPECT_FALSE(UnlockRestaurant::intance) << "one star is missing";
    EXPECT_EQ(opened_, "level screen");

    GameConstan::AddStar(1);
    LoadData::fromUgrade = true;
    Arrive();
    ASSERT_TRUE(UnlockRestaurant::intance);
    EXPECT_EQ(opened_, "") << "one thing at a time";

    UnlockRestaurant::intance->ClickButton();
    UnlockRestaurant::intance->ClickButton();
    EXPECT_EQ(GameConstan::GetStar(), 0);
    EXPECT_EQ(GameConstan::GetLevelUnlock(), 70);
    Run(7);
    EXPECT_EQ(GridMapControl::instance->restaurant.firstLevel, 41);
    EXPECT_FALSE(GridMapControl::instance->house->Child("Veil")) << "the new house is unveiled";
    EXPECT_FALSE(LoadData::instance->buleBg->IsShown()) << "and the map may be used";
    EXPECT_TRUE(Level(41).unlock);
    EXPECT_EQ(WhereThePlayerStands()->idLevel, 41);
}

TEST_F(ArrivalTest, WhoLacksStarsForTheNextRestaurantIsLedToOne) {
    HasWon(40);
    HasWon(20, 2);
    GameConstan::SetlevelUnlock(40);
    // To the second star, where all levels are won; before that to the next level.
    const struct { int open, leadsTo; } cases[] = {{41, 21}, {30, 30}};
    for (const auto& [open, leadsTo] : cases) {
        GameConstan::SetLevelOpen(open);
        for (int level = open; level <= 40; ++level) Preferences::DeleteKey("LevelUp" + std::to_string(level));
        GameSetting.idRestaurant = GameSupport::BURGER;
        Arrive();
        CanvasPopupMap::intance->ShowUnlockRes(GameSupport::MEXICAN);
        UnlockRestaurant::intance->ClickButton();
        Run(3);
        EXPECT_EQ(opened_, "level screen");
        EXPECT_EQ(GameSetting.Num_Levels, leadsTo);
    }
}

TEST_F(ArrivalTest, WhatIsDueBesidesANewRestaurantComesUpAfterIt) {
    HasWon(40);
    GameConstan::SetlevelUnlock(40);
    GameSetting.idRestaurant = GameSupport::CAKE_SHOP;
    GameConstan::AddStar(45);
    Arrive();
    ASSERT_TRUE(UnlockRestaurant::intance);
    Preferences::SetInt("ShowDaily", 1);
    UnlockRestaurant::intance->ClickButton();
    Run(4);
    EXPECT_FALSE(Find("DailyBonus(Clone)"));
    Run(3);
    EXPECT_TRUE(Find("DailyBonus(Clone)"));
}

TEST_F(ArrivalTest, OfSeveralThingsTheFirstComesUpAndTheRestWaits) {
    HasWon(15);
    GameConstan::AddStar(17);
    Preferences::DeleteKey("TutorialOpenRestaurant");
    LoadData::levelScroll = 15;
    LoadData::fromUgrade = true;
    Arrive();
    EXPECT_TRUE(TutorialMap::isTutorialMap);
    EXPECT_EQ(TutorialMap::currentStep, 22);
    EXPECT_FALSE(UnlockRestaurant::intance);
    EXPECT_EQ(opened_, "");

    TutorialMap::instance->FinishTutorial("TutorialOpenRestaurant");
    LoadData::instance->CheckTutorial();
    Run(0.5f);
    EXPECT_FALSE(UnlockRestaurant::intance) << "the second restaurant doesn't offer itself";
    EXPECT_EQ(opened_, "level screen");
}

TEST_F(ArrivalTest, TheCooksGiftWaitsWhileSomethingElseComesUp) {
    Preferences::DeleteKey("TutorialLevel13");
    Preferences::SetInt("ShowDaily", 1);
    HasWon(12);
    CameFrom::fromMapScene = false;
    Win(13);
    Arrive();
    EXPECT_FALSE(TutorialMap::isTutorialMap);
    ASSERT_TRUE(Find("DailyBonus(Clone)"));
    DailyBonus::instance->ClaimButton(1);
    Run(1);

    CameFrom::fromMapScene = false;
    Win(14);
    Arrive();
    EXPECT_TRUE(TutorialMap::isTutorialMap);
    EXPECT_EQ(TutorialMap::currentStep, MapStep::RatingGift);
}

TEST_F(ArrivalTest, AfterTheLastLevelThePlayerHearsOnceOfWhatIsComing) {
    constexpr int kLast = Restaurants.back().lastLevel;
    HasWon(kLast - 1);
    GameConstan::SetlevelUnlock(kLast);
    GameSetting.idRestaurant = Restaurants.back().id;
    Win(kLast);
    for (const bool isTold : {true, false}) {
        Arrive(5);
        EXPECT_EQ(Stage::FindComponent<UIComingSoon>() != nullptr, isTold);
        EXPECT_EQ(WhereThePlayerStands(), &Level(kLast));
        EXPECT_EQ(opened_, "");
    }
}

TEST_F(ArrivalTest, TheNextRestaurantCanBeOpenedBeforeItsDoor) {
    HasWon(15);
    GameConstan::AddStar(17);
    GameSetting.idRestaurant = GameSupport::CAKE_SHOP;
    Arrive();
    Preferences::DeleteKey("TutorialOpenRestaurant");
    GridMapControl::instance->object["Street/House"].Get<RestaurantId>()->ClickButton();
    ASSERT_TRUE(UnlockRestaurant::intance);
    UnlockRestaurant::intance->ClickButton();
    Run(2);
    EXPECT_TRUE(Level(16).unlock);
    EXPECT_EQ(WhereThePlayerStands()->idLevel, 16);

    GameConstan::AddStar(17);
    Arrive();
    EXPECT_FALSE(TutorialMap::isTutorialMap) << "nobody leads to an open gate";
}

TEST_F(ArrivalTest, OnThePanelOfRestaurantsOnlyTheNextOneShinesAndEachLockTellsWhatItTakes) {
    HasWon(70);
    GameConstan::SetlevelUnlock(70);
    GameConstan::AddStar(80);
    GameSetting.idRestaurant = GameSupport::BURGER;
    LoadData::levelScroll = 0;
    Arrive();
    UnlockRestaurant::intance->Close();
    Run(1);
    const auto open = [] {
        ScrollNavication::intance->ClickButton();
        Run(1);
    };
    const auto item = [](int restaurant) -> Object& {
        return (*ScrollNavication::intance->viewGridNavi)["Item" + std::to_string(restaurant - 1)];
    };
    open();
    const auto starOf = [&](int restaurant) { return item(restaurant)["Closed/iconStar"].Get<Image>()->colour; };
    for (int restaurant = GameSupport::DONUT + 1; restaurant <= GameSupport::ICE_CREAM; ++restaurant)
        EXPECT_NE(starOf(restaurant), starOf(GameSupport::DONUT)) << "it can't be opened yet: " << restaurant;

    TapOn(&item(GameSupport::PIZZA));
    ASSERT_TRUE(UnlockRestaurant::intance);
    UnlockRestaurant::intance->ClickButton();
    EXPECT_EQ(GameConstan::GetStar(), 80);
    Run(1);
    open();
    TapOn(&item(GameSupport::DONUT));
    UnlockRestaurant::intance->ClickButton();
    EXPECT_EQ(GameConstan::GetStar(), 15);
    Run(6);
    EXPECT_EQ(GridMapControl::instance->restaurant.id, GameSupport::DONUT);
}

TEST_F(ArrivalTest, OnASteepWayThePlayerDoesNotStandInFrontOfTheLevelBefore) {
    HasWon(63);
    GameConstan::SetlevelUnlock(70);
    GameSetting.idRestaurant = RestaurantOfLevel(64).id;
    Arrive();
    ASSERT_EQ(WhereThePlayerStands()->idLevel, 64);
    TapOn(&Level(63).object);
    EXPECT_EQ(opened_, "level screen");
    EXPECT_EQ(GameSetting.Num_Levels, 63);
}

TEST_F(ArrivalTest, AFingerThatBeginsOnALevelMovesTheStreet) {
    HasWon(4);
    Arrive();
    const Vec2 from = Level(5).object.CanvasPosition();
    Touches::Press(1, from);
    Touches::Move(1, from + Vec2{-120, 0});
    Run(0.1f);
    Touches::Move(1, from + Vec2{-240, 0});
    Touches::Release(1, from + Vec2{-240, 0});
    Run(1);
    EXPECT_EQ(opened_, "");
    EXPECT_LT(Level(5).object.CanvasPosition().x, from.x - 200);
}

TEST_F(ArrivalTest, ClosingTheOfferLeavesTheMapWhereItWas) {
    HasWon(15);
    GameConstan::AddStar(20);
    Arrive();
    GridMapControl::instance->iconUnlockRes->Get<RestaurantId>()->ClickButton();
    ASSERT_TRUE(UnlockRestaurant::intance);
    UnlockRestaurant::intance->ClosedPopup();
    Run(1);
    EXPECT_FALSE(UnlockRestaurant::intance);
    EXPECT_EQ(GameSetting.idRestaurant, GameSupport::BURGER);
    EXPECT_EQ(GameConstan::GetStar(), 20);
    EXPECT_EQ(GameConstan::GetLevelUnlock(), 15);
}
}  // namespace
