#include "engine/sound/Loudspeaker.h"

#include <SDL_hints.h>
#include <SDL_mixer.h>

#include <algorithm>
#include <cmath>
#include <map>
#include <utility>
#include <vector>

#include "engine/store/Log.h"
#include "engine/time/Time.h"

namespace {
bool isOpen = false;

// Everything below is guarded by Voice::mixing.
std::vector<std::shared_ptr<Voice>> voices;  // oldest first
Glide loudness;
Glide band;  // how loud the music is; at 0 it stands still
float volume = 1;
float musicVolume = 1;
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
    static std::vector<Heard> music, effects;
    music.assign(out.size(), {});
    effects.assign(out.size(), {});
    Loudspeaker::AddUp(music, effects);
    std::ranges::transform(music, effects, out.begin(), Loudspeaker::Together);
}

// Where each tune is by now. Layers of the tune join in there.
std::map<std::string, std::size_t, std::less<>> whereMusicIs;

// How often each loop has begun. Each time it begins a quarter of its length later, so that neither tunes nor sizzling
// pans always sound alike. Only a warning always begins with its first stroke.
std::map<std::string, std::size_t, std::less<>> beginnings;

std::map<std::string, int, std::less<>> bookmarks;

std::unique_ptr<Recording> EnterMusic(std::string_view name, std::unique_ptr<Recording> recording) {
    if (const auto mark = bookmarks.extract(std::string(name)))
        return Recording::EnterAt(static_cast<std::size_t>(mark.mapped()), name, std::move(recording));
    if (!IsLayer(name)) return Recording::EnterAt(beginnings[std::string(name)]++, name, std::move(recording));
    const auto tune = whereMusicIs.find(name.substr(0, name.find('-')));
    if (tune != whereMusicIs.end()) recording->Seek(tune->second % std::max<std::size_t>(recording->Length(), 1));
    return recording;
}

bool TakeCard() {
    constexpr int kChannels = 2;
    constexpr int kSamplesAtOnce = 1024;  // half as many leave gaps on a busy machine; a tap is heard within 25 ms
    constexpr int kNoChanges = 0;         // SDL translates for cards that work otherwise
    isOpen = Mix_OpenAudioDevice(Recording::kRate, AUDIO_S16SYS, kChannels, kSamplesAtOnce, nullptr, kNoChanges) == 0;
    if (!isOpen) Log::Warn("The game is silent, since there is no sound card to play on ({})", Mix_GetError());
    return isOpen;
}

void SetLoudness() { loudness.To(isPaused ? 0 : volume, 0); }

// For a jingle or a warning the music gets softer at once. Then it comes back slowly.
void LetBandMakeRoom() {
    constexpr float kAtOnce = 0.1f, kSoftly = 0.3f;
    float room = 0;
    for (const auto& voice : voices) room = std::max(room, voice->RoomItNeeds());
    const float aim = musicVolume * (1 - room);
    if (band.aim != aim) band.To(aim, aim < band.now ? kAtOnce : kSoftly);
}

// A second of silence between two tunes, so that two keys are never heard together.
constexpr std::size_t kBreath = Recording::kRate;

bool IsMusicHeard() {
    return std::ranges::any_of(voices, [](const auto& voice) { return voice->isMusic && voice->IsHeard(); });
}

// A sound that is asked for several times in one frame plays once. Four of a kind may overlap; then the oldest ends.
bool JoinsIn(std::string_view name, float itsVolume) {
    constexpr std::ptrdiff_t kMostOfAKind = 4;
    const auto isAlike = [&](const auto& voice) { return voice->name == name && !voice->loops && !voice->IsLeaving(); };
    const auto last = std::find_if(voices.rbegin(), voices.rend(), isAlike);
    if (last == voices.rend()) return false;
    if ((*last)->frame == Time::frame) {
        (*last)->RiseTo(itsVolume);
        return true;
    }
    if (std::ranges::count_if(voices, isAlike) >= kMostOfAKind)
        (*std::ranges::find_if(voices, isAlike))->Fade(0, 0.05f, Voice::InSilence::Ends);
    return false;
}
}  // namespace

void Loudspeaker::Open() {
    if (!isOpen && TakeCard()) Mix_HookMusic(Fill, nullptr);
}

void Loudspeaker::OpenForListener() {
    SDL_SetHint(SDL_HINT_AUDIODRIVER, "dummy");
    if (!isOpen) TakeCard();
}

void Loudspeaker::Close() {
    if (!isOpen) return;
    Mix_HookMusic(nullptr, nullptr);
    voices.clear();
    whereMusicIs.clear();
    beginnings.clear();
    Recording::ForgetAll();
    Mix_CloseAudio();
    isOpen = false;
}

std::shared_ptr<Voice> Loudspeaker::Begin(std::string_view name, const Manner& manner) {
    const bool isHeard = manner.loops || (!isPaused && manner.volume > 0);
    if (!isOpen || !isHeard) return nullptr;
    auto recording = Recording::Open(name);
    if (!recording) return nullptr;
    const std::lock_guard lock(Voice::mixing);
    const bool isTune = manner.loops && name.starts_with("music/");
    if (manner.loops && manner.hush <= 0) recording = EnterMusic(name, std::move(recording));
    if (!manner.loops && JoinsIn(name, manner.volume)) return nullptr;
    const auto voice = std::make_shared<Voice>(name, manner, std::move(recording));
    if (isTune && !IsLayer(name) && IsMusicHeard()) voice->Rest(kBreath);
    return voices.emplace_back(voice);
}

void Loudspeaker::OpenAt(std::string_view music, int quarter) {
    if (!isOpen) return;
    const std::lock_guard lock(Voice::mixing);
    bookmarks.insert_or_assign(std::string(music), quarter);
}

void Loudspeaker::AddUp(std::span<Heard> music, std::span<Heard> effects) {
    const std::lock_guard lock(Voice::mixing);
    if (isPaused && loudness.now == 0) return;
    LetBandMakeRoom();
    const bool bandWaits = band.now == 0 && band.aim == 0;
    for (const auto& voice : voices) {
        if (!voice->isMusic) voice->AddTo(effects);
        else if (!bandWaits || voice->IsLeaving()) voice->AddTo(music);
        if (voice->loops) whereMusicIs.insert_or_assign(voice->name, voice->Position());
    }
    std::erase_if(voices, [](const auto& voice) { return voice->IsOver(); });
    for (std::size_t i = 0; i < effects.size(); ++i) {
        const float all = loudness.Next();
        effects[i] *= all;
        music[i] *= all * band.Next();
    }
}

Sample Loudspeaker::Together(Heard music, Heard effects) {
    return {ToCard(music.left + effects.left), ToCard(music.right + effects.right)};
}

std::vector<std::shared_ptr<Voice>> Loudspeaker::Voices() {
    const std::lock_guard lock(Voice::mixing);
    return voices;
}

void Loudspeaker::SetVolume(float newVolume) {
    const std::lock_guard lock(Voice::mixing);
    volume = newVolume;
    SetLoudness();
}

void Loudspeaker::SetMusicVolume(float newVolume) {
    const std::lock_guard lock(Voice::mixing);
    musicVolume = newVolume;
}

void Loudspeaker::Pause(bool on) {
    if (isPaused == on) return;
    const std::lock_guard lock(Voice::mixing);
    isPaused = on;
    SetLoudness();
}
