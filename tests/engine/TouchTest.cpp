// Who gets a tap.
#include "engine/picture/Image.h"
#include "tests/engine/Scrapbook.h"

namespace {
// Writes each event it gets into the shared diary together with its object's name. The tests
// compare the diary as an ordered list, so they check the order of events as well as their number.
class Button : public Component {
public:
    void OnPress(const Touch&) override { diary.push_back(object.name + " press"); }
    void OnRelease(const Touch&) override { diary.push_back(object.name + " release"); }
    void OnClick(const Touch&) override { diary.push_back(object.name + " click"); }
    void OnEnter(const Touch&) override { diary.push_back(object.name + " enter"); }
    void OnExit(const Touch&) override { diary.push_back(object.name + " exit"); }
};

class List : public Component {
public:
    // Adds up only the vertical steps. Each call brings the step since the last move and not the
    // way since the press.
    void OnDrag(const Touch& touch) override { way += touch.moved.y; }
    float way = 0;
};

class TouchTest : public StageTest {
protected:
    // Empties the diary, which outlives a single test, so that no earlier entry shows up in the
    // first comparison.
    TouchTest() { TakeDiary(); }

    // Makes a picture without a listener. The rect lies around the object's own origin, so a size
    // of 100 reaches 50 to each side of the middle, and the middle counts from the parent.
    static Object& Box(Object& parent, std::string name, Vec2 middle, float size = 100) {
        Object& box = parent.AddChild(std::move(name));
        box.position = middle;
        box.rect = Rect::Around({}, {size, size});
        box.Add<Image>();
        return box;
    }
    static Object& ButtonAt(Object& parent, std::string name, Vec2 middle, float size = 100) {
        Object& box = Box(parent, std::move(name), middle, size);
        box.Add<Button>();
        return box;
    }
    // Presses and releases at one point without a move between, then takes out what this tap has
    // written.
    static Events Tap(Vec2 at, int finger = 1) {
        Touches::Press(finger, at);
        Touches::Release(finger, at);
        return TakeDiary();
    }
    static Events WholeTap(const std::string& name) {
        return {name + " enter", name + " press", name + " release", name + " click", name + " exit"};
    }
};

TEST_F(TouchTest, TheTopmostPictureGetsTheTapOrWhoListensAboveIt) {
    Object& below = ButtonAt(scene, "below", {0, 0});
    EXPECT_EQ(Tap({40, 40}), WholeTap("below"));
    // The button ends at 50, so 40 is on it and 60 is beside it.
    EXPECT_EQ(Tap({60, 0}), Events{});

    Object& above = ButtonAt(scene, "above", {20, 0});
    // The label lies in the middle of its parent, right under the tap at 20. It has no Button, so
    // the tap has to climb to the parent's.
    Object& label = Box(above, "label", {0, 0}, 20);
    EXPECT_EQ(Tap({20, 0}), WholeTap("above")) << "a picture on a button belongs to the button";

    // Added last, it is drawn over both buttons, and neither it nor the scene listens.
    Object& cover = Box(scene, "cover", {0, 0});
    EXPECT_EQ(Tap({20, 0}), Events{}) << "what covers something blocks it";
    cover.Picture()->catchesTouch = false;
    EXPECT_EQ(Tap({20, 0}), WholeTap("above"));
    cover.Destroy();

    below.drawOrder = 5;
    EXPECT_EQ(Tap({20, 0}), WholeTap("below")) << "the drawing order decides, not the tree";
    // Back to the order of the tree, because the cases below need "above" on top again.
    below.drawOrder.reset();

    struct Case {
        const char* why;
        // Called with true to make the change and with false to undo it, so that each case starts
        // from the same scene.
        std::function<void(bool)> change;
    };
    const Case cases[] = {
        {"scaled to nothing",
         [&](bool on) {
             above.scale = on ? Vec2{} : Vec2{1, 1};
         }},
        {"hidden", [&](bool on) { above.Show(!on); }},
        {"with its pictures switched off",
         [&](bool on) {
             // Both pictures have to go, as the label alone would still catch the tap for its
             // parent.
             above.Picture()->Enable(!on);
             label.Picture()->Enable(!on);
         }},
        {"faded out", [&](bool on) { above.alpha = on ? 0 : 1; }},
    };
    for (const Case& one : cases) {
        one.change(true);
        EXPECT_EQ(Tap({20, 0}), WholeTap("below")) << one.why;
        one.change(false);
    }
    above.Get<Button>()->Enable(false);
    EXPECT_EQ(Tap({20, 0}), Events{}) << "a switched off button still covers what is below";
}

TEST_F(TouchTest, TurnedAndNestedThingsAreHitWhereTheyAreSeen) {
    Object& plate = scene.AddChild("plate");
    plate.position = {200, 0};
    plate.turn = 90;
    plate.scale = {2, 2};
    // The plate doubles 50, 0 to 100, 0, turns it to 0, 100 and adds its own position, which gives
    // 200, 100.
    ButtonAt(plate, "burger", {50, 0}, 20);  // seen at 200, 100
    EXPECT_EQ(Tap({200, 100}), WholeTap("burger"));
    // This is where the burger would be if only the plate's position counted.
    EXPECT_EQ(Tap({250, 0}), Events{});

    Object& window = scene.AddChild("window");
    window.rect = Rect::Around({}, {100, 100});
    window.clips = true;
    // The row reaches from 30 to 130, but the window ends at 50. So 40 lies in both and 60 only in
    // the row.
    ButtonAt(window, "row", {0, 80});
    EXPECT_EQ(Tap({0, 40}), WholeTap("row"));
    EXPECT_EQ(Tap({0, 60}), Events{}) << "outside of the list's window nothing is tapped";
}

TEST_F(TouchTest, SlidingOffAButtonReleasesItWithoutAClick) {
    ButtonAt(scene, "ok", {0, 0});
    Touches::Press(1, {0, 0});
    Touches::Move(1, {300, 0});
    Touches::Release(1, {300, 0});
    EXPECT_EQ(TakeDiary(), (Events{"ok enter", "ok press", "ok exit", "ok release"}));
}

TEST_F(TouchTest, AButtonThatShrinksAwayFromTheFingerIsStillClickedUnlessCovered) {
    Box(scene, "panel", {0, 0}, 400);
    Object& button = ButtonAt(scene, "button", {0, 0});
    // At full size the edge is at 50 and the press at 45 hits. At three quarters it is at 37.5, so
    // the finger is outside before it moves.
    const auto tapEdge = [&button](const std::function<void()>& meanwhile) {
        // The call before left the button small.
        button.scale = {1, 1};
        Touches::Press(1, {45, 0});
        button.scale = {0.75f, 0.75f};
        meanwhile();
        Touches::Move(1, {46, 1});
        Touches::Release(1, {46, 1});
        return TakeDiary();
    };
    EXPECT_EQ(tapEdge([] {}), WholeTap("button"));
    EXPECT_EQ(tapEdge([this] {
                  // It is added after the button and lies over it, so the finger has lost the
                  // button. The panel underneath doesn't count as a cover.
                  Box(scene, "popup", {0, 0}, 400);
              }),
              (Events{"button enter", "button press", "button exit", "button release"}));
}

TEST_F(TouchTest, AListThatBeginsToMoveTakesTheTapFromItsButtons) {
    Object& list = Box(scene, "list", {0, 0}, 400);
    List& way = list.Add<List>();
    ButtonAt(list, "row", {0, 0});
    Touches::Press(1, {0, 0});
    Touches::Move(1, {0, 5});
    // A move of 5 is still a tap, and the list hears nothing of it.
    EXPECT_FLOAT_EQ(way.way, 0) << "a finger never stands quite still";
    Touches::Move(1, {0, 30});
    Touches::Release(1, {0, 30});
    EXPECT_EQ(TakeDiary(), (Events{"row enter", "row press", "row release", "row exit"}));
    // The second move goes from 5 to 30 and is passed on whole. The first 5 are not made up for.
    EXPECT_FLOAT_EQ(way.way, 25);
}

TEST_F(TouchTest, SeveralFingersOnlyWhereAllowedAndNoneSurvivesAChangeOfScene) {
    Touches::multiTouch = true;
    ButtonAt(scene, "left", {-100, 0});
    ButtonAt(scene, "right", {100, 0});
    Touches::Press(1, {-100, 0});
    // Drops the enter and press of "left", whose finger stays down during the taps of the second
    // one.
    TakeDiary();
    EXPECT_EQ(Tap({100, 0}, 2), WholeTap("right"));
    Touches::multiTouch = false;
    EXPECT_EQ(Tap({100, 0}, 2), Events{});
    Touches::LetGo();
    EXPECT_EQ(TakeDiary(), (Events{"left release", "left exit"}));
    // The finger was let go already, so lifting it must not write a second release.
    Touches::Release(1, {-100, 0});
    EXPECT_EQ(TakeDiary(), Events{});
}
}  // namespace
