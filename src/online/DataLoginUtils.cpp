#include "online/DataLoginUtils.h"

#include <fmt/format.h>

#include <random>

namespace {
Stored<std::string> device{"SYNC_DEVICE_ID", PreferenceKey::Device};
}

std::string DataLoginUtils::GetDeviceID() {
    if (!device.IsThere()) {
        std::random_device dice;  // no two devices may have the same number, also with the same --seed
        device = fmt::format("{:08x}{:08x}{:08x}{:08x}", dice(), dice(), dice(), dice());
    }
    return device;
}
