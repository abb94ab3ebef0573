/*
 * Packs pieces into sheets and finds them again. WriteFolder turns a folder's pieces into sheet
 * files and returns their places, WriteList saves the places of all folders in one JSON list, and
 * ReadList and ReadFolder go the same way back. Within an ArtFolder a sheet number counts from
 * that folder's first sheet; in the list it counts through all folders. Pieces carry one extra
 * pixel on each side, hence the many sizes that grow by 2.
 */
#include "Art.h"

#include <fmt/format.h>

#include <algorithm>

#include "Files.h"
#include "Numbers.h"

namespace fs = std::filesystem;
using Json = nlohmann::ordered_json;

namespace {
// Square units. A large picture gets a sheet of its own, so that it takes no memory while nobody sees it.
constexpr double kLarge = 50'000;
constexpr double kBackground = 400'000;

// The longest side of a sheet. At one pixel per unit, the weakest devices must be able to load it.
int LargestSheet(double sharpness) { return sharpness > 1 ? 4096 : 2048; }

// The limit is in square units and pieces measure in pixels, so it grows with the square of the
// sharpness: at 2, a background has more than 1,600,000 pixels. The second test catches long
// pieces: at 2, a side of 4095 and two rim pixels no longer fit 4096.
bool IsBackground(const Piece& piece, double sharpness) {
    return piece.width * piece.height > kBackground * sharpness * sharpness ||
           std::max(piece.width, piece.height) + 2 > LargestSheet(sharpness);
}

// At sharpness 2 the limit is 200,000 pixels: 500 by 400 is still packed, 500 by 401 lies alone. A
// strip of 4095 by 10 is small in area but too long to pack, which is why backgrounds are asked
// about too.
bool LiesAlone(const Piece& piece, double sharpness) {
    return piece.width * piece.height > kLarge * sharpness * sharpness || IsBackground(piece, sharpness);
}

// x and y are where the first pixel inside the piece's border goes. With rim 1 the border comes
// along, so row 0 lands at y - 1; with rim 0 only rows 1 to height are copied. The sheet must have
// room for the rim.
void Copy(const Piece& piece, Sheet& sheet, int x, int y, int rim) {
    const int stride = piece.width + 2;
    for (int row = 1 - rim; row <= piece.height + rim; ++row) {
        const std::uint32_t* from = piece.pixels.data() + static_cast<std::ptrdiff_t>(row) * stride + 1 - rim;
        std::copy_n(from, piece.width + 2 * rim,
                    sheet.pixels.data() + static_cast<std::ptrdiff_t>(y + row - 1) * sheet.width + x - rim);
    }
}

Sheet Empty(PackSize size) {
    return {size.width, size.height, std::vector<std::uint32_t>(static_cast<std::size_t>(size.width) * size.height)};
}
}  // namespace

std::string FolderOf(const std::string& picture) {
    const std::size_t end = picture.find_last_of('/');
    return end == std::string::npos ? "pictures" : picture.substr(0, end);
}

Art::Art(const fs::path& to, double sharpness) : where_(to / fmt::format("art-{}", sharpness)), sharpness_(sharpness) {}

// ReadList cuts the number off at the last '-', so a folder's own name may contain one: "a-b" and
// 0 give "a-b-0.sheet".
fs::path Art::SheetFile(const std::string& folder, int number) const {
    return where_ / fmt::format("{}-{}.sheet", folder, number);
}

ArtFolder Art::WriteFolder(const std::string& name, const std::map<std::string, Piece>& pieces) const {
    // Pieces that look alike are packed once.
    std::vector<const Piece*> different;
    // Maps a print to the first piece that had it. If A and C look alike, different holds A and B,
    // and numbers sends A and C to 0 and B to 1.
    std::map<std::uint64_t, std::size_t> known;
    std::map<std::string, std::size_t> numbers;
    for (const auto& [picture, piece] : pieces) {
        const auto [place, isNew] = known.emplace(piece.Print(), different.size());
        if (isNew) different.push_back(&piece);
        numbers[picture] = place->second;
    }

    std::vector<PackSize> small;
    std::vector<std::size_t> smallOnes;
    // Indexed like different, while small and packed.spots count the packed pieces alone;
    // smallOnes leads from their index to this one.
    std::vector<Packed::Spot> spots(different.size());
    for (std::size_t i = 0; i < different.size(); ++i) {
        if (LiesAlone(*different[i], sharpness_)) continue;
        small.push_back({different[i]->width + 2, different[i]->height + 2});
        smallOnes.push_back(i);
    }
    const Packed packed = Pack(small, LargestSheet(sharpness_));
    std::vector<Sheet> sheets;
    for (const PackSize& size : packed.sheets) sheets.push_back(Empty(size));
    for (std::size_t i = 0; i < smallOnes.size(); ++i) {
        const Packed::Spot& spot = packed.spots[i];
        // The packed spot includes the rim; the place that is kept is the picture's own, one pixel
        // further in.
        spots[smallOnes[i]] = {spot.sheet, spot.x + 1, spot.y + 1};
        Copy(*different[smallOnes[i]], sheets[spot.sheet], spot.x + 1, spot.y + 1, 1);
    }
    for (std::size_t i = 0; i < different.size(); ++i) {
        if (!LiesAlone(*different[i], sharpness_)) continue;
        const int rim = IsBackground(*different[i], sharpness_) ? 0 : 1;  // the edge of the sheet is a background's own
        // sheets.size() is the number of the sheet pushed next, so this has to come before the
        // push. Pieces that lie alone follow the packed sheets, whose numbers are already in use.
        spots[i] = {static_cast<int>(sheets.size()), rim, rim};
        sheets.push_back(Empty({different[i]->width + 2 * rim, different[i]->height + 2 * rim}));
        Copy(*different[i], sheets.back(), rim, rim, rim);
    }

    ArtFolder folder;
    for (const Sheet& sheet : sheets) {
        WriteSheet(SheetFile(name, static_cast<int>(folder.sheets.size())), sheet);
        folder.sheets.push_back({sheet.width, sheet.height});
    }
    for (const auto& [picture, piece] : pieces) {
        // Pieces that look alike share the spot, but each picture keeps its own offsets, full size
        // and stretch.
        const Packed::Spot& spot = spots[numbers[picture]];
        folder.pictures[picture] = {spot.sheet, spot.x,    spot.y,          piece.width,      piece.height,
                                    piece.left, piece.top, piece.fullWidth, piece.fullHeight, piece.stretch};
    }
    return folder;
}

