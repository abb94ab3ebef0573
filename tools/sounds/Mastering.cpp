/*
 * Works on stereo recordings in place, as plain passes over their samples: filters, echoes,
 * trimming, gain and the joining of loop ends. Nothing is kept between calls; each function sets
 * up its own filter memory and starts it from silence. Loudness only measures, and RideFader
 * relies on it to compare each phrase with the whole tune. RideFader and SoftenPeaks first gather
 * their gains from the untouched samples and apply them afterwards. CutSilence, AddRoom, CloseLoop
 * and BlendLoop change how long the sound is, so a length or position taken before them may no
 * longer fit.
 */
#include "Mastering.h"

#include <ebur128.h>

#include <algorithm>
#include <array>
#include <memory>
#include <numbers>
#include <utility>

namespace {

constexpr double kCeiling = -3, kCeilingOfMusic = -4.5;  // decibels: so that both together stay below full scale
constexpr double kSilence = -120;

// One echoing wall: what comes back is softer and duller each time.
class Wall {
public:
    // The distance is the delay in samples. It must be above zero, because Echo takes the position
    // modulo this size.
    explicit Wall(size_t distance) : air(distance) {}
    double Echo(double in) {
        // The old value is read before it is overwritten, so a sound returns after exactly
        // `distance` samples. A single click of 1 comes back as 1, leaves `dull` at 0.55 and is
        // stored again as 0.74 * 0.55, about 0.41. The factor below 1 is what lets the echo die
        // away.
        const double out = air[at];
        dull += (out - dull) * 0.55;
        air[at] = in + 0.74 * dull;
        at = (at + 1) % air.size();
        return out;
    }

private:
    std::vector<double> air;
    size_t at = 0;
    double dull = 0;
};

// Smears single echoes into a soft cloud.
class Curtain {
public:
    explicit Curtain(size_t depth) : air(depth) {}
    double Smear(double in) {
        // Feeding part of the output back while taking part of the input away leaves all pitches
        // equally loud and only spreads them in time. A click of 1 gives -0.5 at once, then 0.75
        // after `depth` samples, then 0.375, and so on by halves.
        const double held = air[at], out = held - 0.5 * in;
        air[at] = in + 0.5 * out;
        at = (at + 1) % air.size();
        return out;
    }

private:
    std::vector<double> air;
    size_t at = 0;
};

}  // namespace

double Loudness(const Sound& sound, Span span) {
    constexpr unsigned long kMoment = 100;  // milliseconds; in a longer one a knock would seem softer than a note
    const bool isWhole = span == Span::Whole;
    const std::unique_ptr<ebur128_state, void (*)(ebur128_state*)> meter(
        ebur128_init(2, kRate, isWhole ? EBUR128_MODE_I : EBUR128_MODE_M),
        [](ebur128_state* state) { ebur128_destroy(&state); });
    double loudness = kSilence;
    double loudest = kSilence;
    // The meter is fed in steps of a hundredth of a second and asked after each one, so the
    // loudest moment is found to within 10 milliseconds wherever it begins. The last step is cut
    // to the samples that are left.
    for (size_t at = 0; at < sound.size(); at += kRate / 100) {
        ebur128_add_frames_float(meter.get(), &sound[at].left, std::min<size_t>(kRate / 100, sound.size() - at));
        if (isWhole) continue;
        ebur128_loudness_window(meter.get(), kMoment, &loudness);
        loudest = std::max(loudest, loudness);
    }
    if (isWhole) ebur128_loudness_global(meter.get(), &loudest);
    // The meter reports minus infinity for silence. The floor turns that into -120, which is also
    // the answer for an empty sound, so callers can subtract loudnesses without meeting an
    // infinity.
    return std::max(loudest, kSilence);
}

void CutDepths(Sound& sound, double hertz) {
    // The lower the pitch, the closer this factor is to 1 and the longer a slow movement survives.
    // A constant offset adds nothing to the difference of neighbours, so it shrinks by this factor
    // with every sample.
    const auto keeps = static_cast<float>(1 / (1 + 2 * std::numbers::pi * hertz / kRate));
    // Each pass takes away 6 decibels per octave below the pitch, both together 12. The second
    // pass needs fresh memory, since its input is the output of the first.
    for (int pass = 0; pass < 2; ++pass) {
        Stereo before, now;
        for (Stereo& sample : sound) {
            now = {keeps * (now.left + sample.left - before.left), keeps * (now.right + sample.right - before.right)};
            // `before` has to keep the sample as it came in, not as it goes out: exchange stores
            // the new value and hands back the old one.
            before = std::exchange(sample, now);
        }
    }
}

