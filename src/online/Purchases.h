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
    static inline std::string ordered;  // a product, until the service has answered

    struct Receipt {
        std::string id;  // no two purchases have the same
        std::string product;
    };

    // It is being paid for, or was and isn't handed out yet.
    static bool IsOwed(std::string_view product) {
        return service &&
               (product == ordered || std::ranges::count(service->Unsettled(), product, &Receipt::product) > 0);
    }

    virtual ~Purchases() = default;
    virtual void Buy(std::string_view product, Answer<bool> isBought) = 0;
    virtual std::string PriceOf(std::string_view /*product*/) const { return {}; }  // empty: not known yet

    // The service keeps what is paid for, also over a restart, until the game says that it was handed out.
    virtual std::vector<Receipt> Unsettled() const { return {}; }
    virtual void Settle(const Receipt&) {}

    // Bought on any of the player's devices; of a membership: and it still runs.
    virtual bool Owns(std::string_view /*product*/) const { return false; }
};
