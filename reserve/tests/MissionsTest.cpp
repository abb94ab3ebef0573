// The missions' list counts what can be claimed, once.
#include "engine/stage/Stage.h"
#include "reserve/Missions.h"
#include "tests/boot/Numbers.h"

namespace {
// Builds a row with only the parts that the list writes to. The list calls it once for each
// mission, and the row becomes a child of the grid.
MissionInfo& PlainRow(Object& grid) {
    Object& slip = grid.AddChild("Mission");
    auto& row = slip.Add<MissionInfo>();
    for (Ref<Text>* text : {&row.txtMissionName, &row.txtMissionContent, &row.txtCoins, &row.txtXP})
        *text = slip.AddChild("Words").Add<Text>();
    // The marks begin hidden, so one that is shown later was shown by the list.
    for (Ref<Object>* mark : {&row.imgComplete, &row.btnClaim_On, &row.btnClaim_Off}) {
        *mark = slip.AddChild("Mark");
        (*mark)->Hide();
    }
    return row;
}

using MissionsTest = Numbers;

TEST_F(MissionsTest, AreCountedOnceAndTheirWordsSpoilNoOtherKey) {
    const Log::Listener silence;  // these missions have no texts
    // Only 'Levels' can be claimed: 'Open' has not reached its goal and 'Done' has been claimed
    // before.
    Change(
        "DELETE FROM MISSION; INSERT INTO MISSION VALUES ('Open', 'a', 1, 1, 1, 2, 0), ('Done', 'b', 1, 1, 2, 2, 1), "
        "('Levels', 'PlayerStar', 70, 1, 2, 2, 0)");
    GameConstan::SetLevelOpen(9);
    Object& popup = Stage::Scene().AddChild();
    popup.Hide();
    auto& list = popup.Add<MisionManage>();
    list._misson = PlainRow;
    list._Grid = popup;
    list.LoadInfoMission();
    // Loading again must replace the rows and the count; adding to them would give 6 rows and a
    // count of 2.
    list.LoadInfoMission();
    ASSERT_EQ(popup.ChildCount(), 3);
    EXPECT_EQ(getNumberMission(), 1);
    EXPECT_TRUE(popup.Child(1)->Get<MissionInfo>()->imgComplete->IsShown());

    // The second claim changes nothing: 70 coins and not 140, and a count of 0 and not -1.
    for (int tap = 0; tap < 2; ++tap) popup.Child(2)->Get<MissionInfo>()->Claim();
    EXPECT_EQ(getNumberMission(), 0) << "never fewer than none";
    EXPECT_EQ(GameConstan::GetCoin(), 70);
    EXPECT_EQ(GameConstan::GetLevelOpen(), 9);
    // The mission's word is stored behind a prefix of its own, which keeps it apart from the
    // player's keys such as the open level.
    EXPECT_TRUE(Preferences::HasKey("Mission_PlayerStar"));

    list.panelObject = Stage::Scene().AddChild();
    auto& button = Stage::Scene().AddChild().Add<missionBtnController>();
    button.misson = list;
    button.missonClick();
    EXPECT_TRUE(popup.IsShown());
    Stage::Clear();
}
}  // namespace
