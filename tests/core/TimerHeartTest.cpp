/*
 * Follows hearts as they are lost, grow back and become endless. The wait is kept in static
 * members of TimerHeart and in the preferences, and time away is measured with the wall clock,
 * which the tests move by hand. updateState() reads the saved state and adds what has grown since,
 * so a state must be saved before the clock is moved.
 */
#include "core/state/NotificationsAreStale.h"
#include "core/state/Pause.h"
#include "core/wallet/GameUtils.h"
#include "core/wallet/Purse.h"
#include "core/wallet/TimerHeart.h"
#include "engine/stage/Object.h"
#include "engine/stage/Stage.h"
#include "level/Tonight.h"
#include "numbers/LevelReader.h"
#include "store/ShopManager.h"
#include "tests/core/NewPlayer.h"

namespace {
class TimerHeartTest : public NewPlayer {
protected:
    // One heart takes 1800 seconds here and five are the most. The wait must be set before
    // updateState() takes it up.
    TimerHeartTest() {
        GameConstan::hasRoomForFive = true;
        Pen<Economy>.timeCoutHeart = 1800;
        TimerHeart::updateState();
    }
    // Leaves the game with so many hearts, after part of the wait for the next one. The component
    // is needed just for saving and is destroyed, so that none on the stage counts along.
    static void Leave(int hearts, float waited) {
        Purse::Change({.hearts = hearts - GameConstan::GetHeart()}, Why::Makers);
        TimerHeart::timeLeft = TimerHeart::timeCoutHeart - waited;
        Object& clock = Stage::Scene().AddChild();
        clock.Add<TimerHeart>().SaveTime();
        clock.Destroy();
    }
};

// In the first row 600 + 4200 = 4800 seconds make two hearts and leave 1200 of the next wait done,
// so 600 remain. Hearts stop at five, with no wait left. A clock set back neither gives nor takes:
// 1800 - 300 = 1500 still remain.
TEST_F(TimerHeartTest, HeartsGrowBackWhileNobodyPlays) {
    const struct {
        int hearts;
        float waited;
        double away;
        int then;
        float left;
    } cases[] = {
        {2, 600, 4200, 4, 600}, {2, 600, 4800, 5, 0},    {4, 0, 60, 4, 1740},
        {0, 0, 1e7, 5, 0},      {3, 300, -9e5, 3, 1500},  // the clock was set back
    };
    for (const auto& [hearts, waited, away, then, left] : cases) {
        Leave(hearts, waited);
        WallClock::Advance(away);
        TimerHeart::updateState();
        EXPECT_EQ(GameConstan::GetHeart(), then);
        EXPECT_NEAR(TimerHeart::timeLeft, left, 1);
        EXPECT_EQ(TimerHeart::isCoutingTimer(), then < 5);
    }
}

TEST_F(TimerHeartTest, SleepWithTheWindowOpenCountsAsTimeAway) {
    TimerHeart& clock = Stage::Scene().AddChild().Add<TimerHeart>();
    Stage::Step(0.1f);
    for (int lost = 0; lost < 5; ++lost) TimerHeart::Sub_1Heart();
    WallClock::Advance(1900);
    Stage::Step(0.1f);
    EXPECT_EQ(GameConstan::GetHeart(), 1);
    WallClock::Advance(3600);
    // The 3600 seconds must be counted before the state is saved, or they would be lost. 1900
    // seconds had given one heart and 100 seconds of the next wait; two more hearts follow, and
    // 1700 seconds remain.
    clock.OnAway(true);  // a save comes before the next frame
    EXPECT_EQ(GameConstan::GetHeart(), 3);
    EXPECT_NEAR(TimerHeart::timeLeft, 1700, 2);
    // The fixture doesn't clear the stage, so a test that leaves its clock standing there does it
    // itself.
    Stage::Clear();
}

TEST_F(TimerHeartTest, WhoeverIsBackNeedsNoReminder) {
    TimerHeart& clock = Stage::Scene().AddChild().Add<TimerHeart>();
    Leave(2, 0);
    int heartsWhenCancelled = 0;
    NotificationsAreStale.Listen(clock, [&] { heartsWhenCancelled = GameConstan::GetHeart(); });
    clock.OnAway(true);
    WallClock::Advance(1900);
    // Leaving doesn't cancel the reminders.
    EXPECT_EQ(heartsWhenCancelled, 0);
    clock.OnAway(false);
    // Hearts are brought up to date before the signal goes out, so the listener already sees the
    // third one.
    EXPECT_EQ(heartsWhenCancelled, 3);
    Stage::Clear();
}

TEST_F(TimerHeartTest, ALostHeartIsSavedAtOnceAndStartsOneWait) {
    TimerHeart::Sub_1Heart();
    EXPECT_EQ(GameConstan::GetHeart(), 4);
    EXPECT_FLOAT_EQ(TimerHeart::timeLeft, 1800);
    WallClock::Advance(600);
    // Reads the saved state back. Nothing here has called SaveTime(), so the 1200 seconds prove
    // that losing a heart saves by itself.
    TimerHeart::updateState();
    EXPECT_NEAR(TimerHeart::timeLeft, 1200, 1) << "the game may have been away since";
    TimerHeart::timeLeft = 100;
    TimerHeart::Sub_1Heart();
    EXPECT_FLOAT_EQ(TimerHeart::timeLeft, 100) << "the wait that runs goes on";
    // One second of endless hearts is enough to make the next loss free, so three remain.
    TimerHeart::OnSetSeconds(1);
    TimerHeart::Sub_1Heart();
    EXPECT_EQ(GameConstan::GetHeart(), 3);
}

// Pausing holds up the game but not the wait. Four losses leave one heart, and 3601 seconds cover
// two waits of 1800.
TEST_F(TimerHeartTest, AnHourInThePauseBringsHeartsLikeAnyOther) {
    Stage::Scene().AddChild().Add<TimerHeart>();
    Stage::Step(0.1f);
    for (int lost = 0; lost < 4; ++lost) TimerHeart::Sub_1Heart();
    Stage::Scene().AddChild().Add<Pause>(Pause::Time);
    for (int second = 0; second < 3601; ++second) {
        WallClock::Advance(1);
        Stage::Step(1);
    }
    EXPECT_EQ(GameConstan::GetHeart(), 3);
    Stage::Clear();
}

// A purchase adds half an hour, and time that has run out counts as nothing, not as a debt. Sums
// stop at 24 hours. The letter replaces what was left: 20 hours become one.
TEST_F(TimerHeartTest, EndlessHeartsAddUpToADay) {
    constexpr int kHour = 3600;
    const DateTime day{2024, 5, 17};
    const auto purchase = [] { TimerHeart::OnSetInfiniteHeart(false); };
    const auto starterPack = [] { TimerHeart::OnSetInfiniteHeart(true); };
    const auto thanks = [] { Purse::Give({.infiniteHeart = 48 * kHour}, Why::StreetsMoved); };
    const auto letter = [] { GameUtils::ForceSetGiftData({.infinite_heart = kHour}); };
    const struct {
        DateTime now;
        double before;  // what was still left
        void (*give)();
        double left;
    } cases[] = {
        {day.At(12), 0, purchase, 0.5 * kHour},
        {day.At(12), -kHour, purchase, 0.5 * kHour},
        {day.At(12), 23.75 * kHour, purchase, 24 * kHour},
        {day.At(12), 20 * kHour, starterPack, 24 * kHour},
        {day.At(12), 0, thanks, 24 * kHour},
        {day.At(12), 20 * kHour, letter, kHour},
        // After the free hour, which ends in 29:59.
        {day.At(17, 30), 0, purchase, 59 * 60 + 59},
        {day.At(17, 30), 600, purchase, 600 + 59 * 60 + 59},
        {day.At(17, 30), 0, thanks, 24 * kHour},
        {day.At(17, 30), 23 * kHour, purchase, 23.5 * kHour},
        {day.At(17, 30), 0, letter, kHour},
    };
    for (const auto& [now, before, give, left] : cases) {
        SCOPED_TRACE(now.Text() + " " + std::to_string(left / kHour));
        WallClock::Set(now);
        TimerHeart::OnSetSeconds(static_cast<int>(before));
        give();
        EXPECT_EQ(TimerHeart::SecondsEndless(), left);
    }
    EXPECT_EQ(ShopManager::iapBuyType, IAP_BUY_TYPE::NORMAL);
}

// Protection belongs to the evening, not to the clock alone: it holds after the half hour is over,
// as long as the same evening is loaded and opened again.
TEST_F(TimerHeartTest, EndlessHeartsProtectTheLevelInWhichTheyWereBoughtOrEnd) {
    Preferences::SetInt(Restaurants.front().firstDay, 1);  // the very first evening costs no heart
    Tonight::Open();
    TimerHeart::OnSetInfiniteHeart(false);
    TimerHeart::Sub_1Heart();
    EXPECT_EQ(GameConstan::GetHeart(), 5);

    Tonight::Close();
    Tonight::Open();
    // One second more than the 1800 that were bought, so from here on the evening's own protection
    // is what counts.
    WallClock::Advance(1801);
    LevelReader::LoadAnew();
    Tonight::Close();
    Tonight::Open();
    TimerHeart::Sub_1Heart();
    EXPECT_EQ(GameConstan::GetHeart(), 5);

    Tonight::Close();
    // A new setup ends the protection, and with the endless time over the next loss costs a heart
    // again.
    Pen<LevelSetup> = {};  // another evening is chosen
    Tonight::Open();
    TimerHeart::Sub_1Heart();
    EXPECT_EQ(GameConstan::GetHeart(), 4);
}
}  // namespace
