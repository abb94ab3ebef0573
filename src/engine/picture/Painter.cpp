/*
 * Gathers triangles and draws them in one of two ways, depending on whether there is a page.
 * Without one, Triangles collects vertices until the sheet or the clip changes, and SendBatch
 * hands them to SDL. With one, Paint stores strokes, each with its own copy of the clip, and Flush
 * paints them band by band. Aim sets the sharpness and restarts the count of batches for what
 * follows. Flush has to come last, or what was gathered stays undrawn.
 */
#include "engine/picture/Painter.h"

#include <algorithm>
#include <cmath>

Painter::Painter(SDL_Renderer* renderer, SDL_Surface* page) : renderer_(renderer), page_(page) {
    // SDL's default is no blending, and geometry without a texture takes this mode from the
    // renderer: half-transparent plain colours depend on it.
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
    // SendBatch draws with texture_, so it must run before texture_ changes. Plain colour counts
    // as a sheet of its own, the null one.
    if (onChip != texture_) SendBatch();
    texture_ = onChip;
    const int first = static_cast<int>(vertices_.size());
    const SDL_Color tone{colour.r, colour.g, colour.b, colour.a};
    for (const Corner& corner : corners)
        vertices_.push_back({{corner.at.x, corner.at.y}, tone, {corner.on.x, corner.on.y}});
    // Indices count from the caller's first corner, so they move behind the vertices gathered
    // already: after 4 of them, 0 1 2 becomes 4 5 6.
    for (const int index : indices) indices_.push_back(first + index);
}

void Painter::Paint(const Bitmap* texture, std::span<const Corner> corners, std::span<const int> indices,
                    Colour colour) {
    const PixelField sheet = texture ? texture->InMemory() : PixelField{};
    const SDL_Rect clip = clips_.empty() ? SDL_Rect{0, 0, page_->w, page_->h} : clips_.back();
    const Vec2 size{static_cast<float>(sheet.width), static_cast<float>(sheet.height)};
    const auto point = [&](int index) {
        const Corner& corner = corners[static_cast<std::size_t>(index)];
        return BrushPoint{corner.at, corner.on * size};
    };
    for (std::size_t i = 0; i + 2 < indices.size(); i += 3) {
        // Two triangles written as a b c, a c d are painted as one quad, with d taken from the
        // sixth index. A lone triangle repeats its first point as the fourth, which leaves top and
        // bottom as they are.
        const bool isQuad = i + 5 < indices.size() && indices[i + 3] == indices[i] && indices[i + 4] == indices[i + 2];
        const std::array points{point(indices[i]), point(indices[i + 1]), point(indices[i + 2]),
                                point(indices[isQuad ? i + 5 : i])};
        const auto [top, bottom] = std::minmax({points[0].at.y, points[1].at.y, points[2].at.y, points[3].at.y});
        strokes_.push_back({top, bottom, sheet, clip, points, colour, isQuad});
        if (isQuad) i += 3;
    }
}

// A band of the page stays in the processor's nearest memory while everything is painted over it; the whole page
// wouldn't.
void Painter::PaintStrokes() {
    constexpr int kBand = 90'000;  // pixels
    const PixelField target{static_cast<std::uint32_t*>(page_->pixels), page_->w, page_->h, page_->pitch / 4};
    // A page 1920 pixels wide gets bands of 46 rows. Within each band the strokes keep their
    // order, so later ones still cover earlier ones.
    const int rows = std::max(kBand / page_->w, 1);
    for (SDL_Rect band{0, 0, page_->w, rows}; band.y < page_->h; band.y += rows)
        for (const Stroke& stroke : strokes_) {
            if (stroke.bottom < static_cast<float>(band.y) || stroke.top > static_cast<float>(band.y + rows)) continue;
            SDL_Rect clip{};
            // The last band may reach below the page; the stroke's clip, which lies within the
            // page, cuts it off.
            if (!SDL_IntersectRect(&band, &stroke.clip, &clip)) continue;
            const auto& at = stroke.corners;
            if (stroke.isQuad) PaintQuad(target, clip, stroke.sheet, at, stroke.colour);
            else PaintTriangle(target, clip, stroke.sheet, {at[0], at[1], at[2]}, stroke.colour);
        }
    strokes_.clear();
}

void Painter::Clear() {
    if (!page_) {
        SDL_SetRenderDrawColor(renderer_, 0, 0, 0, 255);
        SDL_RenderClear(renderer_);
        return;
    }
    const auto width = static_cast<float>(page_->w);
    const auto height = static_cast<float>(page_->h);
    // On a page, clearing is a stroke like others: it covers what was gathered before it and is
    // cut by the current clip.
    Quad(nullptr, {{{{0, 0}, {}}, {{width, 0}, {}}, {{width, height}, {}}, {{0, height}, {}}}}, {0, 0, 0, 255});
}

void Painter::BeginClip(const Rect& pixels) {
    // The gathered batch belongs to the old clip, and SDL applies the clip that is set when the
    // batch is sent.
    SendBatch();
    const int left = static_cast<int>(std::floor(pixels.left));
    // In window pixels y grows downwards, so the rectangle's bottom is its upper edge. Edges round
    // outwards: 10.4 to 20.2 becomes 10 to 21.
    const int top = static_cast<int>(std::floor(pixels.bottom));
    SDL_Rect clip{left, top, static_cast<int>(std::ceil(pixels.Right())) - left,
                  static_cast<int>(std::ceil(pixels.Top())) - top};
    const SDL_Rect all{0, 0, page_ ? page_->w : clip.x + clip.w, page_ ? page_->h : clip.y + clip.h};
    if (!SDL_IntersectRect(clips_.empty() ? &all : &clips_.back(), &clip, &clip)) clip.w = clip.h = 0;
    clips_.push_back(clip);
    SDL_RenderSetClipRect(renderer_, &clip);
}

void Painter::EndClip() {
    SendBatch();
    // Needs a BeginClip before it, as the list mustn't be empty here.
    clips_.pop_back();
    SDL_RenderSetClipRect(renderer_, clips_.empty() ? nullptr : &clips_.back());
}

bool Painter::Reaches(const Rect& rect, const Placement& place) const {
    if (clips_.empty()) return true;
    const SDL_Rect& clip = clips_.back();
    const Vec2 middle = place * rect.Middle();
    const Vec2 across = place * Vec2{rect.Right(), rect.Top()} - middle;
    const Vec2 down = place * Vec2{rect.Right(), rect.bottom} - middle;
    // Opposite corners lie equally far from the middle, so two neighbouring corners give the whole
    // extent: offsets of 30 and -40 around 100 reach from 60 to 140. A turned rectangle is judged
    // by its upright bounds, so true may still mean that nothing shows.
    const auto meets = [](float at, float one, float other, int from, int size) {
        const float reach = std::max(std::abs(one), std::abs(other));
        return at + reach >= static_cast<float>(from) && at - reach <= static_cast<float>(from + size);
    };
    return meets(middle.x, across.x, down.x, clip.x, clip.w) && meets(middle.y, across.y, down.y, clip.y, clip.h);
}

void Painter::Flush() {
    if (page_) PaintStrokes();
    else SendBatch();
}

void Painter::SendBatch() {
    if (indices_.empty()) return;
    SDL_RenderGeometry(renderer_, texture_, vertices_.data(), static_cast<int>(vertices_.size()), indices_.data(),
                       static_cast<int>(indices_.size()));
    ++batches_;
    vertices_.clear();
    indices_.clear();
}
