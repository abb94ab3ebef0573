/*
 * Turns a text file into a Recipe, one line at a time. A line that begins with an instrument
 * becomes a layer, made of pairs of word and value; another line is a setting with its value. The
 * tables below tie words to sources, programs, ranks and members of Layer, so that most words need
 * no code of their own. Values pass through Number, Pitch or VowelWay, and whatever these or the
 * range checks refuse ends the reading with a Mistake that carries the line. Way::At is the other
 * side: it reads a value off the stops that were collected here.
 */
#include "Recipe.h"

#include <fmt/core.h>

#include <cmath>
#include <fstream>
#include <map>
#include <sstream>

#include "core/sound/Recorded.h"

// Needs at least one stop. The stops are spread evenly over the progress from 0 to 1, and progress
// outside is held at the ends. With 100, 200 and 800, a progress of 0.75 gives place 1.5: half way
// between the last two, so 200 * 4^0.5 = 400.
double Way::At(double progress) const {
    const double place = std::min(std::max(progress, 0.0), 1.0) * static_cast<double>(stops.size() - 1);
    const auto stop = static_cast<size_t>(place);
    // Reached at the very end and by a way with a single stop, where there is no next stop to go
    // to.
    if (stop + 1 >= stops.size()) return stops.back();
    const double from = stops[stop], to = stops[stop + 1], part = place - static_cast<double>(stop);
    // The ear counts in ratios: half way from 200 to 800 is 400.
    return from > 0 && to > 0 ? from * std::pow(to / from, part) : from + (to - from) * part;
}

