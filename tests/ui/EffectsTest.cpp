// How buttons answer a finger, and how small things come, move and go.
#include "core/state/LessonFlag.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/LevelStars.h"
#include "engine/picture/Image.h"
#include "engine/sound/AudioSource.h"
#include "engine/sound/Sounds.h"
#include "engine/store/Log.h"
#include "engine/store/Preferences.h"
#include "engine/text/Text.h"
#include "engine/time/Tween.h"
#include "engine/touch/Button.h"
#include "map/TestButton.h"
#include "tests/engine/Scrapbook.h"
#include "ui/bar/Counter.h"
#include "ui/effects/AnimationButton.h"
#include "ui/effects/Hover.h"
#include "ui/effects/Screen.h"
#include "ui/effects/TryButtonAnimation.h"
#include "ui/popups/ClosePopup.h"

namespace {
class EffectsTest : public StageTest {
protected:
    Object& button = MakeButton();

    Object& MakeButton() {
        Object& made = scene.AddChild("button");
        // The button lies around the origin, so the tests touch it at {0, 0} and are well off it
        // at {200, 0}.
        made.rect = Rect::Around({}, {100, 100});
        made.Add<Image>();
        return made;
    }
};

TEST_F(EffectsTest, ATapSquashesAButtonAndLetsItBounceBackAlsoInAPause) {
    button.Add<AnimationButton>();
    // With the scale at 0 the game's time stands still, but the button must go on moving. It
    // shrinks to 0.75 within a tenth of a second and stays there; after the release it swings out
    // to 1.1 and ends at exactly 1, with no tween left behind.
    Time::scale = 0;
    Touches::Press(1, {0, 0});
    Run(0.1f, 0.01f);
    EXPECT_NEAR(button.scale.x, 0.75f, 0.01f);
    Run(0.6f, 0.01f);
    EXPECT_NEAR(button.scale.x, 0.75f, 0.001f) << "it rests while it is held";
    Touches::Release(1, {0, 0});
    Run(0.1f, 0.01f);
    EXPECT_NEAR(button.scale.x, 1.1f, 0.01f);
    Run(0.47f, 0.01f);
    EXPECT_FLOAT_EQ(button.scale.x, 1);
    EXPECT_FALSE(Tween::IsRunning(button));
}

TEST_F(EffectsTest, SlidingOffAndOnAgainPlaysBothWays) {
    button.Add<AnimationButton>();
    Touches::Press(1, {0, 0});
    Run(0.3f, 0.01f);
    // Leaving the button with the finger down lets it grow back, just as a release does. Coming
    // back presses it again, and it has to start from 1 without a jump.
    Touches::Move(1, {200, 0});
    Run(0.7f, 0.01f);
    EXPECT_FLOAT_EQ(button.scale.x, 1);
    Touches::Move(1, {0, 0});
    EXPECT_FLOAT_EQ(button.scale.x, 1);
    Run(0.1f, 0.01f);
    EXPECT_NEAR(button.scale.x, 0.75f, 0.01f);
    Touches::Move(1, {200, 0});
    // The finger is lifted outside the button, which must hear of it all the same, or it would
    // still take itself for pressed.
    Touches::Release(1, {200, 0});
    EXPECT_FALSE(button.Get<AnimationButton>()->isTap) << "a release reaches it from outside too";
}

TEST_F(EffectsTest, ASmallerButtonKeepsItsSize) {
    constexpr float kSmaller = 0.8f;
    // The squash is a share of the resting size: 0.75 of 0.8 is 0.6, and the release leads back to
    // 0.8 and not to 1.
    button.Add<AnimationButton>().RestAt(kSmaller);
    Touches::Press(1, {0, 0});
    Run(0.6f, 0.01f);
    EXPECT_NEAR(button.scale.x, 0.75f * kSmaller, 0.001f);
    Touches::Release(1, {0, 0});
    Run(0.6f, 0.01f);
    EXPECT_FLOAT_EQ(button.scale.x, kSmaller);
}

TEST_F(EffectsTest, ATapIsHeardAlsoWhereNothingElseSounds) {
    int heard = 0;
    Button::wasSilent.Listen(button, [&heard] { ++heard; });
    auto& tap = button.Add<Button>([] {});
    tap.Click();
    EXPECT_EQ(heard, 1);
    // Silence is judged at each click, after its callbacks have run. This one plays a sound, so
    // the second click isn't reported and the count stays at 1.
    tap.onClick.emplace_back([] { Sounds::Play("hops"); });
    tap.Click();
    EXPECT_EQ(heard, 1) << "one sound is enough";
}

TEST_F(EffectsTest, SomeButtonsBreatheUntilTheyAreTouched) {
    button.Add<AnimationButtonScale>();
    Run(0.6f, 0.01f);
    EXPECT_NEAR(button.scale.y, 1.03f, 0.002f);
    Run(0.6f, 0.01f);
    EXPECT_NEAR(button.scale.y, 0.98f, 0.002f);
    Touches::Press(1, {0, 0});
    Run(0.58f + 0.6f, 0.01f);
    EXPECT_NEAR(button.scale.y, 0.77f, 0.005f);
    // Unlike the squash of AnimationButton, this movement goes by the game's time and stops where
    // it is in a pause.
    Time::scale = 0;
    const float held = button.scale.y;
    Run(0.5f);
    EXPECT_FLOAT_EQ(button.scale.y, held);
}

TEST_F(EffectsTest, WhatWaitsOnAButtonWobblesEveryThreeSecondsAndThenComesToRest) {
    Object& plate = button.AddChild("plate");
    // The plate starts away from zero, so the end shows that it returns to its own place and not
    // merely to the origin.
    plate.position = {4, 3};
    auto& loop = button.Add<TryButtonAnimation>();
    loop.Background = plate;
    for (int round = 0; round < 2; ++round) {
        Run(0.5f, 0.01f);
        EXPECT_GT(plate.turn, 20);
        EXPECT_LT(plate.position.y, 3);
        Run(0.5f, 0.01f);
        EXPECT_LT(plate.turn, -5);
        // A round is one second of wobbling and two of rest. After the first the loop stays on; in
        // the second it is switched off during the rest, so the half second after the loop, where
        // a third wobble would be at its height, must find the plate still.
        loop.Enable(round == 0);
        Run(2, 0.01f);
    }
    Run(0.5f, 0.01f);
    EXPECT_EQ(plate.position, (Vec2{4, 3}));
    EXPECT_NEAR(plate.turn, 0, 0.01f);
    EXPECT_NEAR(plate.scale.x, 1, 0.01f);
}

TEST_F(EffectsTest, TheMouseInvitesOnlyToWhatCanBeTappedAndAFingerLeavesNoTrace) {
    bool isInvited = false;
    Touches::mousePointsAt.Listen(button, [&isInvited](const Object* at) { isInvited = Hover::Invites(at); });
    auto& click = button.Add<Button>();
    const auto point = [&](int finger, Vec2 at) {
        Touches::Move(finger, at);
        return isInvited;
    };
    EXPECT_TRUE(point(Touches::kMouse, {0, 0}));
    EXPECT_FALSE(point(Touches::kMouse, {600, 0}));

    click.interactable = false;
    EXPECT_FALSE(point(Touches::kMouse, {0, 0}));
    // The mouse leaves first, so nothing is invited when the finger comes down. If a finger
    // counted as pointing, the press would turn isInvited true.
    point(Touches::kMouse, {600, 0});
    click.interactable = true;
    Touches::Press(1, {0, 0});
    EXPECT_FALSE(isInvited);
    Touches::Release(1, {0, 0});

    // The button can still be tapped, but now it covers so much that it is taken for the shade
    // behind a popup.
    button.rect = Rect::Around({}, {1000, 700});
    EXPECT_FALSE(point(Touches::kMouse, {0, 0})) << "a popup's shade is no button";
}

TEST_F(EffectsTest, ANumberThatStillCountsUpTurnsRoundWhenItIsSpent) {
    Text& coins = button.AddChild().Add<Text>();
    const auto shown = [&coins] { return std::stoi(coins.Shown()); };
    coins.Show(0);
    EXPECT_TRUE(Counter::On(coins).CountTo(1000));
    Run(0.5f);
    const int most = shown();
    EXPECT_GT(most, 0);
    EXPECT_TRUE(Counter::On(coins).CountTo(10));
    // Each tenth of a second must bring a smaller number until 10 is reached. The assertion leaves
    // the test at the first standstill, so the loop can't run forever.
    for (int before = most; before > 10; before = shown()) {
        Run(0.1f);
        ASSERT_LT(shown(), before);
    }
    // CountTo tells whether there is anything to count. The label already shows 10, so the answer
    // is no.
    EXPECT_FALSE(Counter::On(coins).CountTo(10));
}

TEST_F(EffectsTest, FramesAreCountedOnlyWhileTimePasses) {
    Object& label = scene.AddChild("fps");
    auto& text = label.Add<Text>();
    label.Add<FpsDisplay>();
    Run(0.6f, 1.0f / 60);
    EXPECT_EQ(text.Shown(), "60.00 FPS");
    // Frames go on during the pause, but they must not be counted, so the label keeps its last
    // value.
    Time::scale = 0;
    Run(1, 1.0f / 60);
    EXPECT_EQ(text.Shown(), "60.00 FPS");
}

TEST_F(EffectsTest, TheDevelopersPanelStaysWithinTheOpenLevels) {
    Preferences::Open(":memory:");
    GameConstan::SetLevelOpen(12);
    auto& panel = scene.AddChild("panel").Add<TestButton>();
    Ref<InputField>* const fields[] = {&panel.input1, &panel.input2, &panel.input3};
    for (Ref<InputField>* field : fields) *field = scene.AddChild("field").Add<InputField>();
    const auto type = [&](const char* first, const char* last, const char* stars) {
        panel.input1->text = first;
        panel.input2->text = last;
        panel.input3->text = stars;
        panel.SetLine1();
    };
    // Four stars and a last level that is no number are both turned down as a whole, so level 10
    // still has none.
    type("10", "20", "4");
    type("10", "x", "3");
    EXPECT_EQ(LevelStars::Of(10), 0);
    // A range that begins below the first level is cut off there: of -5 to 2 only 1 and 2 get a
    // star. In the same way 10 to 20 ends at 12, the last open level.
    type("-5", "2", "1");
    EXPECT_EQ(LevelStars::Of(0), 0);
    EXPECT_EQ(LevelStars::Of(1), 1);
    type("10", "20", "3");
    EXPECT_EQ(LevelStars::Of(12), 3);
    EXPECT_EQ(LevelStars::Of(13), 0);
    Preferences::Close();
}

TEST_F(EffectsTest, AScreenThatIsSetUpTwiceStillDoesOneThingAtATap) {
    std::string heard;
    auto& trigger = button.Add<EventTrigger>();
    // The first handler stays and the second is dropped. If both were kept, one tap would do its
    // work twice.
    for (const char* word : {"first", "second"}) trigger.OnInitButton([&heard, word] { heard += word; });
    trigger.OnClick({});
    EXPECT_EQ(heard, "first");
}
}  // namespace
