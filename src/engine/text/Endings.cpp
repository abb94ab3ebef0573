#include "engine/text/Endings.h"

#include <algorithm>
#include <charconv>

namespace {
// The last number in a text. It may have more digits than a number can hold.
long LastNumberOf(std::string_view text) {
    constexpr std::string_view kDigits = "0123456789";
    text = text.substr(0, text.find_last_of(kDigits) + 1);
    text.remove_prefix(text.find_last_not_of(kDigits) + 1);
    long number = 0;
    std::from_chars(text.data(), text.data() + text.size(), number);
    return number;
}

std::size_t EndingFor(long number, std::string_view language) {
    if (language != "RU") return number == 1 || (number == 0 && language == "FR") ? 0 : 1;
    const long last = number % 10;
    const bool isTeen = number / 10 % 10 == 1;
    if (isTeen || last == 0 || last > 4) return 2;
    return last > 1 ? 1 : 0;
}

// One of the endings between the brackets: "я" is the second of "ь|я|ей". Where there are fewer, the last one stands
// for the rest.
std::string_view Pick(std::string_view endings, std::size_t which) {
    for (; which > 0 && std::ranges::count(endings, '|') > 0; --which) endings.remove_prefix(endings.find('|') + 1);
    return endings.substr(0, endings.find('|'));
}
}  // namespace

std::size_t EndingsOf(std::string_view language) {
    constexpr std::string_view kUnchanged[] = {"CN", "JA", "KO"};
    if (std::ranges::count(kUnchanged, language)) return 1;
    return language == "RU" ? 3 : 2;
}

std::string WithEndings(std::string_view text, std::string_view language) {
    std::string whole;
    for (;;) {
        const std::size_t open = text.find('['), close = text.find(']', open);
        if (close == std::string_view::npos) return whole.append(text);
        whole += text.substr(0, open);
        whole += Pick(text.substr(open + 1, close - open - 1), EndingFor(LastNumberOf(whole), language));
        text.remove_prefix(close + 1);
    }
}
