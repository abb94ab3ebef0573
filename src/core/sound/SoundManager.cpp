#include "core/sound/SoundManager.h"

#include <array>
#include <cmath>

#include "core/sound/Key.h"
#include "core/sound/Loudness.h"
#include "engine/sound/AudioSource.h"
#include "engine/sound/Sounds.h"
#include "engine/stage/Stage.h"

void SoundManager::OnCreate() {
    if (instance) return object.Destroy();
    instance = *this;
    Stage::Keep(object);
}

void SoundManager::OnStart() { Loudness::Recall(); }

void SoundManager::Play(std::string_view clip) {
    constexpr std::array kHands{1.0f, 0.96f, 1.03f, 0.98f, 1.05f, 0.99f, 1.02f};
    static std::size_t hand = 0;
    hand = (hand + 1) % kHands.size();
    Sounds::Play(Sounds::NextTake(clip), Loudness::volumSound, kHands.at(hand));
}

void SoundManager::Ring(std::string_view clip, int higher) {
    Sounds::Play(Sounds::NextTake(clip), Loudness::volumSound,
                 KeyOfMusic() * std::exp2(static_cast<float>(higher) / 12));
}

void SoundManager::Sound_Order_Complete(int rung) { Ring("order_complete", RungOfKey(rung)); }

Task SoundManager::SoundRecycleBin() {
    co_await Seconds(0.5f);
    Play("sound_RecycleBin");
}

void SoundManager::PlaySound(Object& g, std::string_view s) {
    AudioSource& voice = g.Add<AudioSource>(Sounds::NextTake(s));
    voice.SetVolume(Loudness::volumSound);
    voice.Play();
    voice.After(
        Sounds::Length(voice.clip), [&voice] { voice.object.Remove(voice); }, Clock::Real);
}
