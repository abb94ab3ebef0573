/*
 * Writes a length of time as hours, minutes and seconds, and leaves out the parts that are zero.
 * 5400 gives 1 hour (5400 / 3600) and 30 minutes (5400 / 60 % 60); 0 gives an empty text.
 */
#include "ui/localisation/ShortTime.h"

#include "ui/localisation/LocalizationText.h"

std::string FormatTextInfiniteHeart(int numberSeconds, const ShortUnits& units) {
    std::string text;
    const auto add = [&text](int number, std::string_view unit) {
        if (number == 0) return;
        // Parts are set apart only if the sign of the one being added has a space of its own, as
        // in "{0} мин".
        if (!text.empty() && unit.find(' ') != std::string_view::npos) text += ' ';
        std::string words(unit);
        if (const std::size_t gap = words.find("{0}"); gap != std::string::npos)
            words.replace(gap, 3, std::to_string(number));
        text += words;
    };
    add(numberSeconds / 3600, units[0]);
    add(numberSeconds / 60 % 60, units[1]);
    add(numberSeconds % 60, units[2]);
    return text;
}

std::string ShortTime(int seconds) {
    const auto words = LocalizationText::GetText;
    return FormatTextInfiniteHeart(seconds, {words("hours-short"), words("minutes-short"), words("seconds-short")});
}
