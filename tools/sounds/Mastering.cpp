#include "Mastering.h"

#include <algorithm>
#include <array>
#include <numbers>

namespace {

constexpr double kCeiling = -1.5;  // decibels; the encoder may add a little

// The ear hardly hears the depths and is keen on the heights: the usual two filters of loudness meters at 44.1 kHz.
class Ear {
public:
    double Hear(double in) { return Turn(Turn(in, 0, kHead), 1, kDepths); }

private:
    using Filter = std::array<double, 5>;
    static constexpr Filter kHead = {1.5308412, -2.6509800, 1.1690790, -1.6636551, 0.7125954};
    static constexpr Filter kDepths = {1, -2, 1, -1.9891697, 0.9891991};

    double Turn(double in, int stage, const Filter& f) {
        auto& [x1, x2, y1, y2] = past[static_cast<size_t>(stage)];
        const double out = f[0] * in + f[1] * x1 + f[2] * x2 - f[3] * y1 - f[4] * y2;
        x2 = x1, x1 = in, y2 = y1, y1 = out;
        return out;
    }
    std::array<std::array<double, 4>, 2> past{};
};

// One echoing wall: what comes back is softer and duller each time.
class Wall {
public:
    explicit Wall(size_t distance) : air(distance) {}
    double Echo(double in) {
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
    Ear left, right;
    std::vector<double> heard(sound.size() + 1);
    for (size_t i = 0; i < sound.size(); ++i)
        heard[i + 1] = heard[i] + std::pow(left.Hear(sound[i].left), 2) + std::pow(right.Hear(sound[i].right), 2);

    const size_t moment = span == Span::Whole ? sound.size() : Samples(0.3);
    double loudest = heard[std::min(moment, sound.size())];
    for (size_t i = moment; i <= sound.size(); ++i) loudest = std::max(loudest, heard[i] - heard[i - moment]);
    return -0.691 + 10 * std::log10(loudest / static_cast<double>(std::max<size_t>(1, moment)) + 1e-12);
}

void AddRoom(Sound& sound, double amount) {
    if (amount <= 0) return;
    std::array<Wall, 12> walls = {Wall(1116), Wall(1188), Wall(1277), Wall(1356), Wall(1422), Wall(1491),
                                  Wall(1139), Wall(1211), Wall(1300), Wall(1379), Wall(1445), Wall(1514)};
    std::array<Curtain, 4> curtains = {Curtain(556), Curtain(225), Curtain(579), Curtain(248)};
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
    const auto audible = [&](double below) {
        return [floor = peak * FromDecibels(below)](const Stereo& s) {
            return std::abs(s.left) > floor || std::abs(s.right) > floor;
        };
    };
    sound.erase(std::find_if(sound.rbegin(), sound.rend(), audible(-54)).base(), sound.end());
    sound.erase(sound.begin(), std::find_if(sound.begin(), sound.end(), audible(-50)));

    const size_t fade = std::min(sound.size(), Samples(0.03));
    for (size_t i = 0; i < fade; ++i) {
        const auto softer = static_cast<float>(i) / static_cast<float>(fade);
        auto& sample = sound[sound.size() - 1 - i];
        sample = {sample.left * softer, sample.right * softer};
    }
}

void Amplify(Sound& sound, double decibels) {
    const auto factor = static_cast<float>(FromDecibels(decibels));
    for (auto& sample : sound) sample = {sample.left * factor, sample.right * factor};
}

void SoftenPeaks(Sound& sound, bool loops) {
    const double ceiling = FromDecibels(kCeiling);
    const size_t near = Samples(0.003), size = sound.size();
    std::vector<double> gain(size, 1);
    bool quiet = true;
    for (size_t i = 0; i < size; ++i) {
        const double peak = std::max(std::abs(sound[i].left), std::abs(sound[i].right));
        if (peak <= ceiling) continue;
        quiet = false;
        // The whole neighbourhood of a peak is turned down as far as the peak itself.
        for (size_t j = 0; j <= 2 * near; ++j) {
            if (!loops && (i + j < near || i + j - near >= size)) continue;
            auto& here = gain[(i + j + size - near) % size];
            here = std::min(here, ceiling / peak);
        }
    }
    if (quiet) return;

    // Then the turning itself is smoothed, over a window that never leaves that neighbourhood.
    const auto at = [&](size_t i) { return loops ? gain[i % size] : i < size ? gain[i] : 1; };
    const auto before = [&](size_t i) { return i >= near ? gain[i - near] : loops ? gain[i + size - near] : 1; };
    double sum = 0;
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
    for (size_t i = length; i < sound.size(); ++i) {
        sound[i % length].left += sound[i].left;
        sound[i % length].right += sound[i].right;
    }
    sound.resize(length);
}

void BlendLoop(Sound& sound, size_t length) {
    const size_t blend = Samples(kBlendSeconds);
    sound.resize(length + blend);
    for (size_t i = 0; i < blend; ++i) {
        const float angle = static_cast<float>(i) / static_cast<float>(blend) * std::numbers::pi_v<float> / 2;
        const Stereo next = sound[length + i];
        auto& sample = sound[i];
        sample = {sample.left * std::sin(angle) + next.left * std::cos(angle),
                  sample.right * std::sin(angle) + next.right * std::cos(angle)};
    }
    sound.resize(length);
}
