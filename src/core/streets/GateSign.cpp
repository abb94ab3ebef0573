#include "core/streets/GateSign.h"

#include <fmt/format.h>

#include "core/streets/Streets.h"
#include "core/wallet/GameConstan.h"

GateNeed GateNeed::Stars(const Restaurant& next) { return {GameConstan::GetStar(), Street::Of(next).stars}; }
GateNeed GateNeed::Levels(const Restaurant& next) { return {GameConstan::GetLevelOpen() - 1, next.firstLevel - 1}; }

std::string GateNeed::Words() const { return fmt::format("{}/{}", have, price); }

// The sign asks for stars first, then for the levels before the gate. Once both are there it shows the stars with a
// tick.
GateSign GateSign::Of(const Restaurant& next, int onTheWay) {
    GateNeed stars = GateNeed::Stars(next);
    stars.have -= onTheWay;
    const GateNeed levels = GateNeed::Levels(next);
    if (!stars.IsMet()) return {"map/parts/sign", "parts/star", stars.Words()};
    if (!levels.IsMet()) return {"map/parts/sign-levels", "interface/icons/level", levels.Words()};
    return {"map/parts/sign-met", "map/parts/met", stars.Words(), true};
}
