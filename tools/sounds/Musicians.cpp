#include "Musicians.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <iterator>
#include <span>
#include <utility>

namespace {
constexpr int kNoteOff = 0x80, kNoteOn = 0x90, kProgram = 0xc0;
constexpr int kVibrato = 1, kBreath = 11;
constexpr int kDrums = 9;

// A point of a curve: the seconds since a note began, and the value then.
struct Moment {
    double at, much;
};
constexpr Moment kBloom[] = {{0, 118}, {0.12, 116}, {0.3, 100}, {0.9, 125}, {3, 98}};
constexpr Moment kSwell[] = {{0, 100}, {1, 124}, {3, 102}};
constexpr Moment kTremble[] = {{0, 0}, {0.3, 0}, {0.7, 1}};

// How instruments are played, by their numbers in the General MIDI list.
struct Manner {
    int first, last;
    std::span<const Moment> breath;
    int vibrato;
};
constexpr Manner kManners[] = {
    {21, 21, kBloom, 0},  {22, 22, kBloom, 40},  // accordion, harmonica
    {23, 23, kBloom, 0},  {40, 42, kBloom, 12},  // concertina, bows
    {48, 54, kSwell, 0},  {56, 56, kBloom, 25},  // many at once, trumpet
    {57, 58, kBloom, 0},  {59, 59, kBloom, 35},  // trombone and tuba, muted trumpet
    {60, 63, kSwell, 0},  {64, 67, kBloom, 40},  // horns, saxophones
    {68, 70, kBloom, 25}, {71, 71, kBloom, 12},  // oboe and bassoon, clarinet
    {72, 79, kBloom, 40},                        // flutes and whistles
};

// The sound font's recordings of an instrument aren't equally loud: a scale would leap where the next one begins. From
// that key on a note is so many decibels louder than it was recorded.
struct Recording {
    int program, from;
    double louder;
};
constexpr Recording kRecordings[] = {
    {3, 57, -1.5},  {3, 63, 2},     {3, 67, -1.5},  {3, 75, 2},                                  // honky-tonk piano
    {6, 62, 1.5},   {6, 66, 0},                                                                  // harpsichord
    {10, 0, 3},     {10, 71, 0.5},  {10, 83, -1.5}, {10, 89, 2},                                 // music box
    {11, 64, 2.5},  {11, 67, 0},    {11, 79, 6.5},  {11, 82, 5},    {11, 87, 3},   {11, 89, 0},  // vibraphone
    {15, 62, 1.5},  {15, 71, -1.5}, {15, 74, 1.5},                                               // dulcimer
    {21, 0, -2},    {21, 61, 1},    {21, 79, -1},                                                // accordion
    {22, 0, 3},     {22, 70, -1},                                                                // harmonica
    {24, 67, -1},   {24, 76, 2},                                                                 // nylon guitar
    {25, 63, 1.5},  {25, 68, -1.5}, {25, 71, 0},    {25, 84, 1},                                 // steel guitar
    {26, 0, 2},     {26, 55, 0},    {26, 70, -1},   {26, 75, -5},                                // jazz guitar
    {46, 0, -2.5},  {46, 57, -1},   {46, 60, -3.5}, {46, 63, -0.5}, {46, 66, -2},  {46, 67, -0.5},
    {46, 69, -2.5}, {46, 72, 1},    {46, 76, 5},    {46, 82, 2.5},  {46, 83, 5.5},                // harp
    {48, 75, 2},    {48, 78, -0.5},                                                               // strings
    {64, 74, 0.5},                                                                                // soprano saxophone
    {65, 66, -2.5}, {65, 68, 0},                                                                  // alto saxophone
    {66, 0, -0.5},  {66, 64, 2},    {66, 68, -2.5}, {66, 70, 1},    {66, 72, 3},   {66, 74, -1},  // tenor saxophone
    {71, 0, 1.5},   {71, 63, 4.5},  {71, 66, 3},    {71, 71, -0.5}, {71, 73, 2.5}, {71, 75, 1},
    {71, 81, 2.5},  // clarinet
};

constexpr int kGlockenspiel = 9, kHarp = 46, kClarinet = 71;

// How many cents are taken off the top of an instrument's sound: the clarinet was recorded so closely that it covers
// all that glitters, and a muted trumpet's high notes sting.
constexpr std::pair<int, float> kSoftened[] = {{59, -1700}, {kClarinet, -4000}};

// How many seconds a note takes to fade after its end. Some recordings ring on for ten, and a run becomes a cluster;
// the clarinet's break off.
constexpr std::pair<int, double> kFading[] = {{24, 0.6}, {25, 0.3}, {46, 1}, {kClarinet, 0.1}, {105, 0.6}};

double LouderThanRecorded(int program, int key) {
    double louder = 0;
    for (const Recording& one : kRecordings)
        if (one.program == program && one.from <= key) louder = one.louder;
    return louder;
}

double At(std::span<const Moment> way, double age) {
    const auto next = std::ranges::find_if(way, [age](const Moment& moment) { return moment.at > age; });
    if (next == way.end()) return way.back().much;
    if (next == way.begin()) return way.front().much;
    const Moment& last = *std::prev(next);
    return last.much + (next->much - last.much) * (age - last.at) / (next->at - last.at);
}
}  // namespace