namespace {

// The first word of a line is looked up here, then among the recorded instruments, and only then
// taken for a setting. A setting with the name of an instrument would never be reached.
const std::map<std::string, Source> kSources = {
    {"tone", Source::Tone},   {"bubble", Source::Bubble}, {"bell", Source::Bell},   {"glass", Source::Glass},
    {"wood", Source::Wood},   {"metal", Source::Metal},   {"skin", Source::Skin},   {"pluck", Source::Pluck},
    {"noise", Source::Noise}, {"sizzle", Source::Sizzle}, {"voice", Source::Voice},
};

// The band's own, by their places in the General MIDI list.
const std::map<std::string, int> kRecorded = {
    {"celesta", 8},    {"glockenspiel", 9}, {"musicbox", 10}, {"vibraphone", 11}, {"marimba", 12},
    {"xylophone", 13}, {"guitar", 24},      {"harp", 46},     {"timpani", 47},    {"kalimba", 108}};

// Words that take one plain number. They point to members of Layer, so a new one needs only its
// entry here; limits, where it has any, belong in ReadLayer.
const std::map<std::string, double Layer::*> kNumbers = {
    {"at", &Layer::at},         {"for", &Layer::length},  {"swell", &Layer::swell},     {"hold", &Layer::hold},
    {"loud", &Layer::loud},     {"side", &Layer::side},   {"glide", &Layer::glide},     {"bright", &Layer::bright},
    {"wobble", &Layer::wobble}, {"depth", &Layer::depth}, {"flutter", &Layer::flutter}, {"times", &Layer::times},
    {"every", &Layer::every},   {"step", &Layer::step},   {"fade", &Layer::fade},       {"scatter", &Layer::scatter},
};

// Words whose value may move while the sound lasts: `200>800` becomes two stops. Each stop is read
// by Pitch, so notes and hertz can be mixed.
const std::map<std::string, Way Layer::*> kWays = {
    {"pitch", &Layer::pitch}, {"below", &Layer::below}, {"above", &Layer::above}, {"around", &Layer::around}};

// SetSetting spells these names out in its message, so a new rank has to be added there as well.
const std::map<std::string, Rank> kRanks = {{"warning", Rank::Warning}, {"joy", Rank::Joy},   {"thanks", Rank::Thanks},
                                            {"nod", Rank::Nod},         {"call", Rank::Call}, {"hand", Rank::Hand}};

// An empty part between two separators is kept, and the readers of the parts refuse it. A
// separator at the very end adds no part: `A4>` is the same as `A4`.
std::vector<std::string> Split(const std::string& text, char between) {
    std::vector<std::string> parts;
    std::istringstream in(text);
    for (std::string part; std::getline(in, part, between);) parts.push_back(part);
    return parts;
}

double Number(const std::string& text, int line) {
    try {
        size_t read = 0;
        const double number = std::stod(text, &read);
        // stod stops quietly at the first character it can't use, so `12x` would pass as 12
        // without the comparison of lengths. It also accepts `inf` and `nan`, which would slip
        // through later range checks. Text that it refuses or that overflows ends in the same
        // Mistake below.
        if (read == text.size() && std::isfinite(number)) return number;
    } catch (const std::exception&) {
    }
    throw Mistake(line, "'" + text + "' should be a number");
}

// `A4`, `C#5`, `Eb3`, or plain hertz.
double Pitch(const std::string& text, int line) {
    static const std::map<char, int> kSteps = {{'C', 0}, {'D', 2}, {'E', 4}, {'F', 5}, {'G', 7}, {'A', 9}, {'B', 11}};
    const auto step = text.empty() ? kSteps.end() : kSteps.find(text[0]);
    if (step == kSteps.end()) {
        // Only digits and dots get through, so a sign or an exponent is refused here. What is
        // still no number, such as `4.4.0` or an empty text, fails in Number.
        if (text.find_first_not_of("0123456789.") != std::string::npos)
            throw Mistake(line, "'" + text + "' should be a note such as C#5, or a number of hertz");
        const double hertz = Number(text, line);
        if (hertz < 10 || hertz > 20000) throw Mistake(line, "'" + text + "' is no pitch an ear can hear");
        return hertz;
    }
    // The second character decides: in `Bb3` the first letter is the note and the second lowers
    // it. Anything else there belongs to the octave. A note without an octave leaves an empty
    // text, which Number refuses.
    const int sign = text.size() < 2 ? 0 : text[1] == '#' ? 1 : text[1] == 'b' ? -1 : 0;
    const double octave = Number(text.substr(sign ? 2 : 1), line);
    // Counts in semitones from A4, nine steps above C. C#5 is (0 + 1 - 9) / 12 + 5 - 4, a third of
    // an octave up, so about 554 hertz.
    return 440 * std::pow(2, (step->second + sign - 9) / 12.0 + octave - 4);
}

Way VowelWay(const std::string& text, int line) {
    static const std::string kVowels = "uoaei";
    Way way;
    for (const auto& vowel : Split(text, '>')) {
        // A vowel is stored as its place in the row, so a glide passes through those between: from
        // u (0) to a (2) it is at o (1) half way. The check of the size matters, as find would
        // also accept `oa` as a piece of the row, and an empty text at place 0.
        const size_t place = vowel.size() == 1 ? kVowels.find(vowel) : std::string::npos;
        if (place == std::string::npos) throw Mistake(line, "'" + vowel + "' should be a vowel: u, o, a, e or i");
        way.stops.push_back(static_cast<double>(place));
    }
    return way;
}

void SetWord(Layer& layer, const std::string& word, const std::string& value, int line) {
    if (const auto number = kNumbers.find(word); number != kNumbers.end()) {
        layer.*number->second = Number(value, line);
    } else if (const auto way = kWays.find(word); way != kWays.end()) {
        (layer.*way->second).stops.clear();
        // The old stops were cleared first, so a repeated word replaces the earlier way. Notes, in
        // contrast, are added to those already there.
        for (const auto& stop : Split(value, '>')) (layer.*way->second).stops.push_back(Pitch(stop, line));
    } else if (word == "notes") {
        for (const auto& note : Split(value, ',')) layer.notes.push_back(Pitch(note, line));
    } else if (word == "vowel") {
        layer.vowel = VowelWay(value, line);
    } else {
        throw Mistake(line, "'" + word + "' is no word for a layer");
    }
}

// The layer comes in with its source already set, and `words` stands just behind the instrument's
// name.
Layer ReadLayer(Layer layer, std::istringstream& words, int line) {
    layer.line = line;
    for (std::string word, value; words >> word;) {
        // Values end at the next space, so a list must be written without any: in `notes C4, E4`
        // the `E4` would be taken for the next word.
        if (!(words >> value)) throw Mistake(line, "'" + word + "' lacks its value");
        SetWord(layer, word, value, line);
    }
    // The limits are checked after the last word, so the order of words on a line doesn't matter
    // and values nobody wrote are checked too.
    if (layer.length <= 0 || layer.length > 20) throw Mistake(line, "'for' should lie between 0 and 20 seconds");
    if (layer.at < 0 || layer.every < 0) throw Mistake(line, "a layer cannot begin before the sound does");
    if (layer.times < 1 || layer.times > 200) throw Mistake(line, "'times' should lie between 1 and 200");
    return layer;
}

void SetSetting(Recipe& recipe, const std::string& setting, const std::string& value, int line) {
    if (setting == "room") {
        recipe.room = Number(value, line);
    } else if (setting == "rank") {
        const auto rank = kRanks.find(value);
        if (rank == kRanks.end())
            throw Mistake(line, "'" + value + "' should be warning, joy, thanks, nod, call or hand");
        recipe.rank = rank->second;
    } else if (setting == "rungs") {
        // The fraction is cut off before the check: 2.9 counts as 2, while 0.9 becomes 0 and is
        // refused.
        recipe.rungs = static_cast<int>(Number(value, line));
        if (recipe.rungs < 1 || recipe.rungs > static_cast<int>(kLadder.size()))
            throw Mistake(line, fmt::format("'rungs' should lie between 1 and {}", kLadder.size()));
    } else if (setting == "quieter") {
        recipe.quieter = Number(value, line);
    } else if (setting == "loop") {
        recipe.loop = Number(value, line);
        if (recipe.loop < 0.5 || recipe.loop > 20) throw Mistake(line, "'loop' should lie between 0.5 and 20 seconds");
    } else if (setting == "variants") {
        // Variants are added to those of earlier lines; the other settings keep the last value
        // given.
        for (const auto& step : Split(value, ',')) recipe.variants.push_back(Number(step, line));
    } else {
        throw Mistake(line, "'" + setting + "' is neither an instrument nor a setting");
    }
}

}  // namespace

