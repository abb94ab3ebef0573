#include "Instruments.h"

#include <algorithm>
#include <array>
#include <numbers>

#include "Band.h"

double Dice::Next() {
    state ^= state << 13;
    state ^= state >> 17;
    state ^= state << 5;
    return state / 4294967296.0;
}

namespace {

constexpr double kTurn = 2 * std::numbers::pi;
constexpr double kHighest = 15000;  // overtones above this only hiss

double Part(size_t sample, const Channel& out) { return static_cast<double>(sample) / static_cast<double>(out.size()); }

// Follows a gliding, wobbling note from sample to sample.
class Travel {
public:
    Travel(const Layer& played, double factor) : layer(played), tune(factor) {}

    // How far the wave has come, in turns.
    double Step() {
        if (sample % 16 == 0) pitch = PitchAt(static_cast<double>(sample) / kRate);
        ++sample;
        phase += pitch / kRate;
        return phase -= std::floor(phase);
    }
    double Pitch() const { return pitch; }

private:
    double PitchAt(double seconds) const {
        const double way = layer.glide > 0 ? layer.glide : layer.length;
        const double swing = layer.wobble > 0 ? layer.depth * std::sin(kTurn * layer.wobble * seconds) : 0;
        return tune * layer.pitch.At(seconds / way) * std::pow(2, swing / 12);
    }

    const Layer& layer;
    double tune;
    double pitch = 0;
    double phase = 0;
    size_t sample = 0;
};

// A round tone: a sine with a few overtones, each `bright` times as strong as the one below.
void Tone(const Layer& layer, double tune, Channel& out) {
    Travel travel(layer, tune);
    for (auto& sample : out) {
        const double phase = travel.Step();
        double strength = 1 - 0.6 * layer.bright, sum = 0;
        for (int overtone = 1; strength > 0.003 && overtone * travel.Pitch() < kHighest; ++overtone) {
            sum += strength * std::sin(kTurn * phase * overtone);
            strength *= layer.bright;
        }
        sample = static_cast<float>(sum);
    }
}

// A drop of water: its note climbs ever faster while the air in it shrinks.
void Bubble(const Layer& layer, double tune, Channel& out) {
    Travel travel(layer, tune);
    double phase = 0;
    for (size_t i = 0; i < out.size(); ++i) {
        const double part = Part(i, out);
        travel.Step();
        phase += travel.Pitch() * (1 + 0.9 * part * part) / kRate;
        out[i] = static_cast<float>(std::sin(kTurn * phase));
    }
}

// What a struck thing rings with: overtones that are no plain multiples, the high ones dying first.
struct Partial {
    double ratio, strength, lasting;
};
using Material = std::array<Partial, 6>;

constexpr Material kBell = {
    {{1, 1, 1}, {1.003, .5, .9}, {2.756, .42, .5}, {5.404, .2, .26}, {8.93, .08, .14}, {13.3, .03, .08}}};
constexpr Material kGlass = {
    {{1, 1, 1}, {1.006, .4, .8}, {2.32, .5, .6}, {4.25, .3, .4}, {6.63, .16, .25}, {9.38, .07, .16}}};
constexpr Material kWood = {
    {{1, 1, 1}, {3.93, .3, .3}, {9.2, .14, .12}, {2.01, .08, .5}, {6.1, .05, .16}, {14, .03, .06}}};
constexpr Material kMetal = {
    {{1, .8, 1}, {1.47, .7, .85}, {2.09, .6, .7}, {2.56, .5, .6}, {3.94, .3, .4}, {5.21, .2, .3}}};
constexpr Material kSkin = {
    {{1, 1, 1}, {1.59, .5, .5}, {2.14, .3, .4}, {2.3, .25, .35}, {2.65, .2, .3}, {3.5, .1, .2}}};

void Ring(const Partial& partial, const Layer& layer, double tune, Channel& out) {
    Travel travel(layer, tune * partial.ratio);
    const double fading = 5 * (1 / partial.lasting - 1);
    for (size_t i = 0; i < out.size(); ++i) {
        const double phase = travel.Step();
        if (travel.Pitch() > kHighest) return;
        out[i] += static_cast<float>(partial.strength * std::exp(-fading * Part(i, out)) * std::sin(kTurn * phase));
    }
}

void Strike(const Material& material, const Layer& layer, double tune, Channel& out) {
    const double bright = 0.25 + layer.bright * 3.75;  // 0.2, the usual, leaves the material as it is
    for (auto partial : material) {
        partial.strength *= 0.6 * (partial.ratio < 1.1 ? 1 : bright);
        Ring(partial, layer, tune, out);
    }
}

// A string plucked near its end, each overtone shorter than the one below.
void Pluck(const Layer& layer, double tune, Channel& out) {
    for (int overtone = 1; overtone <= 14; ++overtone) {
        const double strength = std::sin(overtone * 0.6) * std::pow(overtone, -1.9 + 2.5 * layer.bright);
        Ring({overtone * (1 + 0.0002 * overtone * overtone), strength, 1 / (0.8 + 0.2 * overtone)}, layer, tune, out);
    }
}

// Noise with as much strength in the depths as in the heights: wind and steam, not a broken radio.
class SoftNoise {
public:
    double Next(Dice& dice) {
        const double white = dice.Around(1);
        low = 0.997 * low + 0.0299 * white;
        middle = 0.963 * middle + 0.0774 * white;
        high = 0.57 * high + 0.3 * white;
        return low + middle + high + 0.1 * white;
    }

private:
    double low = 0, middle = 0, high = 0;
};

void Noise(Dice& dice, Channel& out) {
    SoftNoise noise;
    for (auto& sample : out) sample = static_cast<float>(noise.Next(dice));
}

// Fat in a hot pan: a breath of steam, and drops that burst now and then.
void Sizzle(const Layer& layer, Dice& dice, Channel& out) {
    SoftNoise noise;
    double breath = 0.5, burst = 0, phase = 0, pitch = 3000;
    for (auto& sample : out) {
        breath += (dice.Next() - breath) * 0.004;
        if (dice.Next() * kRate < 12 + 120 * layer.bright) {
            burst = 0.3 + dice.Next() * dice.Next();
            pitch = 1800 + 3800 * dice.Next();
        }
        phase += pitch / kRate;
        burst *= 0.992;
        sample =
            static_cast<float>(0.6 * noise.Next(dice) * breath + 3 * burst * std::sin(kTurn * phase) * dice.Next());
    }
}

// Lets through what lies around one height, which may travel.
struct Hollow {
    double low = 0, middle = 0;

