// An ingredient in its tray. A tap gives a portion to the first pan or plate that takes it.
#pragma once

#include "engine/stage/Component.h"
#include "kitchens/common/KitchenPlan.h"

class Place;

class Tray final : public Component {
public:
    const TrayRow& row;

    Tray(Kitchen& kitchen, const TrayRow& itsRow) : row(itsRow), kitchen_(kitchen) {}

    void OnPress(const Touch&) override;

private:
    bool MayGoTo(const Place& place) const;

    Kitchen& kitchen_;
};
