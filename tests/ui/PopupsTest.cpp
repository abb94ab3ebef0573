/*
 * Exercises the motion, the countdown and the tap guard of popups on a stage that is stepped by
 * hand. PopupsTest pins the wall clock to a fixed hour, and its Wait moves that clock and the
 * stage forward together. CountdownTest builds on it with a hidden countdown that Begin shows and
 * then starts, in that order. HastyTapsTest puts a button under the finger and counts in pressed
 * which taps get through. Expectations rest on simulated seconds, so the order and length of the
 * runs matter.
 */
#include "core/screen/DataManager.h"
#include "engine/picture/Window.h"
#include "engine/store/WallClock.h"
#include "engine/text/Text.h"
#include "engine/touch/Button.h"
#include "engine/touch/Touch.h"
#include "tests/engine/Scrapbook.h"
#include "ui/popups/ClosePopup.h"
#include "ui/popups/Popup.h"
#include "ui/popups/PopupMotion.h"
#include "ui/popups/UICountDown.h"

namespace {
class PopupsTest : public StageTest {
protected:
    // The clock is static and outlives a test, so the destructor has to hand it back to the device
    // for whatever runs next.
    PopupsTest() { WallClock::Set({.year = 2026, .month = 5, .day = 1, .hour = 12}); }
    ~PopupsTest() override { WallClock::UseDevice(); }
    static void Wait(float seconds) {
        // Half a step of slack absorbs the rounding of floats: 0.4 gives four rounds, and the tiny
        // rest after them is below 0.05 and gives no fifth. The clock moves before the step, so
        // the step already sees the new time.
        for (float left = seconds; left > 0.05f; left -= 0.1f) {
            WallClock::Advance(0.1);
            Stage::Step(0.1f);
        }
    }
};

TEST_F(PopupsTest, APanelClosesAtWhateverMomentOfItsOpening) {
    constexpr float kFrame = 1.0f / 60;
    // Closing is tried after 0 to 59 frames of 1/60 second, which covers a panel that hasn't had a
    // single frame as well as one told to close in mid-swing. The callback has to come within one
    // more second.
    for (int frames = 0; frames < 60; ++frames) {
        Object& panel = scene.AddChild("panel");
        bool isClosed = false;
        PopupMotion::OpenPanel(panel);
        for (int i = 0; i < frames; ++i) Stage::Step(kFrame);
        PopupMotion::ClosePanel(panel, [&isClosed] { isClosed = true; });
        for (int i = 0; i < 60; ++i) Stage::Step(kFrame);
        EXPECT_TRUE(isClosed) << "told to close after " << frames << " frames";
        panel.Destroy();
    }
}

TEST_F(PopupsTest, APanelSwingsPastItsSizeOnlyWhereTheScreenHasRoom) {
    // The title's rect reaches 10 up and down and 50 to each side of its position. So the title at
    // 250 ends at 260 and leaves room for a swing, while 360 ends at 370 and 600 at 650, too near
    // the edge.
    const struct {
        Vec2 title;
        bool swings;
    } kCases[] = {{{0, 250}, true}, {{0, 360}, false}, {{0, -360}, false}, {{600, 0}, false}};
    for (const auto& one : kCases) {
        Object& panel = scene.AddChild("panel");
        Object& title = panel.AddChild("Title");
        title.Add<Text>();
        title.position = one.title;
        title.rect = {-50, -10, 100, 20};
        PopupMotion::OpenPanel(panel);
        float largest = 0;
        for (int i = 0; i < 60; ++i) {
            Stage::Step(1.0f / 60);
            // The peak has to be kept, since a swing is over by the time the panel has settled.
            largest = std::max(largest, panel.scale.y);
        }
        EXPECT_EQ(largest > 1.05f, one.swings) << one.title.x << ' ' << one.title.y << ": " << largest;
        panel.Destroy();
    }
}

TEST_F(PopupsTest, PartsEndAsDrawnHoweverOftenAPopupOpensAndAFingerFindsThemAtOnce) {
    Object& popup = scene.AddChild("popup");
    Object& panel = popup.AddChild("panelObject");
    Object& title = panel.AddChild("Title");
    Object& button = panel.AddChild("btnOK");
    Object& later = panel.AddChild("btnLater");
    // One part is drawn smaller and one at nothing. Both must come back to just that, not to a
    // full size of 1.
    title.scale = {0.8f, 0.8f};
    later.scale = {};
    popup.Add<Popup>();
    // The short runs break the opening off halfway, so the next Show starts from half-grown parts.
    // If those were taken for the drawn sizes, the title would end below 0.8. The last run is long
    // enough to finish.
    for (const float seconds : {0.05f, 0.15f, 0.3f, 1.0f}) {
        popup.Hide();
        popup.Show();
        Run(0.02f);
        EXPECT_GT(button.alpha * button.scale.x, 0) << "what can't be seen can't be tapped";
        Run(seconds);
    }
    EXPECT_FLOAT_EQ(title.scale.x, 0.8f);
    EXPECT_FLOAT_EQ(button.scale.x, 1);
    EXPECT_FLOAT_EQ(button.alpha, 1);
    EXPECT_FLOAT_EQ(later.scale.x, 0) << "the popup shows it when it wants to";
}

TEST_F(PopupsTest, APopupGrowsAgainAfterItWasClosed) {
    Object& popup = scene.AddChild("popup");
    popup.scale = {};
    auto& close = popup.Add<ClosePopup>();
    // With the game's time stopped, the popup still has to grow and shrink, so its motion can't
    // depend on scaled time.
    Time::scale = 0;
    Run(0.3f);
    EXPECT_FLOAT_EQ(popup.scale.x, 1);
    close.closePopup();
    Run(0.3f);
    EXPECT_FALSE(popup.IsShown());
    popup.Show();
    Run(0.3f);
    EXPECT_FLOAT_EQ(popup.scale.x, 1);
}

class CountdownTest : public PopupsTest {
protected:
    CountdownTest() {
        popup.Hide();
        countdown.txtTime = time;
        countdown.onComplete = [this] { ++paid; };
    }
    void Begin(double seconds) {
        popup.Show();
        // OnInit comes after Show, because the fixture keeps the popup hidden between runs.
        countdown.OnInit(seconds);
    }