    double Sing(double in, double centre) {
        constexpr double kNarrow = 0.25;
        const double step = 2 * std::sin(std::numbers::pi * centre / kRate);
        middle += step * (in - low - kNarrow * middle);
        low += step * middle;
        return kNarrow * middle;
    }
};

// A small friendly voice: overtones and breath, shaped by the mouth, which travels between u, o, a, e and i.
void Voice(const Layer& layer, double tune, Dice& dice, Channel& out) {
    constexpr double kMouth[5][3] = {
        {370, 950, 2700}, {500, 1000, 2800}, {850, 1450, 2900}, {560, 2100, 3000}, {360, 2700, 3500}};
    Travel travel(layer, tune);
    std::array<double, 24> strengths{};
    std::array<double, 3> centres{};
    std::array<Hollow, 3> mouth;
    SoftNoise air;
    constexpr double kAir = 0.5;
    double breath = 0, adrift = 0;  // nobody holds a note like a machine
    for (size_t i = 0; i < out.size(); ++i) {
        breath += (dice.Around(1) - breath) * 0.002;
        adrift += 0.5 * breath * travel.Pitch() / kRate;
        const double phase = travel.Step() + adrift;
        if (i % 64 == 0) {
            const double vowel = layer.vowel.At(Part(i, out));
            const auto near = std::min<size_t>(3, static_cast<size_t>(vowel));
            for (size_t peak = 0; peak < centres.size(); ++peak)
                centres[peak] =
                    std::lerp(kMouth[near][peak], kMouth[near + 1][peak], vowel - static_cast<double>(near));
            for (size_t k = 0; k < strengths.size(); ++k) {
                const double overtone = static_cast<double>(k + 1), hertz = travel.Pitch() * overtone;
                strengths[k] = 0;
                for (size_t peak = 0; peak < centres.size() && hertz < 9000; ++peak) {
                    const double centre = centres[peak];
                    const double off = (hertz - centre) / (90 + 0.08 * centre);
                    strengths[k] +=
                        (peak == 0 ? 0.8 : 0.3 / static_cast<double>(peak)) / (1 + off * off) / std::sqrt(overtone);
                }
            }
        }
        double sum = 0;
        for (size_t k = 0; k < strengths.size(); ++k)
            sum += strengths[k] * std::sin(kTurn * phase * static_cast<double>(k + 1));
        const double blown = air.Next(dice);
        for (size_t peak = 0; peak < centres.size(); ++peak) sum += kAir * mouth[peak].Sing(blown, centres[peak]);
        out[i] = static_cast<float>(sum * (1 + 4 * breath));
    }
}

}  // namespace

Channel PlayInstrument(const Layer& layer, double tune, Dice& dice) {
    Channel out(Samples(layer.length));
    switch (layer.source) {
        case Source::Tone: Tone(layer, tune, out); break;
        case Source::Bubble: Bubble(layer, tune, out); break;
        case Source::Bell: Strike(kBell, layer, tune, out); break;
        case Source::Glass: Strike(kGlass, layer, tune, out); break;
        case Source::Wood: Strike(kWood, layer, tune, out); break;
        case Source::Metal: Strike(kMetal, layer, tune, out); break;
        case Source::Skin: Strike(kSkin, layer, tune, out); break;
        case Source::Pluck: Pluck(layer, tune, out); break;
        case Source::Noise: Noise(dice, out); break;
        case Source::Sizzle: Sizzle(layer, dice, out); break;
        case Source::Voice: Voice(layer, tune, dice, out); break;
        case Source::Recorded: return PlayAlone(layer.program, tune * layer.pitch.At(0), layer.length);
    }
    return out;
}
