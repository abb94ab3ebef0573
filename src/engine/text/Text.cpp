/*
 * Draws a text from pictures of its letters. Draw first lets Layout set the text anew if its
 * words, style, rectangle or fonts have changed. MakeStamps then gives the revealed letters their
 * stamps, each a place on the glyph sheet with a place in window pixels. Stamper paints the stamps
 * and carries them along when the text has moved since they were made. Setting an edition to -1
 * asks for that work again at the next Draw.
 */
#include "engine/text/Text.h"

#include <algorithm>
#include <cmath>
#include <span>

#include "engine/picture/Painter.h"
#include "engine/stage/Object.h"
#include "engine/text/GlyphMask.h"
#include "engine/text/GlyphSheet.h"

namespace {
// Small letters stand on halves of a pixel, or the gaps between them would be uneven.
constexpr float kLargeLetter = 64;
constexpr float kLargestLetter = 400;  // a letter that is drawn larger than this gets soft
constexpr float kTurnedFiner = 1.5f;   // turned letters lie between the pixels, which blurs them

// Window pixels for one unit of the object. An even scale is returned as it is, without a root's
// rounding, since Stamper compares it with place.xx for equality. An uneven scale of 2 by 3 gives
// the root of 6, about 2.45.
float SharpnessOf(const Placement& place) {
    if (!place.IsUpright()) return std::sqrt(std::abs(place.Area())) * kTurnedFiner;
    return place.xx == -place.yy ? std::abs(place.xx) : std::sqrt(std::abs(place.Area()));
}

// Takes the stamps from where they were made to where they are seen now.
class Stamper {
public:
    Stamper(Painter& painter, const Placement& madeAt, float sharpness, const Placement& place)
        : painter_(painter), place_(place), from_(madeAt.at), unit_(1 / sharpness) {
        // Only then do the stamps' pixel coordinates hold as they are; the way through object
        // space could shift them by a rounding error.
        isExact_ = place == madeAt && place.IsUpright() && place.xx == sharpness && place.yy == -sharpness;
    }

    template <class Stamps, class Tone>
    void Put(const Stamps& stamps, Vec2 shift, Tone toneOf) const {
        const Bitmap* sheet = GlyphSheet::Texture();
        const Vec2 far = place_ * shift - place_.at;
        for (const auto& stamp : stamps) {
            const auto& [x, y, w, h] = stamp.at;
            const SDL_FRect& on = stamp.on;
            painter_.Quad(sheet,
                          {{{Where(x, y) + far, {on.x, on.y}},
                            {Where(x + w, y) + far, {on.x + on.w, on.y}},
                            {Where(x + w, y + h) + far, {on.x + on.w, on.y + on.h}},
                            {Where(x, y + h) + far, {on.x, on.y + on.h}}}},
                          toneOf(stamp));
        }
    }

private:
    // Goes back from a window pixel to the object's space, then through the present placement. y
    // is turned round because the window counts downwards: made at (100, 50) with sharpness 2, the
    // pixel (110, 40) is the point (5, 5).
    Vec2 Where(float x, float y) const {
        return isExact_ ? Vec2{x, y} : place_ * Vec2{(x - from_.x) * unit_, (from_.y - y) * unit_};
    }

    Painter& painter_;
    const Placement& place_;
    Vec2 from_;
    float unit_;
    bool isExact_;
};
}  // namespace

Text::Text(TextStyle style, std::string text) : TextStyle(std::move(style)), text_(std::move(text)) {
    catchesTouch = false;
}

void Text::Show(std::string_view text) {
    if (text_ == text) return;
    text_ = text;
    revealed_ = std::string::npos;
    laidEdition_ = -1;
}

void Text::Show(int number) { Show(std::to_string(number)); }

// Counts the letters of the layout, which leaves out spaces. Only the stamps are made anew; the
// layout holds.
void Text::Reveal(std::size_t letters) {
    revealed_ = letters;
    stampEdition_ = -1;
}

