// A winner comes back to the map, and everything that is due wants to be seen. The finger taps only what it can reach.
#include "core/wallet/Purse.h"
#include "engine/touch/Touch.h"
#include "events/goals/AchievementControl.h"
#include "events/wheel/WheelScene.h"
#include "lessons/TutorialMap.h"
#include "level/AfterEvening.h"
#include "map/UnlockRestaurant.h"
#include "tests/events/EveryDay.h"
#include "tools/player/Finger.h"

namespace {
using Names = std::vector<std::string>;

class EverythingDue : public EveryDay {
protected:
    EverythingDue() {
        HasWon(4);
        Arrive(0.2f);
        ReachTodaysGoals();
        AchievementControl::SetScoreAchiment(AchievementType::Type22, 100);
        SetData::opensCalendar = true;
        GameConstan::Learn(Feature::Upgrades);
        GameConstan::Forget(Feature::Wheel);
        for (const char* key : {"TIME_LEFT_NEXT_QUEST_WEEKEND", "TIME_SPIN_WHEEL"}) Preferences::DeleteKey(key);
    }

    // What came up before the level's screen, in its order, and the news beside it.
    Names ComeBack() {
        AfterEvening::last->won = 4;
        ComeFor(5);
        Arrive(0);
        Names seen;
        for (int tenth = 0; tenth < 600 && opened_.empty(); ++tenth) {
            const Names shown = Shown();
            EXPECT_LE(shown.size(), 1u) << testing::PrintToString(shown);
            if (!shown.empty() && (seen.empty() || seen.back() != shown.front())) seen.push_back(shown.front());
            if (tenth % 10 == 0) GoOn();
            Wait(0.1f);
        }
        EXPECT_EQ(opened_, "level screen");
        Wait(2);
        std::ranges::copy(Shown(), std::back_inserter(seen));
        Wait(3);
        EXPECT_EQ(Shown(), Names{});
        EXPECT_FALSE(TutorialMap::isTutorialMap);
        return seen;
    }

protected:
    static const Object* OnMap(const std::string& path) {
        const Object* found = Stage::Find("Canvas")->Child(path);
        return found && found->IsActive() ? found : nullptr;
    }

    static Names Shown() {
        Names shown;
        for (const std::string popup : {"DailyBonus", "QuestWeekend", "Wheel", "GoalAlert"})
            if (OnMap(popup + "(Clone)")) shown.push_back(popup);
        return shown;
    }

    static void TapOn(const Object& thing) {
        const Vec2 at = MiddleOf(*TouchablePartOf(thing));
        Tap(at);
    }

    static void GoOn() {
        if (TutorialMap::isTutorialMap) return TapOn(*WheelScene::instance->spinButton);  // the hand shows it
        for (const char* path : {"DailyBonus(Clone)/Fit/panelObject/btnClaim", "DailyBonus(Clone)/objFX/btnOK",
                                 "QuestWeekend(Clone)/panelObject/btnClose", "Wheel(Clone)/congratsPopUp/btnClaim",
                                 "Wheel(Clone)/wheelObjects/closeButton"})
            if (const Object* button = OnMap(path); button && IsInReach(*button)) return TapOn(*button);
    }
};

TEST_F(EverythingDue, OneThingComesAfterTheOtherAndTheLevelLast) {
    Names due = {"DailyBonus", "QuestWeekend", "Wheel"};
    due.resize(7, "GoalAlert");  // three goals and a trophy
    for (const std::string& one : due)
        EXPECT_EQ(ComeBack(), Names{one}) << "whoever still learns meets one new thing after each level";
    EXPECT_TRUE(Preferences::HasKey("WheelDate")) << "the lesson spins the wheel";
    EXPECT_EQ(ComeBack(), Names{});

    HasWon(15);
    WallClock::Advance(kDay);
    EXPECT_EQ(ComeBack(), Names{"DailyBonus"});
    EXPECT_EQ(ComeBack(), Names{"Wheel"}) << "after the day's present the map is free until the next visit";
}

// The next level brings a lesson of its own, which must not hide what was reached.
TEST_F(EverythingDue, WhatWasReachedIsToldOnTheWayToSomethingNew) {
    GameConstan::Forget(Feature::Upgrades);
    SetData::opensCalendar.Forget();
    for (int news = 0; news < 4; ++news) {  // three goals and a trophy
        EXPECT_EQ(ComeBack(), Names{"GoalAlert"});
        EXPECT_EQ(GameSetting.Num_Levels, 5);
    }
    EXPECT_EQ(ComeBack(), Names{}) << "everything else waits";
}

// A player at the end of the street with enough stars is led on, however much else came up before.
TEST_F(EverythingDue, TheNextGateComesLast) {
    HasWon(40);
    LooksAt(GameSupport::CAKE_SHOP);
    Purse::Change({.stars = 45}, Why::Makers);
    AfterEvening::last->won = 40;
    Arrive(0);
    Names seen;
    for (int tenth = 0; tenth < 900 && !UnlockRestaurant::intance; ++tenth) {
        if (const Names shown = Shown(); !shown.empty() && (seen.empty() || seen.back() != shown.front()))
            seen.push_back(shown.front());
        if (tenth % 10 == 0) GoOn();
        Wait(0.1f);
    }
    EXPECT_EQ(seen, Names{"DailyBonus"});
    ASSERT_TRUE(UnlockRestaurant::intance);
    UnlockRestaurant::intance->ClickButton();
    Wait(8);  // the cook walks through the gate, and the cover flies off
    EXPECT_TRUE(Level(41).unlock);
}
}  // namespace
