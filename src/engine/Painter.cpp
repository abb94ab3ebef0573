/*
 * Gathers triangles and hands them to SDL in batches, in the order they were drawn. A batch ends
 * when the texture or the clip changes, so whatever was gathered last needs one more Flush to
 * appear.
 */
#include "engine/Painter.h"

#include <algorithm>
#include <cmath>

Painter::Painter(SDL_Renderer* renderer) : renderer_(renderer) {
    SDL_RendererInfo info{};
    SDL_GetRendererInfo(renderer, &info);
    isSoftware_ = (info.flags & SDL_RENDERER_SOFTWARE) != 0;
    SDL_SetRenderDrawBlendMode(renderer, SDL_BLENDMODE_BLEND);
}

void Painter::Aim(const Placement& window) {
    window_ = window;
    // The root turns an area factor into one scale for both axes: 4 gives 2.
    sharpness_ = std::sqrt(std::abs(window.Area()));
    batches_ = 0;
}

void Painter::Use(SDL_Texture* texture) {
    if (texture == texture_) return;
    // Flush draws with texture_, so the waiting triangles must go out before it changes.
    Flush();
    texture_ = texture;
}

void Painter::Quad(SDL_Texture* texture, const std::array<Corner, 4>& corners, Colour colour) {
    static constexpr int kTwoTriangles[] = {0, 1, 2, 0, 2, 3};
    Triangles(texture, corners, kTwoTriangles, colour);
}

void Painter::Triangles(SDL_Texture* texture, std::span<const Corner> corners, std::span<const int> indices, Colour colour) {
    if (colour.a == 0) return;
    Use(texture);
    // Indices count from the caller's own first corner and are shifted here. For a second quad, 0,
    // 2, 3 become 4, 6, 7.
    const int first = static_cast<int>(vertices_.size());
    const SDL_Color tone{colour.r, colour.g, colour.b, colour.a};
    for (const Corner& corner : corners)
        vertices_.push_back({{corner.at.x, corner.at.y}, tone, {corner.on.x, corner.on.y}});
    for (const int index : indices) indices_.push_back(first + index);
}

void Painter::BeginClip(const Rect& pixels) {
    Flush();
    // Rounding outwards keeps pixels that are partly covered: 10.4 to 20.2 becomes 10 to 21.
    const int left = static_cast<int>(std::floor(pixels.left));
    const int top = static_cast<int>(std::floor(pixels.bottom));
    SDL_Rect clip{left, top, static_cast<int>(std::ceil(pixels.Right())) - left, static_cast<int>(std::ceil(pixels.Top())) - top};
    // Clips that don't overlap leave an empty one, which is still stacked so that EndClip stays
    // paired.
    if (!clips_.empty() && !SDL_IntersectRect(&clips_.back(), &clip, &clip)) clip.w = clip.h = 0;
    clips_.push_back(clip);
    SDL_RenderSetClipRect(renderer_, &clip);
}

void Painter::EndClip() {
    // What is waiting belongs to the inner clip and must be drawn before the outer one returns.
    Flush();
    clips_.pop_back();
    SDL_RenderSetClipRect(renderer_, clips_.empty() ? nullptr : &clips_.back());
}

void Painter::Flush() {
    if (!indices_.empty()) {
        SDL_RenderGeometry(renderer_, texture_, vertices_.data(), static_cast<int>(vertices_.size()), indices_.data(),
                           static_cast<int>(indices_.size()));
        ++batches_;
    }
    vertices_.clear();
    indices_.clear();
}
