#include "core/sound/BackgroudMusic.h"

#include <algorithm>
#include <string>

#include "core/state/GameSetting.h"
#include "engine/sound/Sounds.h"
#include "engine/stage/Scenes.h"

namespace {
// Whoever is still in the first restaurant's levels hears its music wherever they cook.
std::string_view OwnMusic() {
    const Restaurant& first = Restaurants.front();
    if (GameSetting.Num_Levels <= first.lastLevel) return first.music;
    const auto kitchen = std::ranges::find(Restaurants, Scenes::Current(), &Restaurant::KitchenScene);
    return kitchen == Restaurants.end() ? std::string_view() : kitchen->music;
}

// Who comes back for a level's second or third star, or for the night shift, hears another band play the same tune.
std::string Arranged(std::string_view music) {
    const bool isNight = GameSetting.Num_Class > 1 || GameSetting.isEndlessLv;
    return std::string(isNight ? "music/night/" : "music/").append(music.substr(music.find('/') + 1));
}
}  // namespace

void BackgroudMusic::OnCreate() {
    if (Intance) return object.Destroy();
    Intance = *this;
    audioSouce = object.GetOrAdd<AudioSource>();
    drums_ = object.Add<AudioSource>();
    drums_->SetVolume(0.5f);  // they drive the tune without covering it
}

void BackgroudMusic::OnStart() {
    Begin();
    Loudness::volumSound = 0;  // the scene sets itself up in silence
}

Task BackgroudMusic::Begin() {
    co_await EndOfFrame();
    Loudness::Recall();
    const std::string_view own = OwnMusic();
    audioSouce->Play(Arranged(own.empty() ? music_ : own), AudioSource::Loop);
}

void BackgroudMusic::ClickSound() {
    Loudness::SwitchMusic();
    if (isEnableSound()) PlayMusic();
    else PauseMusic();
}

void BackgroudMusic::PauseMusic() {
    audioSouce->Pause();
    Hurry(false);
}

void BackgroudMusic::PlayMusic() { audioSouce->Resume(); }

void BackgroudMusic::Hurry(bool on) {
    if (on == drums_->IsPlaying()) return;
    if (on) drums_->Play(audioSouce->clip + "-hurry", AudioSource::Loop);
    else drums_->Stop();
}

void BackgroudMusic::PlayJingle(std::string_view jingle, std::string_view then) {
    Hurry(false);
    audioSouce->SetVolume(Loudness::volumSound);
    audioSouce->Play(jingle);
    if (then.empty()) return;
    After(
        Sounds::Length(jingle),
        [this, then] {
            constexpr float kAfterHours = 0.7f;  // nobody has to talk over it
            audioSouce->SetVolume(kAfterHours);
            audioSouce->Play(then, AudioSource::Loop);
        },
        Clock::Real);
}

AudioSource& PlayOwnMusic(Object& place, std::string_view music) {
    AudioSource& audio = place.AddChild("Music").Add<AudioSource>(music, AudioSource::Loop);
    audio.playsWhenShown = true;
    return audio;
}
