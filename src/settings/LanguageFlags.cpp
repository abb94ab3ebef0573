/*
 * Turns a language code into its number, and that number into the path of a flag picture. A code
 * that matches none of the languages gives -1, and -1 gives an empty path.
 */
#include "settings/LanguageFlags.h"

#include <array>

#include "core/support/NameOf.h"
#include "ui/localisation/Languages.h"

namespace {
// A language's number is its index here, so the order must follow GameSupport::LANGUAGE.
constexpr std::array<std::string_view, GameSupport::kLanguages> kFlags{
    "english", "german", "chinese", "spanish", "french", "italian", "japanese", "korean", "portuguese", "russian"};
// With too few names the array would still compile and end in empty ones, so an empty last name
// stops the build.
static_assert(!kFlags.back().empty(), "a language has no flag");

// Number 1 with "-chosen" gives "interface/flags/german-chosen".
std::string FlagOf(int id, std::string_view look) {
    if (id < 0) return {};
    return std::string("interface/flags/").append(kFlags.at(static_cast<std::size_t>(id))).append(look);
}
}  // namespace

int LanguageFlags::OnGetLanguageID(std::string_view code) {
    for (int id = 0; id < GameSupport::kLanguages; ++id)
        if (NameOf(static_cast<GameSupport::LANGUAGE>(id)) == code) return id;
    return -1;
}

std::string LanguageFlags::OnGetFlagSelected(std::string_view code) { return FlagOf(OnGetLanguageID(code), "-chosen"); }
std::string LanguageFlags::OnGetFlagDeSelected(std::string_view code) { return FlagOf(OnGetLanguageID(code), ""); }
