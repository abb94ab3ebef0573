// A store that says yes to everything and takes no money, to try and to test what is sold for it. It keeps its books
// with the player's progress, so that they outlast a restart as those of a real one do.
#pragma once

#include "online/Purchases.h"

class PretendStore final : public Purchases {
public:
    bool refuses = false;  // refuses every purchase, as when the buyer thinks better of it

    void Buy(std::string_view product, Answer<bool> isBought) override;
    std::string PriceOf(std::string_view product) const override;
    std::vector<Receipt> Unsettled() const override;
    void Settle(const Receipt& receipt) override;
    bool Owns(std::string_view product) const override;
};
