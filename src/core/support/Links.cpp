#include "core/support/Links.h"

#include <SDL.h>

#include <algorithm>
#include <array>
#include <string_view>

#include "engine/store/Log.h"

namespace {
// Any other kind of link could start a program or show a file.
constexpr std::array<std::string_view, 3> kHarmless{"https://", "http://", "mailto:"};
}  // namespace

bool Links::Open(const std::string& link) {
    if (std::ranges::none_of(kHarmless, [&](std::string_view begin) { return link.starts_with(begin); })) {
        Log::Warn("\"{}\" is no page and no mail, and stays closed", link);
        return false;
    }
    if (opened) {
        opened(link);
        return true;
    }
    if (SDL_OpenURL(link.c_str()) == 0) return true;
    Log::Warn("{}: {}", link, SDL_GetError());
    return false;
}
