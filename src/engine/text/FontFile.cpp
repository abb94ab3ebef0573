/*
 * Loads a font's bytes once and lets two libraries work on them: FreeType opens the outlines and
 * tells the units per em, HarfBuzz finds letters and measures their boxes. FreeType doesn't copy
 * the bytes, so content has to outlive outlines; the order of the members sees to that. Read
 * returns a font only when its outlines can be scaled, and Has remembers its answer for each
 * letter.
 */
#include "engine/text/FontFile.h"

#include "engine/store/Files.h"
#include "engine/store/Log.h"

namespace {
FT_Library Library() {
    static FT_Library library = [] {
        FT_Library made = nullptr;
        FT_Init_FreeType(&made);
        return made;
    }();
    return library;
}

bool IsInvisible(char32_t letter) {
    const auto between = [letter](char32_t from, char32_t to) { return letter >= from && letter <= to; };
    return letter <= U' ' || letter == 0xa0 || letter == 0xad || between(0x2000, 0x200f) || between(0x2028, 0x202f) ||
           between(0x205f, 0x206f) || letter == 0x3000 || between(0xfe00, 0xfe0f) || letter == 0xfeff;
}
}  // namespace

std::unique_ptr<FontFile> FontFile::Read(const std::string& name) {
    const std::filesystem::path path = Files::Assets() / "fonts" / name;
    auto file = std::make_unique<FontFile>();
    // Of several megabytes of Chinese letters a game shows a few hundred, so the file is mapped. In a phone's package
    // it can't be.
    file->content.reset(hb_blob_create_from_file_or_fail(path.c_str()));
    if (!file->content) {
        const auto content = Files::Read(path);
        if (!content) {
            Log::Error("{}: this font is missing; another one steps in", path.string());
            return nullptr;
        }
        // HarfBuzz must make its own copy, because content ends with this block.
        file->content.reset(hb_blob_create(content->data(), static_cast<unsigned>(content->size()),
                                           HB_MEMORY_MODE_DUPLICATE, nullptr, nullptr));
    }
    unsigned size = 0;
    const char* bytes = hb_blob_get_data(file->content.get(), &size);
    FT_Face outlines = nullptr;
    FT_New_Memory_Face(Library(), reinterpret_cast<const FT_Byte*>(bytes), static_cast<FT_Long>(size), 0, &outlines);
    file->outlines.reset(outlines);
    if (!outlines || !FT_IS_SCALABLE(outlines)) {
        Log::Error("{}: this font is damaged; another one steps in", path.string());
        return nullptr;
    }
    file->unitsPerEm = outlines->units_per_EM;
    const std::unique_ptr<hb_face_t, With<hb_face_destroy>> face(hb_face_create(file->content.get(), 0));
    file->shaper.reset(hb_font_create(face.get()));

    hb_codepoint_t glyph = 0;
    hb_glyph_extents_t box{};
    if (hb_font_get_nominal_glyph(file->shaper.get(), 'H', &glyph) &&
        hb_font_get_glyph_extents(file->shaper.get(), glyph, &box)) {
        // The box is measured from its top, with a negative height: a top of 720 and a height of
        // -700 put the foot at 20, or 0.02 with 1000 units per em.
        file->foot = static_cast<float>(box.y_bearing + box.height) / file->unitsPerEm;
    }
    // Has must look for the single mark while hasHalfMarks is still false; afterwards it says yes
    // without looking.
    file->hasHalfMarks = file->Has(U'”') && !file->Has(U'’');
    return file;
}

bool FontFile::Has(char32_t letter) const {
    // Comes before the lookup, since Read has already left a false for ’ in known_.
    if (hasHalfMarks && (letter == U'‘' || letter == U'’')) return true;
    const auto [known, isNew] = known_.try_emplace(letter, true);
    // An invisible letter keeps the true it was entered with: its empty box would make it look
    // missing.
    if (!isNew || IsInvisible(letter)) return known->second;
    hb_codepoint_t glyph = 0;
    hb_glyph_extents_t box{};
    known->second = hb_font_get_nominal_glyph(shaper.get(), letter, &glyph) &&
                    hb_font_get_glyph_extents(shaper.get(), glyph, &box) && box.height != 0;
    return known->second;
}
