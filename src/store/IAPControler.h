// The way to everything that costs real money, and what is known of the player as a buyer.
#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "core/rules/Reasons.h"
#include "core/state/Remembered.h"
#include "core/storage/Stored.h"
#include "core/support/Answer.h"
#include "engine/stage/Announcement.h"
#include "store/StoreProduct.h"

struct IAPControler {
    // The place from which the store is being opened.
    static inline Remembered<IAP_State> IAP_eventState{IAP_State::None};
    static inline Announcement<> restored;

    static bool IsReady();
    static bool CanHave(int gems);                            // the player has so many gems, or can buy them
    static std::string PriceOf(const StoreProduct& product);  // empty: the product can't be bought yet

    // Does everything for a purchase: the wait, the goods, and their show or a word of regret. whenShown is called
    // after the show.
    static void Order(const StoreProduct& product, std::function<void()> whenShown = {});

    // Only lets the player pay. The answer comes even if the popup that asked has closed: what is paid for must be
    // handed out.
    static void Buy(std::string_view product, Answer<bool> isBought);

    // Hands out and shows everything that is paid for, each receipt once; also purchases that the service has kept
    // while the game didn't run. False: there is nothing.
    static bool CollectGoods(std::function<void()> whenShown = {});
    static void OnBuySuccess(const StoreProduct& product);
    static void addCoinGem(const StoreProduct& product);  // the bars count the goods when their show is over

    static void Restore();  // brings back purchases from another device

    static inline Stored<bool> hasBought{"buyAnyThing", PreferenceKey::Travels};
    // The starter pack was bought on another device, and restored here.
    static inline Stored<bool> hasRestored{"RestoreSP", PreferenceKey::Travels};

    // What kind of buyer the player is. GetTypeCustomer finds out, stores it and tells the statistics.
    static inline Stored<std::string> typeCustomer{"TypeCustomer", PreferenceKey::Travels};
    static void GetTypeCustomer();
};
