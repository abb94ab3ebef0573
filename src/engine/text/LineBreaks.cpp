#include "engine/text/LineBreaks.h"

#include <algorithm>
#include <limits>

namespace {
// How bad it is for a reader when a line ends here. Lines of unequal length are measured on the same scale: of two
// lines, a half empty one costs 0.5.
constexpr float kAfterSentence = 0, kAfterClause = 0.05f, kAfterComma = 0.35f, kAfterWord = 0.5f;
constexpr float kAfterLittleWord = 0.65f, kInsideWord = 1;

bool IsOneOf(std::u32string_view letters, char32_t letter) { return letters.find(letter) != std::u32string_view::npos; }

bool IsSpace(char32_t letter) { return letter == U' ' || letter == 0x3000 || letter == 0x200b; }
bool IsDigit(char32_t letter) { return letter >= U'0' && letter <= U'9'; }

// Chinese and Japanese letters. Chinese breaks between any two of them. Koreans break between words.
bool IsIdeograph(char32_t letter) {
    return (letter >= 0x3001 && letter < 0xa000) || (letter >= 0xf900 && letter < 0xfb00) ||
           (letter >= 0xff01 && letter < 0xff66) || (letter >= 0x20000 && letter < 0x40000);
}

bool IsHiragana(char32_t letter) { return letter >= 0x3041 && letter < 0x30a0; }
bool IsKana(char32_t letter) { return letter >= 0x3041 && letter < 0x30fb; }

// Japanese breaks between phrases. One ends with a mark, or with a particle or a verb's ending, after which the next
// word begins in another script, or with its polite syllable.
bool EndsJapanesePhrase(char32_t before, char32_t after) {
    if (IsOneOf(U"、。！？：）」』…・を!?", before) || after == U'「' || after == U'（') return true;
    return IsOneOf(U"はがにのでともへやらてばるたな", before) &&
           (!IsHiragana(after) || after == U'お' || after == U'ご');
}

// Chinese writes no spaces, but some little words end a phrase, and others begin one.
bool EndsChinesePhrase(char32_t before, char32_t after) {
    return IsOneOf(U"的了着吗吧呢啦", before) || IsOneOf(U"在把让给就都也还又再别", after);
}

// "Burger-Diner" and "Кафе-мороженое" may break at their hyphen, but not "Toca-lhe".
bool StartsPartner(std::u32string_view rest) {
    constexpr std::size_t kLong = 7;
    const bool isCapital = rest.front() >= U'A' && rest.front() <= U'Z';
    return isCapital || std::min(rest.find_first_of(U" \n-.,:;!?…\u00a0"), rest.size()) >= kLong;
}

// Between this letter and the rest of the text.
bool CanBreakBetween(char32_t before, std::u32string_view rest, bool isJapanese) {
    constexpr std::u32string_view kNeverFirst =
        U"、。，．！？；：）」』】》〉〕］｝”’…‥・ー々ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮ!?,.:;)]}%～％—–";
    constexpr std::u32string_view kNeverLast = U"（「『【《〈〔［｛“‘([{¥￥＄";
    const char32_t after = rest.front();
    if (IsSpace(after) || IsOneOf(kNeverFirst, after)) return false;
    if (IsSpace(before)) return true;
    if (IsOneOf(kNeverLast, before)) return false;
    if (before == U'-') return StartsPartner(rest);
    if (before == U'/') return !IsDigit(after);  // the name of a file
    return isJapanese ? EndsJapanesePhrase(before, after) : IsIdeograph(before) || IsIdeograph(after);
}

float Stumble(std::u32string_view soFar, char32_t after, bool isSpaced) {
    constexpr std::size_t kLittle = 2;  // letters of a little word, such as "in" or "a", which belongs to what follows
    const char32_t before = soFar.back();
    if (IsOneOf(U":：", before) && (IsDigit(after) || after == U'×')) return kInsideWord;  // "Stars: 3"
    if (IsOneOf(U".!?:…。！？：", before)) return kAfterSentence;
    if (IsOneOf(U"，、；;—", before)) return kAfterClause;
    if (before == U',') return kAfterComma;
    if (!isSpaced) return EndsChinesePhrase(before, after) ? kAfterWord : kInsideWord;
    return soFar.size() - (soFar.find_last_of(U' ') + 1) > kLittle ? kAfterWord : kAfterLittleWord;
}
}  // namespace

float Widest(std::span<const Line> lines) { return std::ranges::max(lines, {}, &Line::width).width; }

