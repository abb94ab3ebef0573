/*
 * Looks up pictures by name and loads the sheets they lie on when they are first drawn. Open finds
 * the sets of art and reads the index of one; Fit changes to another when the sharpness calls for
 * it. Texture goes through Load, which reads a sheet once and notes when it was wanted; MakeRoom
 * uses that time to drop sheets. All state is shared by the whole program. Picture objects outlive
 * a change of set, so pointers from Find hold until Close, while sheet numbers and textures don't.
 */
#include "engine/picture/Pictures.h"

#include <zstd.h>

#include <algorithm>
#include <cmath>
#include <cstring>
#include <map>
#include <memory>
#include <nlohmann/json.hpp>
#include <set>

#include "engine/picture/Bitmap.h"
#include "engine/store/Files.h"
#include "engine/store/LargePages.h"
#include "engine/store/Log.h"
#include "engine/store/Trouble.h"
#include "engine/time/Time.h"

namespace {
constexpr float kRoom = 70e6;  // bytes, for sheets of a sharpness of up to 2
constexpr double kStays = 2;   // seconds that an unseen sheet stays: a blinking picture isn't read again and again

struct Sheet {
    std::string file;
    int width = 0;
    int height = 0;
    std::unique_ptr<Bitmap> texture;  // null until the picture is drawn for the first time
    double wantedAt = 0;
    bool isBroken = false;

