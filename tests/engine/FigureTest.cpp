/*
 * Plays keyed animations on a small tree of joints and checks the poses they reach. The fixture
 * builds the guest, reads the animations from a temporary file and sets the pose as drawn. The
 * tests then start animations by name, let time pass and compare joints with values worked out
 * from the keys. Tracks find their joints by name, so the names of the objects must match those in
 * the file.
 */
#include <unistd.h>

#include <fstream>

#include "engine/picture/Figure.h"
#include "engine/store/Log.h"
#include "tests/engine/Scrapbook.h"

namespace {
// A guest with a body, a head on it, an arm and two mouths, and what the animators wrote for such guests.
class FigureTest : public StageTest {
protected:
    FigureTest() {
        const std::filesystem::path file =
            std::filesystem::temp_directory_path() / ("figure-test-" + std::to_string(getpid()) + ".json");
        // The stream is a temporary that closes at the end of this statement, so the file is
        // complete before it is read.
        std::ofstream(file) << R"({
            "raise": {"length": 1, "tracks": [
                {"joint": "arm", "property": "turn", "keys": [[0, 0], [0.5, 50], [1, 100]]},
                {"joint": "body", "property": "y", "ease": "linear", "keys": [[0, 0], [1, 20]]},
                {"joint": "body", "property": "scale", "ease": "linear", "keys": [[0, 1], [1, 0.5]]}]},
            "walk": {"length": 0.8, "loop": true, "tracks": [
                {"joint": "body", "property": "x", "ease": "linear", "keys": [[0, 0], [0.8, 8]]}]},
            "breathe": {"length": 3, "loop": true, "with": ["happy"], "tracks": [
                {"joint": "body", "property": "alpha", "ease": "linear", "keys": [[0, 1], [3, 0]]}]},
            "happy": {"length": 0, "tracks": [
                {"joint": "smile", "property": "show", "keys": [[0, 1]]},
                {"joint": "frown", "property": "show", "keys": [[0, 0]]}]},
            "sulk": {"length": 0.5, "tracks": [
                {"joint": "smile", "property": "show", "keys": [[0, 0]]},
                {"joint": "frown", "property": "show", "keys": [[0, 0], [0.2, 1]]},
                {"joint": "frown", "property": "scale", "keys": [[0, 0.5]]},
                {"joint": "tail", "property": "turn", "keys": [[0, 90]]}]},
            "torn": {"length": 1}
        })";
        Log::Listener reader;
        Animations::Read(file);
        EXPECT_EQ(reader.messages.size(), 1U) << "the torn one is left out, the others are kept";
        std::filesystem::remove(file);
        body.position = {100, 10};
        frown.Hide();
    }

    // Members are built in the order they are declared, so a parent has to stand before its
    // children.
    Object& guest = scene.AddChild("guest");
    Object& body = guest.AddChild("body");
    Object& head = body.AddChild("head");
    Object& smile = head.AddChild("smile");
    Object& frown = head.AddChild("frown");
    Object& arm = body.AddChild("arm");
    Figure& figure = guest.Add<Figure>();
};

TEST_F(FigureTest, JointsSwingThroughTheirKeysOnTopOfThePoseAsDrawn) {
    body.scale = {1, 2};
    arm.turn = 10;
    head.turn = 33;
    // Turns and positions are added to the drawn pose, scales are multiplied. Half-way, the arm is
    // at 10 + 50, the body's y at 10 + 10 and its scale at 0.75 times (1, 2).
    figure.Play("raise");
    Run(0.5f);
    EXPECT_FLOAT_EQ(arm.turn, 60);
    EXPECT_EQ(body.position, (Vec2{100, 20}));
    EXPECT_EQ(body.scale, (Vec2{0.75f, 1.5f}));

    // At an even 100 degrees a second the arm gains 1 degree here. If it slowed to a halt at the
    // middle key, it would hardly have moved.
    figure.Advance(0.01f);
    EXPECT_GT(arm.turn, 60.8f) << "a key that is only passed doesn't stop the arm";
    Run(3);
    EXPECT_TRUE(figure.HasEnded());
    EXPECT_FLOAT_EQ(arm.turn, 110) << "it stays in its last pose";
    EXPECT_EQ(head.turn, 33) << "joints without a track are left alone";

    arm.turn = 5;
    Stage::Step(0.1f);
    EXPECT_EQ(arm.turn, 5) << "an animation that has ended holds nobody";
}

TEST_F(FigureTest, PlaysOnceOrForeverAsWrittenOrAsAsked) {
    figure.Play("walk");
    // One second is 0.2 into the second round of 0.8, so x is 100 + 2. Played once, the same
    // second ends at 108 and stays there.
    Run(1);
    EXPECT_NEAR(body.position.x, 102, 1e-3);
    figure.Play("walk", Figure::Once);
    Run(1);
    EXPECT_TRUE(figure.HasEnded());
    EXPECT_FLOAT_EQ(body.position.x, 108);
    figure.Play("raise", Figure::Forever);
    Run(1.5f);
    EXPECT_NEAR(arm.turn, 50, 1e-3);
}

