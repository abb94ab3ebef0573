#include "Workshop.h"

#include <fmt/core.h>

#include <algorithm>
#include <atomic>
#include <fstream>
#include <iterator>
#include <map>
#include <nlohmann/json.hpp>
#include <set>
#include <thread>

#include "Band.h"
#include "Mastering.h"
#include "Refrain.h"
#include "Synth.h"
#include "core/sound/Recorded.h"
#include "engine/sound/Recording.h"

namespace fs = std::filesystem;

namespace {

constexpr double kMusicLoudness = -18.7;
constexpr double kJingleLoudness = -14;  // the music stops for it
constexpr double kStopsMusic = 2;        // seconds
const std::map<Rank, double> kLoudness = {{Rank::Warning, -11.5}, {Rank::Joy, -13.6}, {Rank::None, -17},
                                          {Rank::Thanks, -16.7},  {Rank::Nod, -18.3}, {Rank::Call, -20.8},
                                          {Rank::Hand, -28}};
constexpr double kSofterSteady = 3;  // decibels: of pans and ovens several run at once

constexpr const char* kNights = "/night/";                   // the second arrangements
constexpr const char* kBeforeTune = "\n%before the tune\n";  // a line of a score: the tune takes over from it
constexpr const char* kUnhurried = "\n%unhurried\n";         // a line of a long score that nobody should rush

// The game is told about these: the music gets softer for warnings and short jingles, quick hands for each other, and
// so do dishes.
constexpr const char *kWarnings = "warnings", *kJingles = "jingles", *kHands = "hands", *kDishes = "dishes";
const std::map<Rank, std::string> kListOf = {{Rank::Warning, kWarnings}, {Rank::Hand, kHands}, {Rank::Nod, kDishes}};

constexpr double kDeepest = 40;  // hertz; below it an effect only takes room from the others

using Lengths = std::map<std::string, double>;

struct Job {
    fs::path source;
    std::string name;   // its path without ending: "music/boot"
    std::string stamp;  // changes with the source, the workshop and the sound font
    Lengths made;
    int refrain = 0;     // how often its most frequent bar is heard
    std::string list{};  // of the game's lists of sounds, the one it belongs to, or none
    bool done = false;
};

// What earlier runs made, kept beside it: the stamp of each source, the seconds of each sound made from it, its
// refrain, and its list.
using Memory = std::map<std::string, std::tuple<std::string, Lengths, int, std::string>>;

std::string Content(const fs::path& file) {
    std::ifstream in(file, std::ios::binary);
    return {std::istreambuf_iterator<char>(in), {}};
}

std::string Stamp(const std::string& content) {
    uint64_t stamp = 14695981039346656037U;
    for (const char letter : content) stamp = (stamp ^ static_cast<unsigned char>(letter)) * 1099511628211U;
    return fmt::format("{:016x}", stamp);
}

void Tell(const Job& job, int line, const std::string& kind, const std::string& reason) {
    fmt::print(stderr, "{}:{}: {}: {}\n", job.source.string(), std::max(1, line), kind, reason);
}

// Short sounds lie in memory, ready for the next finger. Longer ones are read while they are heard, and take no room.
fs::path FileOf(const std::string& name, double seconds, const fs::path& output) {
    return output / (name + (seconds > kStopsMusic ? ".ogg" : ".wav"));
}

void Save(Job& job, const std::string& name, const Sound& sound, const fs::path& output) {
    fs::create_directories((output / name).parent_path());
    for (const char* ending : {".ogg", ".wav"}) fs::remove(output / (name + ending));
    Write(sound, FileOf(name, Seconds(sound), output));
    job.made[name] = Seconds(sound);
}

// Sets how loud a sound is when a phone plays it. Otherwise a thud would count as loud that most players never hear.
void SetLoudnessOnPhone(Sound& sound, double loudness) {
    constexpr double kPhoneBegins = 400;
    Sound onPhone = sound;
    CutDepths(onPhone, kPhoneBegins);
    Amplify(sound, loudness - Loudness(onPhone, Span::LoudestMoment));
}

// The heights at which a sound is recorded: in each key, and there on each rung of the ladder.
std::set<int> HeightsOf(int rungs) {
    std::set<int> heights;
    for (const int key : kRingsIn)
        for (int rung = 0; rung < rungs; ++rung) heights.insert(key + kLadder.at(static_cast<size_t>(rung)));
    return heights;
}

void MakeEffect(Job& job, const fs::path& output) {
    const Recipe recipe = ReadRecipe(job.source);
    if (const auto list = kListOf.find(recipe.rank); list != kListOf.end()) job.list = list->second;
    const auto make = [&](const std::string& name, double semitones) {
        Sound sound = Cook(recipe, semitones);
        AddRoom(sound, recipe.room);
        CutDepths(sound, kDeepest);
        const bool loops = recipe.loop > 0;
        loops ? BlendLoop(sound, Samples(recipe.loop)) : CutSilence(sound);
        const double common = kLoudness.at(recipe.rank) - (loops ? kSofterSteady : 0);
        if (recipe.rank == Rank::Hand) LeaveTuneAlone(sound);
        SetLoudnessOnPhone(sound, common - recipe.quieter);
        SoftenPeaks(sound, loops);
        Save(job, name, sound, output);
    };
    for (const int height : HeightsOf(recipe.rungs)) make(HigherBy(height, job.source.stem().string()), height);
    if (recipe.variants.empty() && recipe.rungs == 0) make(job.name, 0);
    for (size_t i = 0; i < recipe.variants.size(); ++i) make(fmt::format("{}-{}", job.name, i + 1), recipe.variants[i]);
}

// By how many decibels a score is to be quieter. It says so in a line of its own, as a recipe does.
double QuieterBy(const fs::path& score) {
    std::ifstream in(score);
    for (std::string line; std::getline(in, line);)
        if (line.starts_with("%quieter ")) return std::stod(line.substr(9));
    return 0;
}

// A jingle that is played by the band's own leader keeps the band's pace and key. For a short one, which is as loud as
// a warning, the music gets softer; for all others it stops. For a jingle that comes before the tune it needn't get
// softer, since the chords fit.
void MakeJingle(Job& job, const Score& score, const fs::path& output) {
    const double quieter = QuieterBy(job.source);
    const bool isBeforeTune = Content(job.source).find(kBeforeTune) != std::string::npos;
    const auto make = [&](const std::string& name, const Version& version) {
        Sound sound = Play(score, false, version);
        CutSilence(sound);
        const bool isShort = Seconds(sound) <= kStopsMusic;
        SetLoudnessOnPhone(sound, (isShort ? kLoudness.at(Rank::Warning) : kJingleLoudness) - quieter);
        SoftenPeaks(sound, false);
        Save(job, name, sound, output);
        return isShort;
    };
    const fs::path name = job.name;
    const bool isShort = make(name, {.leader = kLeaders.front().program});
    if (isShort) job.list = isBeforeTune ? kWarnings : kJingles;
    if (Content(job.source).find(fmt::format("program {}", kOwnLeader)) != std::string::npos) {
        const bool isNight = job.name.find(kNights) != std::string::npos;
        for (const Leader& leader : kLeaders) {
            const double written = isNight ? leader.byNight : leader.byDay;
            const double pace = isShort ? written : written * 2 / leader.beat;
            const bool mayStretch = isShort || Content(job.source).find(kUnhurried) != std::string::npos;
            make(name.parent_path() / leader.place / name.filename(),
                 {.higher = leader.home,
                  .leader = leader.program,
                  .pace = mayStretch ? pace / StretchAt(static_cast<int>(pace)) : pace,
                  .inThrees = !isShort && leader.beat == 3});
        }
    } else if (isShort && !isBeforeTune) {
        for (const int height : HeightsOf(1))
            if (height != 0) make(HigherBy(height, name.filename().string()), {.higher = height});
    }
}

Sound Record(const Score& score, Arrangement arrangement) {
    Sound sound = Play(score, true, {.isNight = arrangement == Arrangement::Night});
    RideFader(sound);
    Amplify(sound, kMusicLoudness - Loudness(sound, Span::Whole));
    SoftenPeaks(sound, true);
    return sound;
}

// Saves the openings of a tune. Where the tune takes over from an opening, the opening's last note has rung out.
void SaveOpenings(Job& job, const Sound& whole, const Sound& tune, const fs::path& output) {
    constexpr size_t kQuarters = 4, kGoesOn = Recording::kOpeningGoesOn;
    const size_t blend = Samples(0.05), length = (whole.size() - tune.size()) / kQuarters;
    for (size_t quarter = 0; quarter < kQuarters; ++quarter) {
        const auto from = whole.begin() + static_cast<std::ptrdiff_t>(quarter * whole.size() / kQuarters);
        Sound opening(from, from + static_cast<std::ptrdiff_t>(length + kGoesOn));
        const size_t meets = quarter * tune.size() / kQuarters + kGoesOn;
        for (size_t left = blend; left > 0; --left) {
            const float stays = static_cast<float>(left) / static_cast<float>(blend);
            Stereo& sample = opening[opening.size() - left];
            const Stereo& next = tune[meets - left];
            sample = {std::lerp(next.left, sample.left, stays), std::lerp(next.right, sample.right, stays)};
        }
        Save(job, Recording::OpeningOf(job.name, quarter), opening, output);
    }
}

void MakeMusic(Job& job, const fs::path& output) {
    const Arrangement arrangement = job.name.find(kNights) != std::string::npos ? Arrangement::Night : Arrangement::Day;
    const Score whole = ReadScore(job.source, arrangement,
                                  [&](int line, const std::string& reason) { Tell(job, line, "note", reason); });
    if (!job.name.starts_with("music/")) return MakeJingle(job, whole, output);
    const Score score = ReadScore(
        job.source, arrangement, [](int, const std::string&) {}, kOpenings);
    job.refrain = TimesOfMostFrequentBar(score);
    const Sound tune = Record(score, arrangement);
    Save(job, job.name, tune, output);
    if (whole.midi.size() != score.midi.size()) SaveOpenings(job, Record(whole, arrangement), tune, output);
}

void Make(Job& job, const fs::path& output) {
    try {
        job.source.extension() == ".abc" ? MakeMusic(job, output) : MakeEffect(job, output);
        job.done = true;
    } catch (const Mistake& mistake) {
        Tell(job, mistake.line, "error", mistake.what());
    } catch (const std::exception& error) {
        Tell(job, 0, "error", error.what());
    }
}

std::vector<Job> FindJobs(const fs::path& assets) {
    const std::string workshop = Stamp(Content("/proc/self/exe")) + SoundFont().string();
    std::vector<Job> jobs;
    for (const char* folder : {"music", "sounds"}) {
        if (!fs::is_directory(assets / folder))
            throw std::runtime_error("there is no folder " + (assets / folder).string());
        for (const auto& file : fs::directory_iterator(assets / folder)) {
            const auto ending = file.path().extension();
            if (ending != ".abc" && ending != ".sound") continue;
            const std::string name = file.path().stem(), content = Content(file.path());
            const std::string stamp = Stamp(workshop + content);
            jobs.push_back({file.path(), folder + ("/" + name), stamp, {}});
            if (content.find(kByNight) != std::string::npos)
                jobs.push_back({file.path(), folder + (kNights + name), stamp, {}});
        }
    }
    // Long pieces first, so that no core is left alone with one at the end.
    std::sort(jobs.begin(), jobs.end(), [](const Job& a, const Job& b) {
        return std::pair(a.name.starts_with("sounds/"), a.name) < std::pair(b.name.starts_with("sounds/"), b.name);
    });
    return jobs;
}

Memory Remember(const fs::path& file) {
    std::ifstream in(file);
    try {
        return nlohmann::json::parse(in).get<Memory>();
    } catch (const nlohmann::json::exception&) {
        return {};  // no notebook, or a torn page: then everything is made anew
    }
}

bool IsFresh(const Job& job, const Memory& memory, const fs::path& output) {
    const auto known = memory.find(job.name);
    if (known == memory.end() || std::get<0>(known->second) != job.stamp) return false;
    const Lengths& made = std::get<1>(known->second);
    return std::all_of(made.begin(), made.end(),
                       [&](const auto& sound) { return fs::exists(FileOf(sound.first, sound.second, output)); });
}

void MakeAll(std::vector<Job*>& jobs, const fs::path& output) {
    std::atomic<size_t> next = 0;
    const auto work = [&] {
        for (size_t mine = next++; mine < jobs.size(); mine = next++) Make(*jobs[mine], output);
    };
    std::vector<std::jthread> workers;
    for (unsigned i = 0; i < std::max(1U, std::thread::hardware_concurrency()); ++i) workers.emplace_back(work);
}

}  // namespace

