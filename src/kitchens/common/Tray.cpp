#include "kitchens/common/Tray.h"

#include <algorithm>

#include "core/state/GameSetting.h"
#include "kitchens/common/Kitchen.h"
#include "kitchens/common/Place.h"
#include "kitchens/common/StationTag.h"
#include "ui/localisation/LocalizationText.h"

void Tray::OnPress(const Touch&) {
    if (GameSetting.isDecorate) return;
    PressFeedback(object);
    const auto takesIt = [this](const Ref<Place>& place) { return place->Takes(row.food); };
    if (Place* place = kitchen_.PlaceFor(row.food, row.to)) {
        place->Put(row.food, object.CanvasPosition());
        if (!place->Sound(row.food) && row.sound) row.sound();
    } else {
        Refuse(object);
        if (std::ranges::any_of(kitchen_.Places(row.to), takesIt))
            StationTag::Show(object["Tap"], "interface/icons/customer",
                             LocalizationText::GetText("nobody-would-order"));
    }
    kitchen_.Teach(row.step);
}