// The harp's highest strings and the glockenspiel's longer bars were recorded without their pitch: others sound faster
// or slower instead.
int Musicians::RecordedAt(int program, int key) {
    constexpr int kHighestString = 81, kFifth = 7, kLongestBar = 88, kOctave = 12;
    if (program == kHarp && key > kHighestString) return key - kFifth;
    while (program == kGlockenspiel && key < kLongestBar) key += kOctave;
    return key;
}

int Musicians::Read(fluid_midi_event_t* event) {
    const int kind = fluid_midi_event_get_type(event);
    const int channel = fluid_midi_event_get_channel(event);
    if (kind == kProgram) {
        constexpr float kCalmly = -680;  // cents: five swings a second and not eight
        if (fluid_midi_event_get_program(event) == kOwnLeader) fluid_midi_event_set_program(event, version_.leader);
        const int program = fluid_midi_event_get_program(event);
        players_.at(channel).program = program;
        fluid_synth_set_gen(instruments_, channel, GEN_VIBLFOFREQ, kCalmly);
        const auto softened = std::ranges::find(kSoftened, program, &std::pair<int, float>::first);
        fluid_synth_set_gen(instruments_, channel, GEN_FILTERFC,
                            softened == std::end(kSoftened) ? 0 : softened->second);
    }
    if (kind != kNoteOn && kind != kNoteOff) return fluid_synth_handle_midi_event(instruments_, event);

    Player& player = players_.at(channel);
    const int key = fluid_midi_event_get_key(event) + (channel == kDrums ? 0 : version_.higher);
    Note note{channel, key, kind == kNoteOn ? fluid_midi_event_get_velocity(event) : 0};
    double& end = player.ends[note.key];
    if (note.strength == 0) {
        end = now_ + Swing() + player.late;
        coming_.emplace(end, note);
        return FLUID_OK;
    }
    note.strength = Strength(note);
    coming_.emplace(std::max(now_ + Swing() + Late(player, channel == kDrums), end), note);
    return FLUID_OK;
}

// How late a note comes. The beat lies a little behind the score's, so that a note can also be early. Drummers keep to
// it, others take more freedom.
double Musicians::Late(Player& player, bool isDrummer) {
    constexpr double kPulse = 0.01, kSteady = 0.002, kLoose = 0.008;
    constexpr double kOneHand = 0.04;  // a chord is struck at once
    if (player.began < 0 || now_ - player.began > kOneHand)
        player.late = kPulse + dice_.Around(isDrummer ? kSteady : kLoose);
    player.began = now_;
    return player.late;
}

// How long a note has to wait for the swing: the second half of a beat comes only with its last third.
double Musicians::Swing() const {
    if (!version_.inThrees) return 0;
    const double beat = 60 / version_.pace, since = std::fmod(now_, beat);
    return std::min(since, beat - since) / 3;
}

