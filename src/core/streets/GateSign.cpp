#include "core/streets/GateSign.h"

#include <fmt/format.h>

#include "core/streets/Streets.h"
#include "core/wallet/GameConstan.h"

// The sign asks for stars first, then for the levels before the gate. Once both are there it shows the price with a
// tick.
GateSign GateSign::Of(const Restaurant& next, int onTheWay) {
    const int stars = Street::StarsFor(next) - onTheWay;
    const int price = Street::Of(next).stars, won = GameConstan::GetLevelOpen() - 1, before = next.firstLevel - 1;
    if (stars < price) return {"map/parts/sign", "parts/star", fmt::format("{}/{}", stars, price)};
    if (won < before) return {"map/parts/sign-levels", "interface/icons/level", fmt::format("{}/{}", won, before)};
    return {"map/parts/sign-met", "map/parts/met", fmt::format("{}/{}", price, price), true};
}
