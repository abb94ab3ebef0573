/*
 * Finds out which fonts a drawing's texts name, whether they are installed and how high their
 * lines are. MissingFonts takes the font-family of each text from Styles, cuts it down with
 * FirstFont and asks HasFont, which keeps its answers for the whole run.
 */
#include "Fonts.h"

#include <fontconfig/fontconfig.h>

#include <algorithm>
#include <map>
#include <mutex>
#include <set>

#include "Piece.h"
#include "Styles.h"

namespace {
bool HasFont(const std::string& font) {
    static std::mutex mutex;
    static std::map<std::string, bool> known{{"serif", true}, {"sans-serif", true}, {"monospace", true}};
    const std::lock_guard lock(mutex);
    // Looks the font up and reserves its entry in one step. The lock is held until the answer is
    // in, so no other thread can read the false put here for the time being.
    const auto [place, isNew] = known.emplace(font, false);
    if (!isNew) return place->second;

    FcPattern* wanted = FcPatternBuild(nullptr, FC_FAMILY, FcTypeString, font.c_str(), nullptr);
    FcObjectSet* details = FcObjectSetBuild(FC_FAMILY, nullptr);
    // Lists only fonts that fit the family, where a match would always offer some substitute.
    FcFontSet* found = FcFontList(nullptr, wanted, details);
    place->second = found && found->nfont > 0;
    if (found) FcFontSetDestroy(found);
    FcObjectSetDestroy(details);
    FcPatternDestroy(wanted);
    return place->second;
}

}  // namespace

std::string FirstFont(const std::string& families) {
    std::string first = families.substr(0, families.find(','));
    std::erase_if(first, [](char letter) { return letter == '"' || letter == '\''; });
    // For a text of blanks only, `start` becomes its size and the substr below gives an empty
    // string instead of throwing; the generic font then steps in.
    const std::size_t start = std::min(first.find_first_not_of(' '), first.size());
    first = first.substr(start, first.find_last_not_of(' ') + 1 - start);
    return first.empty() ? "sans-serif" : first;
}

// An ascent of 880 at size 1000 gives 880 * 24 / 1000 = 21.12 for size 24.
FontMeasure MeasureFont(const std::string& font, double size) {
    // Measured large and scaled down, so that no rounding to pixels gets in.
    constexpr double kSize = 1000;
    const Surface surface = NewSurface(1, 1);
    cairo_t* cairo = cairo_create(surface.get());
    cairo_select_font_face(cairo, font.c_str(), CAIRO_FONT_SLANT_NORMAL, CAIRO_FONT_WEIGHT_NORMAL);
    cairo_set_font_size(cairo, kSize);
    cairo_font_extents_t extents;
    cairo_font_extents(cairo, &extents);
    cairo_destroy(cairo);
    return {extents.ascent * size / kSize, extents.descent * size / kSize};
}

std::vector<std::string> MissingFonts(const pugi::xml_node& drawing) {
    const pugi::xpath_node_set texts = drawing.select_nodes("//text | //tspan");
    if (texts.empty()) return {};
    const Styles styles(drawing);
    // A set, so that each font is asked for and reported once, in alphabetical order.
    std::set<std::string> fonts;
    for (const pugi::xpath_node& text : texts) fonts.insert(FirstFont(styles.Value(text.node(), "font-family")));
    std::vector<std::string> missing;
    std::ranges::copy_if(fonts, std::back_inserter(missing), [](const std::string& font) { return !HasFont(font); });
    return missing;
}
