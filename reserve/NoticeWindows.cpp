// The news of a newer version, and the thanks for a video that pays a gem or a heart.
#include "core/support/Registration.h"
#include "engine/stage/Template.h"
#include "reserve/CheckVersion.h"
#include "reserve/VideoForEither.h"
#include "ui/effects/Motions.h"
#include "ui/effects/Tie.h"

namespace {
void UpdateVersion(Object& popup) {
    auto& update = popup.Add<CheckVersion>();
    update.imgBlack = popup["bgBlack"];
    Tie(*update.btnUpdate, [&update] { update.ClickUpdate(); });
    Tie(*update.btnLate, [&update] { update.ClickBtnLate(); });
}

void VideoThanks(Object& popup) {
    auto& thanks = popup.Add<watchVideoForEarn>();
    Tie(popup["panelObject/btnClaim"], [&thanks] { thanks.ClosedPopup(); });
    KeepTurning(popup["Rays"]);
}
}  // namespace

const Registration kNotices([] {
    Template::Register({"Prefab/UpdateVersion", "screens/popup-update", UpdateVersion});
    Template::Register({"Prefab/Map/WatchVideoForEarn", "screens/reward-small", VideoThanks});
});