    // Only loaded sheets count, with 4 bytes a pixel: 2048 by 2048 takes about 16.8 million.
    // Starting with a size_t keeps the product from overflowing an int.
    std::size_t Bytes() const { return texture ? std::size_t{4} * width * height : 0; }
};

std::filesystem::path assetFolder;
std::map<float, std::string> sets;  // the folder of each set, by its sharpness
float sharpness = 0;
double tidiedAt = 0;
SDL_Renderer* renderer = nullptr;
std::vector<Sheet> sheets;
std::map<std::string, std::unique_ptr<Picture>, std::less<>> pictures;

void Complain(const std::filesystem::path& file, std::string_view why) {
    Log::Error("{}: {}", file.string(), why);
    Trouble::Report(Trouble::GameFile, file);
}

// sharpness must be a key of sets, exactly as stored; any other value would add an empty entry.
// Open and Fit take it from the map itself.
std::filesystem::path SetFolder() { return assetFolder / sets[sharpness]; }

void ReadPicture(Picture& picture, const nlohmann::json& entry) {
    const auto number = [&](const char* key) { return entry.value(key, 0.0f); };
    picture.sheet = entry.at("sheet").get<int>();
    const Sheet& sheet = sheets.at(static_cast<std::size_t>(picture.sheet));
    const auto width = static_cast<float>(sheet.width);
    const auto height = static_cast<float>(sheet.height);
    picture.size = {number("width"), number("height")};
    // The painted part is given in the sheet's pixels, so it is divided by the sharpness to fit
    // the picture's size: 120 pixels at sharpness 2 are 60 units. The second value is the distance
    // from the top, though it lands in the rectangle's bottom.
    picture.inside = {number("left"), number("top"), number("w") / sharpness, number("h") / sharpness};
    picture.on = {number("x") / width, number("y") / height, number("w") / width, number("h") / height};
    picture.stretch.reset();
    if (const auto stretch = entry.find("stretch"); stretch != entry.end()) {
        // A short list keeps the defaults for the rest. Two numbers set only left and right; the
        // corners then have no height of their own, and Image sizes them by the rectangle's
        // height.
        std::array<float, 4> strips{0, picture.size.x, 0, picture.size.y};
        for (std::size_t i = 0; i < strips.size() && i < stretch->size(); ++i) strips[i] = stretch->at(i).get<float>();
        picture.stretch = strips;
    }
}

void Forget(Sheet& sheet) { sheet.texture.reset(); }

void ForgetTextures() { std::ranges::for_each(sheets, Forget); }

void ReadSet() {
    ForgetTextures();
    sheets.clear();
    // Others hold pointers to these objects, so they are kept and only lose their sheet. A picture
    // that the new set lacks stays at -1 and isn't drawn.
    for (auto& [name, picture] : pictures) picture->sheet = -1;

    const std::filesystem::path index = SetFolder() / "pictures.json";
    const auto text = Files::Read(index);
    // Parsing without exceptions turns a missing or damaged file into a discarded value, so both
    // end on the next line.
    const auto json = nlohmann::json::parse(text.value_or(""), nullptr, false);
    if (json.is_discarded()) return Complain(index, text ? "is damaged" : "is missing");
    try {
        // Sheets come first, since ReadPicture divides by their width and height.
        for (const auto& entry : json.at("sheets")) {
            Sheet& sheet = sheets.emplace_back();
            sheet.file = entry.at("file");
            sheet.width = entry.at("width");
            sheet.height = entry.at("height");
        }
        for (const auto& [name, entry] : json.at("pictures").items()) {
            std::unique_ptr<Picture>& picture = pictures[name];
            if (!picture) picture = std::make_unique<Picture>();
            picture->name = name;
            ReadPicture(*picture, entry);
        }
        // Links "large/coin" to "coin", 6 being the length of the prefix. This waits until all
        // pictures are read, so their order in the index doesn't matter.
        for (const auto& [name, large] : pictures)
            if (const auto plain = name.starts_with("large/") ? pictures.find(name.substr(6)) : pictures.end();
                plain != pictures.end())
                plain->second->large = large.get();
    } catch (const nlohmann::json::exception& fault) {
        Complain(index, fault.what());
    }
}

// A sheet's file: "TVSH", width, height, packed size, then the packed pixels, red green blue alpha.
std::unique_ptr<Bitmap> ReadSheet(const Sheet& sheet) {
    const std::filesystem::path file = SetFolder() / sheet.file;
    const auto bytes = Files::Read(file);
    std::uint32_t head[4]{};
    if (!bytes || bytes->size() < sizeof head) {
        Complain(file, bytes ? "is cut short" : "is missing");
        return nullptr;
    }
    std::memcpy(head, bytes->data(), sizeof head);
    const bool isSheet = std::memcmp(head, "TVSH", 4) == 0 && static_cast<int>(head[1]) == sheet.width &&
                         static_cast<int>(head[2]) == sheet.height;
    const std::string_view packed = std::string_view(*bytes).substr(sizeof head);
    // Starts as the verdict on the header, so a wrong header is reported as damage too. If the
    // bitmap can't be made for another reason, this stays true and the file isn't blamed.
    bool isWhole = isSheet;
    const auto unpack = [&](std::span<std::uint32_t> pixels) {
        // On failure zstd returns an error code in place of the size, so one comparison catches
        // both errors and too few pixels.
        isWhole =
            ZSTD_decompress(pixels.data(), pixels.size_bytes(), packed.data(), packed.size()) == pixels.size_bytes();
        return isWhole;
    };
    std::unique_ptr<Bitmap> texture = isSheet ? Bitmap::Make(renderer, sheet.width, sheet.height, unpack) : nullptr;
    if (!isWhole) Complain(file, "is damaged");
    return texture;
}
}  // namespace

void Pictures::Open(const std::filesystem::path& assets) {
    assetFolder = assets;
    sets.clear();
    // With an error code, a folder that can't be opened gives an empty listing instead of an
    // exception, and the empty sets are reported below.
    std::error_code none;
    for (const auto& entry : std::filesystem::directory_iterator(assets, none)) {
        const std::string folder = entry.path().filename().string();
        if (folder.starts_with("art-")) sets[std::strtof(folder.c_str() + 4, nullptr)] = folder;
    }
    if (sets.empty()) return Complain(assets, "holds no pictures; build the game's assets first");
    // Begins with the least sharp set, until Fit asks for another.
    sharpness = sets.begin()->first;
    ReadSet();
}

