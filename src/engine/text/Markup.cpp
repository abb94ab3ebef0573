/*
 * Splits a text with colour tags into its letters and a colour for each. Read tries a tag first
 * and else takes a letter; either way at least one byte goes, so broken UTF-8 can't stall it. Open
 * colours form a stack, so a closing tag brings back the colour around it.
 */
#include "engine/text/Markup.h"

#include <charconv>

namespace {
constexpr char32_t kBroken = 0xfffd;

// How many bytes a UTF-8 letter has that begins with this one. 0: no letter begins so.
std::size_t LengthFrom(unsigned first) {
    if (first < 0x80) return 1;
    // Bytes below 0xc0 only continue a letter, 0xc0 and 0xc1 would begin overlong ones, and 0xf5
    // and above exceed 0x10ffff.
    if (first < 0xc2 || first >= 0xf5) return 0;
    if (first < 0xe0) return 2;
    return first < 0xf0 ? 3 : 4;
}

// Takes the next letter off the text.
char32_t TakeLetter(std::string_view& text) {
    // Past the end it gives 0, which continues no letter, so a cut-off one counts as broken.
    const auto byte = [&](std::size_t i) { return i < text.size() ? static_cast<unsigned char>(text[i]) : 0u; };
    const unsigned first = byte(0);
    const std::size_t length = LengthFrom(first);
    constexpr char32_t kLeast[] = {0, 0, 0x80, 0x800, 0x10000};
    // Keeps the first byte's payload: 0xe2 0x80 0xa6 starts with 2 and ends as 0x2026.
    char32_t letter = length < 2 ? first : first & (0x7fu >> length);
    std::size_t read = 1;
    while (read < length && (byte(read) & 0xc0) == 0x80) letter = letter << 6 | (byte(read++) & 0x3f);
    const bool isWhole = length > 0 && read == length && letter >= kLeast[length] && letter <= 0x10ffff &&
                         (letter < 0xd800 || letter > 0xdfff);
    // A byte that broke the letter off stays, to begin the next one.
    text.remove_prefix(read);
    return isWhole ? letter : kBroken;
}

// Takes a tag such as <color=#ffe27a> off the text, if one begins here.
std::optional<Colour> TakeColour(std::string_view& text) {
    constexpr std::string_view kOpening = "<color=#";
    constexpr std::size_t kDigits = 6;
    // The length check also leaves room for the closing bracket read through end.
    if (!text.starts_with(kOpening) || text.size() <= kOpening.size() + kDigits) return std::nullopt;
    const char* digits = text.data() + kOpening.size();
    const char* end = digits + kDigits;
    unsigned value = 0;
    if (std::from_chars(digits, end, value, 16).ptr != end || *end != '>') return std::nullopt;
    text.remove_prefix(kOpening.size() + kDigits + 1);
    return Colour{static_cast<std::uint8_t>(value >> 16), static_cast<std::uint8_t>(value >> 8),
                  static_cast<std::uint8_t>(value)};
}
}  // namespace

Markup Markup::Read(std::string_view text) {
    constexpr std::string_view kClosing = "</color>";
    Markup read;
    std::vector<Colour> open;
    while (!text.empty()) {
        if (text.front() == '<') {
            if (const auto colour = TakeColour(text)) {
                open.push_back(*colour);
                continue;
            }
            // With no colour open, a closing tag is shown as text.
            if (!open.empty() && text.starts_with(kClosing)) {
                open.pop_back();
                text.remove_prefix(kClosing.size());
                continue;
            }
        }
        const char32_t letter = TakeLetter(text);
        // Skipped before both lists, which must stay equally long.
        if (letter == U'\r') continue;
        read.letters += letter < U' ' && letter != U'\n' ? U' ' : letter;
        read.colours.push_back(open.empty() ? std::nullopt : std::optional(open.back()));
    }
    return read;
}
