// Whoever sells for real money. This build has nobody; a test or a later build puts a store here.
#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "core/support/Answer.h"

class Purchases {
public:
    static inline std::shared_ptr<Purchases> service;

    struct Receipt {
        std::string id;  // no two purchases have the same
        std::string product;
    };

    virtual ~Purchases() = default;
    virtual void Buy(std::string_view product, Answer<bool> isBought) = 0;
    virtual std::string PriceOf(std::string_view /*product*/) const { return {}; }  // empty: not known yet

    // The service keeps what is paid for, also over a restart, until the game says that it was handed out.
    virtual std::vector<Receipt> Unsettled() const { return {}; }
    virtual void Settle(const Receipt&) {}

    // Bought on any of the player's devices; of a membership: and it still runs.
    virtual bool Owns(std::string_view /*product*/) const { return false; }
};