std::map<std::string, Piece> Art::ReadFolder(const std::string& name, const ArtFolder& folder) const {
    std::vector<Sheet> sheets;
    sheets.reserve(folder.sheets.size());
    for (int i = 0; i < std::ssize(folder.sheets); ++i) sheets.push_back(ReadSheet(SheetFile(name, i)));
    std::map<std::string, Piece> pieces;
    for (const auto& [picture, place] : folder.pictures) {
        const Sheet& sheet = sheets[place.sheet];
        Piece& piece = pieces[picture];
        piece = {{},        place.width,     place.height,     place.left,
                 place.top, place.fullWidth, place.fullHeight, place.stretch};
        const int stride = place.width + 2;
        piece.pixels.resize(static_cast<std::size_t>(stride) * (place.height + 2));
        for (int row = 0; row < place.height + 2; ++row) {
            for (int column = 0; column < stride; ++column) {
                // A background was written without a rim, so its column 0 would lie at x = -1;
                // clamping repeats the edge pixel as its border. Other pieces find the rim that
                // Copy wrote.
                const int x = std::clamp(place.x + column - 1, 0, sheet.width - 1);
                const int y = std::clamp(place.y + row - 1, 0, sheet.height - 1);
                piece.pixels[static_cast<std::size_t>(row) * stride + column] =
                    sheet.pixels[static_cast<std::size_t>(y) * sheet.width + x];
            }
        }
    }
    return pieces;
}

void Art::WriteList(const ArtList& folders) const {
    Json sheets = Json::array();
    Json pictures = Json::object();
    for (const auto& [name, folder] : folders) {
        // With two sheets already in the list, this folder's sheet 0 becomes 2.
        const int first = static_cast<int>(sheets.size());
        for (int i = 0; i < std::ssize(folder.sheets); ++i) {
            sheets.push_back({{"file", fmt::format("{}-{}.sheet", name, i)},
                              {"width", folder.sheets[i].width},
                              {"height", folder.sheets[i].height}});
        }
        for (const auto& [picture, place] : folder.pictures) {
            Json& entry = pictures[picture] = {{"sheet", first + place.sheet},
                                               {"x", place.x},
                                               {"y", place.y},
                                               {"w", place.width},
                                               {"h", place.height},
                                               {"left", Neat(place.left)},
                                               {"top", Neat(place.top)},
                                               {"width", Neat(place.fullWidth)},
                                               {"height", Neat(place.fullHeight)}};
            if (place.stretch.empty()) continue;
            for (const double at : place.stretch) entry["stretch"].push_back(Neat(at));
        }
    }
    const Json list{{"sharpness", Neat(sharpness_)}, {"sheets", std::move(sheets)}, {"pictures", std::move(pictures)}};
    WriteWhole(where_ / "pictures.json", list.dump());
}

ArtList Art::ReadList() const {
    // With exceptions off, broken JSON comes back as a discarded value, which is no object.
    const Json list = Json::parse(ReadWhole(where_ / "pictures.json"), nullptr, false);
    if (!list.is_object()) return {};

    ArtList folders;
    std::vector<std::pair<std::string, int>> sheets;  // the folder that a sheet belongs to, and its number there
    for (const Json& sheet : list["sheets"]) {
        const std::string file = sheet["file"];
        if (!fs::exists(where_ / file)) return {};
        const std::string name = file.substr(0, file.find_last_of('-'));
        ArtFolder& folder = folders[name];
        // Counted before the push below. WriteList keeps a folder's sheets in the order of their
        // numbers, so counting gives each its number back.
        sheets.emplace_back(name, static_cast<int>(folder.sheets.size()));
        folder.sheets.push_back({sheet["width"], sheet["height"]});
    }
    for (const auto& [picture, entry] : list["pictures"].items()) {
        const auto& [name, number] = sheets.at(entry["sheet"]);
        ArtFolder::Place& place = folders[name].pictures[picture];
        place = {number,        entry["x"],   entry["y"],     entry["w"],      entry["h"],
                 entry["left"], entry["top"], entry["width"], entry["height"], {}};
        if (entry.contains("stretch")) place.stretch = entry["stretch"].get<std::vector<double>>();
    }
    return folders;
}
