#include "engine/sound/Sounds.h"

#include <algorithm>
#include <map>
#include <nlohmann/json.hpp>
#include <optional>
#include <string>
#include <vector>

#include "engine/sound/Loudspeaker.h"
#include "engine/store/Files.h"
#include "engine/store/Log.h"
#include "engine/time/Time.h"

namespace {
using Lengths = std::map<std::string, float, std::less<>>;
std::optional<Lengths> lengths;  // read when they are first asked for

struct Played {
    std::string name;
    long frame;
    float volume;
    std::shared_ptr<Voice> voice;
};
std::vector<Played> played;  // oldest first
float generalVolume = 1;

Lengths ReadLengths() {
    const std::filesystem::path file = Files::Assets() / "sounds.json";
    const auto text = Files::Read(file);
    try {
        if (text) return nlohmann::json::parse(*text).get<Lengths>();
        Log::Error("{} is missing, so the game is silent; build its sounds first", file.string());
    } catch (const nlohmann::json::exception& fault) {
        Log::Error("{}: {}", file.string(), fault.what());
    }
    return {};
}
}  // namespace

void Sounds::Open() { Loudspeaker::Open(); }

void Sounds::Close() {
    played.clear();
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

void Sounds::Play(std::string_view name, float volume) {
    constexpr std::ptrdiff_t kMostOfAKind = 4;
    volume = std::min(volume, 1.0f);
    if (Length(name) <= 0 || volume <= 0) return;
    std::erase_if(played, [](const Played& one) { return one.voice->IsOver(); });

    const auto isSame = [&](const Played& one) { return one.name == name; };
    const auto last = std::find_if(played.rbegin(), played.rend(), isSame);
    if (last != played.rend() && last->frame == Time::frame) {
        last->volume = std::max(last->volume, volume);
        return last->voice->Fade(last->volume, 0);
    }
    if (std::ranges::count_if(played, isSame) >= kMostOfAKind) {
        const auto first = std::ranges::find_if(played, isSame);
        first->voice->Fade(0, 0.05f, Voice::InSilence::Ends);
        played.erase(first);
    }
    if (auto voice = Loudspeaker::Begin(name, volume, false))
        played.push_back({std::string(name), Time::frame, volume, std::move(voice)});
}

void Sounds::SetVolume(float volume) {
    generalVolume = std::clamp(volume, 0.0f, 1.0f);
    Loudspeaker::SetVolume(generalVolume);
}
float Sounds::Volume() { return generalVolume; }

void Sounds::Pause(bool on) { Loudspeaker::Pause(on); }
