#include "Clearness.h"

#include <cmath>
#include <numbers>
#include <utility>

#include "engine/sound/Recording.h"

namespace {
constexpr double kTuneFrom = 350, kTuneTo = 1600;  // hertz
constexpr int kMoment = Recording::kRate / 10;     // samples
constexpr int kNote = 4;                           // moments, as long as a note or two of a tune
// In decibels. While the tune takes a breath nothing covers it.
constexpr double kSinging = -40, kNothing = -50;

double Decibels(double energy, int moments = 1) { return 10 * std::log10(energy / moments / kMoment + 1e-12); }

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
        if (++samples_ < kMoment) continue;
        JudgeSilence();
        if (++moments_ == kNote) JudgeTune();
    }
}

void Clearness::JudgeSilence() {
    constexpr double kSeconds = 0.1;
    const bool isSilent = Decibels(std::exchange(energy_, 0)) < kNothing;
    if (std::exchange(wasSilent_, isSilent) && isSilent) silence += kSeconds;
    samples_ = 0;
}

void Clearness::JudgeTune() {
    if (Decibels(tuneEnergy_, kNote) > kSinging) {
        ++tune;
        if (effectsEnergy_ > tuneEnergy_) ++covered;
    }
    tuneEnergy_ = effectsEnergy_ = 0;
    moments_ = 0;
}