const TextLayout& Text::Layout() {
    const TextStyle& style = *this;
    if (laidEdition_ == Fonts::Edition() && laidRect_ == object.rect && laidStyle_ == style) return layout_;
    layout_ = TextLayout::Of(text_, style, object.rect);
    laidEdition_ = Fonts::Edition();
    laidRect_ = object.rect;
    laidStyle_ = style;
    stampEdition_ = -1;
    return layout_;
}

// A text at rest lies exactly on the window's pixels. While it moves or grows, its pictures move and grow with it.
void Text::Draw(Painter& painter, const Placement& place, float alpha) {
    Layout();
    if (layout_.letters.empty()) return;
    // The first frame at a new place still counts as moving; the second finds the same place and
    // makes exact stamps.
    const bool rests = place == lastPlace_;
    lastPlace_ = place;
    const float sharpness = std::min(rests ? SharpnessOf(place) : painter.Sharpness(), kLargestLetter / layout_.size);
    if (stampEdition_ != GlyphSheet::Edition() || (rests && (place != stampedAt_ || sharpness != sharpness_))) {
        MakeStamps(painter, place, sharpness);
    }
    if (!GlyphSheet::Texture()) return;

    const Stamper stamper(painter, stampedAt_, sharpness_, place);
    // The text's own transparency has to reach its shadow, outline and marked letters too: alpha
    // 0.5 with colour.a 51 gives 0.1. The plain letters below take alpha alone, since their colour
    // already holds its share.
    const float seen = alpha * static_cast<float>(colour.a) / 255;
    const auto all = [](Colour tone) { return [tone](const Stamp&) { return tone; }; };
    if (shadow != Vec2{}) {
        stamper.Put(outlines_, shadow, all(shadowColour.Faded(seen)));
        stamper.Put(letters_, shadow, all(shadowColour.Faded(seen)));
    }
    // All outlines go before all letters, or a letter would be covered by its neighbour's outline.
    stamper.Put(outlines_, {}, all(outlineColour.Faded(seen)));
    stamper.Put(letters_, {}, [this, alpha, seen](const Stamp& stamp) {
        return stamp.colour ? stamp.colour->Faded(seen) : colour.Faded(alpha);
    });
}

void Text::MakeStamps(Painter& painter, const Placement& place, float sharpness) {
    stampedAt_ = place;
    sharpness_ = sharpness;
    const float outlineWidth = outline * layout_.size / size;
    const auto seen = std::span(layout_.letters).first(std::min(revealed_, layout_.letters.size()));
    do {  // once more if the sheet had to grow
        stampEdition_ = GlyphSheet::Edition();
        outlines_.clear();
        letters_.clear();
        for (const TextLayout::Letter& letter : seen) {
            if (outlineWidth > 0) AddStamp(painter, letter, outlineWidth);
            AddStamp(painter, letter, 0);
        }
    } while (stampEdition_ != GlyphSheet::Edition());
}

void Text::AddStamp(Painter& painter, const TextLayout::Letter& letter, float outlineWidth) {
    const Face& face = *layout_.face;
    const float pixels = layout_.size * letter.size * sharpness_;
    const float steps = pixels < kLargeLetter ? 2 : 1;
    // 10.3 becomes 10.5 for small letters and 10 for large ones. The whole pixel places the quad,
    // and the fraction goes to Find as part of which picture is wanted.
    const float x = std::round((stampedAt_.at.x + letter.at.x * sharpness_) * steps) / steps;
    const float y = std::round(stampedAt_.at.y - letter.at.y * sharpness_);
    const float pixel = std::floor(x);
    const GlyphPicture picture = GlyphSheet::Find(painter, {face.file, letter.glyph, pixels * face.size,
                                                            pixels * face.bold, outlineWidth * sharpness_, x - pixel});
    if (picture.width == 0) return;
    const SDL_FRect at{pixel + static_cast<float>(picture.left), y + static_cast<float>(picture.top),
                       static_cast<float>(picture.width), static_cast<float>(picture.height)};
    (outlineWidth > 0 ? outlines_ : letters_).push_back({picture.on, at, letter.colour});
}
