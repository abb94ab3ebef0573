// How small things come, move and go that no screen of this build has.
#include "core/sound/Loudness.h"
#include "core/state/LessonFlag.h"
#include "engine/picture/Image.h"
#include "engine/sound/AudioSource.h"
#include "engine/store/Log.h"
#include "engine/time/Tween.h"
#include "engine/touch/Button.h"
#include "reserve/ButtonHandle.h"
#include "reserve/ScreenEffects.h"
#include "reserve/ScrollFx.h"
#include "reserve/SpareButtons.h"
#include "reserve/StopEffect.h"
#include "reserve/TimerLife.h"
#include "tests/engine/Scrapbook.h"

namespace {
class SpareEffectsTest : public StageTest {
protected:
    // Made anew for each test. The base class comes first, so the scene is already there.
    Object& button = MakeButton();

    Object& MakeButton() {
        Object& made = scene.AddChild("button");
        // Centred on the origin, so that a touch at {0, 0} lands on it.
        made.rect = Rect::Around({}, {100, 100});
        made.Add<Image>();
        return made;
    }
};

TEST_F(SpareEffectsTest, OneKindOfButtonStandsStillWhileALessonRuns) {
    button.Add<AnimationButton1>();
    LessonFlag lesson;
    // The same press is tried twice: during a lesson the scale stays at 1, afterwards it sinks to
    // 0.75.
    for (const bool isTaught : {true, false}) {
        lesson = isTaught;
        Touches::Press(1, {0, 0});
        Run(0.7f, 0.01f);
        EXPECT_NEAR(button.scale.x, isTaught ? 1 : 0.75f, 0.001f);
        Touches::Release(1, {0, 0});
    }
}

TEST_F(SpareEffectsTest, SmallMovementsComeToWhereTheyShould) {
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
    // A look halfway through, to show that things really move and do not jump to their end.
    Run(0.25f, 0.01f);
    EXPECT_NEAR(jumping.scale.x, 1.05f, 0.01f);
    EXPECT_LT(fading.Picture()->colour.a, 255);
    // 1.8 seconds in all. By now the jump and the fade are over and the moved button is at 0,
    // while the breathing goes on.
    Run(1.55f, 0.01f);
    EXPECT_NEAR(breathing.scale.y, 1.03f, 0.005f) << "its second breath";
    EXPECT_EQ(fading.Picture()->colour.a, 255);
    EXPECT_EQ(jumping.scale, (Vec2{1, 1}));
    EXPECT_EQ(quitting.position, (Vec2{436, 100}));
    EXPECT_EQ(button.position.x, 0);
    EXPECT_EQ(button.scale, (Vec2{1, 1}));
}

TEST_F(SpareEffectsTest, WhatEndsByItselfDoesSoInAPauseToo) {
    const Ref<Object> timed = MakeButton();
    const Ref<Object> bought = MakeButton();
    timed->Add<DestroyObjectByTime>(1.0f);
    bought->Add<DestroyEffectBuy>();
    // Game time stands still, so both must count real time. The first goes between 0.9 and 1.1
    // seconds, as its 1.0 says; the other is still there at 1.1 and gone by 2.1.
    Time::scale = 0;
    Run(0.9f, 0.01f);
    EXPECT_TRUE(timed && bought);
    Run(0.2f, 0.01f);
    EXPECT_TRUE(!timed && bought);
    Run(1, 0.01f);
    EXPECT_FALSE(bought);
}

TEST_F(SpareEffectsTest, ACoverGoesByItselfAfterFourSeconds) {
    Object& cover = scene.AddChild("Cover").Add<BlueLoading>().object;
    // The second turn shows that the four seconds start anew at each showing: still there at 3.8,
    // gone at 4.2.
    for (int time = 0; time < 2; ++time) {
        cover.Show();
        Run(3.8f);
        EXPECT_TRUE(cover.IsShown());
        Run(0.4f);
        EXPECT_FALSE(cover.IsShown());
    }
}

TEST_F(SpareEffectsTest, OnlyATabletGetsTheSmallerLayout) {
    const float wide = Canvas::width;
    // The tablet comes first, so the second turn also puts the shared width back.
    for (const bool isTablet : {true, false}) {
        Canvas::width = isTablet ? 1024 : wide;
        auto& layout = scene.AddChild().Add<ScaleController>();
        layout.topbar = layout.object.AddChild();
        Run(0.1f);
        EXPECT_EQ(layout.object.scale.x, isTablet ? 0.8f : 1);
        EXPECT_EQ(layout.topbar->position.y, isTablet ? 100 : 0);
    }
}

TEST_F(SpareEffectsTest, OnlyALongPhoneHasANotch) {
    const float before = Canvas::width;
    // The edge lies somewhere between 1365, which has no notch, and 1706, which has one.
    for (const auto& [width, isCut] : {std::pair(1024, false), {1365, false}, {1706, true}}) {
        Canvas::width = static_cast<float>(width);
        EXPECT_EQ(IsIPhoneX(), isCut) << width;
    }
    // The width is shared by all tests, so it is put back.
    Canvas::width = before;
}

TEST_F(SpareEffectsTest, APopInComesAfterAMomentAndBouncesWhenTapped) {
    Log::Listener log;
    button.Add<AnimationTest>();
    // At 0.3 seconds nothing has come yet; at 0.8 it is almost at full size.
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

TEST_F(SpareEffectsTest, APressedThingShrinksALittle) {
    auto& item = button.Add<ClickItem>();
    // One step lets the new component start before it is pressed.
    Stage::Step(0.01f);
    Touches::Press(1, {0, 0});
    Run(0.1f, 0.01f);
    Touches::Release(1, {0, 0});
    // Still small at the moment of release; it needs a little time to grow back to 1.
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
    // Starts the way back to full size. Disabling the component in the middle must stop that
    // movement and leave the scale where it is.
    handle.ScaleOriginButton({});
    other.scale = {0.5f, 0.5f};
    Run(0.05f, 0.01f);
    handle.Enable(false);
    const float stopped = other.scale.x;
    Run(0.3f, 0.01f);
    EXPECT_FLOAT_EQ(other.scale.x, stopped);
}

TEST_F(SpareEffectsTest, ThingsGoByThemselvesAfterTheirTime) {
    Object& popup = scene.AddChild("popup");
    popup.Add<DeActiveByTime>(2);
    Time::scale = 0;
    Run(1.5f);
    // Hidden after 1.5 of its 2 seconds. After the new showing another 1.5 pass with the popup
    // still there, and at 2.1 it is gone. All this happens with game time stopped.
    popup.Hide();
    popup.Show();
    Run(1.5f);
    EXPECT_TRUE(popup.IsShown()) << "shown again, its time starts anew";
    Run(0.6f);
    EXPECT_FALSE(popup.IsShown());

    Object& puff = scene.AddChild("puff");
    // This one counts game time: a second in the pause does not use up its 0.5, but 0.7 after the
    // pause does.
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
    // Once invisible it must let touches through, or it would block what lies below.
    EXPECT_FALSE(button.Picture()->catchesTouch);
}

TEST_F(SpareEffectsTest, AnAutoScrollKeepsItsSpeedAfterADrag) {
    Object& window = scene.AddChild("window");
    window.rect = Rect::Around({}, {100, 100});
    Object& content = window.AddChild("content");
    // The content is 500 high in a window of 100, so there are 400 to scroll.
    content.rect = {-50, -450, 100, 500};
    auto& scroll = window.Add<ScrollView>(content);
    auto& credits = window.Add<ScrollFx>();
    credits.scroll = scroll;
    credits.txtContent = content;
    // Switched off and on so that the scrolling begins with the two fields already set.
    credits.Enable(false);
    credits.Enable(true);
    Run(15);
    // A quarter of the way in 15 seconds, so the whole way takes 60.
    EXPECT_NEAR(scroll.Position().y, 0.75f, 0.02f);
    credits.OnPress({});
    // The drag leaves a quarter of the way to go, which at the same speed takes 0.25 * 60 = 15
    // seconds, not the 45 that were left before.
    scroll.SetPosition({0, 0.25f});
    credits.OnRelease({});
    EXPECT_NEAR(credits.TimeCurrent, 15, 0.1f);
    Run(15.2f);
    // At the end the content is hidden for a moment and then begins again from the top.
    EXPECT_FALSE(content.IsShown());
    Run(1);
    EXPECT_TRUE(content.IsShown());
    EXPECT_GT(scroll.Position().y, 0.95f);
}

TEST_F(SpareEffectsTest, AThingThatIsOnlyHeardGoesAfterItsTime) {
    Loudness::volumSound = 0.3f;
    Object& thing = Stage::Scene().AddChild("bang");
    const auto& audio = thing.Add<AudioSource>("sound_gamewin");
    thing.Add<TimerLife>(0.5f);
    // Watched through a Ref, as the object destroys itself.
    const Ref<Object> alive = thing;
    Stage::Step(0.1f);
    EXPECT_FLOAT_EQ(audio.Volume(), 0.3f);
    // With the step above this makes 0.6 seconds, just over its time of 0.5.
    for (int i = 0; i < 5; ++i) Stage::Step(0.1f);
    EXPECT_FALSE(alive);
}

TEST_F(SpareEffectsTest, AnEffectLastsAsLongAtEachShowing) {
    Object& effect = Stage::Scene().AddChild().Add<StopEffect>().object;
    Run(0.8f);
    // Hidden after 0.8 seconds and shown again. It is still there a second later, 1.8 in all, so
    // the time already used does not count; it ends between 1 and 1.2 seconds of the new showing.
    effect.Hide();
    effect.Show();
    Run(1);
    EXPECT_TRUE(effect.IsShown());
    Run(0.2f);
    EXPECT_FALSE(effect.IsShown());
}
}  // namespace
