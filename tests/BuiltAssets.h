// The game's real numbers, texts, sounds and screens, which lie beside the test program.
#pragma once

#include <filesystem>

inline const std::filesystem::path kBuiltAssets =
    std::filesystem::read_symlink("/proc/self/exe").parent_path() / "assets";
