/*
 * Turns taps on unwanted food into a raised sign and then a countdown. Until a sign stands,
 * TakesTap can only raise one; afterwards Confirms counts the taps, while OnFrame removes a sign
 * that no longer applies.
 */
#include "kitchens/common/BinWarning.h"

#include <utility>

#include "engine/stage/Object.h"
#include "engine/time/Time.h"
#include "engine/touch/Touch.h"
#include "kitchens/common/Kitchen.h"
#include "kitchens/common/Place.h"
#include "kitchens/common/StationTag.h"
#include "kitchens/common/Toss.h"

namespace {
constexpr double kStands = 10;  // seconds that the sign stands after the last tap on the food
}  // namespace

bool BinWarning::TakesTap(Place& place, bool isSecondTap) {
    if (place.warning) return place.warning->Confirms();
    if (isSecondTap) Raise(place);
    return false;
}

void BinWarning::Raise(Place& place) {
    const char* drawing = place.IsBurnt() ? "Prefab/gamePlay/BurntWarning" : "Prefab/gamePlay/BinWarning";
    Object* sign = StationTag::Raise(place.kitchen.object, place.object["Tap"], drawing);
    if (!sign) return;
    sign->name = "BinWarning";  // a tag of another name isn't replaced by the next one
    place.warning = sign->Add<BinWarning>(place);
}

BinWarning::BinWarning(const Place& over) : over_(over), food_(over.Holds()), tapsToGo_(over.IsBurnt() ? 1 : 2) {
    calm_.Await(Calm::kEvening);
}

bool BinWarning::Confirms() {
    isTapHere_ = true;
    lastTap_ = Time::real;
    calm_.TapGoesOn();
    // Taps before calm has come count for nothing. After that a dish goes from 2 to 1 to 0 and
    // answers true on the second tap, burnt food on the first.
    if (!calm_.HasCome()) return false;
    Squash(object);
    return --tapsToGo_ == 0;
}

void BinWarning::OnFrame() {
    if (over_.IsBurnt()) return;
    // The flag is cleared only when a touch goes down, so a tap elsewhere finds it false and
    // removes the sign.
    const bool cooksOn = Touches::WentDown() && !std::exchange(isTapHere_, false);
    if (cooksOn || over_.Holds() != food_ || Time::real - lastTap_ > kStands) object.Destroy();
}
