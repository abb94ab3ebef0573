#include "kitchens/common/Tray.h"

#include "core/state/GameSetting.h"
#include "kitchens/common/Kitchen.h"
#include "kitchens/common/Place.h"

void Tray::OnPress(const Touch&) {
    if (GameSetting.isDecorate) return;
    PressFeedback(object);
    if (Place* place = kitchen_.FirstThat(&Place::TakesFromTray, row.to, row.food)) {
        place->Put(row.food, object.CanvasPosition());
        if (!place->Sound(row.food) && row.sound) PlaySoundOf(row.sound);
    } else {
        Refuse(object);
    }
    kitchen_.Teach(row.step);
}
