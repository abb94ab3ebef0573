/*
 * Turns the layers of a recipe into one stereo sound. Each note of each repetition is played into
 * a channel of its own, which is filtered, shaped and then added to the shared sound at its time
 * and place. The sum stays as loud as it comes out; nothing here limits it.
 */
#include "Synth.h"

#include <algorithm>
#include <numbers>

#include "Instruments.h"

namespace {

enum class Pass { Low, High, Band };

// Lets the low, the high or the middle through; its corner may travel while the layer sounds.
void Filter(Channel& channel, const Way& corner, Pass pass) {
    if (!corner) return;
    double band = 0, low = 0, bend = 0;
    const double damping = pass == Pass::Band ? 0.5 : 1.2;
    for (size_t i = 0; i < channel.size(); ++i) {
        if (i % 16 == 0) {
            const double hertz = corner.At(static_cast<double>(i) / static_cast<double>(channel.size()));
            // Worked out anew every 16 samples, since the corner may travel. The limit, 19845
            // hertz, keeps the tangent away from half the rate, where it grows without bound.
            bend = std::tan(std::numbers::pi * std::min(hertz, 0.45 * kRate) / kRate);
        }
        const double high = (channel[i] - (damping + bend) * band - low) / (1 + bend * (bend + damping));
        const double middle = band + bend * high;
        band = middle + bend * high;
        const double deep = low + bend * middle;
        low = deep + bend * middle;
        channel[i] = static_cast<float>(pass == Pass::Low ? deep : pass == Pass::High ? high : damping * middle);
    }
}

// Swells, stays, and fades to true silence, so that nothing clicks.
void Shape(const Layer& layer, Channel& channel) {
    const double swell = std::min(std::max(layer.swell, 0.0005), layer.length);
    const double fading = std::max(0.005, layer.length - swell - layer.hold);
    for (size_t i = 0; i < channel.size(); ++i) {
        const double time = static_cast<double>(i) / kRate;
        const double rise = std::min(1.0, time / swell);
        const double fall = std::min(1.0, std::max(0.0, time - swell - layer.hold) / fading);
        const double flutter =
            layer.flutter > 0 ? 0.65 + 0.35 * std::cos(2 * std::numbers::pi * layer.flutter * time) : 1;
        // The exponential alone would end at about 0.011; the cubic factor takes it to zero. Half
        // way through the fade, 0.105 * 0.875 leaves about 0.09.
        channel[i] *= static_cast<float>(rise * rise * (3 - 2 * rise) * std::exp(-4.5 * fall) *
                                         (1 - fall * fall * fall) * flutter);
    }
}

void Stir(const Channel& channel, double at, double loud, double side, Sound& sound) {
    const size_t from = Samples(at);
    if (sound.size() < from + channel.size()) sound.resize(from + channel.size());
    // An eighth of a turn is the middle, where both sides get 0.71 of the loudness. Sine and
    // cosine keep the power the same wherever the sound stands.
    const double angle = (std::clamp(side, -1.0, 1.0) + 1) * std::numbers::pi / 4;
    const auto left = static_cast<float>(loud * std::cos(angle)), right = static_cast<float>(loud * std::sin(angle));
    for (size_t i = 0; i < channel.size(); ++i) {
        sound[from + i].left += left * channel[i];
        sound[from + i].right += right * channel[i];
    }
}

Channel PlayNote(const Layer& layer, double tune, Dice& dice) {
    Channel channel = PlayInstrument(layer, tune, dice);
    Filter(channel, layer.below, Pass::Low);
    Filter(channel, layer.above, Pass::High);
    Filter(channel, layer.around, Pass::Band);
    // Comes after the filters, so that their ringing fades as well.
    Shape(layer, channel);
    return channel;
}

// All notes of a layer, and all its repetitions.
void Serve(Layer layer, double semitones, uint32_t chance, Sound& sound) {
    Dice dice(chance + static_cast<uint32_t>(layer.line));
    std::vector<double> notes = layer.notes;
    if (notes.empty()) notes.push_back(0);
    double at = layer.at;
    for (int time = 0; time < layer.times; ++time) {
        for (const double note : notes) {
            // A note of 0 keeps the pitch as it is, which is how a layer without notes plays its
            // own.
            if (note > 0) layer.pitch.stops = {note};
            const double tune = semitones + layer.step * time + dice.Around(4 * layer.scatter);
            const double late = dice.Next() * layer.scatter * layer.every;
            const double loud = layer.loud - layer.fade * time - 8 * layer.scatter * dice.Next();
            const double side = layer.side + dice.Around(layer.scatter);
            Stir(PlayNote(layer, std::pow(2, tune / 12), dice), at + late, FromDecibels(loud), side, sound);
            // Runs on through the repetitions, without the lateness: two notes, three times, 0.1
            // seconds apart are due at 0, 0.1 and so on to 0.5.
            at += layer.every;
        }
    }
}

}  // namespace

Sound Cook(const Recipe& recipe, double semitones) {
    Sound sound;
    for (const Layer& layer : recipe.layers) Serve(layer, semitones, recipe.chance, sound);
    return sound;
}
