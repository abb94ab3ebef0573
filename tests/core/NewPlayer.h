// The ground for tests of the player's state: somebody who has just installed the game, and a clock that stands still.
#pragma once

#include <gtest/gtest.h>

#include "core/DataSyncUtils.h"
#include "core/GameConstan.h"
#include "core/GameData.h"
#include "core/GameSetting.h"
#include "core/KitchenStores.h"
#include "core/PreferenceKeys.h"
#include "core/WalletNews.h"
#include "engine/store/Preferences.h"
#include "engine/store/WallClock.h"

class NewPlayer : public testing::Test {
protected:
    NewPlayer() {
        Preferences::Open(":memory:");
        PreferenceKeys::WatchOver();
        DataSyncUtils::ClearAllKeySync();
        GameSetting = {};
        GameConstan = {};
        GameData = {};
        WalletNews = {};
        CakeShopData = {};
        MexicanData = {};
        DonutData = {};
        CreamData = {};
        WallClock::Set({2024, 5, 17, 12});  // a Friday
    }
    ~NewPlayer() override {
        Preferences::Accepts = nullptr;
        Preferences::Close();
        WallClock::UseDevice();
    }
};
