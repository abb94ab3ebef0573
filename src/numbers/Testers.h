// Our own devices log more, and have switches on the map. For one version at a time, all waits can be made short.
#pragma once

struct Testers {
    static bool IsListed();     // in the settings list
    static void CheckTester();  // in the game database
    static bool IsTestVersion();
    static void CheckTestMode();
};
