#include "engine/text/TextLayout.h"

#include <algorithm>
#include <limits>

#include "engine/text/LineBreaks.h"
#include "engine/text/Markup.h"

namespace {
constexpr float kEndless = std::numeric_limits<float>::max();
constexpr float kShrinkStep = 0.95f;
constexpr float kLabelBreaksAt = 0.7f;
constexpr float kSmallest = 0.25f;
constexpr float kTolerance = 1.005f;

bool IsSpace(char32_t letter) { return letter == U' ' || letter == 0x3000 || letter == 0x200b; }
}  // namespace

TextLayout TextLayout::Of(std::string_view text, const TextStyle& style, const Rect& rect) {
    const Markup markup = Markup::Read(text);
    TextLayout layout;
    layout.size = style.size;
    layout.face = Fonts::FaceFor(style.font, markup.letters);
    if (!layout.face || markup.letters.empty() || style.size <= 0) return layout;

    // The goal behind what is reached: 3/12, and the star behind its level: Level 12 - 1.
    const std::size_t tail = std::min(markup.letters.find(U'/'), markup.letters.find(U" - "));
    const Setting setting(*layout.face, markup.letters, tail, style.tail);
    const Fonts::Measure measure = Fonts::MeasureOf(style.font);
    const float width = rect.width > 0 ? rect.width * kTolerance : kEndless;
    const float height = rect.height > 0 ? rect.height * kTolerance : kEndless;
    const float breaksAt = style.isParagraph || style.lines > 2 || !style.bestFit ? 1 : kLabelBreaksAt;

    std::vector<Line> lines;
    bool isBroken = false;
    for (float part = 1;; part *= kShrinkStep) {
        layout.size = style.size * part;
        isBroken = style.lines > 1 && part <= breaksAt;
        lines = setting.Fill(isBroken ? width / layout.size : kEndless);
        const auto count = static_cast<float>(lines.size());
        const bool fits =
            Widest(lines) * layout.size <= width && count * (measure.ascent + measure.descent) * layout.size <= height;
        if (fits || !style.bestFit || part < kSmallest) break;
    }
    if (isBroken && style.align == Align::Center) lines = setting.Ease(width / layout.size);

    const float step = style.lineSpacing * layout.size;
    const float toLast = static_cast<float>(lines.size() - 1) * step;
    layout.extent = {Widest(lines) * layout.size, (measure.ascent + measure.descent) * layout.size + toLast};
    const float side = style.align == Align::Left ? 0 : style.align == Align::Center ? 0.5f : 1;
    Vec2 pen{0, rect.Middle().y + layout.extent.y / 2 - measure.ascent * layout.size};
    layout.letters.reserve(setting.Glyphs().size());
    for (const Line& line : lines) {
        pen.x = rect.left + (rect.width - line.width * layout.size) * side;
        for (const Glyph& glyph : setting.Glyphs().subspan(line.from, line.to - line.from)) {
            const bool isTail = glyph.letter >= tail;
            if (!IsSpace(markup.letters[glyph.letter]))
                layout.letters.push_back({glyph.number, pen + glyph.offset * layout.size, markup.colours[glyph.letter],
                                          isTail ? style.tail : 1});
            pen.x += glyph.advance * layout.size;
        }
        pen.y -= step;
    }
    return layout;
}
