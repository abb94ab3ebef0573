// The game's diary: what happens in it, one line each, for those who balance it. It stays in the player's folder, never
// grows beyond its limit, and says nothing of who plays or on what.
#pragma once

#include <filesystem>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/store/Database.h"

struct EventLog {
    using Detail = std::pair<std::string, Value>;
    using Details = std::vector<Detail>;

    static constexpr std::size_t kMost = 256UL * 1024;  // bytes; a longer diary loses its older half

    // From here on events are written into that file; earlier ones are lost.
    static void Open(std::filesystem::path file);
    static void Close();

    static void Add(std::string_view event, const Details& details = {});
};
