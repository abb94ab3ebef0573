#include "engine/sound/Sounds.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <map>
#include <nlohmann/json.hpp>
#include <optional>
#include <random>
#include <set>
#include <string>
#include <utility>

#include "engine/sound/HeardFrom.h"
#include "engine/sound/Loudspeaker.h"
#include "engine/store/Files.h"
#include "engine/store/Log.h"
#include "engine/time/Time.h"

namespace {
int played = 0;

using Lengths = std::map<std::string, float, std::less<>>;
std::optional<Lengths> lengths;  // read from the file when one is first asked for

// Quick taps are one gesture: the first is heard in full, and each that follows at once a little softer. Dishes that
// are served quickly make up a gesture of their own.
struct Gesture {
    double atOnce;  // seconds
    float softest;
    std::set<std::string> sounds{};
    double last = -1e9;
    float loud = 1;

    float Loudness() {
        constexpr float kSofter = 0.8f;
        const bool follows = std::abs(Time::real - std::exchange(last, Time::real)) < atOnce;
        return loud = follows ? std::max(softest, loud * kSofter) : 1;
    }
};

// The names of all sounds for which the music gets softer. Read with the lengths.
std::set<std::string> warnings, jingles;
Gesture hands{.atOnce = 0.6, .softest = 0.6f}, dishes{.atOnce = 1.5, .softest = 0.7f};

float generalVolume = 1;
float musicVolume = 1;

Lengths ReadLengths() {
    const std::filesystem::path file = Files::Assets() / "sounds.json";
    const auto text = Files::Read(file);
    try {
        if (text) {
            auto list = nlohmann::json::parse(*text);
            for (const auto& [name, sounds] :
                 {std::pair("warnings", &warnings), std::pair("jingles", &jingles), std::pair("hands", &hands.sounds),
                  std::pair("dishes", &dishes.sounds)}) {
                *sounds = list.value(name, std::set<std::string>());
                list.erase(name);
            }
            return list.get<Lengths>();
        }
        Log::Error("{} is missing, so the game is silent; build its sounds first", file.string());
    } catch (const nlohmann::json::exception& fault) {
        Log::Error("{}: {}", file.string(), fault.what());
    }
    return {};
}
}  // namespace

void Sounds::Open() { Loudspeaker::Open(); }

void Sounds::Close() {
    lengths.reset();
    Loudspeaker::Close();
}

float Sounds::Length(std::string_view name) {
    if (!lengths) lengths = ReadLengths();
    const auto found = lengths->find(Recording::PathOf(name));
    if (found != lengths->end()) return found->second;
    if (!name.empty() && !lengths->empty()) Log::Once("there is no sound '{}'", name);
    return 0;
}

bool Sounds::Has(std::string_view name) {
    if (!lengths) lengths = ReadLengths();
    return lengths->contains(Recording::PathOf(name));
}

// A warning is heard through the band. A jingle has a tune of its own, next to which the band's chord would be wrong.
float Sounds::HushFor(std::string_view name) {
    constexpr float kWarning = 0.5f, kJingle = 0.75f;
    if (!Has(name)) return 0;
    const std::string path = Recording::PathOf(name);
    return jingles.contains(path) ? kJingle : warnings.contains(path) ? kWarning : 0;
}

std::string Sounds::NextTake(std::string_view name) {
    static std::minstd_rand dice;  // not the game's dice: sounds must not change the luck of an evening
    static std::map<std::string, unsigned, std::less<>> lastTakes;
    unsigned takes = 1;
    while (Has(fmt::format("{}-{}", name, takes + 1))) ++takes;
    unsigned& last = lastTakes.try_emplace(std::string(name), 0).first->second;
    last = takes == 1 ? 0 : (last + 1 + static_cast<unsigned>(dice()) % (takes - 1)) % takes;
    return last == 0 ? std::string(name) : fmt::format("{}-{}", name, last + 1);
}

int Sounds::Played() { return played; }

void Sounds::Play(std::string_view name, float volume, float pitch, float later) {
    ++played;
    if (Length(name) <= 0 || volume <= 0) return;
    for (Gesture* gesture : {&hands, &dishes})
        if (gesture->sounds.contains(Recording::PathOf(name))) volume *= gesture->Loudness();
    Loudspeaker::Begin(name, {.volume = std::min(volume, 1.0f),
                              .pitch = pitch,
                              .side = HeardFrom::Now(),
                              .hush = HushFor(name),
                              .later = later});
}

void Sounds::SetVolume(float volume) {
    generalVolume = std::clamp(volume, 0.0f, 1.0f);
    Loudspeaker::SetVolume(generalVolume);
}
float Sounds::Volume() { return generalVolume; }

void Sounds::SetMusicVolume(float volume) {
    musicVolume = std::clamp(volume, 0.0f, 1.0f);
    Loudspeaker::SetMusicVolume(musicVolume);
}
float Sounds::MusicVolume() { return musicVolume; }

void Sounds::Pause(bool on) { Loudspeaker::Pause(on); }
