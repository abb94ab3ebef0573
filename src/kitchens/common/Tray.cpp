#include "kitchens/common/Tray.h"

#include <algorithm>

#include "core/state/GameSetting.h"
#include "kitchens/common/Kitchen.h"
#include "kitchens/common/Place.h"

void Tray::OnPress(const Touch&) {
    if (GameSetting.isDecorate) return;
    PressFeedback(object);
    const auto& places = kitchen_.Places(row.to);
    const auto place = std::ranges::find_if(
        places, [this](const auto& one) { return one->Takes(row.food) && !one->IsSpoiltBy(row.food); });
    if (place != places.end()) {
        (*place)->Put(row.food, object.CanvasPosition());
        if (!(*place)->Sound(row.food) && row.sound) PlaySoundOf(row.sound);
    } else {
        Refuse(object);
    }
    kitchen_.Teach(row.step);
}
