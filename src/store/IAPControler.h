// The way to everything that costs real money, and what is known of the player as a buyer.
#pragma once

#include <string_view>

#include "core/rules/Reasons.h"
#include "core/support/Answer.h"
#include "core/support/NotBuilt.h"

struct IAPControler {
    // From where the store is being opened.
    static inline IAP_State IAP_eventState = IAP_State::None;

    static bool IsReady();
    // The answer comes even if the popup that asked has closed: what is paid for must be handed out.
    static void Buy(std::string_view product, Answer<bool> isBought);

    static void Restore() { NotBuilt("IAPControler::Restore"); }  // what was bought on another device

    static void GetTypeCustomer();  // stores what kind of buyer the player is
};
