#include "Ear.h"

#include <ebur128.h>
#include <fmt/format.h>

#include <algorithm>
#include <fstream>
#include <map>
#include <memory>
#include <sndfile.hh>
#include <vector>

#include "core/rules/Restaurants.h"
#include "core/sound/SoundManager.h"
#include "engine/sound/Loudspeaker.h"
#include "engine/stage/Stage.h"

namespace {
// A kitchen is lively, but one still hears its band; and no screen is much louder than the next.
struct Band {
    double lowest, highest;
    bool Holds(double loudness) const { return loudness >= lowest && loudness <= highest; }
};
constexpr Band kMusic{-25, -20};
constexpr Band kEffects{-23, -17};

class Meter {
public:
    void Hear(const std::vector<Heard>& heard) { ebur128_add_frames_float(meter_.get(), &heard[0].left, heard.size()); }
    double Loudness() const {
        double loudness = 0;
        ebur128_loudness_global(meter_.get(), &loudness);
        return loudness;
    }

private:
    struct PutAway {
        void operator()(ebur128_state* meter) const { ebur128_destroy(&meter); }
    };
    std::unique_ptr<ebur128_state, PutAway> meter_{ebur128_init(2, Recording::kRate, EBUR128_MODE_I)};
};

struct Noted {
    float at;
    std::shared_ptr<Voice> voice;
};

class Ear {
public:
    explicit Ear(const std::filesystem::path& wav) {
        if (!wav.empty())
            tape_ = SndfileHandle(wav.string(), SFM_WRITE, SF_FORMAT_WAV | SF_FORMAT_PCM_16, 2, Recording::kRate);
    }

    void Hear(float seconds) {
        if (!SoundManager::instance) Stage::Kept().AddChild("SoundManager").Add<SoundManager>();
        Note();
        const auto samples = static_cast<std::size_t>(std::lround(seconds * Recording::kRate));
        std::vector<Heard> music(samples), effects(samples), both(samples);
        Loudspeaker::AddUp(music, effects);
        std::vector<Sample> card(samples);
        std::ranges::transform(music, effects, card.begin(), Loudspeaker::Together);
        std::ranges::transform(card, both.begin(), [](Sample sample) {
            return Heard{static_cast<float>(sample.left) / 32768, static_cast<float>(sample.right) / 32768};
        });
        if (tape_) tape_.writef(&card[0].left, static_cast<sf_count_t>(samples));
        music_.Hear(music);
        effects_.Hear(effects);
        together_.Hear(both);
        time_ += seconds;
    }

    Hearing Tell() const {
        std::map<std::string, int> times;
        for (const Noted& noted : sounds_)
            ++times[noted.voice->name.substr(0, noted.voice->name.find('-'))];  // any take
        const auto most = std::ranges::max_element(times, {}, &std::pair<const std::string, int>::second);
        const float minutes = std::max(time_, 1.0f) / 60;
        const auto sounds = static_cast<float>(std::max<std::size_t>(sounds_.size(), 1));
        return {.music = music_.Loudness(),
                .effects = effects_.Loudness(),
                .together = together_.Loudness(),
                .soundsAMinute = static_cast<float>(sounds_.size()) / minutes,
                .cutOff = 100 * static_cast<float>(std::ranges::count_if(sounds_, WasCutOff)) / sounds,
                .alike = alike_,
                .mostHeard = most == times.end() ? "nothing" : most->first,
                .mostHeardAMinute = most == times.end() ? 0 : static_cast<float>(most->second) / minutes};
    }

    void WriteList(const std::filesystem::path& file) const {
        std::ofstream list(file);
        for (const Noted& noted : sounds_)
            list << fmt::format("{:7.2f}  {}{}\n", noted.at, noted.voice->name, WasCutOff(noted) ? "  (cut off)" : "");
    }

private:
    static bool WasCutOff(const Noted& noted) {
        constexpr float kNobodyHears = 0.1f;
        return noted.voice->IsOver() && noted.voice->SecondsLeft() > kNobodyHears;
    }

    void Note() {
        std::map<std::string_view, int> ringing;
        const auto voices = Loudspeaker::Voices();
        for (const auto& voice : voices) {
            if (voice->loops || voice->IsLeaving()) continue;
            alike_ = std::max(alike_, ++ringing[voice->name]);
            if (std::ranges::find(known_, voice) == known_.end()) sounds_.push_back({time_, voice});
        }
        known_ = voices;
    }

    Meter music_, effects_, together_;
    SndfileHandle tape_;
    std::vector<Noted> sounds_;
    std::vector<std::shared_ptr<Voice>> known_;
    int alike_ = 0;
    float time_ = 0;
};
}  // namespace

Hearing Listen(const Plan& plan, const std::filesystem::path& wav) {
    Loudspeaker::OpenForListener();
    Ear ear(wav);
    PlayEvening(plan, [&ear](float seconds) { ear.Hear(seconds); });
    if (!wav.empty()) ear.WriteList(std::filesystem::path(wav).replace_extension("txt"));
    const Hearing hearing = ear.Tell();
    Loudspeaker::Close();
    return hearing;
}

bool ListenEverywhere(const Plan& like, const std::filesystem::path& folder) {
    if (!folder.empty()) std::filesystem::create_directories(folder);
    fmt::print("{:<10}{:>7}{:>9}{:>10}  LUFS {:>10}{:>9}{:>7}   most heard, a minute\n", "", "music", "effects",
               "together", "sounds/min", "cut off", "alike");
    bool isBalanced = true;
    for (const Restaurant& restaurant : Restaurants) {
        Plan plan = like;
        plan.level = (restaurant.firstLevel + restaurant.lastLevel) / 2;
        const Hearing heard = Listen(plan, folder.empty() ? folder : folder / fmt::format("{}.wav", restaurant.place));
        const bool isInBand = kMusic.Holds(heard.music) && kEffects.Holds(heard.effects);
        isBalanced &= isInBand;
        fmt::print("{:<10}{:>7.1f}{:>9.1f}{:>10.1f}{:>16.0f}{:>8.0f}%{:>7}   {} {:.0f}{}\n", restaurant.place,
                   heard.music, heard.effects, heard.together, heard.soundsAMinute, heard.cutOff, heard.alike,
                   heard.mostHeard, heard.mostHeardAMinute, isInBand ? "" : "   out of balance");
    }
    return isBalanced;
}