    // The order of these members counts: countdown and time are made from popup, and the
    // constructor's body uses all three.
    Object& popup = scene.AddChild("countdown");
    UICountDown& countdown = popup.Add<UICountDown>();
    Text& time = popup.AddChild("time").Add<Text>();
    int paid = 0;
};

TEST_F(CountdownTest, ShowsMinutesAndSeconds) {
    // Hours are dropped: 3725 seconds are 62 minutes and 5 seconds, and the 62 shows as 02. Begin
    // is followed by a bare step, not by Wait, so the clock stands still and no second is lost.
    for (const auto& [seconds, shown] : {std::pair(65, "01:05"), {3725, "02:05"}}) {
        Begin(seconds);
        Stage::Step(0.1f);
        EXPECT_EQ(time.Shown(), shown);
    }
}

TEST_F(CountdownTest, PaysOnceWhenTheTimeIsUp) {
    // After 0.4 of 0.5 seconds a tenth is left. It is rounded down to 00:00, yet nothing is paid
    // until the time has really run out.
    Begin(0.5);
    Wait(0.4f);
    EXPECT_EQ(time.Shown(), "00:00");
    EXPECT_EQ(paid, 0);
    Wait(0.2f);
    for (int tap = 0; tap < 2; ++tap) countdown.OnClose();
    EXPECT_EQ(paid, 1);
}

TEST_F(CountdownTest, ClosedBeforeItsEndItPaysNothing) {
    Begin(0);
    Wait(0.5f);
    ASSERT_EQ(paid, 1);
    // A second run on the same popup has to start afresh. The payment of the first one must
    // neither be repeated nor be mistaken for this one's.
    Begin(20);
    Wait(0.3f);
    countdown.OnClose();
    Wait(0.3f);
    EXPECT_FALSE(popup.IsShown());
    EXPECT_EQ(paid, 1);
}

TEST_F(CountdownTest, NobodyWaitsLongerWhenTheClockIsSetBack) {
    Begin(2.5);
    // Half an hour back would make 2.3 remaining seconds into 1802.3, shown as 30:02, if the end
    // were a fixed hour.
    WallClock::Advance(-1800);
    Wait(0.2f);
    EXPECT_EQ(time.Shown(), "00:02");
}

TEST_F(CountdownTest, TheQuestionWhetherToCloseTheGameClosesItUnpaid) {
    DataManager::showPauseUI = scene.AddChild("pause");
    // A countdown of 0 would pay within this half second, as in the test of an early close. The
    // pause window is what prevents it.
    Begin(0);
    Wait(0.5f);
    EXPECT_FALSE(popup.IsShown());
    EXPECT_EQ(paid, 0);
}

// A window opens under the finger, with a button just there.
class HastyTapsTest : public PopupsTest {
protected:
    HastyTapsTest() {
        popup.Hide();
        popup.Add<Popup>();
        AddButton(popup, [this] { ++pressed; });
    }
    static Object& AddButton(Object& parent, std::function<void()> action) {
        Object& button = parent.AddChild();
        // Opener and popup button both lie around kFinger, so the same tap fits either of them.
        button.rect = Rect::Around(kFinger, {50, 50});
        button.Add<Area>();
        button.Add<Button>(std::move(action));
        return button;
    }
    static void Tap() {
        Touches::Press(1, kFinger);
        Touches::Release(1, kFinger);
    }
    static void TapOn(int taps) {  // ten times a second
        for (; taps > 0; --taps) {
            // The wait comes before the tap, so the first tap falls 0.1 seconds after the popup
            // was shown and the fifteenth after 1.5.
            Run(0.1f);
            Tap();
        }
    }
    void OpenByTap() {
        Object& opener = AddButton(scene, [this] { popup.Show(); });
        Tap();
        // The opener has to go, or later taps could land on it and show the popup again.
        opener.Hide();
    }

