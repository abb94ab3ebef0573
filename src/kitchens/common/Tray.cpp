#include "kitchens/common/Tray.h"

#include "core/state/GameSetting.h"
#include "kitchens/common/Kitchen.h"
#include "kitchens/common/Place.h"

void Tray::OnPress(const Touch&) {
    if (GameSetting.isDecorate) return;
    PressFeedback(object);
    Place* place = kitchen_.FirstThatTakes(row.to, row.food);
    bool isHeard = false;
    if (place) {
        place->Put(row.food, object.CanvasPosition());
        isHeard = place->Sound(row.food);
    } else {
        Refuse(object);
    }
    if (row.sound && !isHeard && (place || row.to == RowName::SideMachine)) PlaySoundOf(row.sound);
    kitchen_.Teach(row.step);
}
