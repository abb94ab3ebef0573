// The ground for tests of the player's state: somebody who has just installed the game, and a clock that stands still.
#pragma once

#include <gtest/gtest.h>

#include "core/state/Remembered.h"
#include "core/state/SetData.h"
#include "core/storage/PreferenceKeys.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/GameData.h"
#include "core/wallet/LevelStars.h"
#include "core/wallet/Purse.h"
#include "core/wallet/TimerHeart.h"
#include "decoration/DecorateData.h"
#include "engine/sound/Sounds.h"
#include "engine/stage/Canvas.h"
#include "engine/store/Preferences.h"
#include "engine/store/WallClock.h"
#include "level/LevelState.h"
#include "online/DataSyncUtils.h"
#include "scenes/tryouts/MadeUp.h"

class NewPlayer : public testing::Test {
protected:
    NewPlayer() {
        Preferences::Open(":memory:");
        PreferenceKeys::WatchOver();
        DataSyncUtils::ClearAllKeySync();
        Pen<GameSettingRecord> = {};
        PlayersMemory::Forget();
        Announcements::ForgetAll();
        WallClock::Set({2024, 5, 17, 12});  // a Friday
        Canvas::width = Canvas::kDrawnWidth;
    }
    ~NewPlayer() override {
        Preferences::Accepts = nullptr;
        Preferences::Close();
        WallClock::UseDevice();
        Sounds::SetMusicVolume(1);
    }

    // The cook has explained these before.
    static void Learns(std::initializer_list<Opening> lessons) {
        for (const Opening& one : lessons) GameConstan::Learn(one);
    }
    // The restaurant has so many of its decorations; the first look of the first spot comes last.
    static void BuyLooks(const Restaurant& restaurant, int number) {
        const DecorateData& its = DecorateData::Of(restaurant);
        const std::vector<Decorate_Type> spots = its.Spots();
        for (int look = DecorateData::kLooks; look > 0; --look)
            for (auto spot = spots.rbegin(); spot != spots.rend() && number > 0; ++spot, --number)
                its.SetValues(*spot, look);
    }
};
