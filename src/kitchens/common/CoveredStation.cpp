#include "kitchens/common/CoveredStation.h"

#include "core/state/GameSetting.h"
#include "engine/stage/Graphic.h"
#include "engine/stage/Object.h"
#include "kitchens/common/Place.h"
#include "kitchens/common/StationTag.h"
#include "kitchens/common/Toss.h"
#include "numbers/KnownFoods.h"
#include "ui/localisation/LocalizationText.h"
#include "upgrades/Wares.h"

void CoveredStation::Lay(Object& covers, const Menu& menu, const Station& station) {
    const Object& box = (*station.object)["Tap"];
    Object& finger = covers.AddChild(station.object->name + "Finger");
    finger.position = station.object->position + box.position - covers.position;
    finger.rect = box.rect;
    finger.Add<Area>();
    finger.Add<CoveredStation>(menu, station);
}

void CoveredStation::OnPress(const Touch&) {
    if (GameSetting.isDecorate) return;
    if (Object* cover = CoverOver(*station_.object, *object.Parent())) {
        Refuse(*cover);
        Squash(*cover);
    }
    TellWhen();
}

void CoveredStation::TellWhen() const {
    if (station_.opensWith == 0)
        return StationTag::Show(object, "interface/icons/upgrade", LocalizationText::GetText("upgrade"));
    // What the player has cooked with is put away on an evening that doesn't need it.
    const Foods known = KnownFoods::In(RestaurantOfLevel(GameSetting.Num_Levels)).value_or(0);
    if (known & station_.opensWith)
        return StationTag::Show(object, "interface/icons/clock", LocalizationText::GetText("not-ordered-tonight"));
    const auto [level, stars] = menu_.FirstWith(station_.opensWith);
    if (level == 0) return;
    StationTag::Show(object, "covers/lock",
                     stars > 1 ? ComesWithSecondStar(level) : LocalizationText::Format("ui_63", level));
}
