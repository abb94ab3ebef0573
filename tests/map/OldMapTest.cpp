// What no scene places still does what it says.
#include "lessons/OldMapLessons.h"
#include "map/OldMap.h"
#include "numbers/SingleReads.h"
#include "tests/WholeGame.h"
#include "ui/localisation/LocalizationUpdateComponentText.h"

namespace {
using OldMapTest = WholeGame;

// The gate stands for restaurant 3. With level 41 open, the star added to the first 44 turns the
// answer from no to yes, so the threshold is checked from both sides.
TEST_F(OldMapTest, TheGateCountsAndOnlyOneArrowStays) {
    auto& gate = Stage::Scene().AddChild().Add<UnlockLevel>();
    gate.idRestaurant = 3;
    GameConstan::SetLevelOpen(41);
    GameConstan::AddStar(44);
    EXPECT_FALSE(gate.EnoughToUnlock());
    GameConstan::AddStar(1);
    EXPECT_TRUE(gate.EnoughToUnlock());

    const Ref<ArrowMap> first = Stage::Scene().AddChild().Add<ArrowMap>();
    Run(0.1f);
    Object& place = Stage::Scene().AddChild();
    // The Ref is taken before the ArrowMap is added, because adding a second one destroys the
    // object it sits on. Afterwards the Ref reads as empty, while a plain reference would dangle.
    const Ref<Object> second = place;
    place.Add<ArrowMap>();
    EXPECT_TRUE(first);
    EXPECT_FALSE(second);
}

TEST_F(OldMapTest, TheNewestRestaurantIsNewUntilItWasTappedOrReached) {
    // Visibility is read before the tap, so a tap can't change the answer of its own sign, only
    // that of the next one made.
    const auto isShown = [](bool taps) {
        auto& sign = Stage::Scene().AddChild().Add<NewRestaurant>();
        Run(0.1f);
        const bool wasShown = sign.object.IsShown();
        if (taps) sign.ClickButton();
        return wasShown;
    };
    GameConstan::SetLevelOpen(221);
    EXPECT_FALSE(isShown(false));
    GameConstan::SetLevelOpen(220);
    EXPECT_TRUE(isShown(true));
    EXPECT_FALSE(isShown(false));
}

TEST_F(OldMapTest, TheBonusLessonLightsItsLevelForOneStepAndIsRemembered) {
    auto& lesson = Stage::Scene().AddChild().Add<TutorialBonus>();
    // No scene supplies this lesson's objects, so the test hangs them in by hand before the first
    // SetStep.
    for (Ref<Object>& panel : lesson.Tutorial) panel = lesson.object.AddChild();
    lesson.lvBonus = Stage::Scene().AddChild();
    lesson.handBonus = Stage::Scene().AddChild();
    for (int step = 1; step <= 2; ++step) {
        lesson.SetStep(step);
        EXPECT_EQ(lesson.Tutorial[1]->IsShown(), step == 1);
        EXPECT_EQ(lesson.handBonus->IsShown(), step == 1);
        // Step 1 lifts the level to draw order 6, and step 2 must put it back to 1 along with
        // hiding the hand and the panel.
        EXPECT_EQ(lesson.lvBonus->drawOrder, step == 1 ? 6 : 1);
    }
    lesson.FinishTutorialBonus();
    EXPECT_FALSE(LessonFlag::AnyRaised());
    EXPECT_TRUE(Preferences::HasKey("keyTutorialBonus"));
}

TEST_F(OldMapTest, APanHasACookingTimeForItsRanksOnly) {
    EXPECT_GT(SingleReads::TimerCook(1, 1), 0);
    // A rank that the pan doesn't have gives 0 instead of a failure.
    EXPECT_EQ(SingleReads::TimerCook(1, 99), 0);
}
}  // namespace
