// The missions, as order slips on a clipboard.
#include "core/support/Registration.h"
#include "engine/stage/Drawing.h"
#include "engine/stage/Template.h"
#include "engine/touch/ScrollView.h"
#include "reserve/Missions.h"
#include "ui/effects/Tie.h"

namespace {
// Makes one row in the grid. The drawing is built before the lookups, which find its parts by
// name.
MissionInfo& Slip(Object& grid) {
    Object& slip = grid.AddChild("Mission");
    Drawing::Build("screens/mission-row", slip);
    slip.rect = Rect::Around({}, {740, 166});
    auto& row = slip.Add<MissionInfo>();
    row.txtMissionName = slip["txtMissionName"].Get<Text>();
    row.txtMissionContent = slip["txtMissionContent"].Get<Text>();
    row.txtCoins = slip["txtCoins"].Get<Text>();
    row.txtXP = slip["txtXP"].Get<Text>();
    row.imgComplete = slip["imgComplete"];
    row.btnClaim_Off = slip["btnClaim_Off"];
    row.btnClaim_On = slip["btnClaim_On"];
    Tie(*row.btnClaim_On, [&row] { row.Claim(); });
    return row;
}

void Clipboard(Object& popup) {
    auto& list = popup.Add<MisionManage>();
    // The list calls this once for each mission, so it fills rows without knowing how they are
    // drawn.
    list._misson = Slip;
    list.panelObject = popup["panelObject"];
    Object& window = popup["panelObject/View/Window"];
    // The grid scrolls inside this window, and the clipping keeps rows beyond its edge out of
    // sight.
    window.clips = true;
    list._Grid = window.AddChild("Grid");
    list._Grid->rect = window.rect;
    window.Add<ScrollView>(*list._Grid);

    auto& buttons = popup.Add<missionBtnController>();
    // Closing goes through the list: the controller shrinks the list's panel, then hides the
    // list's object, which is this same popup.
    buttons.misson = list;
    Tie(popup["panelObject/btnClose"], [&buttons] { buttons.ClosePopup(); });
}
}  // namespace

const Registration kMissions([] { Template::Register({"Prefab/Missions", "screens/missions", Clipboard}); });
