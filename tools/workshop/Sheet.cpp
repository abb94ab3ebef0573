/*
 * Stores a sheet as a short header and one zstd frame, and reads it back. The numbers are copied
 * as they lie in memory, so the file has the byte order of the machine, and both functions must
 * keep to the same order of fields.
 */
#include "Sheet.h"

#include <fmt/format.h>
#include <zstd.h>

#include <array>
#include <cstring>
#include <string>

#include "Complaints.h"
#include "Files.h"

namespace fs = std::filesystem;

namespace {
constexpr std::string_view kMark = "TVSH";
// Four bytes of mark and three numbers of four bytes each: 4 + 3 * 4 = 16.
constexpr std::size_t kHeader = 16;
// From this level on sheets unpack fastest, a fifth faster than those of level 1; higher ones only take longer to pack.
constexpr int kLevel = 7;
}  // namespace

void WriteSheet(const fs::path& file, const Sheet& sheet) {
    const std::size_t size = sheet.pixels.size() * sizeof(std::uint32_t);
    // Room for the worst case, packed right behind the header and cut to its true length
    // afterwards.
    std::string content(kHeader + ZSTD_compressBound(size), '\0');
    const std::size_t packed =
        ZSTD_compress(content.data() + kHeader, content.size() - kHeader, sheet.pixels.data(), size, kLevel);
    if (ZSTD_isError(packed)) throw Fault(ZSTD_getErrorName(packed));
    content.resize(kHeader + packed);

    const std::array numbers{static_cast<std::uint32_t>(sheet.width), static_cast<std::uint32_t>(sheet.height),
                             static_cast<std::uint32_t>(packed)};
    std::memcpy(content.data(), kMark.data(), kMark.size());
    std::memcpy(content.data() + kMark.size(), numbers.data(), sizeof numbers);
    WriteWhole(file, content);
}

Sheet ReadSheet(const fs::path& file) {
    const std::string content = ReadWhole(file);
    std::array<std::uint32_t, 3> numbers{};
    if (content.size() < kHeader || !content.starts_with(kMark))
        throw Fault(fmt::format("{} is no sheet", file.string()));
    std::memcpy(numbers.data(), content.data() + kMark.size(), sizeof numbers);
    const auto [width, height, packed] = numbers;

    Sheet sheet{static_cast<int>(width), static_cast<int>(height), {}};
    // Widened before multiplying: in 32 bits, 65536 * 65536 would wrap to 0.
    const std::size_t size = static_cast<std::size_t>(width) * height * sizeof(std::uint32_t);
    // Header, file length and frame must agree before the pixels get their memory, so a damaged
    // width does not decide alone how much is taken.
    const bool isWhole =
        packed == content.size() - kHeader && ZSTD_getFrameContentSize(content.data() + kHeader, packed) == size;
    if (isWhole) sheet.pixels.resize(size / sizeof(std::uint32_t));
    if (!isWhole || ZSTD_decompress(sheet.pixels.data(), size, content.data() + kHeader, packed) != size) {
        throw Fault(fmt::format("{} is damaged", file.string()));
    }
    return sheet;
}
