// The store popup.
#pragma once

#include "core/rules/Reasons.h"
#include "core/storage/DataSyncUtils.h"
#include "core/storage/PreferenceKeys.h"
#include "core/wallet/TimerHeart.h"

struct ShopManager {
    // What was bought while the store was open: when it closes, the map shows the hearts that came with it.
    static inline IAP_BUY_TYPE& iapBuyType = TimerHeart::iapBuyType;

    // Levels won since the store's daily present became due.
    static int totalWinLevel() { return PreferenceKeys::Number("total_win_level_daily_rewad"); }
    static void totalWinLevel(int value) { DataSyncUtils::SetInt("total_win_level_daily_rewad", value); }
};
