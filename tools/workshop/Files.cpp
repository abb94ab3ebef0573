/*
 * Reads a file into a string in one go, and writes one by way of a draft beside it that then takes
 * its name.
 */
#include "Files.h"

#include <fmt/format.h>

#include <fstream>

#include "Complaints.h"

namespace fs = std::filesystem;

std::string ReadWhole(const fs::path& file) {
    std::error_code none;
    const auto size = fs::file_size(file, none);
    std::ifstream in(file, std::ios::binary);
    if (none || !in) return {};
    std::string content(size, '\0');
    in.read(content.data(), static_cast<std::streamsize>(size));
    // Keeps only what was really read, in case the file became shorter after its size was taken.
    content.resize(static_cast<std::size_t>(in.gcount()));
    return content;
}

void WriteWhole(const fs::path& file, std::string_view content) {
    fs::create_directories(file.parent_path());
    const fs::path draft = file.string() + ".new";
    std::ofstream out(draft, std::ios::binary);
    out.write(content.data(), std::ssize(content));
    out.close();
    // Checked after close, which writes out what was still buffered; a failed draft never replaces
    // the file.
    if (!out) throw Fault(fmt::format("{} can't be written", file.string()));
    fs::rename(draft, file);
}
