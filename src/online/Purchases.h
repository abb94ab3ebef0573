// A service that sells for real money. This build has none; a test or a later build puts a store here.
#pragma once

#include <algorithm>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "core/support/Answer.h"

class Purchases {
public:
    static inline std::shared_ptr<Purchases> service;
    static inline std::string ordered;  // the product that was ordered, until the service has answered

    struct Receipt {
        std::string id;  // each purchase has an id of its own
        std::string product;
    };

    // Whether the product is being paid for, or was and isn't handed out yet.
    static bool IsOwed(std::string_view product) {
        return service &&
               (product == ordered || std::ranges::count(service->Unsettled(), product, &Receipt::product) > 0);
    }

    virtual ~Purchases() = default;
    virtual void Buy(std::string_view product, Answer<bool> isBought) = 0;
    virtual std::string PriceOf(std::string_view /*product*/) const { return {}; }  // empty: the price isn't known yet

    // Purchases that the game hasn't handed out yet. The service keeps each, also over a restart, until the game says
    // that it was handed out.
    virtual std::vector<Receipt> Unsettled() const { return {}; }
    virtual void Settle(const Receipt&) {}

    // Whether the player has bought the product, on any device. A membership must still run.
    virtual bool Owns(std::string_view /*product*/) const { return false; }
};
