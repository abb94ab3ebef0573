// A language's number and its flags, by its code.
#pragma once

#include <string>
#include <string_view>

#include "core/storage/Stored.h"

struct LanguageFlags {
    // Tells the account which language the player reads.
    static inline Stored<int> idCountry{"IdCountry", PreferenceKey::Travels};

    static int OnGetLanguageID(std::string_view code);  // -1 for a code that is none of the ten

    // The names of a language's two pictures. Empty for a code that nobody knows.
    static std::string OnGetFlagSelected(std::string_view code);
    static std::string OnGetFlagDeSelected(std::string_view code);
};
