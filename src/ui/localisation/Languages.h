// The ten languages, in the order in which everything counts them. A member's name is the language's code.
#pragma once

#include <string>

#include "core/storage/Stored.h"

namespace GameSupport {
enum LANGUAGE : int { EN, DE, CN, ES, FR, IT, JA, KO, PT, RU };
inline constexpr int kLanguages = RU + 1;

// The language that the player has chosen, by its code.
inline Stored<std::string> playersLanguage{"DEFAULT_LANGUAGE", PreferenceKey::Device, "EN"};
}  // namespace GameSupport
