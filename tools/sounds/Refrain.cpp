#include "Refrain.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <map>
#include <set>
#include <span>
#include <string_view>

namespace {
constexpr int kText = 0x01, kTempo = 0x51, kMeasure = 0x58;  // what MIDI says about a track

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
    bool isMelody = false, isDrums = false;  // its place in the mix says so
    std::vector<std::pair<long, int>> tune;  // when each note begins, and its pitch
};

struct Piece {
    double beatsInBar = 4;
    double beat = 0.5;  // seconds
    long length = 0;    // like all times here in ticks, of which a beat has some hundreds
    std::vector<Track> tracks;
};

Track ReadTrack(Bytes bytes, Piece& piece) {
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
            if (kind == kText) track.isDrums |= words.ends_with("drums");
            if (kind == kTempo) piece.beat = static_cast<double>(Reader(told).Number(3)) / 1e6;
            if (kind == kMeasure && told.size() > 1) piece.beatsInBar = 4.0 * told[0] / (1 << told[1]);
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
    piece.length = std::max(piece.length, now);
    return track;
}

Piece Read(const Score& score) {
    constexpr long kHeader = 14;
    constexpr int kSize = 4;  // bytes of a name or a number
    Reader file(score.midi);
    file.Take(kHeader);
    Piece piece;
    while (!file.IsAtEnd()) {
        file.Take(kSize);
        const Bytes track = file.Take(file.Number(kSize));
        piece.tracks.push_back(ReadTrack(track, piece));
    }
    return piece;
}

using Bar = std::vector<std::pair<long, int>>;  // steps from its beginning, and a pitch

// A bar counts as the same in any octave and on any instrument.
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

constexpr double kFinestStep = 6;  // to a beat; two notes at once are one stroke, even if one comes a hair later

long StepAt(long ticks, double ticksPerBeat) {
    return std::lround(static_cast<double>(ticks) * kFinestStep / ticksPerBeat);
}

// The steps at which notes begin, of those that `counts` chooses.
template <typename Counts>
std::set<long> Steps(const Piece& piece, double ticksPerBeat, Counts counts) {
    std::set<long> steps;
    for (const Track& track : piece.tracks)
        for (const auto& [at, pitch] : track.tune)
            if (counts(track, pitch)) steps.insert(StepAt(at, ticksPerBeat));
    return steps;
}

// A piece may begin with each of its quarters.
std::array<long, 4> Beginnings(const Piece& piece, double ticksPerBeat) {
    std::array<long, 4> steps{};
    for (size_t i = 0; i < steps.size(); ++i)
        steps[i] = StepAt(static_cast<long>(i) * piece.length / static_cast<long>(steps.size()), ticksPerBeat);
    return steps;
}
}  // namespace

int TimesOfMostFrequentBar(const Score& score) {
    const Piece piece = Read(score);
    std::map<Bar, std::set<long>> heard;
    for (const Track& track : piece.tracks)
        if (track.isMelody) GatherBars(track, piece.beatsInBar, score.ticksPerBeat, heard);
    size_t most = 0;
    for (const auto& [bar, places] : heard) most = std::max(most, places.size());
    return static_cast<int>(most);
}

double SlowestBeginning(const Score& score) {
    constexpr double kSeconds = 8;
    const Piece piece = Read(score);
    const std::set<long> strokes = Steps(piece, score.ticksPerBeat, [](const Track& who, int) { return who.isDrums; });
    double slowest = static_cast<double>(strokes.size());
    for (const long begin : Beginnings(piece, score.ticksPerBeat)) {
        const long end = begin + std::lround(kSeconds / piece.beat * kFinestStep);
        const auto heard = std::distance(strokes.lower_bound(begin), strokes.lower_bound(end));
        slowest = std::min(slowest, static_cast<double>(heard) / kSeconds);
    }
    return slowest;
}

double LatestOnPhone(const Score& score) {
    constexpr int kLowest = 67;  // the key of 392 hertz
    const Piece piece = Read(score);
    const std::set<long> notes =
        Steps(piece, score.ticksPerBeat, [](const Track& who, int pitch) { return !who.isDrums && pitch >= kLowest; });
    long latest = 0;
    for (const long begin : Beginnings(piece, score.ticksPerBeat)) {
        const auto first = notes.lower_bound(begin);
        latest = std::max(latest, (first == notes.end() ? StepAt(piece.length, score.ticksPerBeat) : *first) - begin);
    }
    return static_cast<double>(latest) / kFinestStep * piece.beat;
}
