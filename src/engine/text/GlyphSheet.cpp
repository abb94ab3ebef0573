#include "engine/text/GlyphSheet.h"

#include <algorithm>
#include <map>
#include <utility>
#include <vector>

#include "engine/picture/Painter.h"
#include "engine/text/GlyphMask.h"

namespace {
constexpr int kWidth = 2048;
constexpr int kFirstHeight = 256;
constexpr int kRoomyHeight = 1024;
constexpr int kMostHeight = 4096;

// A row of the sheet, on which letters of about the same height stand side by side.
struct Shelf {
    int top = 0;
    int height = 0;
    int right = 0;
};

SDL_Renderer* owner = nullptr;
std::unique_ptr<Bitmap> texture;
int sheetHeight = 0;
std::vector<std::uint8_t> sheet;  // kept, so that no letter is drawn again for a larger sheet or another renderer
std::vector<Shelf> shelves;
std::map<GlyphLook, std::pair<GlyphPicture, SDL_Rect>> pictures;
float sharpness = 0;
int edition = 0;

std::uint8_t* Row(int x, int y) { return sheet.data() + std::size_t{kWidth} * static_cast<std::size_t>(y) + x; }

// Letters are white, so that they can take any colour.
std::uint32_t White(std::uint32_t alpha) { return 0xffffffu | alpha << 24; }

void Upload(const GlyphMask& mask, const SDL_Rect& place) {
    std::vector<std::uint32_t> pixels(mask.pixels.size());
    std::ranges::transform(mask.pixels, pixels.begin(), White);
    texture->Update(place, pixels);
}

void MakeTexture() {
    texture = Bitmap::Make(owner, kWidth, sheetHeight, [](std::span<std::uint32_t> pixels) {
        std::ranges::transform(sheet, pixels.begin(), White);
        return true;
    });
}

void DropTexture() {
    texture.reset();
    ++edition;
}

void StartAnew() {
    sheetHeight = 0;
    sheet.clear();
    shelves.clear();
    pictures.clear();
    DropTexture();
}

void Grow() {
    sheetHeight = std::max(sheetHeight * 2, kFirstHeight);
    sheet.resize(std::size_t{kWidth} * static_cast<std::size_t>(sheetHeight));
    DropTexture();
}

SDL_Rect FindRoom(Painter& painter, int width, int height) {
    const auto fits = [&](const Shelf& shelf) {
        return height <= shelf.height && shelf.height <= height * 5 / 4 + 2 && shelf.right + width <= kWidth;
    };
    auto shelf = std::ranges::find_if(shelves, fits);
    while (shelf == shelves.end()) {
        const int top = shelves.empty() ? 0 : shelves.back().top + shelves.back().height;
        if (top + height <= sheetHeight) {
            shelves.push_back({top, height, 0});
            shelf = shelves.end() - 1;
        } else {
            painter.Flush();  // what was drawn so far still needs the old sheet
            if (sheetHeight == kMostHeight) StartAnew();
            Grow();
            shelf = shelves.end();
        }
    }
    return {std::exchange(shelf->right, shelf->right + width), shelf->top, width, height};
}

// Draws a letter on the sheet. A letter that can't be seen, or is too large, keeps a width of 0.
const std::pair<GlyphPicture, SDL_Rect>& Draw(Painter& painter, const GlyphLook& look) {
    const GlyphMask mask = GlyphMask::Of(look);
    const bool isSeen = mask.width > 0 && mask.width <= kWidth && mask.height <= kMostHeight;
    if (!isSeen) return pictures[look];
    const SDL_Rect place = FindRoom(painter, mask.width, mask.height);
    for (int y = 0; y < mask.height; ++y)
        std::copy_n(mask.pixels.data() + std::ptrdiff_t{y} * mask.width, mask.width, Row(place.x, place.y + y));
    if (texture) Upload(mask, place);
    return pictures[look] = {{{}, mask.left, mask.top, mask.width, mask.height}, place};
}
}  // namespace

GlyphPicture GlyphSheet::Find(Painter& painter, const GlyphLook& look) {
    if (painter.Renderer() != owner) Use(painter.Renderer());
    if (painter.Sharpness() != sharpness) {  // the window has another size, and so have all letters
        painter.Flush();
        StartAnew();
        sharpness = painter.Sharpness();
    }
    const auto known = pictures.find(look);
    auto [picture, place] = known == pictures.end() ? Draw(painter, look) : known->second;
    if (picture.width == 0) return picture;
    if (!texture) MakeTexture();
    const float x = 1.0f / kWidth;
    const float y = 1.0f / static_cast<float>(sheetHeight);
    picture.on = {static_cast<float>(place.x) * x, static_cast<float>(place.y) * y, static_cast<float>(place.w) * x,
                  static_cast<float>(place.h) * y};
    return picture;
}

void GlyphSheet::MakeRoom() {
    if (shelves.empty()) return;
    if (shelves.back().top + shelves.back().height > kRoomyHeight * 3 / 4) StartAnew();
    while (sheetHeight < kRoomyHeight) Grow();
}

const Bitmap* GlyphSheet::Texture() { return texture.get(); }

int GlyphSheet::Edition() { return edition; }

void GlyphSheet::Use(SDL_Renderer* renderer) {
    DropTexture();
    owner = renderer;
}
