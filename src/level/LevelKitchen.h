// The kitchen as the level sees it: it makes up orders, prices them, and lets boosters begin.
#pragma once

#include <array>

#include "core/rules/Boosters.h"
#include "engine/stage/Object.h"

class LevelKitchen : public Component {
public:
    Ref<Object> RecycleBin;

    virtual int RandomKind() = 0;
    // Fills the bubble at the given anchor, and tells the codes of the dishes in it.
    virtual Object& CreateOrder(int kind, Object& anchor, std::array<int, 3>& idFood) = 0;
    // For a guest who gets all of these dishes at once: what they cost, and that they count for trophies and daily
    // goals.
    virtual int PriceOder(const std::array<int, 3>& idFood) const = 0;
    virtual void CountServed(const std::array<int, 3>& idFood) const = 0;

    virtual void BeginBooster(Booster booster, bool isUsedFromPause) = 0;
};
