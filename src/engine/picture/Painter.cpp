#include "engine/picture/Painter.h"

#include <algorithm>
#include <cmath>

Painter::Painter(SDL_Renderer* renderer, SDL_Surface* page) : renderer_(renderer), page_(page) {
    SDL_SetRenderDrawBlendMode(renderer, SDL_BLENDMODE_BLEND);
}

void Painter::Aim(const Placement& window) {
    window_ = window;
    sharpness_ = std::sqrt(std::abs(window.Area()));
    batches_ = 0;
}

void Painter::Quad(const Bitmap* texture, const std::array<Corner, 4>& corners, Colour colour) {
    static constexpr int kTwoTriangles[] = {0, 1, 2, 0, 2, 3};
    Triangles(texture, corners, kTwoTriangles, colour);
}

void Painter::Triangles(const Bitmap* texture, std::span<const Corner> corners, std::span<const int> indices,
                        Colour colour) {
    if (colour.a == 0) return;
    if (page_) return Paint(texture, corners, indices, colour);
    SDL_Texture* onChip = texture ? texture->OnChip() : nullptr;
    if (onChip != texture_) Flush();
    texture_ = onChip;
    const int first = static_cast<int>(vertices_.size());
    const SDL_Color tone{colour.r, colour.g, colour.b, colour.a};
    for (const Corner& corner : corners)
        vertices_.push_back({{corner.at.x, corner.at.y}, tone, {corner.on.x, corner.on.y}});
    for (const int index : indices) indices_.push_back(first + index);
}

void Painter::Paint(const Bitmap* texture, std::span<const Corner> corners, std::span<const int> indices,
                    Colour colour) {
    const PixelField sheet = texture ? texture->InMemory() : PixelField{};
    const PixelField target{static_cast<std::uint32_t*>(page_->pixels), page_->w, page_->h, page_->pitch / 4};
    const SDL_Rect clip = clips_.empty() ? SDL_Rect{0, 0, page_->w, page_->h} : clips_.back();
    const Vec2 size{static_cast<float>(sheet.width), static_cast<float>(sheet.height)};
    const auto point = [&](int index) {
        const Corner& corner = corners[static_cast<std::size_t>(index)];
        return BrushPoint{corner.at, corner.on * size};
    };
    for (std::size_t i = 0; i + 2 < indices.size(); i += 3)
        PaintTriangle(target, clip, sheet, {point(indices[i]), point(indices[i + 1]), point(indices[i + 2])}, colour);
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

bool Painter::Reaches(const Rect& rect, const Placement& place) const {
    if (clips_.empty()) return true;
    const SDL_Rect& clip = clips_.back();
    const Vec2 middle = place * rect.Middle();
    const Vec2 across = place * Vec2{rect.Right(), rect.Top()} - middle;
    const Vec2 down = place * Vec2{rect.Right(), rect.bottom} - middle;
    const auto meets = [](float at, float one, float other, int from, int size) {
        const float reach = std::max(std::abs(one), std::abs(other));
        return at + reach >= static_cast<float>(from) && at - reach <= static_cast<float>(from + size);
    };
    return meets(middle.x, across.x, down.x, clip.x, clip.w) && meets(middle.y, across.y, down.y, clip.y, clip.h);
}

void Painter::Flush() {
    if (indices_.empty()) return;
    SDL_RenderGeometry(renderer_, texture_, vertices_.data(), static_cast<int>(vertices_.size()), indices_.data(),
                       static_cast<int>(indices_.size()));
    ++batches_;
    vertices_.clear();
    indices_.clear();
}
