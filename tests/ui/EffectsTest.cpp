// How buttons answer a finger, and how small things come, move and go.
#include "core/state/LessonFlag.h"
#include "core/storage/DataSyncUtils.h"
#include "core/wallet/GameConstan.h"
#include "engine/picture/Image.h"
#include "engine/sound/AudioSource.h"
#include "engine/store/Log.h"
#include "engine/store/Preferences.h"
#include "engine/text/Text.h"
#include "engine/time/Tween.h"
#include "engine/touch/Button.h"
#include "map/TestButton.h"
#include "reserve/ButtonHandle.h"
#include "reserve/ScreenEffects.h"
#include "reserve/ScrollFx.h"
#include "reserve/SpareButtons.h"
#include "tests/engine/Scrapbook.h"
#include "ui/effects/AnimationButton.h"
#include "ui/effects/Hover.h"
#include "ui/effects/Screen.h"
#include "ui/popups/ClosePopup.h"

namespace {
class EffectsTest : public StageTest {
protected:
    Object& button = MakeButton();

    Object& MakeButton() {
        Object& made = scene.AddChild("button");
        made.rect = Rect::Around({}, {100, 100});
        made.Add<Image>();
        return made;
    }
};

TEST_F(EffectsTest, ATapSquashesAButtonAndLetsItBounceBackAlsoInAPause) {
    button.Add<AnimationButton>();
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

TEST_F(EffectsTest, OneKindOfButtonStandsStillWhileALessonRuns) {
    button.Add<AnimationButton1>();
    LessonFlag lesson;
    for (const bool isTaught : {true, false}) {
        lesson = isTaught;
        Touches::Press(1, {0, 0});
        Run(0.7f, 0.01f);
        EXPECT_NEAR(button.scale.x, isTaught ? 1 : 0.75f, 0.001f);
        Touches::Release(1, {0, 0});
    }
}

TEST_F(EffectsTest, SmallMovementsComeToWhereTheyShould) {
    Object& breathing = MakeButton();
    Object& fading = MakeButton();
    Object& jumping = MakeButton();
    Object& quitting = MakeButton();
    breathing.Add<BrisalAnimation>();
    fading.Add<FadeImage>();
    jumping.Add<ZoomImage>();
    quitting.Add<CloseGame>();
    button.position.x = 500;
    BrisalAnimation::MoveXToCenter(button, 77);
    Run(0.25f, 0.01f);
    EXPECT_NEAR(jumping.scale.x, 1.05f, 0.01f);
    EXPECT_LT(fading.Picture()->colour.a, 255);
    Run(1.55f, 0.01f);
    EXPECT_NEAR(breathing.scale.y, 1.03f, 0.005f) << "its second breath";
    EXPECT_EQ(fading.Picture()->colour.a, 255);
    EXPECT_EQ(jumping.scale, (Vec2{1, 1}));
    EXPECT_EQ(quitting.position, (Vec2{436, 100}));
    EXPECT_EQ(button.position.x, 0);
    EXPECT_EQ(button.scale, (Vec2{1, 1}));
}

TEST_F(EffectsTest, WhatEndsByItselfDoesSoInAPauseToo) {
    const Ref<Object> timed = MakeButton();
    const Ref<Object> bought = MakeButton();
    timed->Add<DestroyObjectByTime>(1.0f);
    bought->Add<DestroyEffectBuy>();
    Time::scale = 0;
    Run(0.9f, 0.01f);
    EXPECT_TRUE(timed && bought);
    Run(0.2f, 0.01f);
    EXPECT_TRUE(!timed && bought);
    Run(1, 0.01f);
    EXPECT_FALSE(bought);
}

TEST_F(EffectsTest, OnlyATabletGetsTheSmallerLayout) {
    const float wide = Canvas::width;
    for (const bool isTablet : {true, false}) {
        Canvas::width = isTablet ? 1024 : wide;
        auto& layout = scene.AddChild().Add<ScaleController>();
        layout.topbar = layout.object.AddChild();
        Run(0.1f);
        EXPECT_EQ(layout.object.scale.x, isTablet ? 0.8f : 1);
        EXPECT_EQ(layout.topbar->position.y, isTablet ? 100 : 0);
    }
}

TEST_F(EffectsTest, SlidingOffAndOnAgainPlaysBothWays) {
    button.Add<AnimationButton>();
    Touches::Press(1, {0, 0});
    Run(0.3f, 0.01f);
    Touches::Move(1, {200, 0});
    Run(0.7f, 0.01f);
    EXPECT_FLOAT_EQ(button.scale.x, 1);
    Touches::Move(1, {0, 0});
    EXPECT_FLOAT_EQ(button.scale.x, 1);
    Run(0.1f, 0.01f);
    EXPECT_NEAR(button.scale.x, 0.75f, 0.01f);
    Touches::Move(1, {200, 0});
    Touches::Release(1, {200, 0});
    EXPECT_FALSE(button.Get<AnimationButton>()->isTap) << "a release reaches it from outside too";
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
    Time::scale = 0;
    const float held = button.scale.y;
    Run(0.5f);
    EXPECT_FLOAT_EQ(button.scale.y, held);
}

TEST_F(EffectsTest, APopInComesAfterAMomentAndBouncesWhenTapped) {
    Log::Listener log;
    button.Add<AnimationTest>();
    Run(0.3f);
    EXPECT_FLOAT_EQ(button.scale.x, 0);
    Run(0.5f, 0.01f);
    EXPECT_GT(button.scale.x, 0.9f);
    Touches::Press(1, {0, 0});
    Run(0.2f, 0.01f);
    EXPECT_NEAR(button.scale.x, 0.88f, 0.001f);
    Touches::Release(1, {0, 0});
    Run(0.1f, 0.01f);
    EXPECT_NEAR(button.scale.x, 1, 0.01f);
}

TEST_F(EffectsTest, APressedThingShrinksALittle) {
    auto& item = button.Add<ClickItem>();
    Stage::Step(0.01f);
    Touches::Press(1, {0, 0});
    Run(0.1f, 0.01f);
    Touches::Release(1, {0, 0});
    EXPECT_LT(button.scale.x, 1);
    Run(0.3f, 0.01f);
    EXPECT_FLOAT_EQ(button.scale.x, 1);
    EXPECT_EQ(item.triggers.size(), 2U);

    Object& other = MakeButton();
    auto& handle = other.Add<ButtonHandle>();
    Stage::Step(0.01f);
    handle.OnHover({});
    EXPECT_EQ(other.Picture()->colour, (Colour{200, 200, 200}));
    handle.OnExitHover({});
    EXPECT_EQ(other.Picture()->colour, (Colour{255, 255, 255}));
    handle.ScaleOriginButton({});
    other.scale = {0.5f, 0.5f};
    Run(0.05f, 0.01f);
    handle.Enable(false);
    const float stopped = other.scale.x;
    Run(0.3f, 0.01f);
    EXPECT_FLOAT_EQ(other.scale.x, stopped);
}

TEST_F(EffectsTest, WhatTheMousePointsAtAnswersAndAFingerLeavesNoTrace) {
    Touches::mousePointsAt.Listen(button, Hover::Answer);
    Graphic& picture = *button.Picture();
    auto& click = button.Add<Button>();
    const Colour drawn{250, 100, 50};
    picture.colour = drawn;
    const auto point = [&](int finger, Vec2 at) {
        Touches::Move(finger, at);
        return picture.colour;
    };
    EXPECT_LT(point(Touches::kMouse, {0, 0}).r, drawn.r);
    EXPECT_EQ(point(Touches::kMouse, {600, 0}), drawn);

    point(Touches::kMouse, {0, 0});
    picture.colour = {1, 2, 3};  // it has changed by itself
    EXPECT_EQ(point(Touches::kMouse, {600, 0}), (Colour{1, 2, 3}));

    click.interactable = false;
    EXPECT_EQ(point(Touches::kMouse, {0, 0}), (Colour{1, 2, 3}));
    point(Touches::kMouse, {600, 0});
    click.interactable = true;
    Touches::Press(1, {0, 0});
    EXPECT_EQ(picture.colour, (Colour{1, 2, 3}));
    Touches::Release(1, {0, 0});
}

TEST_F(EffectsTest, TheAttentionLoopReturnsToWhereItBegan) {
    button.position = {40, 30};
    auto& loop = scene.AddChild("loop").Add<TryButtonAnimation>();
    loop.Background = button;
    Run(0.5f, 0.01f);
    EXPECT_GT(button.turn, 20);
    EXPECT_LT(button.position.y, 0);
    Run(0.5f, 0.01f);
    EXPECT_NEAR(button.turn, -10, 1);
    Run(1.98f, 0.01f);
    EXPECT_NEAR(button.turn, 0, 0.01f);
    EXPECT_NEAR(button.position.y, 30, 0.5f);
    EXPECT_NEAR(button.scale.x, 1, 0.01f);
}

TEST_F(EffectsTest, ThingsGoByThemselvesAfterTheirTime) {
    Object& popup = scene.AddChild("popup");
    popup.Add<DeActiveByTime>(2);
    Time::scale = 0;
    Run(1.5f);
    popup.Hide();
    popup.Show();
    Run(1.5f);
    EXPECT_TRUE(popup.IsShown()) << "shown again, its time starts anew";
    Run(0.6f);
    EXPECT_FALSE(popup.IsShown());

    Object& puff = scene.AddChild("puff");
    puff.Add<SelfDestroy>(0.5f);
    Ref<Object> gone = puff;
    Run(1);
    EXPECT_TRUE(gone) << "game time stands still";
    Time::scale = 1;
    Run(0.7f);
    EXPECT_FALSE(gone);

    button.Add<FadeDown>();
    Run(0.7f, 0.01f);
    EXPECT_EQ(button.Picture()->colour.a, 0);
    EXPECT_FALSE(button.Picture()->catchesTouch);
}

TEST_F(EffectsTest, AnAutoScrollKeepsItsSpeedAfterADrag) {
    Object& window = scene.AddChild("window");
    window.rect = Rect::Around({}, {100, 100});
    Object& content = window.AddChild("content");
    content.rect = {-50, -450, 100, 500};
    auto& scroll = window.Add<ScrollView>(content);
    auto& credits = window.Add<ScrollFx>();
    credits.scroll = scroll;
    credits.txtContent = content;
    credits.Enable(false);
    credits.Enable(true);
    Run(15);
    EXPECT_NEAR(scroll.Position().y, 0.75f, 0.02f);
    credits.OnPress({});
    scroll.SetPosition({0, 0.25f});
    credits.OnRelease({});
    EXPECT_NEAR(credits.TimeCurrent, 15, 0.1f);
    Run(15.2f);
    EXPECT_FALSE(content.IsShown());
    Run(1);
    EXPECT_TRUE(content.IsShown());
    EXPECT_GT(scroll.Position().y, 0.95f);
}

TEST_F(EffectsTest, FramesAreCountedOnlyWhileTimePasses) {
    Object& label = scene.AddChild("fps");
    auto& text = label.Add<Text>();
    label.Add<FpsDisplay>();
    Run(0.6f, 1.0f / 60);
    EXPECT_EQ(text.Shown(), "60.00 FPS");
    Time::scale = 0;
    Run(1, 1.0f / 60);
    EXPECT_EQ(text.Shown(), "60.00 FPS");

    auto& camera = scene.AddChild("camera").Add<UICameraHandle>();
    scene.AddChild("another").Add<UICameraHandle>();
    EXPECT_FALSE(scene.Child("another"));
    EXPECT_EQ(UICameraHandle::Instance, &camera);
}

TEST_F(EffectsTest, TheDevelopersPanelStaysWithinTheOpenLevels) {
    Preferences::Open(":memory:");
    DataSyncUtils::SetInt("Levels", 12);
    auto& panel = scene.AddChild("panel").Add<TestButton>();
    Ref<InputField>* const fields[] = {&panel.input1, &panel.input2, &panel.input3};
    for (Ref<InputField>* field : fields) *field = scene.AddChild("field").Add<InputField>();
    const auto type = [&](const char* first, const char* last, const char* stars) {
        panel.input1->text = first;
        panel.input2->text = last;
        panel.input3->text = stars;
        panel.SetLine1();
    };
    type("10", "20", "4");
    type("10", "x", "3");
    EXPECT_FALSE(Preferences::HasKey("LevelUp10"));
    type("-5", "2", "1");
    EXPECT_FALSE(Preferences::HasKey("LevelUp0"));
    EXPECT_EQ(Preferences::GetInt("LevelUp1"), 1);
    type("10", "20", "3");
    EXPECT_EQ(Preferences::GetInt("LevelUp12"), 3);
    EXPECT_FALSE(Preferences::HasKey("LevelUp13"));
    panel.Closed();
    EXPECT_FALSE(panel.object.IsShown());
    Preferences::Close();
}
}  // namespace