// Makes the sound softer at three pitches: two side by side, which together are as wide as a melody, and one where
// bells and coins ring.
void LeaveTuneAlone(Sound& sound) {
    constexpr double kWidth = 0.8;
    constexpr struct { double hertz, decibels; } kDips[] = {{520, -9}, {1100, -9}, {2900, -6}};
    for (const auto [hertz, decibels] : kDips) {
        // The square root is taken because `size` enters twice, as a factor in `in` and as a
        // divisor in `back`. At the middle of a dip the two make up the full -9 or -6 decibels,
        // whatever kWidth is.
        const double turn = 2 * std::numbers::pi * hertz / kRate, size = std::sqrt(FromDecibels(decibels));
        const double slope = std::sin(turn) * kWidth, middle = -2 * std::cos(turn);
        const double whole = 1 + slope / size;
        const std::array in{(1 + slope * size) / whole, middle / whole, (1 - slope * size) / whole};
        const std::array back{middle / whole, (1 - slope / size) / whole};
        for (float Stereo::*ear : {&Stereo::left, &Stereo::right}) {
            // The filter's memory belongs to one ear and one dip, so it starts anew for each.
            double first = 0, second = 0;
            for (Stereo& sample : sound) {
                const double heard = sample.*ear, out = in[0] * heard + first;
                // `first` must take the old `second` before the next line replaces it.
                first = in[1] * heard - back[0] * out + second;
                second = in[2] * heard - back[1] * out;
                sample.*ear = static_cast<float>(out);
            }
        }
    }
}

void AddRoom(Sound& sound, double amount) {
    if (amount <= 0) return;
    // Each wall and curtain of the right ear is 23 samples longer than its partner on the left.
    // Both ears hear the same mixed input, so this difference alone makes the room wide. The
    // uneven lengths keep the echoes from falling together.
    std::array<Wall, 12> walls = {Wall(1116), Wall(1188), Wall(1277), Wall(1356), Wall(1422), Wall(1491),
                                  Wall(1139), Wall(1211), Wall(1300), Wall(1379), Wall(1445), Wall(1514)};
    std::array<Curtain, 4> curtains = {Curtain(556), Curtain(225), Curtain(579), Curtain(248)};
    // The added silence gives the echoes time to ring out; without it they would stop with the
    // last sample. An amount of zero returns earlier and leaves the length as it was.
    sound.resize(sound.size() + Samples(1.2));
    for (auto& sample : sound) {
        const double in = 0.5 * (sample.left + sample.right);
        double left = 0, right = 0;
        for (size_t i = 0; i < 6; ++i) {
            left += walls[i].Echo(in);
            right += walls[i + 6].Echo(in);
        }
        sample.left += static_cast<float>(amount * 0.4 * curtains[1].Smear(curtains[0].Smear(left)));
        sample.right += static_cast<float>(amount * 0.4 * curtains[3].Smear(curtains[2].Smear(right)));
    }
}

void CutSilence(Sound& sound) {
    double peak = 0;
    for (const auto& sample : sound)
        peak = std::max({peak, std::abs(double{sample.left}), std::abs(double{sample.right})});
    // Both limits are relative to the peak, so a soft recording is trimmed like a loud one. The
    // end gets the lower limit, which keeps more of a fading tail.
    const auto audible = [&](double below) {
        return [floor = peak * FromDecibels(below)](const Stereo& s) {
            return std::abs(s.left) > floor || std::abs(s.right) > floor;
        };
    };
    // base() of the reversed iterator points just behind the last audible sample. In pure silence
    // the floor is 0 and nothing lies above it, so the whole sound is erased and the fade below
    // has nothing to do.
    sound.erase(std::find_if(sound.rbegin(), sound.rend(), audible(-54)).base(), sound.end());
    sound.erase(sound.begin(), std::find_if(sound.begin(), sound.end(), audible(-50)));

    const size_t fade = std::min(sound.size(), Samples(0.03));
    for (size_t i = 0; i < fade; ++i) {
        const auto softer = static_cast<float>(i) / static_cast<float>(fade);
        // Counted from the end: the very last sample becomes 0 and the factor grows towards the
        // front. A sound shorter than the fade is faded over its whole length.
        auto& sample = sound[sound.size() - 1 - i];
        sample = {sample.left * softer, sample.right * softer};
    }
}

void Amplify(Sound& sound, double decibels) {
    const auto factor = static_cast<float>(FromDecibels(decibels));
    for (auto& sample : sound) sample = {sample.left * factor, sample.right * factor};
}

