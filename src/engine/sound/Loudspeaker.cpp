#include "engine/sound/Loudspeaker.h"

#include <SDL_mixer.h>

#include <cmath>
#include <vector>

#include "engine/store/Log.h"

namespace {
bool isOpen = false;

std::mutex mixing;  // guards all below from the sound card's thread
std::vector<std::shared_ptr<Voice>> voices;
Glide loudness;
float volume = 1;
bool isPaused = false;

// Many sounds at once may be louder than a loudspeaker can be. Cut off they would crackle; rounded off they don't.
float Round(float sample) {
    constexpr float kUntouched = 0.8f;
    constexpr float kRest = 1 - kUntouched;
    const float over = (std::abs(sample) - kUntouched) / kRest;
    return over <= 0 ? sample : std::copysign(kUntouched + kRest * over / (1 + over), sample);
}

std::int16_t ToCard(float sample) { return static_cast<std::int16_t>(std::lround(Round(sample) * 32767)); }

void Fill(void*, Uint8* stream, int bytes) {
    const std::span out(reinterpret_cast<Sample*>(stream), static_cast<std::size_t>(bytes) / sizeof(Sample));
    static std::vector<Heard> sum;
    sum.assign(out.size(), {});

    const std::lock_guard lock(mixing);
    if (isPaused && loudness.now == 0) return;
    for (const auto& voice : voices) voice->AddTo(sum);
    std::erase_if(voices, [](const auto& voice) { return voice->IsOver(); });
    for (std::size_t i = 0; i < out.size(); ++i) {
        const float part = loudness.Next();
        out[i] = {ToCard(sum[i].left * part), ToCard(sum[i].right * part)};
    }
}

void SetLoudness() { loudness.To(isPaused ? 0 : volume, 0); }
}  // namespace

void Loudspeaker::Open() {
    constexpr int kChannels = 2;
    constexpr int kSamplesAtOnce = 1024;  // half as many leave gaps on a busy machine; a tap is heard within 25 ms
    constexpr int kNoChanges = 0;         // SDL translates for cards that work otherwise
    if (isOpen) return;
    if (Mix_OpenAudioDevice(Recording::kRate, AUDIO_S16SYS, kChannels, kSamplesAtOnce, nullptr, kNoChanges) != 0)
        return Log::Warn("The game is silent, since there is no sound card to play on ({})", Mix_GetError());
    isOpen = true;
    Mix_HookMusic(Fill, nullptr);
}

void Loudspeaker::Close() {
    if (!isOpen) return;
    Mix_HookMusic(nullptr, nullptr);
    voices.clear();
    Recording::ForgetAll();
    Mix_CloseAudio();
    isOpen = false;
}

std::shared_ptr<Voice> Loudspeaker::Begin(std::string_view name, float itsVolume, bool loops) {
    if (!isOpen || (isPaused && !loops)) return nullptr;
    auto recording = Recording::Open(name);
    if (!recording) return nullptr;
    auto voice = std::make_shared<Voice>(std::move(recording), itsVolume, loops);
    const std::lock_guard lock(mixing);
    return voices.emplace_back(std::move(voice));
}

void Loudspeaker::SetVolume(float newVolume) {
    const std::lock_guard lock(mixing);
    volume = newVolume;
    SetLoudness();
}

void Loudspeaker::Pause(bool on) {
    if (isPaused == on) return;
    const std::lock_guard lock(mixing);
    isPaused = on;
    SetLoudness();
}
