// A tap on a covered station rattles the cover, and a tag tells when the station opens, or that nobody needs it
// tonight. If a cloth covers several stations, the tag speaks of the one that opens first.
#pragma once

#include <vector>

#include "engine/stage/Component.h"
#include "kitchens/common/KitchenCovers.h"

class CoveredStation final : public Component {
public:
    static void Lay(Object& covers, const Menu& menu, const Station& station);

    explicit CoveredStation(const Menu& menu) : menu_(menu) {}

    void OnPress(const Touch&) override;

private:
    bool OpensBefore(const Station& one, const Station& other) const;
    void TellWhen(const Station& station) const;

    const Menu& menu_;
    std::vector<Station> below_;
};
