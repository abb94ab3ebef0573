// What is covered answers a curious finger all the same: its cover rattles, and a tag tells when it opens, or that
// nobody needs it tonight.
#pragma once

#include "engine/stage/Component.h"
#include "kitchens/common/KitchenCovers.h"

class CoveredStation final : public Component {
public:
    static void Lay(Object& covers, const Menu& menu, const Station& station);

    CoveredStation(const Menu& menu, const Station& station) : menu_(menu), station_(station) {}

    void OnPress(const Touch&) override;

private:
    void TellWhen() const;

    const Menu& menu_;
    Station station_;
};