// Where a tune climbs it sings out, and it lets go where it falls. Basses and drums just carry it.
int Musicians::Strength(const Note& note) {
    constexpr int kHighestBass = 52;
    constexpr double kMost = 8;
    double louder = dice_.Around(6);
    if (note.channel != kDrums && note.key > kHighestBass) {
        double& middle = players_.at(note.channel).middle;
        if (middle == 0) middle = note.key;
        const double above = note.key - middle;
        middle += above / 16;
        louder += std::clamp(above, -kMost, kMost);
    }
    return std::clamp(note.strength + static_cast<int>(louder), 1, 127);
}

void Musicians::Play(double seconds) {
    now_ += seconds;
    while (!coming_.empty() && coming_.begin()->first <= now_) {
        const Note note = coming_.begin()->second;
        coming_.erase(coming_.begin());
        if (note.strength > 0) Strike(note);
        else fluid_synth_noteoff(instruments_, note.channel, RecordedAt(players_.at(note.channel).program, note.key));
    }
    for (int channel = 0; channel < static_cast<int>(players_.size()); ++channel) Breathe(channel);
}

void Musicians::Strike(const Note& note) {
    const int program = players_.at(note.channel).program;
    int strength = note.strength;
    double louder = note.channel == kDrums ? 0 : LouderThanRecorded(program, note.key);
    if (program == kClarinet) {  // soft notes are duller, too, and these would vanish: only their loudness differs
        constexpr int kEvenly = 100;
        louder += 40 * std::log10(static_cast<double>(strength) / kEvenly);
        strength = kEvenly;
    }
    const int recorded = RecordedAt(program, note.key);
    fluid_synth_noteon(instruments_, note.channel, recorded, strength);
    const auto fading = std::ranges::find(kFading, program, &std::pair<int, double>::first);
    bool isHeard = false;
    std::array<fluid_voice_t*, 256> sounding{};
    fluid_synth_get_voicelist(instruments_, sounding.data(), sounding.size(), -1);
    for (fluid_voice_t* voice : sounding) {
        if (!voice) break;
        if (!fluid_voice_is_on(voice) || fluid_voice_get_channel(voice) != note.channel ||
            fluid_voice_get_key(voice) != recorded)
            continue;
        isHeard = true;
        fluid_voice_gen_incr(voice, GEN_ATTENUATION, static_cast<float>(-10 * louder));  // centibels
        fluid_voice_update_param(voice, GEN_ATTENUATION);
        fluid_voice_gen_incr(voice, GEN_COARSETUNE, static_cast<float>(note.key - recorded));
        fluid_voice_update_param(voice, GEN_COARSETUNE);
        if (fading == std::end(kFading)) continue;
        fluid_voice_gen_set(voice, GEN_VOLENVRELEASE, static_cast<float>(1200 * std::log2(fading->second)));
        fluid_voice_update_param(voice, GEN_VOLENVRELEASE);
    }
    if (!isHeard) throw Mistake(0, fmt::format("program {} has no key {}: nobody would hear it", program, note.key));
    fluid_synth_get_gain(instruments_);  // fluidsynth takes note of the change with the next call, whichever that is
}

void Musicians::Breathe(int channel) {
    Player& player = players_.at(channel);
    const auto manner = std::ranges::find_if(
        kManners, [&player](const Manner& one) { return player.program >= one.first && player.program <= one.last; });
    const bool isPlain = channel == kDrums || manner == std::end(kManners);
    const double age = now_ - player.began;
    const int breath = isPlain ? 127 : static_cast<int>(At(manner->breath, age));
    const int vibrato = isPlain ? 0 : static_cast<int>(manner->vibrato * At(kTremble, age));
    if (std::exchange(player.breath, breath) != breath) fluid_synth_cc(instruments_, channel, kBreath, breath);
    if (std::exchange(player.vibrato, vibrato) != vibrato) fluid_synth_cc(instruments_, channel, kVibrato, vibrato);
}
