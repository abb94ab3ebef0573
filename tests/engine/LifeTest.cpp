/*
 * Pins down the order in which a scene's objects and their components live and die. The tests
 * build small trees, attach Diarists and compare what these wrote into the shared diary with an
 * exact list. TakeDiary empties the diary, so a comparison covers what happened since the last
 * taking. Show, Hide and Destroy take effect inside the call, whereas starting and frames wait for
 * a Stage::Step.
 */
#include "engine/picture/Window.h"
#include "engine/stage/Template.h"
#include "tests/engine/Scrapbook.h"

namespace {
class LifeTest : public StageTest {
protected:
    // Clearing the stage can make old Diarists write. The base class has already reset it here, so
    // this throws away what earlier tests left behind.
    LifeTest() { TakeDiary(); }

    static Diarist& Write(Object& object, std::function<void(Diarist&, const std::string&)> reaction = {}) {
        return object.Add<Diarist>(std::move(reaction));
    }
};

TEST_F(LifeTest, AWholeSceneIsCreatedAndEnabledBeforeAnyOfItStarts) {
    Stage::Build([](Object& top) {
        Object& map = top.AddChild("map");
        Write(map);
        Write(map.AddChild("road"));
        Object& hidden = top.AddChild("popup");
        // Hidden before anything lives, the popup writes nothing at all, not even when the scene
        // is cleared: who was never created isn't destroyed.
        hidden.Hide();
        Write(hidden);
        EXPECT_TRUE(diary.empty()) << "nothing lives while the scene is being built";
    });
    EXPECT_EQ(TakeDiary(), (Events{"map created", "map enabled", "road created", "road enabled"}));
    Stage::Step(0.1f);
    EXPECT_EQ(TakeDiary(), (Events{"map started", "road started", "map frame", "road frame"}));

    Stage::ClearScene();
    EXPECT_EQ(TakeDiary(), (Events{"map disabled", "map destroyed", "road disabled", "road destroyed"}));
}

TEST_F(LifeTest, ShowingRunsInsideTheCallAndStartsOnlyOnce) {
    Object& clock = scene.AddChild("clock");
    clock.Hide();
    Write(clock);
    Stage::Step(0.1f);
    EXPECT_TRUE(diary.empty());

    clock.Show();
    EXPECT_EQ(TakeDiary(), (Events{"clock created", "clock enabled"}));
    clock.Show();
    EXPECT_TRUE(diary.empty()) << "showing a shown object does nothing";
    Stage::Step(0.1f);
    EXPECT_EQ(TakeDiary(), (Events{"clock started", "clock frame"}));
    // Hidden and shown again between two frames, it is disabled and enabled inside the calls but
    // not started a second time.
    clock.Hide();
    clock.Show();
    Stage::Step(0.1f);
    EXPECT_EQ(TakeDiary(), (Events{"clock disabled", "clock enabled", "clock frame"}));
}

TEST_F(LifeTest, WhoHidesOrDestroysItselfWhileBeingEnabledNeverStarts) {
    Write(scene.AddChild("goal"), [](Diarist& self, const std::string& step) {
        if (step == "enabled") self.object.Hide();
    });
    // Destroyed before it was enabled, it writes no "disabled". The goal above was enabled, so it
    // does.
    Write(scene.AddChild("double"), [](Diarist& self, const std::string& step) {
        if (step == "created") self.object.Destroy();
    });
    Stage::Step(0.1f);
    EXPECT_EQ(TakeDiary(),
              (Events{"goal created", "goal enabled", "goal disabled", "double created", "double destroyed"}));
    EXPECT_FALSE(scene.Child("double"));
}

TEST_F(LifeTest, TheTreeMayChangeInTheMiddleOfAnyStep) {
    Object& row = scene.AddChild("row");
    row.Hide();
    for (const char* name : {"a", "b", "c"}) {
        Write(row.AddChild(name), [&row](Diarist& self, const std::string& step) {
            if (self.object.name != "a") return;
            // b still waits for its turn when a removes it, so it never writes a line.
            if (step == "enabled") row["b"].Destroy();
            // The look for c makes the swap happen once; on a later frame c is gone.
            if (step == "frame" && row.Child("c")) {
                row["c"].Destroy();
                Write(row.AddChild("d"));
            }
        });
    }
    row.Show();
    EXPECT_EQ(TakeDiary(), (Events{"a created", "a enabled", "c created", "c enabled"}));
    Stage::Step(0.1f);
    EXPECT_EQ(TakeDiary(), (Events{"a started", "c started", "a frame", "c disabled", "c destroyed", "d created",
                                   "d enabled", "d started"}))
        << "who is shown during a frame is started before anybody sees it";
}

TEST_F(LifeTest, ReferencesReadAsNullFromTheMomentOfDestruction) {
    Object& parent = scene.AddChild("parent");
    Ref<Object> object = parent.AddChild("child");
    Ref<Diarist> component = Write(*object);
    // The reaction also runs for created and enabled, hence the early return. By disabled, the
    // references to the neighbour must be null already, though parent.Destroy() hasn't returned.
    Ref<Diarist> sibling = Write(parent.AddChild("sibling"), [&](Diarist&, const std::string& step) {
        if (step != "disabled") return;
        EXPECT_FALSE(component) << "at a common end nobody meets a living sibling";
        EXPECT_FALSE(object);
    });
    EXPECT_TRUE(object && component && sibling);
    parent.Destroy();
    EXPECT_FALSE(object || component || sibling);
    EXPECT_EQ(object, nullptr);

    Object& next = scene.AddChild("next");  // may take the dead one's place in memory or in the roll
    Stage::Step(0.1f);
    Ref<Object> nextRef = next;
    EXPECT_FALSE(object);
    EXPECT_TRUE(nextRef);
}

TEST_F(LifeTest, CopiesOfATemplateAreAliveAtOnceOrPreparedInSecret) {
    const Template coin("Prefab/coin", "", [](Object& copy) { Write(copy.AddChild("inside")); });
    Object& seen = coin.Copy(scene, {3, 4});
    EXPECT_EQ(seen.name, "coin(Clone)");
    EXPECT_EQ(TakeDiary(), (Events{"inside created", "inside enabled"}));

    // The component can be reached at once, but writes nothing until Show.
    Object& secret = coin.CopyHidden(scene);
    EXPECT_TRUE(secret["inside"].Get<Diarist>());
    EXPECT_TRUE(diary.empty());
    secret.Show();
    EXPECT_EQ(TakeDiary(), (Events{"inside created", "inside enabled"}));
}

TEST_F(LifeTest, KeptObjectsOutliveTheScene) {
    Object& manager = scene.AddChild("manager");
    Write(manager);
    Stage::Keep(manager);
    // Drops the entries of coming to life, so a line written after this could only come from
    // changing the scene.
    TakeDiary();
    Stage::Build([](Object& top) { top.AddChild("map"); });
    EXPECT_TRUE(diary.empty());
    EXPECT_EQ(Stage::Find("manager"), &manager);
    EXPECT_TRUE(Stage::Find("map"));
}

TEST_F(LifeTest, ThingsAreFoundByPathNameAndNumber) {
    Object& canvas = scene.AddChild("Canvas");
    Object& panel = canvas.AddChild("Panel");
    canvas.AddChild();  // paint has no name and doesn't count
    for (const char* pan : {"Pan0", "Pan1"}) canvas.AddChild(pan);
    Object& close = panel.AddChild("Close");

    EXPECT_EQ(Stage::Find("Canvas/Panel/Close"), &close);
    EXPECT_EQ(Stage::Find("Close"), &close);
    // The children that count are Panel at 0, Pan0 at 1 and Pan1 at 2.
    EXPECT_EQ(canvas.Child(1)->name, "Pan0");
    EXPECT_EQ(canvas.Numbered("Pan").size(), 2U);
    panel.Hide();
    EXPECT_FALSE(Stage::Find("Canvas/Panel")) << "only shown objects are found from outside";
    EXPECT_EQ(canvas.Child("Panel/Close"), &close);
    EXPECT_FALSE(canvas["Oven"].IsShown()) << "an empty one stands in for what a drawing lacks";

    canvas["Pan0"].SetIndex(2);
    EXPECT_EQ(canvas["Pan0"].Index(), 2);
    canvas["Pan0"].SetIndex(0);
    EXPECT_EQ(canvas.Child(0)->name, "Pan0");
}

TEST_F(LifeTest, MovingToAnotherParentCanKeepThePlace) {
    Object& tray = scene.AddChild("tray");
    tray.position = {100, 50};
    tray.scale = {2, 2};
    Object& plate = scene.AddChild("plate");
    plate.position = {-30, 20};
    // Under a tray at x 100 with scale 2, the plate stays at -30 by taking the local x (-30 - 100)
    // / 2 = -65 and the scale 0.5.
    plate.MoveTo(tray, true);
    EXPECT_NEAR(plate.CanvasPosition().x, -30, 1e-3);
    EXPECT_NEAR(plate.PlaceOnCanvas().xx, 1, 1e-3);
    plate.MoveTo(scene);
    EXPECT_FLOAT_EQ(plate.position.x, plate.CanvasPosition().x);
}

class Interrupted final : public Component {
public:
    Ref<Object> card;
    int times = 0;

    void OnAway(bool) override {
        ++times;
        if (card) card->Destroy();
        // A hundred new siblings arrive while the news is still being passed round among the same
        // children.
        for (int popup = 0; popup < 100; ++popup) object.Parent()->AddChild("popup");
    }
};

TEST_F(LifeTest, WhoeverHearsThatThePlayerLeavesMayOpenAndCloseWindows) {
    auto& level = scene.AddChild("level").Add<Interrupted>();
    level.card = scene.AddChild("card");
    level.card->Add<Interrupted>();
    auto& bar = scene.AddChild("bar").Add<Interrupted>();
    Stage::Step(0.1f);
    Window::GoAway(true);
    Window::GoAway(false);
    // Once per call: neither the card's end nor the new popups make level or bar miss the news or
    // hear it twice.
    EXPECT_EQ(level.times, 2);
    EXPECT_EQ(bar.times, 2);
}
}  // namespace
