/*
 * Makes a picture by letting a filler write into plain memory. That memory is then either kept for
 * drawing or copied to a texture and given back, so a finished bitmap holds one of the two, and
 * Update writes to whichever it is.
 */
#include "engine/picture/Bitmap.h"

#include <algorithm>
#include <utility>

#include "engine/store/LargePages.h"
#include "engine/store/Log.h"

std::unique_ptr<Bitmap> Bitmap::Make(SDL_Renderer* renderer, int width, int height, const Filler& fill) {
    std::unique_ptr<Bitmap> made(new Bitmap);
    const std::size_t count = static_cast<std::size_t>(width) * static_cast<std::size_t>(height);
    auto* pixels = static_cast<std::uint32_t*>(LargePages::Take(count * sizeof(std::uint32_t)));
    // The field takes the memory before any check, so the destructor gives it back on every early
    // return.
    made->field_ = {pixels, width, height, width};
    if (!pixels || !fill({pixels, count})) return nullptr;
    if (isForBrush) return made;

    made->texture_ = SDL_CreateTexture(renderer, SDL_PIXELFORMAT_RGBA32, SDL_TEXTUREACCESS_STATIC, width, height);
    if (!made->texture_ || SDL_UpdateTexture(made->texture_, nullptr, pixels, width * 4) != 0) {
        Log::Once("the graphics chip takes no picture of {} x {}: {}", width, height, SDL_GetError());
        return nullptr;
    }
    SDL_SetTextureBlendMode(made->texture_, SDL_BLENDMODE_BLEND);
    SDL_SetTextureScaleMode(made->texture_, SDL_ScaleModeLinear);
    // The texture has its own copy by now. Emptying the field keeps the destructor from returning
    // the same memory twice.
    LargePages::GiveBack(std::exchange(made->field_, {}).pixels);
    return made;
}

Bitmap::~Bitmap() {
    if (texture_) SDL_DestroyTexture(texture_);
    LargePages::GiveBack(field_.pixels);
}

void Bitmap::Update(const SDL_Rect& place, std::span<const std::uint32_t> pixels) {
    if (texture_) {
        SDL_UpdateTexture(texture_, &place, pixels.data(), place.w * 4);
        return;
    }
    // The place must lie inside the bitmap, as nothing is cut off here. With a pitch of 100, a
    // place at 3, 2 starts at pixel 203.
    for (std::ptrdiff_t y = 0; y < place.h; ++y)
        std::copy_n(pixels.data() + y * place.w, place.w, field_.pixels + (place.y + y) * field_.pitch + place.x);
}
