// The buttons that once led from the map straight into a shop of upgrades. No scene places them: their gates are those
// of an older order of the restaurants, and the way to a shop leads over a level's screen.
#pragma once

#include <string_view>

class UpgradeShortcuts {
public:
    static void UpgradeSceneRest1() { Open({.scene = 4, .scroll = 1, .cap = 15, .learnt = "TutorialUpgrade"}); }
    static void UpgradeSceneRest2() { Open({.scene = 6, .cap = 40, .fromLevel = 17}); }
    static void UpgradeSceneRest3() { Open({.scene = 8, .scroll = 41, .cap = 70, .learnt = "TutorialDay1Res3"}); }
    static void UpgradeSceneRest4() { Open({.scene = 10, .scroll = 71, .cap = 100, .learnt = "TutorialDay1Res4"}); }
    static void UpgradeSceneRest5() { Open({.scene = 12, .scroll = 101, .cap = 130, .learnt = "TutorialSeafoodDay1"}); }
    static void UpgradeSceneRest6() { Open({.scene = 14, .scroll = 131, .fromLevel = 222}); }
    static void UpgradeSceneRest7() { Open({.scene = 16, .scroll = 161, .fromLevel = 282}); }
    static void UpgradeSceneRestMexican() { Open({.scene = 6, .scroll = 16, .cap = 40, .learnt = "TutorialRes2Day1"}); }

private:
    struct Way {
        int scene;
        int scroll = 0;  // where the map opens afterwards; 0: as it was
        int cap = 0;     // of the level that the shop is opened for; 0: none
        int fromLevel = 0;
        std::string_view learnt{};  // the lesson that must be over
    };

    static void Open(const Way& way);
};
