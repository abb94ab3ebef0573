// Reads a score in ABC notation into the notes to play.
#pragma once

#include <functional>

#include "Recipe.h"

// What is odd in a score but can be played all the same.
using Remark = std::function<void(int line, const std::string& reason)>;

// A loop begins so many beats before its first bar. So does each other place where the tune may begin.
constexpr std::string_view kUpbeat = "%%upbeat ";

// A score holds two: a line that begins with "%night " counts only by night. Other ABC programs take it for a remark.
enum class Arrangement : bool { Day, Night };
constexpr std::string_view kByNight = "%night ";

// In these parts the band of a restaurant strikes up. They are heard when an evening begins, and never again.
constexpr std::string_view kOpenings = "VWXY";

struct Score {
    std::vector<char> midi;
    double ticksPerBeat = 480;
    double upbeat = 0;  // beats
};

Score ReadScore(const std::filesystem::path& file, Arrangement arrangement, const Remark& remark,
                std::string_view withoutParts = {});
