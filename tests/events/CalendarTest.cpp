/*
 * Plays the calendar of daily treats the way a player meets it: the clock moves on by days, the
 * game is entered anew, and the day that the DailyBonus panel offers is read and then claimed by a
 * click. The wallet shows what was paid. The shared clock keeps its place between calls, so the
 * days asked for add up within a test. A claim has to follow an arrival that brought the panel up.
 */
#include "engine/text/Text.h"
#include "events/gifts/DailyBonus.h"
#include "tests/events/EveryDay.h"
#include "ui/localisation/LocalizationText.h"

namespace {
class CalendarTest : public EveryDay {
protected:
    CalendarTest() { SetData::opensCalendar = true; }

    // The day that comes up so many days later. 0: none.
    int OfferedAfter(int days) {
        WallClock::Advance(days * kDay);
        Arrive(3);  // the cook may have to walk on first
        return Stage::FindComponent<DailyBonus>()->IsActive() ? Stage::FindComponent<DailyBonus>()->CurDay : 0;
    }
    static void Claim() {
        Click(*Stage::FindComponent<DailyBonus>(), "Fit/panelObject/btnClaim");
        Run(0.2f);
    }
};

TEST_F(CalendarTest, AWeekPaysEachTreatOnceWheneverTheGameIsKilled) {
    for (int day = 1; day <= 7; ++day) {
        EXPECT_EQ(OfferedAfter(1), day);
        EXPECT_EQ(OfferedAfter(0), day) << "it wasn't taken yet";
        Claim();
        EXPECT_EQ(OfferedAfter(0), 0);
    }
    EXPECT_EQ(GameConstan::GetCoin(), 450);
    EXPECT_EQ(GameConstan::GetBooster(Booster::Lollipop), 2);
    // The first number is what the player owns before any treat, the second what the week has
    // paid.
    EXPECT_EQ(GameConstan::GetBooster(Booster::DoubleCoins), 3 + 3);
    EXPECT_EQ(GameConstan::GetBooster(Booster::HappyHour), 3 + 2);
    EXPECT_EQ(GameConstan::GetBooster(Booster::Groceries), 3 + 1);
    EXPECT_EQ(PlayerProgress::tickets.Get(), 5);
    for (const int days : {1, 0, 0}) EXPECT_EQ(OfferedAfter(days), 1);
}

TEST_F(CalendarTest, CoinsAreWorthMoreInLaterStreets) {
    ASSERT_EQ(OfferedAfter(0), 1);
    const int inFirst = Stage::FindComponent<DailyBonus>()->numberReward[0];
    // The treat of day 1 is still unclaimed, so the same day comes up again with its coins worked
    // out for the last street.
    GameConstan::SetlevelUnlock(Restaurants.back().lastLevel);
    ASSERT_EQ(OfferedAfter(0), 1);
    EXPECT_GE(Stage::FindComponent<DailyBonus>()->numberReward[0], 2 * inFirst);
    Claim();
    EXPECT_EQ(GameConstan::GetCoin(), Stage::FindComponent<DailyBonus>()->numberReward[0]);
}

TEST_F(CalendarTest, ATreatOfALaterDayOnlyTellsWhatItIsGoodFor) {
    ASSERT_EQ(OfferedAfter(0), 1);
    Object& panel = *Stage::FindComponent<DailyBonus>()->panelObject;
    const auto hint = [&panel] { return panel["txtHint"].Get<Text>()->Shown(); };
    Click(*Stage::FindComponent<DailyBonus>(), "Fit/panelObject/Days/Day6");
    EXPECT_EQ(hint(), LocalizationText::GetText("ticket-is-for"));
    Click(*Stage::FindComponent<DailyBonus>(), "Fit/panelObject/Days/Day4");
    EXPECT_TRUE(hint().find("10 seconds") != std::string::npos) << hint();
    // Looking at days 6 and 4 neither moves the calendar nor pays anything.
    EXPECT_EQ(DailyBonus::DueDay(), 1);
    EXPECT_EQ(GameConstan::GetBooster(Booster::HappyHour), 3);
}

TEST_F(CalendarTest, AMissedDayBeginsAnewAndAClockSetBackBringsNothing) {
    const struct {
        // Two days later skips one, so 1 is offered again. The steps -1, -3 and 4 add up to the
        // date of the last claim, which has nothing left, and the day after continues with 3.
        int daysLater;
        int offered;
    } visits[] = {{0, 1}, {1, 2}, {2, 1}, {1, 2}, {-1, 0}, {-3, 0}, {4, 0}, {1, 3}};
    for (const auto& visit : visits) {
        ASSERT_EQ(OfferedAfter(visit.daysLater), visit.offered) << WallClock::Now().Text();
        if (visit.offered > 0) Claim();
    }
}

TEST_F(CalendarTest, TheSecondDayWithoutTheFirstIsPaidOnceAlsoAtADoubleTap) {
    OfferedAfter(0);
    ASSERT_EQ(OfferedAfter(1), 2);
    for (int tap = 0; tap < 2; ++tap) Click(*Stage::FindComponent<DailyBonus>(), "Fit/panelObject/btnClaim");
    Run(2);
    EXPECT_EQ(GameConstan::GetCoin(), 300);
    Stage::FindComponent<DailyBonus>()->ClosePopupClaim();
    Run(1);
    EXPECT_FALSE(Stage::FindComponent<DailyBonus>()->IsActive());
    // Day 1 was offered but never claimed, so it comes next and not day 3.
    EXPECT_EQ(OfferedAfter(1), 1);
}
}  // namespace
