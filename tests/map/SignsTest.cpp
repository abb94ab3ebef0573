// The signs along a street that tell of new food: the reason to play on.
#include "tests/map/World.h"

namespace {
using SignsTest = World;

// The comparisons are strict, so rectangles that merely share an edge don't touch: one ending at
// 10 and one beginning at 10 are apart.
bool Touch(const Rect& a, const Rect& b) {
    return a.left < b.Right() && b.left < a.Right() && a.bottom < b.Top() && b.bottom < a.Top();
}

TEST_F(SignsTest, NoOtherLevelsButtonHidesWhatASignShows) {
    constexpr Vec2 kButton{108, 100}, kThing{76, 56}, kAbovePoint{0, 56};
    int signs = 0;
    // Each street is copied into the scene because positions on the canvas exist only for placed
    // objects. Prefabs without a grid are no streets and are passed over.
    for (const Template* street : Template::In("Prefab/Map")) {
        const Object& place = street->Copy(Stage::Scene());
        const GridMapControl* grid = place.GetBelow<GridMapControl>();
        if (!grid) continue;
        for (const auto* kind : {&grid->itemUnlockHandle, &grid->secondStars})
            for (const auto& [level, sign] : *kind) {
                // Counting guards against an empty success: if no sign were found, the loops would
                // check nothing and pass.
                ++signs;
                const Rect shown = Rect::Around(sign->CanvasPosition() + kAbovePoint, kThing);
                for (const Ref<DragSelectLevel>& button : grid->dragLevel)
                    EXPECT_TRUE(button->idLevel == level ||
                                !Touch(shown, Rect::Around(button->object.CanvasPosition(), kButton)))
                        << "the sign of level " << level << " lies under the button of level " << button->idLevel;
            }
    }
    EXPECT_GT(signs, 0);
}
}  // namespace
