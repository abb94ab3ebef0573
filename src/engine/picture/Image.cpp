#include "engine/picture/Image.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/picture/Painter.h"
#include "engine/stage/Object.h"

namespace {
// A picture lies in a rectangle; this tells where a point of the rectangle is found on the sheet.
struct Cloth {
    const Placement& place;
    Rect rect;       // the painted part, in the object's space
    SDL_FRect on{};  // the painted part on the sheet

    Painter::Corner At(float x, float y) const {  // 0 to 1 from the lower left corner
        return {place * Vec2{rect.left + x * rect.width, rect.bottom + y * rect.height},
                {on.x + x * on.w, on.y + (1 - y) * on.h}};
    }
    std::array<Painter::Corner, 4> Piece(float left, float bottom, float right, float top) const {
        return {At(left, top), At(right, top), At(right, bottom), At(left, bottom)};
    }
};

// The part that a clock's hand has passed, as a fan around the middle.
void DrawClock(Painter& painter, const Bitmap* texture, const Cloth& cloth, float fill, Colour colour) {
    constexpr float kTurn = 2 * std::numbers::pi_v<float>;
    std::vector<Painter::Corner> corners{cloth.At(0.5f, 0.5f)};
    const auto rim = [&](float part) {
        const float x = std::sin(part * kTurn);
        const float y = std::cos(part * kTurn);
        const float reach = 0.5f / std::max(std::abs(x), std::abs(y));
        corners.push_back(cloth.At(0.5f + x * reach, 0.5f + y * reach));
    };
    for (int eighth = 0; static_cast<float>(eighth) / 8 < fill; ++eighth) rim(static_cast<float>(eighth) / 8);
    rim(fill);
    std::vector<int> fan;
    for (int i = 2; i < static_cast<int>(corners.size()); ++i) fan.insert(fan.end(), {0, i - 1, i});
    painter.Triangles(texture, corners, fan, colour);
}

// How large corners are shown, so that round ones stay round. Where a picture stretches one way only, its corners grow
// with the other way; where the rectangle is too small for the corners, they shrink.
float SizeOfCorners(const Picture& picture, const Rect& rect) {
    const auto& [left, right, top, bottom] = *picture.stretch;
    const Vec2 corners{left + picture.size.x - right, top + picture.size.y - bottom};
    if (corners.y <= 0) return rect.height / picture.size.y;
    if (corners.x <= 0) return rect.width / picture.size.x;
    return std::min({1.0f, rect.width / corners.x, rect.height / corners.y});
}

// The four lines of a picture that bound its corners and the strip between them: each line's place in the picture, and
// the place where it is shown.
using Lines = std::array<std::pair<float, float>, 4>;

Lines LinesOf(float from, float to, float size, float wanted, float begin, float end, float cornerSize) {
    // Beyond what is painted, the sheet holds other pictures.
    from = std::max(from, begin);
    to = std::min(to, end);
    // A bar that is nearly empty has no room for both ends.
    const float shrink = std::min(cornerSize, wanted / (from + size - to));
    return {{{begin, begin * shrink},
             {from, from * shrink},
             {to, wanted - (size - to) * shrink},
             {end, wanted - (size - end) * shrink}}};
}

// The triangles between four rows of four corners.
constexpr auto kNinePieces = [] {
    std::array<int, 54> mesh{};
    std::size_t next = 0;
    for (int row = 0; row < 3; ++row)
        for (int column = 0; column < 3; ++column) {
            const int a = row * 4 + column;
            for (const int corner : {a, a + 1, a + 5, a, a + 5, a + 4}) mesh[next++] = corner;
        }
    return mesh;
}();

// Nine pieces as one mesh, so no seams show between them.
void DrawStretched(Painter& painter, const Bitmap* texture, const Picture& picture, const Rect& rect, float cornerSize,
                   const Placement& place, Colour colour) {
    const std::array<float, 4>& strips = *picture.stretch;
    const Rect& inside = picture.inside;
    const Lines xs = LinesOf(strips[0], strips[1], picture.size.x, rect.width, inside.left, inside.Right(), cornerSize);
    const Lines ys =
        LinesOf(strips[2], strips[3], picture.size.y, rect.height, inside.bottom, inside.Top(), cornerSize);
    // Corners that are shown in their own size move to the nearer pixels. So must what lies between them.
    const auto isOwn = [&painter](float scale) { return std::abs(std::abs(scale) - painter.Sharpness()) < 1e-4f; };
    const Vec2 begin = place * Vec2{rect.left, rect.Top()};
    const bool isStraight = isOwn(place.xx) && isOwn(place.yy);
    const Vec2 moved = isStraight ? Vec2{std::ceil(begin.x - 0.5f), std::ceil(begin.y - 0.5f)} - begin : Vec2{};
    std::array<Painter::Corner, 16> corners;
    for (std::size_t row = 0; row < 4; ++row)
        for (std::size_t column = 0; column < 4; ++column) {
            const auto& [x, shownX] = xs[column];
            const auto& [y, shownY] = ys[row];
            corners[row * 4 + column] = {place * Vec2{rect.left + shownX, rect.Top() - shownY} + moved,
                                         {picture.on.x + (x - inside.left) / inside.width * picture.on.w,
                                          picture.on.y + (y - inside.bottom) / inside.height * picture.on.h}};
        }
    painter.Triangles(texture, corners, kNinePieces, colour);
}

// A bar that can stretch keeps its round ends however full it is.
Rect Filled(Rect rect, float fill, Image::FillFrom from) {
    using enum Image::FillFrom;
    const float gone = 1 - fill;
    if (from == Right) rect.left += rect.width * gone;
    if (from == Top) rect.bottom += rect.height * gone;
    if (from == Left || from == Right) rect.width *= fill;
    if (from == Bottom || from == Top) rect.height *= fill;
    return rect;
}
}  // namespace

