#include "online/DataLoginUtils.h"

#include <fmt/format.h>

#include <random>

#include "engine/store/Preferences.h"

std::string DataLoginUtils::GetDeviceID() {
    if (!Preferences::HasKey("SYNC_DEVICE_ID")) {
        std::random_device dice;  // no two devices may have the same, also with the same --seed
        Preferences::SetString("SYNC_DEVICE_ID",
                               fmt::format("{:08x}{:08x}{:08x}{:08x}", dice(), dice(), dice(), dice()));
    }
    return Preferences::GetString("SYNC_DEVICE_ID");
}

std::string DataLoginUtils::SyncLastTime() { return Preferences::GetString("SYNC_LAST_TIME"); }
