// What no scene places still does what it says.
#include "lessons/OldMapLessons.h"
#include "map/OldMap.h"
#include "numbers/SingleReads.h"
#include "tests/WholeGame.h"
#include "ui/localisation/LocalizationUpdateComponentText.h"

namespace {
using OldMapTest = WholeGame;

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
    const Ref<Object> second = place;
    place.Add<ArrowMap>();
    EXPECT_TRUE(first);
    EXPECT_FALSE(second);
}

TEST_F(OldMapTest, APanHasACookingTimeForItsRanksOnly) {
    EXPECT_GT(SingleReads::TimerCook(1, 1), 0);
    EXPECT_EQ(SingleReads::TimerCook(1, 99), 0);
}
}  // namespace
