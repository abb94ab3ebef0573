#include "engine/text/Fonts.h"

#include <algorithm>
#include <limits>
#include <map>
#include <string>

#include "engine/store/Log.h"
#include "engine/text/FontFile.h"

namespace {
constexpr char32_t kBroken = 0xfffd;  // stands for a damaged letter: no face has to have it

constexpr float kNarrowestSpace = 0.25f;  // a narrower space would vanish between outlined words
constexpr float kStrokesApart = 0.7f;  // the gap in a quotation mark that is written as two: a part of the usual step

enum class Script : unsigned char { Any, Korean, Russian, Japanese };

struct Row {
    const char* file;
    float size = 1;
    float bold = 0;
    Script script = Script::Any;
};

// Headlines and numbers. Letters of many strokes bear little more weight before they blot.
const std::vector<Row> kCherryBomb{{"CherryBomb-Regular.otf"},
                                   {"BMJUA_ttf.ttf", 1.08f, 0.025f, Script::Korean},
                                   {"Cantarell-Bold.otf", 0.95f, 0.08f, Script::Russian},
                                   {"RocknRollOne-Regular.ttf", 0.94f, 0.012f, Script::Japanese},
                                   {"wqy-microhei.ttc", 0.95f, 0.036f}};

// Small text. The first face has no accents, and the second one looks nearly the same.
const std::vector<Row> kJua{{"BMJUA_ttf.ttf"},
                            {"ComicNeue-Bold.otf", 0.97f, 0.035f},
                            {"Cantarell-Bold.otf", 0.92f, 0.025f, Script::Russian},
                            {"RocknRollOne-Regular.ttf", 0.88f, 0.006f, Script::Japanese},
                            {"wqy-microhei.ttc", 0.9f, 0.024f}};

std::string spoken;
int edition = 0;
std::map<std::string, std::unique_ptr<FontFile>, std::less<>> files;  // null: the file can't be read
std::map<const Row*, Face> faces;

bool IsOf(Script script, char32_t letter) {
    switch (script) {
        case Script::Any: return true;
        case Script::Korean: return letter >= 0xac00 && letter < 0xd7b0;
        case Script::Russian: return letter >= 0x400 && letter < 0x530;
        // The Chinese draw the letters that both have in another way.
        case Script::Japanese: return spoken != "CN" && letter >= 0x3000 && letter < 0xa000;
    }
    return false;
}

const FontFile* FileOf(const Row& row) {
    const auto [file, isNew] = files.try_emplace(row.file);
    if (isNew) file->second = FontFile::Read(row.file);
    return file->second.get();
}

const std::vector<Row>& ChainOf(std::string_view font) {
    if (font == "Cherry Bomb") return kCherryBomb;
    if (font != "BM JUA") Log::Once("there is no font '{}'; BM JUA steps in", font);
    return kJua;
}

// Some faces draw “ and ” with one stroke instead of two, and have no ‘ and ’. With them a single mark is
// written as a double one, and a double mark as two of these.
std::u32string InStrokes(char32_t letter, const FontFile& file) {
    if (!file.hasHalfMarks) return {letter};
    switch (letter) {
        case U'‘': return U"“";
        case U'’': return U"”";
        case U'“':
        case U'”': return {letter, letter};
        default: return {letter};
    }
}

// The text as HarfBuzz has set it. The next call overwrites it.
hb_buffer_t* SetWithHarfBuzz(std::u32string_view text, const FontFile& file) {
    static const std::unique_ptr<hb_buffer_t, FontFile::With<hb_buffer_destroy>> buffer(hb_buffer_create());
    hb_buffer_reset(buffer.get());
    hb_buffer_set_content_type(buffer.get(), HB_BUFFER_CONTENT_TYPE_UNICODE);
    for (std::size_t i = 0; i < text.size(); ++i)
        for (const char32_t drawn : InStrokes(file.Has(text[i]) ? text[i] : U'?', file))
            hb_buffer_add(buffer.get(), drawn, static_cast<unsigned>(i));
    hb_buffer_guess_segment_properties(buffer.get());
    hb_buffer_set_direction(buffer.get(), HB_DIRECTION_LTR);
    hb_shape(file.shaper.get(), buffer.get(), nullptr, 0);
    return buffer.get();
}

const Face* FaceOf(const Row& row, const std::vector<Row>& chain) {
    const auto [face, isNew] = faces.try_emplace(&row);
    if (isNew) {
        const FontFile* file = FileOf(row);
        const FontFile* first = FileOf(chain.front());
        const float foot = file ? file->foot * row.size : 0;
        face->second = {file, row.size, row.bold, (first ? first->foot : 0) - foot};
    }
    return face->second.file ? &face->second : nullptr;
}
}  // namespace

