/*
 * Follows message boxes and waiting signs from the factory that creates them to their removal.
 * Each popup is watched through a Ref, which turns empty when its object is destroyed. A box goes
 * by a choice, a sign by its own time limit or by being hidden. Both can also be removed through
 * the factory, which keeps a name for the first popup of a kind and lets go of it when that popup
 * is gone.
 */
#include "core/screen/UIConstant.h"
#include "engine/text/Text.h"
#include "tests/ui/DrawnPopups.h"
#include "ui/popups/UILoadingIndicator.h"
#include "ui/popups/UIMessageBox.h"

namespace {
using UIManagerTest = DrawnPopups;

TEST_F(UIManagerTest, AMessageBoxDoesWhatIsChosenOnceAndCloses) {
    const struct {
        // A pointer to a member lets one loop press a different button of a new box each time.
        Ref<Button> UIMessageBox::*button;
        const char* yes;
        const char* no;
        std::string chosen;
    } cases[] = {
        {&UIMessageBox::btnYes, "Yes", "No", "yes"},
        {&UIMessageBox::btnNo, "Yes", "No", "no"},
        {&UIMessageBox::btnClose, "", "", "close"},
    };
    for (const auto& [button, yes, no, chosen] : cases) {
        std::string log;
        UIMessageBox& box = factory.CreateUIMsgBox(*canvas);
        const Ref<Object> popup = box.object;
        // An empty label hides its button, so the last case leaves just the closing one.
        box.Init({"Really?", yes, no, [&] { log += "yes"; }, [&] { log += "no"; }, [&] { log += "close"; }}, 6);
        EXPECT_EQ(box.txtMessage->Shown(), "Really?");
        EXPECT_EQ(box.btnYes->object.IsShown(), *yes != 0);
        EXPECT_EQ(box.btnNo->object.IsShown(), *no != 0);

        EXPECT_FLOAT_EQ(box.panelObject->scale.x, 0);
        Run(1);
        EXPECT_FLOAT_EQ(box.panelObject->scale.x, 1) << "it opens in a pause";
        // Three taps within 0.12 seconds hit a box that is still closing. If each counted, the log
        // would read yesyesyes.
        for (int tap = 0; tap < 3; ++tap) {
            Tap((box.*button)->object.CanvasPosition());
            Run(0.04f);
        }
        EXPECT_EQ(log, chosen);
        Run(0.1f);
        EXPECT_FALSE(popup);
    }
}

TEST_F(UIManagerTest, ANameStandsForItsFirstPopupUntilThatOneIsGone) {
    const Ref<Object> first = factory.CreateUIMsgBox(*canvas).object;
    const Ref<Object> second = factory.CreateUIMsgBox(*canvas).object;
    // The name wins over the object that is passed: the first box holds it and goes, although the
    // second was given. With the name free, the next call removes the object itself.
    factory.DeleteUIPopupPool(UIConstant::UI_Message_Box, second.Get());
    EXPECT_FALSE(first);
    EXPECT_TRUE(second);
    factory.DeleteUIPopupPool(UIConstant::UI_Message_Box, second.Get());
    EXPECT_FALSE(second) << "nobody had the name, so it was this one";

    factory.CreateUIMsgBox(*canvas);
    // The box leaves with its scene and not through the factory. If its name stayed taken, the
    // nameless delete below would miss the new box.
    Stage::ClearScene();
    const Ref<Object> next = factory.CreateUIMsgBox(Stage::Scene()).object;
    factory.DeleteUIPopupPool(UIConstant::UI_Message_Box);
    EXPECT_FALSE(next) << "one that went with its scene keeps no name";

    const Ref<Object> last = factory.CreateUIMsgBox(Stage::Scene()).object;
    factory.ClearAllUIPopup();
    factory.ClearAllUIPopup();
    EXPECT_FALSE(last);
}

TEST_F(UIManagerTest, AWaitingSignGivesUpAndGoes) {
    int given = 0;
    const Ref<Object> sign = factory.CreateLoadIndicator(*canvas, 6, [&] { ++given; }).object;
    // The sign is still there after 14 seconds and gone after 15.5, having called back once.
    Run(14);
    EXPECT_TRUE(sign);
    Run(1.5f);
    EXPECT_FALSE(sign);
    EXPECT_EQ(given, 1);
    // Hiding has to work with no sign left, and also for one that hasn't had a frame yet.
    factory.HideLoadIndicator();
    factory.CreateLoadIndicator(*canvas, 6);
    factory.HideLoadIndicator();
    EXPECT_EQ(canvas->ChildCount(), 0);
}

TEST_F(UIManagerTest, WhoseWaitIsOverTakesAwayTheirOwnSignOnly) {
    const Ref<Object> anothers = factory.CreateLoadIndicator(*canvas, 6).object;
    Run(5);
    const Ref<Object> mine = factory.CreateLoadIndicator(*canvas, 6).object;
    factory.HideLoadIndicator(mine.Get());
    EXPECT_TRUE(anothers && !mine);
    const Ref<Object> last = factory.CreateLoadIndicator(*canvas, 6).object;
    // By now the first sign has waited 16 seconds and the last one 11, so just the first is past
    // its limit.
    Run(11);
    EXPECT_TRUE(!anothers && last) << "each gives up in its own time";
}
}  // namespace