Recipe ReadRecipe(const std::filesystem::path& file) {
    std::ifstream in(file);
    if (!in) throw Mistake(0, "cannot be read");

    Recipe recipe;
    // The number depends on the file's name alone: the same name gives the same chance wherever
    // the file lies, and renaming it gives another. The cast keeps letters beyond ASCII from
    // counting as negative where char is signed.
    for (const char letter : file.stem().string()) recipe.chance = 31 * recipe.chance + static_cast<uint8_t>(letter);
    int line = 0;
    for (std::string text; std::getline(in, text);) {
        ++line;
        // A sharp sign stands inside a note, a remark stands after a space.
        if (text.starts_with("#")) continue;
        // If there is no remark, find returns npos and the whole line stays. A line with only
        // spaces before its `#` is left without words and is skipped below like an empty one.
        text = text.substr(0, text.find(" #"));

        std::istringstream words(text);
        std::string first, value;
        if (!(words >> first)) continue;
        if (const auto source = kSources.find(first); source != kSources.end()) {
            recipe.layers.push_back(ReadLayer({.source = source->second}, words, line));
            continue;
        }
        if (const auto recorded = kRecorded.find(first); recorded != kRecorded.end()) {
            recipe.layers.push_back(ReadLayer({.source = Source::Recorded, .program = recorded->second}, words, line));
            continue;
        }
        // A misspelt instrument ends up here or in SetSetting, depending on whether another word
        // follows it.
        if (!(words >> value)) throw Mistake(line, "'" + first + "' is no instrument, or lacks its value");
        SetSetting(recipe, first, value, line);
    }
    // Also catches an empty file and one with settings only. The line reported is then the last
    // one read.
    if (recipe.layers.empty()) throw Mistake(line, "has no layer, so it would be silent");
    return recipe;
}
