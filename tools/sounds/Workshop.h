// The sound workshop: turns recipes and scores into what the game plays, and makes only what changed.
#pragma once

#include <filesystem>

struct Outcome {
    int made = 0;
    int kept = 0;
    int broken = 0;
};

// Makes `sounds/<name>.wav`, `music/<name>.ogg` and `sounds.json`, which tells how many seconds each lasts, and for
// which ones the music gets softer.
Outcome MakeSounds(const std::filesystem::path& assets, const std::filesystem::path& output);
