/*
 * Reads a truck's figures from the game database by its level; the deadline asks for them when it
 * needs an end, through WholeWait.
 */
#include "boosters/SupportCupcake.h"

#include <algorithm>

#include "core/storage/GameDatabase.h"
#include "core/storage/PlayerProgress.h"

const Deadline SupportCupcake::TIME_COUNT_CUPCAKE{"TimeCountCupcake", PreferenceKey::Travels,
                                                  [] { return WallClock::Now() + WholeWait(); }};

int SupportCupcake::levelCupcake() { return std::clamp(PlayerProgress::truck.Get(), 1, LV_UPGRADE_MAX); }

// A level without a row yields zeros, so its wait would be zero hours.
SupportCupcake SupportCupcake::Of(int level) {
    const auto row = FindRow("Cupcake", "Level", level);
    if (!row) return {};
    return {
        .numberCupcakeReward = row->Int("Batch"), .hours = row->Int("Hours"), .gemUpgrade = row->Int("UpgradeGems")};
}
