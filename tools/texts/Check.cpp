/*
 * Runs over the entries once to find keys with two texts and places that nobody knows, then once
 * per language to test each text. FaultOf tests in steps, from a missing text over lost inserts
 * and wrong endings to letters without a font and lack of room. It stops at the first fault, so an
 * entry gets at most one per language from it. Fonts::Speak comes before the texts of each
 * language, since the last two steps ask Fonts for faces and measures.
 */
#include "Check.h"

#include <fmt/format.h>

#include <algorithm>
#include <regex>

#include "engine/text/Endings.h"
#include "engine/text/FontFile.h"
#include "engine/text/Fonts.h"
#include "engine/text/Markup.h"

namespace {
// Numbers and colours that the game puts in: "{0} <color=#b3203f> </color>". A language may order them differently.
std::string Inserts(const std::string& text) {
    static const std::regex insert(R"(\{\d\}|</?color[^>]*>)");
    std::vector<std::string> found;
    for (std::sregex_iterator it(text.begin(), text.end(), insert), end; it != end; ++it) found.push_back(it->str());
    // Sorting lets the order differ, but not the number: "{1} {0}" equals "{0} {1}", while a
    // second {0} is a fault.
    std::ranges::sort(found);
    return fmt::format("{}", fmt::join(found, " "));
}

std::string LetterWithoutFont(const std::string& text, const Place& place) {
    const std::u32string letters = Markup::Read(text).letters;
    const Face* face = Fonts::FaceFor(place.font, letters);
    for (std::size_t i = 0; face && i < letters.size(); ++i)
        if (letters[i] != U'\n' && !face->file->Has(letters[i]))
            return fmt::format("letter {} (U+{:04X})", i + 1, static_cast<unsigned>(letters[i]));
    return {};
}

// "{0} гост[ь|я|ей]": as many endings as the language has, behind the number that they go with.
std::string FaultOfEndings(const std::string& text, std::string_view language) {
    static const std::regex endings(R"(\[([^\]]*)\])");
    // A missing sign is found at npos, the largest position: a text without '[' passes, and one
    // with '[' but no '{' fails.
    if (text.find('[') < text.find('{')) return "no number stands before its endings";
    for (std::sregex_iterator it(text.begin(), text.end(), endings), end; it != end; ++it) {
        const std::string one = it->str();
        // Bars stand between the endings, so [ь|я|ей] has two bars and three endings.
        const auto count = static_cast<std::size_t>(std::ranges::count(one, '|')) + 1;
        if (count != EndingsOf(language))
            return fmt::format("{} has {} endings instead of {}", one, count, EndingsOf(language));
    }
    return {};
}

// The text with numbers put in, as long as it gets.
std::string Filled(const std::string& text, std::string_view language) {
    static const std::regex gap(R"(\{\d\})");
    // The numbers go in first, so that WithEndings gets a real number before its endings; "{0}
    // гост[ь|я|ей]" reaches it as "500 гост[ь|я|ей]".
    return WithEndings(std::regex_replace(text, gap, "500"), language);
}

std::string FaultOf(const std::string& text, const std::string& english, std::string_view language,
                    const Place* place) {
    if (text.empty()) return "there is no text";
    if (const auto inserts = Inserts(text), expected = Inserts(english); inserts != expected)
        return fmt::format("it has '{}' where English has '{}'", inserts, expected);
    // Has to come before Filled, so that WithEndings gets as many endings as the language has.
    if (std::string fault = FaultOfEndings(text, language); !fault.empty()) return fault;
    if (!place) return {};
    const std::string read = Filled(text, language);
    if (const std::string letter = LetterWithoutFont(read, *place); !letter.empty())
        return letter + " is in no font together with the others";
    if (!Fits(read, *place))
        return fmt::format("too long for {} line(s) of {} at size {}", place->lines, place->width, place->size);
    return {};
}
}  // namespace

void CheckTexts(const std::vector<Entry>& entries, const Places& places, Faults& faults) {
    std::map<std::string, const Entry*> known;
    for (const Entry& entry : entries) {
        // try_emplace keeps the first entry, so a third text for a key is also reported against
        // the first.
        for (const std::string& key : entry.keys)
            if (const auto [first, isNew] = known.try_emplace(key, &entry); !isNew)
                faults.push_back(
                    {entry.file, entry.line, key, "",
                     fmt::format("this key has a text in {}:{}", first->second->file, first->second->line)});
        if (!places.contains(entry.place))
            faults.push_back({entry.file, entry.line, entry.keys.front(), "",
                              fmt::format("places.txt knows no place '{}'", entry.place)});
    }
    for (std::size_t language = 0; language < kLanguages.size(); ++language) {
        Fonts::Speak(kLanguages[language]);
        for (const Entry& entry : entries) {
            const Wording& wording = entry.wordings[language];
            const auto place = places.find(entry.place);
            // An unknown place has been reported above, once; the null pointer here skips only the
            // checks for font and room.
            std::string reason = FaultOf(wording.text, entry.wordings[kEnglish].text, kLanguages[language],
                                         place == places.end() ? nullptr : &place->second);
            if (!reason.empty())
                faults.push_back({entry.file, wording.line ? wording.line : entry.line, entry.keys.front(),
                                  std::string(kLanguages[language]), std::move(reason)});
        }
    }
}
