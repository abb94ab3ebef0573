// Makes a text fit to be part of a link.
#pragma once

#include <fmt/format.h>

#include <cctype>
#include <string>
#include <string_view>

struct Utils {
    static std::string EscapeURL(std::string_view text) {
        std::string escaped;
        for (const char letter : text) {
            // isalnum takes no negative values, which a plain char above 127 may be. Bytes are
            // escaped one by one: é in UTF-8 becomes %C3%A9.
            const auto byte = static_cast<unsigned char>(letter);
            const bool isPlain = std::isalnum(byte) || std::string_view("-_.~").find(letter) != std::string_view::npos;
            escaped += isPlain ? std::string(1, letter) : fmt::format("%{:02X}", byte);
        }
        return escaped;
    }
};