void Pictures::Close() {
    ForgetTextures();
    sheets.clear();
    pictures.clear();
    sets.clear();
    renderer = nullptr;
}

const Picture* Pictures::Find(std::string_view name) {
    const auto found = pictures.find(name);
    if (found != pictures.end()) return found->second.get();
    // An empty name means no picture on purpose and isn't logged.
    if (!name.empty()) Log::Once("there is no picture '{}'", name);
    return nullptr;
}

bool Pictures::Has(std::string_view name) { return pictures.find(name) != pictures.end(); }

void Pictures::Fit(float pixels) {
    if (sets.empty()) return;
    // A little enlarging isn't seen; the next set would cost far more memory.
    const auto sharpEnough = sets.lower_bound(pixels * 0.93f);
    const float wanted = sharpEnough == sets.end() ? sets.rbegin()->first : sharpEnough->first;
    if (wanted == sharpness) return;
    sharpness = wanted;
    ReadSet();
}

void Pictures::Use(SDL_Renderer* newRenderer) {
    // SDL textures belong to the renderer that made them. Without a renderer none were loaded, as
    // Load returns early.
    if (renderer) ForgetTextures();
    renderer = newRenderer;
}

// The painter holds on to the bitmap until its Flush, so nothing that drops sheets (Fit, Use,
// KeepOnly, MakeRoom, Close) may run between drawing and Flush.
const Bitmap* Pictures::Texture(const Picture& picture) {
    if (picture.sheet < 0) return nullptr;
    Load(picture.sheet);
    return sheets[static_cast<std::size_t>(picture.sheet)].texture.get();
}

std::vector<int> Pictures::SheetsOf(const std::vector<std::string>& names) {
    std::set<int> wanted;
    for (const std::string& name : names)
        for (auto picture = pictures.lower_bound(name); picture != pictures.end() && picture->first.starts_with(name);
             ++picture)
            if (picture->second->sheet >= 0) wanted.insert(picture->second->sheet);
    return {wanted.begin(), wanted.end()};
}

void Pictures::Load(int number) {
    Sheet& sheet = sheets[static_cast<std::size_t>(number)];
    sheet.wantedAt = Time::real;
    // A broken sheet isn't tried again until a set is read anew; otherwise each frame would read
    // the file and complain.
    if (sheet.texture || sheet.isBroken || !renderer) return;
    sheet.texture = ReadSheet(sheet);
    sheet.isBroken = !sheet.texture;
}

void Pictures::KeepOnly(const std::vector<int>& wanted) {
    for (int i = 0; i < static_cast<int>(sheets.size()); ++i) {
        Sheet& sheet = sheets[static_cast<std::size_t>(i)];
        // Drops the others at once, however lately they were seen. Wanted sheets aren't loaded
        // here, but their time is renewed, so MakeRoom spares them for a while.
        if (std::ranges::find(wanted, i) == wanted.end()) Forget(sheet);
        else sheet.wantedAt = Time::real;
    }
}

void Pictures::MakeRoom() {
    // Tidies at most every half second. The absolute value lets it run even if the time has jumped
    // back.
    if (std::abs(Time::real - tidiedAt) < kStays / 4) return;
    tidiedAt = Time::real;
    // Room grows with the square of the sharpness, as sheets do: 70 million bytes up to 2, 157.5
    // million at 3.
    const float room = kRoom * std::max(1.0f, sharpness * sharpness / 4);
    const std::size_t before = TextureBytes();
    while (static_cast<float>(TextureBytes()) > room) {
        Sheet* largest = nullptr;
        for (Sheet& sheet : sheets)
            if (Time::real - sheet.wantedAt > kStays && sheet.Bytes() > (largest ? largest->Bytes() : 0))
                largest = &sheet;
        if (!largest) break;
        Forget(*largest);
    }
    if (TextureBytes() < before) LargePages::Trim();
}

std::size_t Pictures::TextureBytes() {
    std::size_t bytes = 0;
    for (const Sheet& sheet : sheets) bytes += sheet.Bytes();
    return bytes;
}