TEST_F(FigureTest, TheNextAnimationBeginsExactlyWhereTheOneBeforeEnded) {
    figure.Play("raise");
    figure.Then("sulk");
    figure.Then("walk");
    // The first takes 1 second and the second 0.5, so after 1.8 seconds the third is 0.3 in. What
    // is left of a step when one animation ends has to go to the next, or x would lag behind 103.
    Run(0.9f, 0.3f);
    EXPECT_EQ(figure.Playing(), "raise");
    Run(0.9f, 0.3f);
    EXPECT_EQ(figure.Playing(), "walk");
    EXPECT_NEAR(body.position.x, 103, 1e-3) << "0.3 of 0.8 seconds";
    figure.Play("raise");
    Run(3);
    EXPECT_EQ(figure.Playing(), "raise") << "a new beginning forgets what was to follow";
}

TEST_F(FigureTest, NamesCombineAndTheRestKeepsItsStepWhenOnePartChanges) {
    figure.Play("walk+happy");
    Run(0.3f);
    EXPECT_NEAR(body.position.x, 103, 1e-3);
    // Walking is in both names and goes on from 0.3 to 0.5 seconds, while only the other part is
    // exchanged.
    figure.Play("walk+sulk");
    Run(0.2f);
    EXPECT_NEAR(body.position.x, 105, 1e-3);
    EXPECT_FALSE(smile.IsShown());
    EXPECT_TRUE(frown.IsShown());
    figure.Play("walk+sulk");
    Run(0.2f);
    EXPECT_NEAR(body.position.x, 102, 1e-3) << "the same names again: from the beginning";

    // Breathing names "happy" in its "with" list, and its tracks come after those of "sulk", which
    // hide the smile. The length is that of the longest part.
    figure.Play("sulk+breathe");
    EXPECT_TRUE(smile.IsShown()) << "what breathing brings along comes later, so it wins";
    EXPECT_FLOAT_EQ(Animations::Length("sulk+breathe"), 3);
}

TEST_F(FigureTest, NobodyJumpsFromOnePoseToTheNext) {
    figure.Play("raise");
    Run(1);
    ASSERT_FLOAT_EQ(arm.turn, 100);
    // Nothing in "sulk" moves the arm, so it has to go back from 100 to the drawn 0, and does so
    // gradually. The frown was hidden until now and takes its new scale at once.
    figure.Play("sulk");
    EXPECT_FLOAT_EQ(arm.turn, 100);
    EXPECT_EQ(frown.scale.x, 0.5f) << "what wasn't seen before has nothing to leave";
    Run(0.06f, 0.02f);
    EXPECT_NEAR(arm.turn, 50, 1) << "half-way down";
    Run(0.1f);
    EXPECT_EQ(arm.turn, 0) << "back as drawn";
    EXPECT_EQ(body.scale, (Vec2{1, 1}));

    figure.Play("raise");
    Run(1);
    guest.Hide();
    guest.Show();
    figure.Play("sulk");
    EXPECT_EQ(arm.turn, 0) << "whoever has just been shown needn't leave a pose that nobody saw";

    arm.turn = 350;
    figure.Play("raise");
    Run(0.05f, 0.05f);
    // The remainder brings the angle between -180 and 180, so 350 counts as -10. Going the long
    // way round would pass through angles far beyond 11.
    EXPECT_LT(std::abs(std::remainder(arm.turn, 360.0f)), 11) << "an arm takes the short way round";
}

TEST_F(FigureTest, NoNameClearsAndAnUnknownNameChangesNothing) {
    figure.Play("raise");
    Run(0.5f);
    Log::Listener reader;
    figure.Play("rise");
    figure.Play("rise");
    EXPECT_EQ(reader.messages, (Events{"there is no animation 'rise'"}));
    // The unknown names left "raise" running, so another half second completes it.
    Run(0.5f);
    EXPECT_FLOAT_EQ(arm.turn, 100);

    figure.Play("");
    Run(0.2f);
    EXPECT_EQ(arm.turn, 0);
    EXPECT_EQ(figure.Playing(), "");
}

TEST_F(FigureTest, FollowsItsOwnSpeedAndClock) {
    figure.Play("raise");
    figure.speed = 2;
    // At double speed 0.2 seconds count as 0.4, so y is 10 + 0.4 * 20 = 18.
    Run(0.2f);
    EXPECT_NEAR(body.position.y, 18, 1e-3);
    figure.isFrozen = true;
    Run(1);
    EXPECT_NEAR(body.position.y, 18, 1e-3);
    figure.isFrozen = false;
    Time::scale = 0;
    Run(0.1f);
    EXPECT_NEAR(body.position.y, 18, 1e-3);
    // The real clock ignores the scale of zero. Another 0.1 seconds count as 0.2, which brings y
    // to 10 + 0.6 * 20 = 22.
    figure.clock = Clock::Real;
    Run(0.1f);
    EXPECT_NEAR(body.position.y, 22, 1e-3);
}

TEST_F(FigureTest, AJointMayVanishAndAnotherFigureKeepsItsOwn) {
    Object& friendOfGuest = guest.AddChild("friend");
    // Puts the friend before the body, so a plain search for "arm" would meet the friend's arm
    // first. It has a figure of its own and must stay still.
    friendOfGuest.SetIndex(0);
    Object& otherArm = friendOfGuest.AddChild("arm");
    friendOfGuest.Add<Figure>();
    figure.Play("raise");
    Run(0.5f);
    EXPECT_EQ(otherArm.turn, 0);
    EXPECT_FLOAT_EQ(arm.turn, 50);
    arm.Destroy();
    // The running animation has to get by without its arm. Playing it again looks the joints up
    // anew and finds this one under the same name.
    Object& newArm = body.AddChild("arm");
    Run(0.2f);
    figure.Play("raise");
    Run(1);
    EXPECT_FLOAT_EQ(newArm.turn, 100);
}
}  // namespace
