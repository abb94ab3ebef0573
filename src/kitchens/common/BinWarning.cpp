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
constexpr double kStands = 6;  // seconds
}

bool BinWarning::IsDefied(Place& place, bool isSecondTap) {
    Object& kitchen = place.kitchen.object;
    const Object* sign = kitchen.Child("StationTag");
    auto* warning = sign ? sign->Get<BinWarning>() : nullptr;
    if (warning && &warning->over_ == &place) return warning->Hear();
    Object* raised =
        isSecondTap ? StationTag::Raise(kitchen, place.object["Tap"], "Prefab/gamePlay/BinWarning") : nullptr;
    if (raised) raised->Add<BinWarning>(place);
    return false;
}

BinWarning::BinWarning(const Place& over) : over_(over), food_(over.Holds()) { calm_.Await(Calm::kEvening); }

bool BinWarning::Hear() {
    isTapHere_ = true;
    lastTap_ = Time::real;
    calm_.TapGoesOn();
    if (!calm_.HasCome()) return false;
    Squash(object);
    return ++taps_ == 2;
}

void BinWarning::OnFrame() {
    const bool cooksOn = Touches::WentDown() && !std::exchange(isTapHere_, false);
    if (cooksOn || over_.Holds() != food_ || Time::real - lastTap_ > kStands) object.Destroy();
}
