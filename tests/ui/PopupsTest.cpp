#include "core/screen/DataManager.h"
#include "core/screen/GameSupportUI.h"
#include "engine/picture/Window.h"
#include "engine/store/WallClock.h"
#include "engine/text/Text.h"
#include "engine/touch/Button.h"
#include "engine/touch/Touch.h"
#include "tests/engine/Scrapbook.h"
#include "ui/popups/ClosePopup.h"
#include "ui/popups/Popup.h"
#include "ui/popups/UICountDown.h"

namespace {
class PopupsTest : public StageTest {
protected:
    PopupsTest() { WallClock::Set({.year = 2026, .month = 5, .day = 1, .hour = 12}); }
    ~PopupsTest() override { WallClock::UseDevice(); }
    static void Wait(float seconds) {
        for (float left = seconds; left > 0.05f; left -= 0.1f) {
            WallClock::Advance(0.1);
            Stage::Step(0.1f);
        }
    }
};

TEST_F(PopupsTest, APanelClosesAtWhateverMomentOfItsOpening) {
    constexpr float kFrame = 1.0f / 60;
    for (int frames = 0; frames < 60; ++frames) {
        Object& panel = scene.AddChild("panel");
        bool isClosed = false;
        GameSupportUI::OpenPanel(panel);
        for (int i = 0; i < frames; ++i) Stage::Step(kFrame);
        GameSupportUI::ClosePanel(panel, [&isClosed] { isClosed = true; });
        for (int i = 0; i < 60; ++i) Stage::Step(kFrame);
        EXPECT_TRUE(isClosed) << "told to close after " << frames << " frames";
        panel.Destroy();
    }
}

TEST_F(PopupsTest, APanelSwingsPastItsSizeOnlyWhereTheScreenHasRoom) {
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
        GameSupportUI::OpenPanel(panel);
        float largest = 0;
        for (int i = 0; i < 60; ++i) {
            Stage::Step(1.0f / 60);
            largest = std::max(largest, panel.scale.y);
        }
        EXPECT_EQ(largest > 1.05f, one.swings) << one.title.x << ' ' << one.title.y << ": " << largest;
        panel.Destroy();
    }
}

TEST_F(PopupsTest, ACountdownShowsMinutesAndSecondsAndPaysOnce) {
    Object& popup = scene.AddChild("countdown");
    popup.Hide();
    auto& countdown = popup.Add<UICountDown>();
    auto& time = popup.AddChild("time").Add<Text>();
    countdown.txtTime = time;
    int paid = 0;
    countdown.onComplete = [&] { ++paid; };

    popup.Show();
    countdown.OnInit(65);
    Stage::Step(0.1f);
    EXPECT_EQ(time.Shown(), "01:05");
    countdown.OnInit(3725);
    Stage::Step(0.1f);
    EXPECT_EQ(time.Shown(), "02:05");
    countdown.OnClose();
    Wait(0.3f);
    EXPECT_FALSE(popup.IsShown());
    EXPECT_EQ(paid, 0) << "closed by hand, the task stays open";

    popup.Show();
    countdown.OnInit(0.5);
    Wait(0.4f);
    EXPECT_EQ(time.Shown(), "00:01") << "at 00:00 it would be done";
    Wait(0.2f);
    countdown.OnClose();
    countdown.OnClose();
    EXPECT_EQ(paid, 1);
    Wait(0.3f);

    popup.Show();
    countdown.OnInit(20);
    Wait(0.3f);
    countdown.OnClose();
    EXPECT_EQ(paid, 1) << "a reopened one starts clean";
    Wait(0.3f);

    popup.Show();
    countdown.OnInit(2.5);
    WallClock::Advance(-1800);
    Wait(0.2f);
    EXPECT_EQ(time.Shown(), "00:03") << "the clock was set back";
    countdown.OnClose();
    Wait(0.3f);

    popup.Show();
    countdown.OnInit(0);
    DataManager::showPauseUI = scene.AddChild("pause");
    Wait(0.5f);
    EXPECT_FALSE(popup.IsShown());
    EXPECT_EQ(paid, 1) << "the pause popup closes it, and nothing is paid";
}

TEST_F(PopupsTest, PartsEndAsDrawnHoweverOftenAPopupOpensAndAFingerFindsThemAtOnce) {
    Object& popup = scene.AddChild("popup");
    Object& panel = popup.AddChild("panelObject");
    Object& title = panel.AddChild("Title");
    Object& button = panel.AddChild("btnOK");
    Object& later = panel.AddChild("btnLater");
    title.scale = {0.8f, 0.8f};
    later.scale = {};
    popup.Add<Popup>();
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

TEST_F(PopupsTest, AWindowHearsNoTapThatWasOnItsWayBeforeItStood) {
    static constexpr Vec2 kHere{100, 100};
    const auto tap = [] {
        Touches::Press(1, kHere);
        Touches::Release(1, kHere);
    };
    const auto button = [](Object& parent, std::function<void()> action) -> Object& {
        Object& drawn = parent.AddChild();
        drawn.rect = Rect::Around(kHere, {50, 50});
        drawn.Add<Area>();
        drawn.Add<Button>(std::move(action));
        return drawn;
    };
    int paid = 0;
    Object& popup = scene.AddChild("popup");
    popup.Hide();
    popup.Add<Popup>();
    button(popup, [&paid] { ++paid; });
    Object& opener = button(scene, [&popup] { popup.Show(); });

    opener.ToFront();
    tap();
    opener.Hide();
    Run(0.2f);
    tap();
    EXPECT_EQ(paid, 0) << "some hands always tap twice";
    Run(0.5f);
    tap();
    EXPECT_EQ(paid, 1);

    const auto tapOn = [&tap](int taps) {
        for (; taps > 0; --taps) {
            Run(0.1f);
            tap();
        }
    };
    popup.Hide();
    popup.Show();
    tapOn(15);
    EXPECT_EQ(paid, 1) << "whoever still taps at what lay there before reads nothing";
    Run(0.7f);
    tap();
    EXPECT_EQ(paid, 2);

    popup.Hide();
    popup.Show();
    tapOn(38);
    EXPECT_EQ(paid, 2);
    tapOn(4);
    EXPECT_GT(paid, 2) << "but nobody hammers at a deaf window for ever";
    paid = 2;

    popup.Hide();
    popup.Show();
    Window::GoAway(true);
    Run(5);
    Window::GoAway(false);
    Run(0.1f);
    tap();
    EXPECT_EQ(paid, 2) << "neither does whoever looked elsewhere";
    Run(1);
    tap();
    EXPECT_EQ(paid, 3);
    Window::GoAway(true);
    Window::GoAway(false);
    tapOn(7);
    EXPECT_EQ(paid, 3) << "nor who had read it before";
    Run(0.7f);
    tap();
    EXPECT_EQ(paid, 4);

    popup.Hide();
    popup.Get<Popup>()->CostsGems();
    const int before = paid;
    opener.Show();
    opener.ToFront();
    tap();
    opener.Hide();
    Run(0.7f);
    tap();
    EXPECT_EQ(paid, before) << "where it takes gems it listens later";
    Run(1);
    tap();
    EXPECT_EQ(paid, before + 1);
}

TEST_F(PopupsTest, APopupGrowsAgainAfterItWasClosed) {
    Object& popup = scene.AddChild("popup");
    popup.scale = {};
    auto& close = popup.Add<ClosePopup>();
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
}  // namespace
