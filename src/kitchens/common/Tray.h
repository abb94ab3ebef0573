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
    void Give();
    bool WaitsForPan();  // quick hands have just tapped a pan whose food is done in a moment, and add this food next
    bool MayGoTo(const Place& place) const;

    Kitchen& kitchen_;
};
