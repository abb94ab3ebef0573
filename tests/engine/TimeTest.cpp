// Timers, stories and tweens: what happens when, also in a pause, while hidden and after the end.
#include "engine/picture/Image.h"
#include "engine/time/Task.h"
#include "engine/time/Tween.h"
#include "tests/engine/Scrapbook.h"

namespace {
// Counts calls and writes down how far its stories get. Turn and Look are plain methods so that a
// timer can be found and cancelled by naming them.
class Cook : public Component {
public:
    int turns = 0;
    int looks = 0;

    void Turn() { ++turns; }
    void Look() { ++looks; }
    // The limit keeps a failure finite: if calls without delay ran in the same frame, one step
    // would end at 100 turns instead of 1.
    void TurnAndCallAgain() {
        if (++turns < 100) After(0, &Cook::TurnAndCallAgain);
    }

    // Runs at once up to its first wait, so "cook" is told before the call returns. Plate follows
    // after 1 second, and decorate and serve after 1.5. The list is held by reference and must
    // outlive the story.
    Task Serve(Events& told) {
        told.push_back("cook");
        co_await Seconds(1);
        told.push_back("plate");
        co_await Decorate(told);
        told.push_back("serve");
    }
    Task Decorate(Events& told) {
        co_await RealSeconds(0.5f);
        told.push_back("decorate");
    }
    // Destroying the object doesn't cut the running stretch short: "gone" is still told, and the
    // story ends at the wait that follows.
    Task LeaveInTheMiddle(Events& told) {
        co_await NextFrame();
        object.Destroy();
        told.push_back("gone");
        co_await NextFrame();
        told.push_back("never");
    }
};

class TimeTest : public StageTest {
protected:
    Object& kitchen = scene.AddChild("kitchen");
    Cook& cook = kitchen.Add<Cook>();
};

TEST_F(TimeTest, RepeatingCallsBeginAtTheNextFrameAndKeepTheirRhythm) {
    cook.Every(0, 0.25f, &Cook::Turn);
    cook.After(0.5f, &Cook::Look);
    EXPECT_EQ(cook.turns, 0) << "never inside the call that armed it";
    Stage::Step(0.1f);
    EXPECT_EQ(cook.turns, 1);
    Run(0.9f);
    // Due at 0, 0.25, 0.5, 0.75 and 1, which makes five. Counted from the frame of the first call,
    // at 0.1, there would be only four.
    EXPECT_EQ(cook.turns, 5);
    EXPECT_EQ(cook.looks, 1);
    EXPECT_TRUE(cook.IsWaiting(&Cook::Turn));
    cook.Cancel(&Cook::Turn);
    EXPECT_FALSE(cook.IsWaiting(&Cook::Turn));
    Run(1);
    EXPECT_EQ(cook.turns, 5);
}

TEST_F(TimeTest, ACallWithoutDelayFromWithinACallWaitsForTheNextFrame) {
    cook.After(0, &Cook::TurnAndCallAgain);
    Stage::Step(0.1f);
    EXPECT_EQ(cook.turns, 1);
    Stage::Step(0.1f);
    EXPECT_EQ(cook.turns, 2);
}

TEST_F(TimeTest, APauseHoldsGameTimeButNotRealTime) {
    cook.After(0.2f, &Cook::Turn);
    cook.After(0.2f, &Cook::Look, Clock::Real);
    Object& box = scene.AddChild("box");
    Tween::MoveX(box, 100, 0.2f);
    Tween::Scale(box, 2, 0.2f).Real();
    // Stops game time for the first timer and the move, while the two on the real clock run on.
    Time::scale = 0;
    Run(1);
    EXPECT_EQ(cook.turns, 0);
    EXPECT_EQ(cook.looks, 1);
    EXPECT_FLOAT_EQ(box.position.x, 0);
    EXPECT_FLOAT_EQ(box.scale.x, 2);
    Time::scale = 1;
    Run(0.3f);
    EXPECT_EQ(cook.turns, 1);
    EXPECT_FLOAT_EQ(box.position.x, 100);
}

TEST_F(TimeTest, TimersAndStoriesGoOnWhileHiddenAndEndWithTheirObject) {
    Events told;
    cook.Every(0, 0.1f, &Cook::Turn);
    cook.Serve(told);
    kitchen.Hide();
    Run(1.2f);
    EXPECT_GT(cook.turns, 9);
    // At 1.2 seconds the story is inside Decorate, which ends at 1.5.
    EXPECT_EQ(told, (Events{"cook", "plate"}));
    Run(0.5f);
    EXPECT_EQ(told, (Events{"cook", "plate", "decorate", "serve"}));

    told.clear();
    cook.Serve(told);
    bool fired = false;
    cook.After(0.1f, [&] { fired = true; });
    kitchen.Destroy();
    Run(2);
    // Two seconds would have finished the story and the timer, so their silence is due to the
    // destroyed object.
    EXPECT_EQ(told, Events{"cook"});
    EXPECT_FALSE(fired);
}

TEST_F(TimeTest, AStoryMayDestroyItsOwnObject) {
    Events told;
    cook.LeaveInTheMiddle(told);
    Run(0.5f);
    EXPECT_EQ(told, Events{"gone"});
}

TEST_F(TimeTest, ALaterTweenOfTheSamePropertyTakesOver) {
    Object& box = scene.AddChild("box");
    bool first = false;
    Tween::Move(box, {100, 100}, 1).Then([&] { first = true; });
    Run(0.5f);
    Tween::MoveX(box, 0, 0.2f);
    Run(0.6f);
    EXPECT_FLOAT_EQ(box.position.x, 0);
    EXPECT_FLOAT_EQ(box.position.y, 100) << "the other axis goes its own way";
    // Losing one axis to another tween doesn't rob the first of its call at the end.
    EXPECT_TRUE(first);

    Tween::Turn(box, 30, 1).As(Ease::Linear);
    Tween::Turn(box, -10, 0.5f).As(Ease::Linear).Delay(0.5f);
    Run(0.5f);
    // Halfway to 30 is 15. Had the delayed tween taken over when it was made, the box would still
    // be at 0.
    EXPECT_GT(box.turn, 10) << "not before it begins";
    Run(0.6f);
    EXPECT_FLOAT_EQ(box.turn, -10);
}

TEST_F(TimeTest, WhateverIsShakenStandsAsBefore) {
    // A new shake starts every 0.1 seconds while the last ones still run, so each finds the box
    // out of place and mustn't take that for its rest.
    const auto shakeQuickly = [this](Object& box) {
        for (int i = 0; i < 10; ++i) {
            Tween::ShakeTurn(box, 5, 3, 0.25f);
            Tween::ShakePlace(box, 9, 4, 0.4f);
            Run(0.1f);
        }
    };
    const auto expectUpright = [](const Object& box, const char* when) {
        EXPECT_FLOAT_EQ(box.turn, 7) << when;
        EXPECT_FLOAT_EQ(box.position.x, 40) << when;
        EXPECT_FLOAT_EQ(box.position.y, 20) << when;
    };
    Object& box = scene.AddChild("box");
    box.turn = 7;
    box.position = {40, 20};
    shakeQuickly(box);
    EXPECT_NE(box.turn, 7);
    Run(0.5f);
    expectUpright(box, "a new shake begins before the last one is over");
    shakeQuickly(box);
    Tween::Stop(box);
    // No time passes after Stop, so it has to put the box back itself.
    expectUpright(box, "stopped");
    shakeQuickly(box);
    Tween::MoveBy(box, {10, 0}, 0.1f);
    Run(0.2f);
    // The rest at 40 plus 10. The last shake would still have 0.1 seconds to go, so it must have
    // given way to the move.
    EXPECT_FLOAT_EQ(box.position.x, 50) << "moved on from where it stood, not from where it was flung";
}

TEST_F(TimeTest, AChainOfStepsLosesNoTimeBetweenFrames) {
    Object& box = scene.AddChild("box");
    int rounds = 0;
    // Seven steps of 0.083 make 0.581 seconds, between the checks at 0.5 and 0.7. Losing about
    // 0.017 at each step would already make the round late.
    const std::vector<Tween::Step> wobble(7, {{0.75f, 0.75f}, 0.083f});
    Tween::Scales(box, wobble, Clock::Real, [&] { ++rounds; });
    Run(0.5f);
    EXPECT_EQ(rounds, 0);
    Run(0.2f);
    EXPECT_EQ(rounds, 1);
    EXPECT_FALSE(Tween::IsRunning(box));
}

TEST_F(TimeTest, TweensStopFinishOrDieWithoutACallTheyDontOwe) {
    int done = 0;
    Object& box = scene.AddChild("box");
    box.Add<Image>();
    Tween move = Tween::MoveX(box, 10, 1).Then([&] { ++done; });
    Tween::Fade(box, 0, 1);
    Run(0.5f);
    // Stops only the movement; the fade goes on to its end, and the stopped tween's call is never
    // made.
    Tween::Stop(box, Tween::kPlace);
    EXPECT_FALSE(move.IsRunning());
    EXPECT_TRUE(Tween::IsRunning(box));
    const float stopped = box.position.x;
    Run(1);
    EXPECT_FLOAT_EQ(box.position.x, stopped);
    EXPECT_EQ(box.Picture()->colour.a, 0);
    EXPECT_EQ(done, 0);

    // Finish jumps to the end and makes the call before it returns, without a frame in between.
    Tween::MoveX(box, 50, 1).Then([&] { ++done; }).Finish();
    EXPECT_FLOAT_EQ(box.position.x, 50);
    EXPECT_EQ(done, 1);

    Tween::MoveX(box, 0, 0.1f).Then([&] { ++done; });
    box.Destroy();
    Run(1);
    EXPECT_EQ(done, 1);

    int shown = 0;
    // A float can't hold 2147483647 and rounds it up past the int range, so the last value must be
    // the exact target.
    Tween::Count(cook, 0, 2147483647, 0.3f, [&](int value) { shown = value; });
    Run(0.5f);
    EXPECT_EQ(shown, 2147483647);
}
}  // namespace
