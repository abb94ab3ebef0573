// What the shop of upgrades could also do, and be asked.
#pragma once

struct SpareUpgrades {
    static bool OnCaculateCoinUpgrade();    // only pays for the ware in the popup, with gems if need be
    static bool isFullUpgradeResCurrent();  // everything that the chosen level's restaurant sells is at its best
    static void FinishUpgradeCoke();        // ends a lesson about drinks
};
