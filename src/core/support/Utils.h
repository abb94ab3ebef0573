// Two small tools: a search, and a text made fit for a link.
#pragma once

#include <fmt/format.h>

#include <algorithm>
#include <cctype>
#include <string>
#include <string_view>

struct Utils {
    // The first that fits, or null.
    template <class Range, class Fits>
    static auto* ArrayFind(Range& all, Fits fits) {
        const auto found = std::ranges::find_if(all, fits);
        return found == std::ranges::end(all) ? nullptr : &*found;
    }

    static std::string EscapeURL(std::string_view text) {
        std::string escaped;
        for (const char letter : text) {
            const auto byte = static_cast<unsigned char>(letter);
            const bool isPlain = std::isalnum(byte) || std::string_view("-_.~").find(letter) != std::string_view::npos;
            escaped += isPlain ? std::string(1, letter) : fmt::format("%{:02X}", byte);
        }
        return escaped;
    }
};
