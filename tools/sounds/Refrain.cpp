#include "Refrain.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <set>
#include <span>
#include <string_view>

namespace {
constexpr int kText = 0x01, kMeasure = 0x58;  // what MIDI says about a track

using Bytes = std::span<const char>;

class Reader {
public:
    explicit Reader(Bytes bytes) : left_(bytes) {}

    bool IsAtEnd() const { return left_.empty(); }
    int Byte() {
        if (left_.empty()) return 0;
        const auto byte = static_cast<unsigned char>(left_.front());
        left_ = left_.subspan(1);
        return byte;
    }
    int Peek() const { return left_.empty() ? 0 : static_cast<unsigned char>(left_.front()); }
    long Number(int bytes) {
        long number = 0;
        while (bytes-- > 0) number = number * 256 + Byte();
        return number;
    }
    long Length() {  // as long as the highest bit is set, there is more of it
        long number = 0;
        for (int byte = 0x80; byte & 0x80;) {
            byte = Byte();
            number = number * 128 + (byte & 0x7f);
            if (IsAtEnd()) break;
        }
        return number;
    }
    Bytes Take(long bytes) {
        const Bytes taken = left_.first(std::min(static_cast<size_t>(bytes), left_.size()));
        left_ = left_.subspan(taken.size());
        return taken;
    }

private:
    Bytes left_;
};

struct Track {
    bool isMelody = false;                   // its place in the mix says so
    std::vector<std::pair<long, int>> tune;  // when each note begins, and its pitch
};

Track ReadTrack(Bytes bytes, double& beatsInBar) {
    Track track;
    Reader reader(bytes);
    long now = 0;
    for (int status = 0; !reader.IsAtEnd();) {
        now += reader.Length();
        if (reader.Peek() & 0x80) status = reader.Byte();
        if (status == 0xff) {
            const int kind = reader.Byte();
            const Bytes told = reader.Take(reader.Length());
            const std::string_view words(told.data(), told.size());
            if (kind == kText) track.isMelody |= words.ends_with("lead") || words.ends_with("second");
            if (kind == kMeasure && told.size() > 1) beatsInBar = 4.0 * told[0] / (1 << told[1]);
            continue;
        }
        if (status >= 0xf0) {
            reader.Take(reader.Length());
            continue;
        }
        const int pitch = reader.Byte();
        const int what = status & 0xf0;
        const int strength = what == 0xc0 || what == 0xd0 ? 0 : reader.Byte();
        if (what == 0x90 && strength > 0) track.tune.emplace_back(now, pitch);
    }
    return track;
}

using Bar = std::vector<std::pair<long, int>>;  // steps from its beginning, and a pitch

// Whoever plays it, and in whichever octave, it is the same bar.
void GatherBars(const Track& track, double beatsInBar, double ticksPerBeat, std::map<Bar, std::set<long>>& heard) {
    constexpr double kFinest = 12;  // to a beat; nobody hears that a note comes a hair earlier
    constexpr size_t kTune = 3;     // two notes are a call, or an end
    constexpr int kOctave = 12;
    const long steps = std::lround(beatsInBar * kFinest);
    std::map<long, Bar> bars;
    for (const auto& [at, pitch] : track.tune) {
        const long step = std::lround(static_cast<double>(at) * kFinest / ticksPerBeat);
        bars[step / steps].emplace_back(step % steps, pitch);
    }
    for (auto& [place, bar] : bars) {
        if (bar.size() < kTune) continue;
        const int octave = bar.front().second / kOctave * kOctave;
        for (auto& [step, pitch] : bar) pitch -= octave;
        heard[bar].insert(place);
    }
}
}  // namespace

int TimesOfMostFrequentBar(const Score& score) {
    constexpr long kHeader = 14;
    constexpr int kSize = 4;  // bytes of a name or a number
    Reader file(score.midi);
    file.Take(kHeader);
    double beatsInBar = 4;
    std::map<Bar, std::set<long>> heard;
    while (!file.IsAtEnd()) {
        file.Take(kSize);
        const Track track = ReadTrack(file.Take(file.Number(kSize)), beatsInBar);
        if (track.isMelody) GatherBars(track, beatsInBar, score.ticksPerBeat, heard);
    }
    size_t most = 0;
    for (const auto& [bar, places] : heard) most = std::max(most, places.size());
    return static_cast<int>(most);
}