Setting::Setting(const Face& face, std::u32string_view letters, std::span<const float> sizes)
    : glyphs_(Fonts::Shape(face, letters)), pens_{0}, inked_{0}, all_(1) {
    for (Glyph& glyph : glyphs_) {
        const float size = sizes[glyph.letter];
        glyph.advance *= size;
        glyph.offset = glyph.offset * size;
    }
    const bool isJapanese = std::ranges::any_of(letters, IsKana);
    const auto letterOf = [&](std::size_t glyph) { return letters[glyphs_[glyph].letter]; };
    for (std::size_t i = 0; i < glyphs_.size(); ++i) {
        const char32_t letter = letterOf(i);
        if (letter == U'\n') {
            all_.back().push_back({i, 0});
            all_.emplace_back();
        } else if (i > 0 && letterOf(i - 1) != U'\n' &&
                   CanBreakBetween(letterOf(i - 1), letters.substr(glyphs_[i].letter), isJapanese)) {
            const std::size_t seen = inked_.back();
            const std::u32string_view soFar = letters.substr(0, seen > 0 ? glyphs_[seen - 1].letter + 1 : 0);
            const bool isSpaced = isJapanese || IsSpace(letterOf(i - 1));
            all_.back().push_back({i, soFar.empty() ? 0 : Stumble(soFar, letter, isSpaced)});
        }
        pens_.push_back(pens_.back() + glyphs_[i].advance);
        inked_.push_back(IsSpace(letter) ? inked_.back() : i + 1);
    }
    all_.back().push_back({glyphs_.size(), 0});
}

Line Setting::LineOf(std::size_t from, std::size_t to) const {
    return {from, to, inked_[to] > from ? pens_[inked_[to]] - pens_[from] : 0};
}

std::vector<Line> Setting::Fill(float room) const {
    std::vector<Line> all;
    std::size_t from = 0;
    for (const std::vector<Stop>& stops : all_) {
        std::ranges::copy(Fill(stops, from, room), std::back_inserter(all));
        from = stops.back().at + 1;
    }
    return all;
}

std::vector<Line> Setting::Ease(float room) const {
    std::vector<Line> all;
    std::size_t from = 0;
    for (const std::vector<Stop>& stops : all_) {
        std::ranges::copy(Ease(stops, from, room), std::back_inserter(all));
        from = stops.back().at + 1;
    }
    return all;
}

std::vector<Line> Setting::Fill(std::span<const Stop> stops, std::size_t from, float room) const {
    std::vector<Line> lines;
    Line line{from, from, 0};
    for (const Stop& stop : stops) {
        Line longer = LineOf(line.from, stop.at);
        if (longer.width > room && line.to > line.from) {
            lines.push_back(line);
            longer = LineOf(line.to, stop.at);
        }
        line = longer;
    }
    lines.push_back(line);
    return lines;
}

// Finds the best way to each stop in one line, from there in two, and so on.
std::vector<Line> Setting::Ease(std::span<const Stop> stops, std::size_t from, float room) const {
    constexpr float kNoWay = std::numeric_limits<float>::max();
    struct Way {
        float cost = kNoWay;
        std::size_t before = 0;  // the stop where its last line begins
    };
    std::vector<Line> lines = Fill(stops, from, room);
    if (lines.size() == 1 || Widest(lines) > room) return lines;

    const auto costOf = [&](const Line& line, const Stop& stop) {
        const float part = line.width / room;
        return part > 1 ? kNoWay : part * part + stop.stumble;
    };
    std::vector<std::vector<Way>> ways(lines.size(), std::vector<Way>(stops.size()));
    for (std::size_t to = 0; to < stops.size(); ++to) ways[0][to].cost = costOf(LineOf(from, stops[to].at), stops[to]);
    for (std::size_t row = 1; row < lines.size(); ++row)
        for (std::size_t to = row; to < stops.size(); ++to)
            for (std::size_t before = row - 1; before < to; ++before) {
                const float cost = costOf(LineOf(stops[before].at, stops[to].at), stops[to]);
                const float start = ways[row - 1][before].cost;
                if (start == kNoWay || cost == kNoWay || start + cost >= ways[row][to].cost) continue;
                ways[row][to] = {start + cost, before};
            }

    std::size_t stop = stops.size() - 1;
    if (ways.back()[stop].cost == kNoWay) return lines;
    for (std::size_t row = lines.size(); row-- > 0;) {
        const std::size_t before = ways[row][stop].before;
        lines[row] = LineOf(row > 0 ? stops[before].at : from, stops[stop].at);
        stop = before;
    }
    return lines;
}
