// What the back key closes on the map.
#include "core/screen/CoversScene.h"
#include "events/gifts/DailyBonus.h"
#include "events/wheel/WheelScene.h"
#include "map/LevelScreen.h"
#include "map/ScrollNavication.h"
#include "tests/map/World.h"

namespace {
using BackKeyTest = World;

// Every opener in the table puts up a window that counts as a cover, and one press must leave no
// cover and no pause screen. Only the last press, made with nothing open, may set showPauseUI.
TEST_F(BackKeyTest, TapsTheWayOutOfWhateverLiesOnTopAndOnlyThenAsksWhetherToCloseTheGame) {
    HasWon(20);
    ASSERT_TRUE(Scenes::Enter(2));
    Run(3);
    CloseWindows();
    // The openers capture nothing, so they convert to plain function pointers and a pair is enough
    // to hold name and action.
    const std::pair<const char*, void (*)()> windows[] = {
        {"only an OK", [] { SceneHandle::Open("Prefab/ComeBackPopup"); }},
        {"a cross", [] { SceneHandle::Open("Prefab/Map/ComingSoon"); }},
        {"the calendar, whose panel fits itself to the screen",
         [] { Stage::FindComponent<DailyBonus>()->ClickButton(); }},
        {"a level", [] { MapController::instance->levelScreen->Show(); }},
        {"the wheel, which is no popup", [] { WheelScene::instance->OpenWheel(); }},
        {"the restaurants, which aren't either", [] { ScrollNavication::intance->ClickButton(); }},
    };
    for (const auto& [window, open] : windows) {
        open();
        Run(1.5f);
        ASSERT_TRUE(CoversScene::IsAny()) << window;
        PressBack();
        EXPECT_FALSE(CoversScene::IsAny()) << window;
        // This one asserts instead of expecting: a flag already set here would let the check after
        // the loop succeed for the wrong reason.
        ASSERT_FALSE(DataManager::showPauseUI) << window;
    }
    PressBack();
    EXPECT_TRUE(DataManager::showPauseUI);
}

TEST_F(BackKeyTest, ASecondPressIsHeardAsLittleAsASecondTapWhileAWindowOpensOrCloses) {
    HasWon(20);
    ASSERT_TRUE(Scenes::Enter(2));
    Run(3);
    CloseWindows();
    const Ref<Object> below = SceneHandle::Open("Prefab/PopupConfirmIAP");  // which may lie over lessons
    Run(1.5f);
    const Ref<Object> above = SceneHandle::Open("Prefab/ComeBackPopup");
    // No Run lies between opening and pressing, so the press meets the window while it is still
    // opening.
    PressBack(0);
    EXPECT_TRUE(above) << "nobody has read it yet";
    Run(1.5f);
    // Of two presses in a row the first closes the upper window. The second arrives during the
    // closing and must not go through to the popup below.
    PressBack(0);
    PressBack();
    EXPECT_FALSE(above);
    EXPECT_TRUE(below);
    EXPECT_FALSE(DataManager::showPauseUI);
}
}  // namespace
