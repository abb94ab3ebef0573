// Saved games at the maker of the device. Nobody is signed in there in this build.
#pragma once

#include <string_view>

struct GPGS_CloudSave {
    static constexpr bool Authenticated = false;
    static constexpr std::string_view SaveToCloud() { return "Not authenticated!"; }
};