    static constexpr Vec2 kFinger{100, 100};
    Object& popup = scene.AddChild("popup");
    int pressed = 0;
};

TEST_F(HastyTapsTest, TheSecondOfTwoQuickTapsPressesNothing) {
    OpenByTap();
    Run(0.2f);
    Tap();
    EXPECT_EQ(pressed, 0);
    Run(0.5f);
    Tap();
    EXPECT_EQ(pressed, 1);
}

TEST_F(HastyTapsTest, WhoeverTapsOnPressesNothingBeforeAPause) {
    popup.Show();
    // Each tap comes 0.1 seconds after the last, so the popup never gets its quiet moment,
    // although 1.5 seconds are far more than a single tap has to wait.
    TapOn(15);
    EXPECT_EQ(pressed, 0) << "these taps are meant for what lay there before";
    Run(0.7f);
    Tap();
    EXPECT_EQ(pressed, 1);
}

TEST_F(HastyTapsTest, WhoeverGoesOnForSecondsIsHeard) {
    popup.Show();
    // Patience has an end: the tap at 3.8 seconds is still ignored, but one of those up to 4.2 is
    // heard.
    TapOn(38);
    EXPECT_EQ(pressed, 0);
    TapOn(4);
    EXPECT_GT(pressed, 0);
}

TEST_F(HastyTapsTest, WhoeverComesBackFromAnotherProgramIsHeardAMomentLater) {
    popup.Show();
    Window::GoAway(true);
    // Five seconds away don't count as time to read, so the tap just after the return is still too
    // early.
    Run(5);
    Window::GoAway(false);
    Run(0.1f);
    Tap();
    EXPECT_EQ(pressed, 0) << "nobody has read the window yet";
    Run(1);
    Tap();
    EXPECT_EQ(pressed, 1);

    for (const bool away : {true, false}) Window::GoAway(away);
    TapOn(7);
    EXPECT_EQ(pressed, 1) << "also if the window had been read before";
    Run(0.7f);
    Tap();
    EXPECT_EQ(pressed, 2);
}

TEST_F(HastyTapsTest, AWindowThatTakesGemsListensLater) {
    popup.Get<Popup>()->CostsGems();
    OpenByTap();
    // In an ordinary popup a tap after 0.7 seconds is heard. Here it isn't, and one a second later
    // is.
    Run(0.7f);
    Tap();
    EXPECT_EQ(pressed, 0);
    Run(1);
    Tap();
    EXPECT_EQ(pressed, 1);
}
}  // namespace
