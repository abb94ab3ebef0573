#include "engine/text/TextLayout.h"

#include <algorithm>
#include <limits>

#include "engine/text/LineBreaks.h"
#include "engine/text/Markup.h"

namespace {
constexpr float kEndless = std::numeric_limits<float>::max();
constexpr float kTolerance = 1.005f;

bool IsSpace(char32_t letter) { return letter == U' ' || letter == 0x3000 || letter == 0x200b; }

// The sizes of a text's letters, where small signs are smaller: the goal behind what is reached (3/12), the star behind
// its level (Level 12 - 1), and the x before a number (x820).
std::vector<float> Sizes(std::u32string_view letters) {
    constexpr float kSmall = 0.72f;
    const std::size_t tail = std::min(letters.find(U'/'), letters.find(U" - "));
    std::vector<float> sizes(letters.size(), 1);
    for (std::size_t i = 0; i < letters.size(); ++i)
        if (i >= tail || (letters[i] == U'x' && letters.substr(i + 1).find_first_of(U"0123456789") == 0))
            sizes[i] = kSmall;
    return sizes;
}

struct Fitted {
    float size = 0;
    std::vector<Line> lines;
};

// Makes the text smaller, step by step, until its lines fit into the room.
Fitted Fit(const Setting& setting, const TextStyle& style, float lineHeight, Vec2 room) {
    constexpr float kStep = 0.95f, kSmallest = 0.25f;
    constexpr float kLabelBreaksAt = 0.7f;  // a label shrinks to this part of its size before it breaks into lines
    const float breaksAt = style.isParagraph || style.lines > 2 || !style.bestFit ? 1 : kLabelBreaksAt;
    Fitted text;
    bool isBroken = false;
    for (float part = 1;; part *= kStep) {
        text.size = style.size * part;
        isBroken = style.lines > 1 && part <= breaksAt;
        text.lines = setting.Fill(isBroken ? room.x / text.size : kEndless);
        const auto count = static_cast<float>(text.lines.size());
        const bool fits = Widest(text.lines) * text.size <= room.x && count * lineHeight * text.size <= room.y;
        if (fits || !style.bestFit || part < kSmallest) break;
    }
    if (isBroken && style.align == Align::Center) text.lines = setting.Ease(room.x / text.size);
    return text;
}

// Where the room lies that a line leaves free. 0: all to its right; 1: all to its left.
float SideOf(Align align) {
    if (align == Align::Center) return 0.5f;
    return align == Align::Left ? 0 : 1;
}
}  // namespace

TextLayout TextLayout::Of(std::string_view text, const TextStyle& style, const Rect& rect) {
    const Markup markup = Markup::Read(text);
    TextLayout layout;
    layout.size = style.size;
    layout.face = Fonts::FaceFor(style.font, markup.letters);
    if (!layout.face || markup.letters.empty() || style.size <= 0) return layout;

    const std::vector<float> sizes =
        style.hasSmallSigns ? Sizes(markup.letters) : std::vector<float>(markup.letters.size(), 1);
    const Setting setting(*layout.face, markup.letters, sizes);
    const Fonts::Measure measure = Fonts::MeasureOf(style.font);
    const float lineHeight = measure.ascent + measure.descent;
    const Vec2 room{rect.width > 0 ? rect.width * kTolerance : kEndless,
                    rect.height > 0 ? rect.height * kTolerance : kEndless};
    const auto [fittingSize, lines] = Fit(setting, style, lineHeight, room);
    layout.size = fittingSize;

    const float step = style.lineSpacing * layout.size;
    const float toLast = static_cast<float>(lines.size() - 1) * step;
    layout.extent = {Widest(lines) * layout.size, lineHeight * layout.size + toLast};
    const float side = SideOf(style.align);
    Vec2 pen{0, rect.Middle().y + layout.extent.y / 2 - measure.ascent * layout.size};
    layout.letters.reserve(setting.Glyphs().size());
    for (const Line& line : lines) {
        pen.x = rect.left + (rect.width - line.width * layout.size) * side;
        for (const Glyph& glyph : setting.Glyphs().subspan(line.from, line.to - line.from)) {
            if (!IsSpace(markup.letters[glyph.letter]))
                layout.letters.push_back({glyph.number, pen + glyph.offset * layout.size, markup.colours[glyph.letter],
                                          sizes[glyph.letter]});
            pen.x += glyph.advance * layout.size;
        }
        pen.y -= step;
    }
    return layout;
}
