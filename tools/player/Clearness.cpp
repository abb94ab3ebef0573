/*
 * Judges music and effects together, in moments of a tenth of a second. Hear sends each pair of
 * samples through the filters of both ranges and adds up what remains; a full moment is judged for
 * silence, and after four moments the ranges are judged for the tune and emptied. Sums that are
 * still open wait in the members, so one stretch may end in the middle of a moment and the next
 * goes on from there.
 */
#include "Clearness.h"

#include <cmath>
#include <numbers>
#include <utility>

#include "engine/sound/Recording.h"

namespace {
constexpr int kMoment = Recording::kRate / 10;  // samples
constexpr int kNote = 4;                        // moments, as long as a note or two of a tune
// In decibels. While the tune takes a breath nothing covers it.
constexpr double kSinging = -40, kNothing = -50;

// The mean square in decibels. The tiny addend keeps the logarithm finite: an energy of 0 gives
// -120.
double Decibels(double energy, int moments = 1) { return 10 * std::log10(energy / moments / kMoment + 1e-12); }

double Follows(double hertz) { return 1 - std::exp(-2 * std::numbers::pi * hertz / Recording::kRate); }
}  // namespace

Clearness::Window::Window(double from, double to) : low_(Follows(from)), high_(Follows(to)) {}

// Each of the two filters works twice, so that what lies outside doesn't count.
double Clearness::Window::Look(double sample) {
    for (double& slow : slow_) {
        // What follows slowly is the low pitches; taking them away leaves those above.
        slow += (sample - slow) * low_;
        sample -= slow;
    }
    for (double& fast : fast_) sample = fast += (sample - fast) * high_;
    return sample;
}

void Clearness::Range::Hear(double band, double effects) {
    const double inBand = band_.Look(band), inEffects = effects_.Look(effects);
    bandEnergy_ += inBand * inBand;
    effectsEnergy_ += inEffects * inEffects;
}

void Clearness::Hear(const std::vector<Heard>& music, const std::vector<Heard>& effects) {
    const auto middle = [](Heard heard) { return (heard.left + heard.right) / 2; };
    // The effects are read by the index of the music, so they must be at least as long.
    for (std::size_t i = 0; i < music.size(); ++i) {
        const double band = middle(music[i]), effect = middle(effects[i]);
        energy_ += (band + effect) * (band + effect);
        for (Range* range : {&melody_, &above_}) range->Hear(band, effect);
        if (++samples_ < kMoment) continue;
        JudgeSilence();
        if (++moments_ == kNote) JudgeTune();
    }
}

void Clearness::JudgeSilence() {
    constexpr double kSeconds = 0.1;
    const bool isSilent = Decibels(std::exchange(energy_, 0)) < kNothing;
    // A silent moment counts only if the one before was silent too: three in a row add 0.2
    // seconds.
    if (std::exchange(wasSilent_, isSilent) && isSilent) silence += kSeconds;
    samples_ = 0;
}

void Clearness::JudgeTune() {
    if (Decibels(melody_.Band(), kNote) > kSinging) {
        ++tune;
        if (melody_.IsCovered()) ++covered;
        if (above_.IsCovered()) ++bright;
    }
    for (Range* range : {&melody_, &above_}) range->Forget();
    moments_ = 0;
}
