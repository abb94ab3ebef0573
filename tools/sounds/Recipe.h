// A sound recipe as it is written down: layers of tones, bells, bubbles and noise, one line each.
// The words are explained in assets/sounds/README.md.
#pragma once

#include <cstdint>
#include <filesystem>
#include <stdexcept>
#include <string>
#include <vector>

// Something in a source that cannot be understood, with the line it stands in.
struct Mistake : std::runtime_error {
    Mistake(int where, const std::string& reason) : std::runtime_error(reason), line(where) {}
    int line;
};

// A value that may travel: `300>620>500` passes through all three while the layer sounds.
struct Way {
    std::vector<double> stops;
    double At(double progress) const;
    explicit operator bool() const { return !stops.empty(); }
};

enum class Source { Tone, Bubble, Bell, Glass, Wood, Metal, Skin, Pluck, Noise, Sizzle, Voice, Recorded };

struct Layer {
    Source source{};
    int program = 0;  // the instrument's General MIDI number, if it is a recorded one
    int line = 0;

    double at = 0;        // seconds from the beginning of the sound
    double length = 0.3;  // seconds until it has faded away
    double swell = 0.002;
    double hold = 0;
    double loud = 0;  // decibels
    double side = 0;  // -1 left, 1 right

    Way pitch{{440}};
    double glide = 0;  // seconds that the ways take; 0: as long as the layer sounds
    double bright = 0.2;
    Way vowel{{0}};
    double wobble = 0;   // the pitch swings so many times a second
    double depth = 0.3;  // semitones by which the pitch swings
    double flutter = 0;  // the loudness swings so many times a second

    Way below{}, above{}, around{};  // filters, in hertz

    std::vector<double> notes{};  // played one after the other instead of `pitch`
    double times = 1;
    double every = 0.1;
    double step = 0;     // each repetition is so many semitones higher
    double fade = 0;     // each repetition is so many decibels softer
    double scatter = 0;  // 0: like clockwork, 1: like a spilled bag of beans
};

// How much a sound matters. Warnings are heard before all else. What goes well is the louder the rarer it is: a run of
// dishes or a cheer, a guest's thanks, a nod for a single dish or coin. Then comes whatever calls the cook, and what
// hands do leaves the tune alone.
enum class Rank { Warning, Joy, None, Thanks, Nod, Call, Hand };

struct Recipe {
    uint32_t chance = 0;  // from its name: so no two pans spit alike
    std::vector<Layer> layers;
    double room = 0.12;
    Rank rank = Rank::None;
    double quieter = 0;            // decibels below the loudness of its rank
    int rungs = 0;                 // it rings in the key of the music, at so many heights; 0: it has no key
    double loop = 0;               // seconds after which the sound begins anew without a seam; 0: it is heard once
    std::vector<double> variants;  // semitones: the same sound at several heights, name-1, name-2, ...
};

Recipe ReadRecipe(const std::filesystem::path& file);
