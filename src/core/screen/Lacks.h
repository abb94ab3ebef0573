// What the player lacks, or wants to buy. Any room announces it, and scenes/TooFew.cpp or scenes/Store.cpp opens the
// window that helps.
//
//     if (GameConstan::GetCoin() < price) return PlayerLacks(Lacks::Coins);
//     OnShowShop(IAP_TAB::TAB_BOOST);
#pragma once

#include "core/rules/Reasons.h"
#include "engine/stage/Announcement.h"

enum class Lacks { Coins, Gems, Tickets, Hearts, Video, Network };

inline Announcement<Lacks> PlayerLacks;
inline Announcement<IAP_TAB> OnShowShop;  // opens the store, on that tab
