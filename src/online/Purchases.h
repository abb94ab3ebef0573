// Whoever sells for real money. This build has nobody; a test or a later build puts a store here.
#pragma once

#include <memory>
#include <string_view>

#include "core/support/Answer.h"

class Purchases {
public:
    static inline std::shared_ptr<Purchases> service;

    virtual ~Purchases() = default;
    virtual void Buy(std::string_view product, Answer<bool> isBought) = 0;
};
