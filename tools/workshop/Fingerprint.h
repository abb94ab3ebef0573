// A short number that tells whether some content is still the same.
#pragma once

#include <cstdint>
#include <cstring>
#include <string_view>

// Mixes content into one 64-bit number, eight bytes at a time. Each Add builds on the state that
// earlier ones left, so the order of calls counts; Value only reads that state, and more can be
// added afterwards.
class Fingerprint {
public:
    Fingerprint& Add(std::string_view content) {
        // The length keeps "a" apart from "a" with a zero byte behind it, which fill `rest` alike.
        Mix(content.size());
        for (; content.size() >= sizeof(std::uint64_t); content.remove_prefix(sizeof(std::uint64_t))) {
            std::uint64_t word = 0;
            std::memcpy(&word, content.data(), sizeof word);
            Mix(word);
        }
        std::uint64_t rest = 0;
        if (!content.empty()) std::memcpy(&rest, content.data(), content.size());
        Mix(rest);
        return *this;
    }
    Fingerprint& Add(std::uint64_t number) {
        Mix(number);
        return *this;
    }
    std::uint64_t Value() const { return value_ ^ (value_ >> 29); }

private:
    void Mix(std::uint64_t word) {
        value_ = (value_ ^ word) * 0x9e3779b97f4a7c15ULL;
        value_ ^= value_ >> 32;
    }
    std::uint64_t value_ = 0xcbf29ce484222325ULL;
};
