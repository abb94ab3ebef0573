#include "Clearness.h"

#include <cmath>
#include <numbers>
#include <utility>

#include "engine/sound/Recording.h"

namespace {
constexpr double kTuneFrom = 350, kTuneTo = 1600;  // hertz
constexpr int kMoment = Recording::kRate / 10;     // samples
// In decibels. While the tune takes a breath nothing covers it.
constexpr double kFarLouder = 6, kSinging = -40, kNothing = -50;

double Decibels(double energy) { return 10 * std::log10(energy / kMoment + 1e-12); }

double Follows(double hertz) { return 1 - std::exp(-2 * std::numbers::pi * hertz / Recording::kRate); }
}  // namespace

// Each of the two filters works twice, so that what lies outside doesn't count.
double Clearness::Window::Look(double sample) {
    static const double low = Follows(kTuneFrom), high = Follows(kTuneTo);
    for (double& slow : slow_) {
        slow += (sample - slow) * low;
        sample -= slow;
    }
    for (double& fast : fast_) sample = fast += (sample - fast) * high;
    return sample;
}

void Clearness::Hear(const std::vector<Heard>& music, const std::vector<Heard>& effects) {
    const auto middle = [](Heard heard) { return (heard.left + heard.right) / 2; };
    for (std::size_t i = 0; i < music.size(); ++i) {
        const double all = middle(music[i]) + middle(effects[i]);
        const double inTune = tuneWindow_.Look(middle(music[i]));
        const double inEffect = effectsWindow_.Look(middle(effects[i]));
        energy_ += all * all;
        tuneEnergy_ += inTune * inTune;
        effectsEnergy_ += inEffect * inEffect;
        if (++samples_ == kMoment) Judge();
    }
}

void Clearness::Judge() {
    constexpr double kSeconds = 0.1;
    const bool isSilent = Decibels(energy_) < kNothing;
    if (std::exchange(wasSilent_, isSilent) && isSilent) silence += kSeconds;
    if (Decibels(tuneEnergy_) > kSinging) {
        tune += kSeconds;
        if (Decibels(effectsEnergy_) > Decibels(tuneEnergy_) + kFarLouder) covered += kSeconds;
    }
    tuneEnergy_ = effectsEnergy_ = energy_ = 0;
    samples_ = 0;
}
