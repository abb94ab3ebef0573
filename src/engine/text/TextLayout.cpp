#include "engine/text/TextLayout.h"

#include <algorithm>
#include <limits>
#include <span>

#include "engine/text/Markup.h"

namespace {
constexpr float kEndless = std::numeric_limits<float>::max();
constexpr float kShrinkStep = 0.95f;
constexpr float kLabelBreaksAt = 0.7f;
constexpr float kSmallest = 0.25f;
constexpr float kTolerance = 1.005f;

struct Line {
    std::size_t from = 0;  // glyphs
    std::size_t to = 0;
    float width = 0;
};

bool IsSpace(char32_t letter) { return letter == U' ' || letter == 0x3000 || letter == 0x200b; }

// Chinese, which breaks between any two letters, and Japanese. Koreans break between words.
bool IsIdeograph(char32_t letter) {
    return (letter >= 0x3001 && letter < 0xa000) || (letter >= 0xf900 && letter < 0xfb00) ||
           (letter >= 0xff01 && letter < 0xff66) || (letter >= 0x20000 && letter < 0x40000);
}

bool IsHiragana(char32_t letter) { return letter >= 0x3041 && letter < 0x30a0; }
bool IsKana(char32_t letter) { return letter >= 0x3041 && letter < 0x30fb; }

// Japanese breaks between phrases. One ends with a mark, or with a particle or a verb's ending, after which the next
// word begins in another script, or with its polite syllable.
bool EndsPhrase(char32_t before, char32_t after) {
    constexpr std::u32string_view kMarks = U"、。！？：）」』…・を!?";
    constexpr std::u32string_view kEndings = U"はがにのでともへやらてばるたな";
    if (std::ranges::count(kMarks, before) || after == U'「' || after == U'（') return true;
    return std::ranges::count(kEndings, before) && (!IsHiragana(after) || after == U'お' || after == U'ご');
}

bool CanBreakBetween(char32_t before, char32_t after, bool isJapanese) {
    constexpr std::u32string_view kNeverFirst =
        U"、。，．！？；：）」』】》〉〕］｝”’…‥・ー々ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮ!?,.:;)]}%～％";
    constexpr std::u32string_view kNeverLast = U"（「『【《〈〔［｛“‘([{¥￥＄";
    if (IsSpace(after)) return false;
    if (IsSpace(before)) return true;
    if (std::ranges::count(kNeverFirst, after) || std::ranges::count(kNeverLast, before)) return false;
    if (before == U'-' || before == U'–' || before == U'—') return !(after >= U'0' && after <= U'9');
    if (before == U'/') return !(after >= U'0' && after <= U'9');  // the name of a file
    return isJapanese ? EndsPhrase(before, after) : IsIdeograph(before) || IsIdeograph(after);
}

// A text of size 1 as one endless line, and how it breaks.
class Setting {
public:
    Setting(const Face& face, std::u32string_view letters)
        : letters_(letters), glyphs_(Fonts::Shape(face, letters)), isJapanese_(std::ranges::any_of(letters, IsKana)) {}

    std::span<const Glyph> Glyphs() const { return glyphs_; }

    std::vector<Line> Break(float room) const { return Break(room, {0, glyphs_.size(), 0}); }

    std::vector<Line> Break(float room, const Line& part) const {
        std::vector<Line> lines;
        Line line{part.from, part.from, 0};
        Line fitting = line;  // up to the last place where it may break
        float pen = 0;
        for (std::size_t i = part.from; i < part.to; ++i) {
            const char32_t letter = letters_[glyphs_[i].letter];
            if (letter == U'\n') {
                line.to = i;
                lines.push_back(line);
                line = fitting = {i + 1, i + 1, 0};
                pen = 0;
                continue;
            }
            if (i > line.from && CanBreakBetween(letters_[glyphs_[i - 1].letter], letter, isJapanese_)) {
                fitting = line;
                fitting.to = i;
            }
            pen += glyphs_[i].advance;
            if (IsSpace(letter)) continue;
            if (pen > room && fitting.to > line.from) {
                lines.push_back(fitting);
                line = fitting = {fitting.to, fitting.to, 0};
                pen = 0;
                i = line.from - 1;
                continue;
            }
            line.width = pen;
        }
        line.to = part.to;
        lines.push_back(line);
        return lines;
    }

private:
    std::u32string_view letters_;
    std::vector<Glyph> glyphs_;
    bool isJapanese_;
};

float Widest(std::span<const Line> lines) { return std::ranges::max(lines, {}, &Line::width).width; }

// Lines of nearly the same length look better around a middle than a full one above a single word.
std::vector<Line> Balanced(const Setting& setting, float room) {
    std::vector<Line> all;
    for (const Line& paragraph : setting.Break(kEndless)) {
        std::vector<Line> lines = setting.Break(room, paragraph);
        for (float less = Widest(lines) * kShrinkStep; lines.size() > 1; less *= kShrinkStep) {
            std::vector<Line> narrower = setting.Break(less, paragraph);
            if (narrower.size() > lines.size() || Widest(narrower) >= less) break;
            lines = std::move(narrower);
        }
        all.insert(all.end(), lines.begin(), lines.end());
    }
    return all;
}
}  // namespace

TextLayout TextLayout::Of(std::string_view text, const TextStyle& style, const Rect& rect) {
    const Markup markup = Markup::Read(text);
    TextLayout layout;
    layout.size = style.size;
    layout.face = Fonts::FaceFor(style.font, markup.letters);
    if (!layout.face || markup.letters.empty() || style.size <= 0) return layout;

    const Setting setting(*layout.face, markup.letters);
    const Fonts::Measure measure = Fonts::MeasureOf(style.font);
    const float width = rect.width > 0 ? rect.width * kTolerance : kEndless;
    const float height = rect.height > 0 ? rect.height * kTolerance : kEndless;
    const float breaksAt = style.isParagraph || style.lines > 2 || !style.bestFit ? 1 : kLabelBreaksAt;

    std::vector<Line> lines;
    bool isBroken = false;
    for (float part = 1;; part *= kShrinkStep) {
        layout.size = style.size * part;
        isBroken = style.lines > 1 && part <= breaksAt;
        lines = setting.Break(isBroken ? width / layout.size : kEndless);
        const auto count = static_cast<float>(lines.size());
        const bool fits =
            Widest(lines) * layout.size <= width && count * (measure.ascent + measure.descent) * layout.size <= height;
        if (fits || !style.bestFit || part < kSmallest) break;
    }
    if (isBroken && style.align == Align::Center) lines = Balanced(setting, width / layout.size);

    const float step = style.lineSpacing * layout.size;
    const float toLast = static_cast<float>(lines.size() - 1) * step;
    layout.extent = {Widest(lines) * layout.size, (measure.ascent + measure.descent) * layout.size + toLast};
    const float side = style.align == Align::Left ? 0 : style.align == Align::Center ? 0.5f : 1;
    Vec2 pen{0, rect.Middle().y + layout.extent.y / 2 - measure.ascent * layout.size};
    layout.letters.reserve(setting.Glyphs().size());
    for (const Line& line : lines) {
        pen.x = rect.left + (rect.width - line.width * layout.size) * side;
        for (const Glyph& glyph : setting.Glyphs().subspan(line.from, line.to - line.from)) {
            if (!IsSpace(markup.letters[glyph.letter]))
                layout.letters.push_back(
                    {glyph.number, pen + glyph.offset * layout.size, markup.colours[glyph.letter]});
            pen.x += glyph.advance * layout.size;
        }
        pen.y -= step;
    }
    return layout;
}
