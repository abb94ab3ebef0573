#include "engine/picture/Painter.h"

#include <algorithm>
#include <cmath>

Painter::Painter(SDL_Renderer* renderer, SDL_Surface* page) : renderer_(renderer), page_(page) {
    SDL_SetRenderDrawBlendMode(renderer, SDL_BLENDMODE_BLEND);
}

SDL_Texture* Painter::NewSheet(SDL_Renderer* renderer, int width, int height) {
    SDL_RendererInfo info{};
    SDL_GetRendererInfo(renderer, &info);
    // Only the pixels of a streaming texture can be reached again.
    const auto access = info.flags & SDL_RENDERER_SOFTWARE ? SDL_TEXTUREACCESS_STREAMING : SDL_TEXTUREACCESS_STATIC;
    SDL_Texture* sheet = SDL_CreateTexture(renderer, SDL_PIXELFORMAT_RGBA32, access, width, height);
    if (!sheet) return nullptr;
    SDL_SetTextureBlendMode(sheet, SDL_BLENDMODE_BLEND);
    SDL_SetTextureScaleMode(sheet, SDL_ScaleModeLinear);
    return sheet;
}

void Painter::Aim(const Placement& window) {
    window_ = window;
    sharpness_ = std::sqrt(std::abs(window.Area()));
    batches_ = 0;
}

void Painter::Use(SDL_Texture* texture) {
    if (texture == texture_) return;
    Flush();
    texture_ = texture;
    if (!page_ || !texture) return;
    void* pixels = nullptr;
    int pitch = 0;
    SDL_QueryTexture(texture, nullptr, nullptr, &sheet_.width, &sheet_.height);
    if (SDL_LockTexture(texture, nullptr, &pixels, &pitch) == 0) {
        sheet_.pixels = static_cast<std::uint32_t*>(pixels);
        sheet_.pitch = pitch / 4;
    }
}

void Painter::Quad(SDL_Texture* texture, const std::array<Corner, 4>& corners, Colour colour) {
    static constexpr int kTwoTriangles[] = {0, 1, 2, 0, 2, 3};
    Triangles(texture, corners, kTwoTriangles, colour);
}

void Painter::Triangles(SDL_Texture* texture, std::span<const Corner> corners, std::span<const int> indices,
                        Colour colour) {
    if (colour.a == 0) return;
    Use(texture);
    if (page_) return Paint(corners, indices, colour);
    const int first = static_cast<int>(vertices_.size());
    const SDL_Color tone{colour.r, colour.g, colour.b, colour.a};
    for (const Corner& corner : corners)
        vertices_.push_back({{corner.at.x, corner.at.y}, tone, {corner.on.x, corner.on.y}});
    for (const int index : indices) indices_.push_back(first + index);
}

void Painter::Paint(std::span<const Corner> corners, std::span<const int> indices, Colour colour) {
    const PixelField target{static_cast<std::uint32_t*>(page_->pixels), page_->w, page_->h, page_->pitch / 4};
    const SDL_Rect clip = clips_.empty() ? SDL_Rect{0, 0, page_->w, page_->h} : clips_.back();
    const Vec2 size{static_cast<float>(sheet_.width), static_cast<float>(sheet_.height)};
    const auto point = [&](int index) {
        const Corner& corner = corners[static_cast<std::size_t>(index)];
        return BrushPoint{corner.at, corner.on * size};
    };
    for (std::size_t i = 0; i + 2 < indices.size(); i += 3)
        PaintTriangle(target, clip, sheet_, {point(indices[i]), point(indices[i + 1]), point(indices[i + 2])}, colour);
}

void Painter::BeginClip(const Rect& pixels) {
    Flush();
    const int left = static_cast<int>(std::floor(pixels.left));
    const int top = static_cast<int>(std::floor(pixels.bottom));
    SDL_Rect clip{left, top, static_cast<int>(std::ceil(pixels.Right())) - left,
                  static_cast<int>(std::ceil(pixels.Top())) - top};
    const SDL_Rect all{0, 0, page_ ? page_->w : clip.x + clip.w, page_ ? page_->h : clip.y + clip.h};
    if (!SDL_IntersectRect(clips_.empty() ? &all : &clips_.back(), &clip, &clip)) clip.w = clip.h = 0;
    clips_.push_back(clip);
    SDL_RenderSetClipRect(renderer_, &clip);
}

void Painter::EndClip() {
    Flush();
    clips_.pop_back();
    SDL_RenderSetClipRect(renderer_, clips_.empty() ? nullptr : &clips_.back());
}

void Painter::Flush() {
    if (sheet_.pixels) SDL_UnlockTexture(texture_);
    if (page_) texture_ = nullptr;
    sheet_ = {};
    if (indices_.empty()) return;
    SDL_RenderGeometry(renderer_, texture_, vertices_.data(), static_cast<int>(vertices_.size()), indices_.data(),
                       static_cast<int>(indices_.size()));
    ++batches_;
    vertices_.clear();
    indices_.clear();
}
