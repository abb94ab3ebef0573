/*
 * Settles the language in two stages: a stored choice goes before the device's list, and a code
 * that the game doesn't know becomes English.
 */
#include "boot/PlayersLanguage.h"

#include <SDL.h>

#include <algorithm>
#include <cctype>
#include <memory>
#include <string>

#include "settings/LanguageFlags.h"
#include "ui/localisation/Languages.h"
#include "ui/localisation/LocalizationText.h"

namespace {
// The first of the device's languages that the game speaks.
std::string DeviceLanguage() {
    // SDL hands over one block that the caller must free. It may be null, and its list ends with
    // an entry without a language; the loop stops at both.
    const std::unique_ptr<SDL_Locale, decltype(&SDL_free)> locales(SDL_GetPreferredLocales(), SDL_free);
    for (const SDL_Locale* one = locales.get(); one && one->language; ++one) {
        std::string code = one->language;
        std::ranges::transform(code, code.begin(), [](unsigned char letter) { return std::toupper(letter); });
        // The game's code for Chinese is CN, while the device reports the language as ZH.
        if (code == "ZH") code = "CN";
        if (LanguageFlags::OnGetLanguageID(code) >= 0) return code;
    }
    return "EN";
}
}  // namespace

void SpeakPlayersLanguage() {
    const auto& chosen = GameSupport::playersLanguage;
    std::string code = chosen.IsThere() ? chosen : DeviceLanguage();
    if (LanguageFlags::OnGetLanguageID(code) < 0) code = "EN";
    LocalizationText::SetLanguage(code);
    LanguageFlags::idCountry = LanguageFlags::OnGetLanguageID(code);
}
