// A sheet of pictures as the game loads it: "TVSH", width, height, packed size, then RGBA pixels packed with zstd.
#pragma once

#include <cstdint>
#include <filesystem>
#include <vector>

struct Sheet {
    int width = 0;
    int height = 0;
    std::vector<std::uint32_t> pixels;  // red in the lowest byte, alpha not multiplied in
};

void WriteSheet(const std::filesystem::path& file, const Sheet& sheet);
Sheet ReadSheet(const std::filesystem::path& file);  // throws a Fault when it is damaged
