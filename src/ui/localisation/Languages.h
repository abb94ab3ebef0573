// The ten languages, in the order in which everything counts them. A member's name is the language's code.
#pragma once

namespace GameSupport {
enum LANGUAGE : int { EN, DE, CN, ES, FR, IT, JA, KO, PT, RU };
inline constexpr int kLanguages = RU + 1;
}  // namespace GameSupport
