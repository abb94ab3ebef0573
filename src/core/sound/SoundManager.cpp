#include "core/sound/SoundManager.h"

#include <array>

#include "core/sound/BackgroudMusic.h"
#include "core/sound/Key.h"
#include "core/sound/Pulse.h"
#include "engine/sound/AudioSource.h"
#include "engine/stage/Stage.h"

void SoundManager::OnCreate() {
    if (instance) return object.Destroy();
    instance = *this;
    Stage::Keep(object);
}

void SoundManager::OnStart() { Loudness::Recall(); }

void SoundManager::Play(std::string_view clip, int rung) {
    if (Loudness::volumSound <= 0) return;
    const std::string take = Sounds::NextTake(clip);
    const std::string rings = InKeyOfMusic(take, rung);
    if (rings != take) return Sounds::Play(rings, Loudness::volumSound);
    constexpr std::array kHands{1.0f, 0.96f, 1.03f, 0.98f, 1.05f, 0.99f, 1.02f};
    static std::size_t hand = 0;
    hand = (hand + 1) % kHands.size();
    Sounds::Play(take, Loudness::volumSound, kHands.at(hand));
}

void SoundManager::PlayOnBeat(std::string_view jingle) {
    const Ref<BackgroudMusic>& band = BackgroudMusic::Intance;
    const bool isHeard = band && band->audioSouce->IsPlaying() && BackgroudMusic::isEnableSound();
    const float later = isHeard ? Pulse(band->audioSouce->clip).UntilJingle(band->audioSouce->Position()) : 0;
    Sounds::Play(InKeyOfMusic(jingle), Loudness::volumSound, 1, later);
}

void SoundManager::SoundRecycleBin() {
    if (instance) instance->After(0.5f, [] { Play("sound_RecycleBin"); });
}

void SoundManager::PlaySound(Object& g, std::string_view s) {
    AudioSource& voice = g.Add<AudioSource>(Sounds::NextTake(s));
    voice.SetVolume(Loudness::volumSound);
    voice.Play();
    voice.After(
        Sounds::Length(voice.clip), [&voice] { voice.object.Remove(voice); }, Clock::Real);
}
