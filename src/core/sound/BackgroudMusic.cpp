#include "core/sound/BackgroudMusic.h"

#include <algorithm>
#include <string>

#include "core/sound/Key.h"
#include "core/state/GameSetting.h"
#include "core/storage/PreferenceKeys.h"
#include "engine/sound/Loudspeaker.h"
#include "engine/sound/Sounds.h"
#include "engine/stage/Scenes.h"

// In the first restaurant's levels its music plays in every kitchen.
std::string_view BackgroudMusic::Of(int scene) {
    const Restaurant& first = Restaurants.front();
    if (GameSetting.Num_Levels <= first.lastLevel) return first.music;
    const auto kitchen = std::ranges::find(Restaurants, scene, &Restaurant::KitchenScene);
    return kitchen == Restaurants.end() ? std::string_view() : kitchen->music;
}

namespace {
std::string Arranged(std::string_view music) {
    return std::string(BackgroudMusic::IsNight() ? "music/night/" : "music/").append(music.substr(music.find('/') + 1));
}
}  // namespace

bool BackgroudMusic::IsNight() { return GameSetting.Num_Class > 1 || GameSetting.isEndlessLv; }

void BackgroudMusic::Sound_GameWin() { PlayJingle(ByThisBand("sound_gamewin"), {"music/chairs_up"}); }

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
    const std::string_view own = Of(Scenes::Current());
    audioSouce->clip = Arranged(own.empty() ? music_ : own);
    audioSouce->times = AudioSource::Loop;
    // Also on the next day an evening begins with another part than the last one.
    Loudspeaker::OpenAt(audioSouce->clip, PreferenceKeys::Number("indexGameEnd"));
    if (begins == kNobodyKnows) co_await Until([this] { return begins < kNobodyKnows; });
    audioSouce->Play(std::max(static_cast<float>(begins - Time::real), 0.0f));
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

void BackgroudMusic::PlayJingle(std::string_view jingle, const Afterwards& then) {
    StopTasks();  // a tune that hasn't begun doesn't begin now
    CancelAll();  // nor does what would have followed an earlier jingle
    Hurry(false);
    audioSouce->SetVolume(Loudness::volumSound);
    audioSouce->Play(jingle);
    const float length = Loudness::volumSound > 0 ? Sounds::Length(jingle) : 0;
    After(
        length, [this, then] { SoundOn(then); }, Clock::Real);
}

void BackgroudMusic::SoundOn(const Afterwards& then) {
    audioSouce->SetVolume(then.loud);
    if (then.quarter > 0) Loudspeaker::OpenAt(then.music, then.quarter);
    audioSouce->Play(then.music, AudioSource::Loop);
}

AudioSource& PlayOwnMusic(Object& place, std::string_view music) {
    AudioSource& audio = place.AddChild("Music").Add<AudioSource>(music, AudioSource::Loop);
    audio.playsWhenShown = true;
    ownMusic = audio;
    return audio;
}
