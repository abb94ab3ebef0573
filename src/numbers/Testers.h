// Our own devices log more, and have switches on the map. For one version at a time, all waits can be made short.
#pragma once

struct Testers {
    static bool IsListed();  // this device is ours
    static bool IsTestVersion();
    static void CheckTestMode();
};
