#include "core/sound/BackgroudMusic.h"

#include <algorithm>

#include "core/sound/Loudness.h"
#include "core/state/GameSetting.h"
#include "engine/stage/Scenes.h"
#include "engine/store/Preferences.h"

namespace {
// Whoever is still in the first restaurant's levels hears its music wherever they cook.
std::string_view OwnMusic() {
    const Restaurant& first = Restaurants.front();
    if (GameSetting.Num_Levels <= first.lastLevel) return first.music;
    const auto kitchen = std::ranges::find(Restaurants, Scenes::Current(), &Restaurant::KitchenScene);
    return kitchen == Restaurants.end() ? std::string_view() : kitchen->music;
}
}  // namespace

void BackgroudMusic::OnCreate() {
    if (Intance) return object.Destroy();
    Intance = *this;
    audioSouce = object.GetOrAdd<AudioSource>();
}

void BackgroudMusic::OnStart() {
    Begin();
    Loudness::volumSound = 0;  // the scene sets itself up in silence
}

Task BackgroudMusic::Begin() {
    co_await EndOfFrame();
    Loudness::volumSound = Preferences::GetFloat("SoundSetting", 1);
    isEnableSound = Preferences::GetInt("enableSound", 1) == 1;
    const std::string_view own = OwnMusic();
    audioSouce->SetVolume(Preferences::GetFloat("MusicSetting", 1));
    audioSouce->Play(own.empty() ? music_ : own, AudioSource::Loop);
    if (!isEnableSound) PauseMusic();
}

void BackgroudMusic::ClickSound() {
    isEnableSound = !isEnableSound;
    Preferences::SetInt("enableSound", isEnableSound ? 1 : 0);
    if (isEnableSound) PlayMusic();
    else PauseMusic();
}

void BackgroudMusic::PauseMusic() { audioSouce->Pause(); }

void BackgroudMusic::PlayMusic() {
    if (isEnableSound) audioSouce->Resume();
}

void BackgroudMusic::PlayJingle(std::string_view jingle) {
    audioSouce->SetVolume(Loudness::volumSound);
    audioSouce->Play(jingle);
}

AudioSource& PlayOwnMusic(Object& place, std::string_view music) {
    AudioSource& audio = place.AddChild("Music").Add<AudioSource>(music, AudioSource::Loop);
    audio.SetVolume(Preferences::GetFloat("MusicSetting", 1) * 0.7f);
    audio.playsWhenShown = Preferences::GetInt("enableSound", 1) == 1;
    return audio;
}
