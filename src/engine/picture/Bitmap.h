// Pixels to draw from: red, green, blue and alpha. They lie on the graphics chip, or in plain memory where there is
// none.
#pragma once

#include <SDL.h>

#include <cstdint>
#include <functional>
#include <memory>
#include <span>

#include "engine/picture/Brush.h"

class Bitmap {
public:
    using Filler = std::function<bool(std::span<std::uint32_t> pixels)>;  // row after row; false: it has failed

    static inline bool isForBrush = false;  // the window has no graphics chip: new bitmaps stay in memory

    // None: the filler failed, or the chip did and that has been reported.
    static std::unique_ptr<Bitmap> Make(SDL_Renderer* renderer, int width, int height, const Filler& fill);
    ~Bitmap();
    Bitmap(const Bitmap&) = delete;
    Bitmap& operator=(const Bitmap&) = delete;

    void Update(const SDL_Rect& place, std::span<const std::uint32_t> pixels);

    SDL_Texture* OnChip() const { return texture_; }
    const PixelField& InMemory() const { return field_; }

private:
    Bitmap() = default;

    SDL_Texture* texture_ = nullptr;
    PixelField field_;
};
