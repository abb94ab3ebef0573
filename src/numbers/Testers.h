// Our own devices log more, and have switches on the map. For one version at a time, all waits can be made short.
#pragma once

#include "core/state/RunningGame.h"

struct Testers {
    static bool IsListed();  // this device is ours
    static bool IsTestVersion();
    static void CheckTestMode();
    static void Set(bool ThisDevice::*what, bool isOn);
};
