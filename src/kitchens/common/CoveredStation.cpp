/*
 * Puts an invisible touch area, the finger, over each cover that hides a station, and answers a
 * tap on it with a rattle and a tag. Lay is called once for each closed station. Stations under
 * the same cover share one finger, which gathers them in below_, and a tap speaks of the one that
 * OpensBefore puts first.
 */
#include "kitchens/common/CoveredStation.h"

#include <algorithm>
#include <tuple>

#include "core/rules/Openings.h"
#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "engine/stage/Graphic.h"
#include "engine/stage/Object.h"
#include "kitchens/common/Place.h"
#include "kitchens/common/StationTag.h"
#include "kitchens/common/Toss.h"
#include "ui/effects/Motions.h"
#include "ui/localisation/LocalizationText.h"

void CoveredStation::Lay(Object& covers, const Menu& menu, const Station& station) {
    const Object* cover = CoverOver(*station.object, covers);
    if (!cover) return;
    // The name is made from the cover, so a second station under the same cloth finds the finger
    // of the first.
    const std::string name = cover->name + "Finger";
    Object* finger = covers.Child(name);
    if (!finger) {
        finger = &covers.AddChild(name);
        const Object& box = (*station.object)["Tap"];
        // A cover named after its station belongs to that one alone, and then the finger takes the
        // station's own tap box.
        const bool isCloth = cover->name != station.object->name;
        // The finger is a child of covers, so their position is taken off: a station at x 300 with
        // its box at 10 and covers at 50 gives 260.
        finger->position = isCloth ? cover->position : station.object->position + box.position - covers.position;
        finger->rect = isCloth ? cover->rect : box.rect;
        finger->Add<Area>();
        finger->Add<CoveredStation>(menu);
    }
    finger->Get<CoveredStation>()->below_.push_back(station);
}

void CoveredStation::OnPress(const Touch&) {
    if (!GameSetting.hasGuests) return;
    // Any station of below_ leads to the same cover, and Lay has put in at least one.
    if (Object* cover = CoverOver(*below_.front().object, *object.Parent())) {
        Refuse(*cover);
        Squash(*cover);
    }
    TellWhen(*std::ranges::min_element(
        below_, [this](const Station& one, const Station& other) { return OpensBefore(one, other); }));
}

// The station that opens first comes first, and those that no evening opens come last.
bool CoveredStation::OpensBefore(const Station& one, const Station& other) const {
    const auto waits = [this](const Station& station) {
        const Menu::Evening first = menu_.FirstWith(station.opensWith);
        // In a tuple false comes before true, so a station that merely rests tonight goes first,
        // then those that some evening opens. Stars weigh more than the level: level 9 with one
        // star comes before level 3 with two.
        return std::tuple(station.state != Station::NotTonight, first.level == 0, first.stars, first.level);
    };
    return waits(one) < waits(other);
}

void CoveredStation::TellWhen(const Station& station) const {
    if (station.state == Station::NotBought) {
        constexpr Opening kShop = Feature::Upgrades;
        // Before the shop itself is open, the tag names the level that opens it.
        return StationTag::Show(object, "interface/icons/upgrade",
                                GameConstan::Has(kShop) ? LocalizationText::GetText("upgrade")
                                                        : LocalizationText::Format("level", kShop.level));
    }
    if (station.state == Station::NotTonight)
        return StationTag::Show(object, "covers/rest", LocalizationText::GetText("not-ordered-tonight"));
    const Menu::Evening first = menu_.FirstWith(station.opensWith);
    // No evening opens this station, so there is nothing to tell.
    if (first.level == 0) return;
    const int streetIsWon = RestaurantOfLevel(first.level).lastLevel;  // before that, second stars bring nothing
    StationTag::Show(object, "covers/lock",
                     first.stars > 1 ? LocalizationText::Format("with-second-star", streetIsWon, first.level)
                                     : LocalizationText::Format("level", first.level));
}
