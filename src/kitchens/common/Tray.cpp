#include "kitchens/common/Tray.h"

#include <algorithm>

#include "core/state/GameSetting.h"
#include "kitchens/common/Kitchen.h"
#include "kitchens/common/OrderComposer.h"
#include "kitchens/common/Place.h"
#include "kitchens/common/StationTag.h"
#include "level/Mishaps.h"
#include "ui/effects/Motions.h"
#include "ui/localisation/LocalizationText.h"

// In an evening where nothing may be thrown away, a tray gives no food that nobody will order. Only a bun always gets
// onto an empty plate, as done food in a pan may need the bun before it burns.
bool Tray::MayGoTo(const Place& place) const {
    const bool isBun = place.Holds() == 0 && place.row.to == RowName::None;
    return isBun || !Mishaps::EndsTheEvening(LevelRun::NoTrash) || kitchen_.composer->IsWanted(row.food);
}

void Tray::OnPress(const Touch&) {
    if (!GameSetting.hasGuests) return;
    PressFeedback(object);
    if (kitchen_.PlaceFor(row.food, row.to) || !WaitsForPan()) Give();
}

bool Tray::WaitsForPan() {
    return std::ranges::any_of(kitchen_.AllPlaces(), [this](Place* pan) {
        return pan->row.kind != PlaceRow::Glasses && pan->time.TakesNext([this] { Give(); });
    });
}

void Tray::Give() {
    const auto takesIt = [this](const Ref<Place>& place) { return place->Takes(row.food); };
    if (Place* place = kitchen_.PlaceFor(row.food, row.to); place && MayGoTo(*place)) {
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
