// What is covered answers a curious finger all the same: its cover rattles, and a tag tells when it opens, or that
// nobody needs it tonight. A cloth over several stations speaks of what comes out first.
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
