/*
 * Replaces the abbreviations in a score, one line at a time. A line that explains an abbreviation
 * puts its name and meaning into a map, and the lines after it have such names replaced from
 * there, so an abbreviation must be explained above its first use.
 */
#include "Shorthand.h"

#include <sstream>
#include <stdexcept>

namespace {

std::string Trimmed(const std::string& text) {
    const size_t first = text.find_first_not_of(" \t\r");
    return first == std::string::npos ? "" : text.substr(first, text.find_last_not_of(" \t\r") + 1 - first);
}

std::string WithChord(std::string bar, const std::string& chord) {
    // Goes on behind the chord just put in: an asterisk within it would otherwise be replaced
    // without end.
    for (size_t at = 0; (at = bar.find('*', at)) != std::string::npos; at += chord.size()) bar.replace(at, 1, chord);
    return bar;
}

// One bar for each chord, or as many bars as the number says.
std::string Bars(const std::string& bar, const std::string& inBrackets) {
    std::string bars;
    const auto add = [&](const std::string& next) { bars += (bars.empty() ? "" : " | ") + next; };
    if (bar.find('*') == std::string::npos) {
        // At most three digits, so that std::stoi cannot overflow; 0 is accepted and gives no
        // bars.
        if (inBrackets.empty() || inBrackets.size() > 3 ||
            inBrackets.find_first_not_of("0123456789") != std::string::npos)
            throw std::invalid_argument("'" + inBrackets + "' should say how many bars");
        for (int left = std::stoi(inBrackets); left > 0; --left) add(bar);
        return bars;
    }
    std::istringstream chords(inBrackets);
    for (std::string chord; chords >> chord;) add(WithChord(bar, chord));
    return bars;
}

}  // namespace

std::string Shorthand::WriteOut(const std::string& line) {
    if (line.starts_with("%")) return line;
    const size_t name = line.find('$'), equals = line.find('=');
    if (!line.starts_with("m:") || name > equals || equals == std::string::npos) return Expand(line);
    // The meaning is expanded before it is kept: it can use names explained earlier, and
    // explaining those anew later doesn't change it.
    meanings[Trimmed(line.substr(name, equals - name))] = Expand(Trimmed(line.substr(equals + 1)));
    return "%";
}

std::string Shorthand::Expand(std::string text) const {
    for (const auto& [name, meaning] : meanings) {
        for (size_t at = 0; (at = text.find(name, at)) != std::string::npos;) {
            const size_t open = at + name.size(), close = text.find(')', open);
            const bool several = open < text.size() && text[open] == '(' && close != std::string::npos;
            const std::string bars = several ? Bars(meaning, text.substr(open + 1, close - open - 1)) : meaning;
            text.replace(at, several ? close + 1 - at : name.size(), bars);
            // Only this name skips what was put in. Shorter ones still search it, which is how the
            // chords of `$strum($F $Dm)` get their notes.
            at += bars.size();
        }
    }
    if (const size_t unknown = text.find('$'); unknown != std::string::npos)
        throw std::invalid_argument("nothing explains " +
                                    text.substr(unknown, text.find_first_of(" |]),", unknown) - unknown));
    return text;
}