Fonts::Measure Fonts::MeasureOf(std::string_view font) {
    const FontFile* file = FileOf(ChainOf(font).front());
    if (!file) return {0.8f, 0.2f};
    return {static_cast<float>(file->outlines->ascender) / file->unitsPerEm,
            static_cast<float>(-file->outlines->descender) / file->unitsPerEm};
}

const Face* Fonts::FaceFor(std::string_view font, std::u32string_view text) {
    const std::vector<Row>& chain = ChainOf(font);
    const Face* best = nullptr;
    auto fewest = std::numeric_limits<std::ptrdiff_t>::max();
    // The faces of its own language come first, then those for all, and other languages' only when all else fails.
    enum Faces { Own, ForAll, Others };
    for (const Faces tried : {Own, ForAll, Others}) {
        for (const Row& row : chain) {
            const auto isMeant = [&](char32_t letter) { return IsOf(row.script, letter); };
            const bool isOwn = row.script != Script::Any && std::ranges::any_of(text, isMeant);
            if ((tried == Own && !isOwn) || (tried == ForAll && row.script != Script::Any)) continue;
            const Face* face = FaceOf(row, chain);
            if (!face) continue;
            const auto isMissing = [&](char32_t letter) { return letter != kBroken && !face->file->Has(letter); };
            const auto missing = std::ranges::count_if(text, isMissing);
            if (missing == 0) return face;
            if (missing < fewest) best = face;
            fewest = std::min(fewest, missing);
        }
    }
    return best;
}

std::vector<Glyph> Fonts::Shape(const Face& face, std::u32string_view text) {
    hb_buffer_t* const set = SetWithHarfBuzz(text, *face.file);
    const unsigned count = hb_buffer_get_length(set);
    const hb_glyph_info_t* infos = hb_buffer_get_glyph_infos(set, nullptr);
    const hb_glyph_position_t* places = hb_buffer_get_glyph_positions(set, nullptr);
    const float unit = face.size / face.file->unitsPerEm;
    const float apart = face.bold / 2;  // thicker letters need wider steps, or they touch
    std::vector<Glyph> glyphs(count);
    for (unsigned i = 0; i < count; ++i) {
        const hb_glyph_position_t& place = places[i];
        Glyph& glyph = glyphs[i];
        glyph.number = infos[i].codepoint;
        glyph.letter = infos[i].cluster;
        glyph.advance = static_cast<float>(place.x_advance) * unit + (place.x_advance > 0 ? apart : 0);
        if (text[glyph.letter] == U' ') glyph.advance = std::max(glyph.advance, kNarrowestSpace);
        const bool isHalf = face.file->hasHalfMarks && i + 1 < count && infos[i + 1].cluster == glyph.letter;
        if (isHalf) glyph.advance *= kStrokesApart;
        glyph.offset = Vec2{static_cast<float>(place.x_offset), static_cast<float>(place.y_offset)} * unit +
                       Vec2{apart / 2, face.lift};
    }
    return glyphs;
}

void Fonts::Speak(std::string_view language) {
    if (spoken == language) return;
    spoken = language;
    ++edition;
}

int Fonts::Edition() { return edition; }

void Fonts::ForgetAll() {
    faces.clear();
    files.clear();
    ++edition;
}