void RideFader(Sound& loop) {
    constexpr double kFollows = 0.5, kFarthest = 3;  // decibels
    const size_t step = Samples(0.5), around = Samples(1.5), size = loop.size();
    const double whole = Loudness(loop, Span::Whole);
    std::vector<double> fader;
    // One fader point per half second, each from the three seconds around it. With the whole at
    // -20 and a phrase at -26, the point is 0.5 * 6 = 3 decibels up; a phrase at -40 would ask for
    // 10 and also gets 3. All points are measured before any sample changes.
    for (size_t at = 0; at < size; at += step) {
        Sound phrase(2 * around);
        // Adding `size` before taking away the remainder keeps the unsigned index from dropping
        // below zero, even if the loop is shorter than `around`.
        for (size_t i = 0; i < phrase.size(); ++i) phrase[i] = loop[(at + i + size - around % size) % size];
        fader.push_back(std::clamp(kFollows * (whole - Loudness(phrase, Span::Whole)), -kFarthest, kFarthest));
    }
    for (size_t i = 0; i < size; ++i) {
        const size_t now = i / step;
        const double way = static_cast<double>(i % step) / static_cast<double>(step);
        // Blending in decibels between neighbouring points avoids steps. The last point leans
        // towards the first, as the loop starts over there.
        const auto factor =
            static_cast<float>(FromDecibels(std::lerp(fader[now], fader[(now + 1) % fader.size()], way)));
        loop[i] = {loop[i].left * factor, loop[i].right * factor};
    }
}

void SoftenPeaks(Sound& sound, bool loops) {
    const double ceiling = FromDecibels(loops ? kCeilingOfMusic : kCeiling);
    const size_t near = Samples(0.003), size = sound.size();
    std::vector<double> gain(size, 1);
    bool quiet = true;
    for (size_t i = 0; i < size; ++i) {
        const double peak = std::max(std::abs(sound[i].left), std::abs(sound[i].right));
        if (peak <= ceiling) continue;
        quiet = false;
        // The whole neighbourhood of a peak is turned down as far as the peak itself.
        for (size_t j = 0; j <= 2 * near; ++j) {
            // i + j < near is tested first, because the subtraction after it would wrap around for
            // unsigned numbers.
            if (!loops && (i + j < near || i + j - near >= size)) continue;
            auto& here = gain[(i + j + size - near) % size];
            // Where the neighbourhoods of several peaks overlap, the strongest turning down wins.
            // With a ceiling of 0.6, a peak of 1.2 asks for 0.5.
            here = std::min(here, ceiling / peak);
        }
    }
    if (quiet) return;

    // The turning down itself is smoothed, over a window that never leaves the peak's neighbourhood.
    const auto at = [&](size_t i) { return loops ? gain[i % size] : i < size ? gain[i] : 1; };
    const auto before = [&](size_t i) { return i >= near ? gain[i - near] : loops ? gain[i + size - near] : 1; };
    double sum = 0;
    // Fills the window for sample 0 except for its last entry, which the loop below adds first.
    // From then on `sum` covers the gains from i - near to i + near, one entering and one leaving
    // per sample. Beyond the ends of a sound that doesn't loop, the gain counts as 1.
    for (size_t i = 0; i < 2 * near; ++i) sum += i < near ? before(i) : at(i - near);
    for (size_t i = 0; i < size; ++i) {
        sum += at(i + near);
        const auto turn = static_cast<float>(sum / static_cast<double>(2 * near + 1));
        sound[i] = {sound[i].left * turn, sound[i].right * turn};
        sum -= before(i);
    }
}

void CloseLoop(Sound& sound, size_t length) {
    if (length == 0) return;
    // A tail longer than the loop wraps more than once: with a length of 100, sample 250 is added
    // to sample 50. Sources lie behind `length` and targets before it, so nothing is added twice.
    // A sound that is too short is only padded with silence by the resize.
    for (size_t i = length; i < sound.size(); ++i) {
        sound[i % length].left += sound[i].left;
        sound[i % length].right += sound[i].right;
    }
    sound.resize(length);
}

void BlendLoop(Sound& sound, size_t length) {
    const size_t blend = Samples(kBlendSeconds);
    // Makes sure that there is something to blend: a shorter recording is padded with silence, and
    // what lies beyond the blend is dropped.
    sound.resize(length + blend);
    for (size_t i = 0; i < blend; ++i) {
        // At i = 0 the sample is wholly the one that followed the loop's end, so the seam runs on
        // as it was recorded. Half way both parts have a factor of about 0.71. The squares of sine
        // and cosine add up to 1, which keeps unrelated noises equally strong throughout.
        const float angle = static_cast<float>(i) / static_cast<float>(blend) * std::numbers::pi_v<float> / 2;
        const Stereo next = sound[length + i];
        auto& sample = sound[i];
        sample = {sample.left * std::sin(angle) + next.left * std::cos(angle),
                  sample.right * std::sin(angle) + next.right * std::cos(angle)};
    }
    sound.resize(length);
}
