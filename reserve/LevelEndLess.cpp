/*
 * Slides a panel in by three tweens, each started by the end of the one before, and brings in the
 * buttons when the second has ended. At most one of the three information boxes is open at a time.
 */
#include "reserve/LevelEndLess.h"

#include "core/sound/SoundManager.h"
#include "engine/time/Tween.h"
#include "reserve/GameLostEndless.h"

void LevelEndLess::OnEnable() {
    instance = *this;
    SetData();
    blue->Show();
    _FBFunctions->Hide();
    for (const Ref<Object>& one : infor) one->Hide();
    panel->position.x = -1024;
    // Closed() shrinks the panel to 0, so a second showing needs its full size back.
    panel->scale = {1, 1};
    Tween::MoveX(*panel, 100, 0.3f).As(Ease::InOutSine).Then([this] {
        Tween::MoveX(*panel, -40, 0.25f).As(Ease::InOutSine).Then([this] {
            _FBFunctions->Show();
            Tween::MoveX(*panel, 0, 0.2f).As(Ease::InOutSine);
        });
    });
}

void LevelEndLess::SetData() { OlderRun.hasFullKitchen = true; }

void LevelEndLess::showInfo(std::string_view name) {
    if (name != "1" && name != "2" && name != "3") return;
    Object& asked = *infor.at(static_cast<std::size_t>(name[0] - '1'));
    // Read before the loop hides all three, or a second tap would open the box again and not close
    // it.
    const bool opens = !asked.IsShown();
    for (const Ref<Object>& one : infor) one->Hide();
    opens ? SoundManager::SoundButtonClick() : SoundManager::SoundButtonClosed();
    asked.scale = {};
    asked.Show(opens);
    if (opens) Tween::Scale(asked, 1, 0.1f).As(Ease::InBack).Real();
}

void LevelEndLess::Closed() {
    _FBFunctions->Hide();
    blue->Hide();
    SoundManager::SoundButtonClosed();
    Tween::Scale(*panel, 0, 0.3f).As(Ease::InBack).Real().Then([this] { object.Hide(); });
}
