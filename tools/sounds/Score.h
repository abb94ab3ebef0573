// Reads a score in ABC notation into the notes to play.
#pragma once

#include <functional>

#include "Recipe.h"

// What is odd in a score but can be played all the same.
using Remark = std::function<void(int line, const std::string& reason)>;

struct Score {
    std::vector<char> midi;
    double ticksPerBeat = 480;
};

Score ReadScore(const std::filesystem::path& file, const Remark& remark);