Image::Image(std::string_view picture) : picture_(Pictures::Find(picture)) {}

void Image::Show(std::string_view picture) { picture_ = Pictures::Find(picture); }

void Image::ShowNative(std::string_view picture) {
    Show(picture);
    if (picture_) object.rect = Rect::Around(object.rect.Middle(), picture_->size);
}

void Image::Draw(Painter& painter, const Placement& place, float alpha) {
    if (!picture_ || fill <= 0 || !painter.Reaches(object.rect, place)) return;
    const Rect& rect = object.rect;
    constexpr float kBlurs = 1.3f;  // times its own size
    const bool wouldBlur = picture_->large && rect.width * std::hypot(place.xx, place.yx) >
                                                  kBlurs * picture_->size.x * painter.Sharpness();
    const Picture& picture = wouldBlur ? *picture_->large : *picture_;
    const Bitmap* texture = Pictures::Texture(picture);
    if (!texture) return;
    const Colour tone = colour.Faded(alpha);
    if (picture.stretch && (picture.size != Vec2{rect.width, rect.height} || fill < 1) && fillFrom != FillFrom::Clock)
        return DrawStretched(painter, texture, picture, Filled(rect, fill, fillFrom), SizeOfCorners(picture, rect),
                             place, tone);

    const float wide = rect.width / picture.size.x;
    const float high = rect.height / picture.size.y;
    const Rect& inside = picture.inside;
    const Cloth cloth{
        place,
        {rect.left + inside.left * wide, rect.Top() - inside.Top() * high, inside.width * wide, inside.height * high},
        picture.on};
    if (fill >= 1) return painter.Quad(texture, cloth.Piece(0, 0, 1, 1), tone);
    switch (fillFrom) {
        case FillFrom::Left: return painter.Quad(texture, cloth.Piece(0, 0, fill, 1), tone);
        case FillFrom::Right: return painter.Quad(texture, cloth.Piece(1 - fill, 0, 1, 1), tone);
        case FillFrom::Bottom: return painter.Quad(texture, cloth.Piece(0, 0, 1, fill), tone);
        case FillFrom::Top: return painter.Quad(texture, cloth.Piece(0, 1 - fill, 1, 1), tone);
        case FillFrom::Clock: return DrawClock(painter, texture, cloth, fill, tone);
    }
}