Outcome MakeSounds(const fs::path& assets, const fs::path& output) {
    fs::create_directories(output);
    const fs::path notebook = output / ".sound-workshop.json";
    const Memory before = Remember(notebook);

    std::vector<Job> jobs = FindJobs(assets);
    std::vector<Job*> changed;
    for (auto& job : jobs)
        if (!IsFresh(job, before, output)) changed.push_back(&job);
    MakeAll(changed, output);

    Outcome outcome{.kept = static_cast<int>(jobs.size() - changed.size())};
    for (const Job* job : changed) ++(job->done ? outcome.made : outcome.broken);

    // A source that broke leaves the sound of its last good version in place.
    Memory now;
    Lengths lengths;
    std::map<std::string, int> refrains;
    std::map<std::string, std::vector<std::string>> lists{{kWarnings, {}}, {kJingles, {}}, {kHands, {}}, {kDishes, {}}};
    for (const Job& job : jobs) {
        if (job.done) now[job.name] = {job.stamp, job.made, job.refrain, job.list};
        else if (const auto known = before.find(job.name); known != before.end()) now.insert(*known);
        if (!now.contains(job.name)) continue;
        const auto& [stamp, made, refrain, list] = now[job.name];
        if (!list.empty())
            for (const auto& [sound, length] : made) lists[list].push_back(sound);
        lengths.merge(Lengths(made));
        if (refrain > 0) refrains[job.name] = refrain;
    }
    for (const auto& [name, source] : before)
        for (const auto& [sound, length] : std::get<1>(source))
            if (!lengths.contains(sound)) fs::remove(FileOf(sound, length, output));

    std::ofstream(notebook) << nlohmann::json(now).dump(1) << '\n';
    nlohmann::json all(lengths);
    all.update(lists);
    std::ofstream(output / "sounds.json") << all.dump(1) << '\n';
    std::ofstream(output / "refrains.json") << nlohmann::json(refrains).dump(1) << '\n';
    return outcome;
}
