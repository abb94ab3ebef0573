/*
 * Chooses the tune for a scene, plays it in one of two arrangements and leads from it to the
 * jingle that ends a level. PlayAtDoor() may start the tune early; Begin() then adopts that voice
 * instead of starting another. audioSouce is whichever voice counts as the music now: MakeWay()
 * puts a fresh one there while the old one sounds on for a moment, so clip and volume are set only
 * after that call.
 */
#include "core/sound/BackgroudMusic.h"

#include <algorithm>
#include <string>
#include <utility>

#include "core/sound/Key.h"
#include "core/sound/Pulse.h"
#include "core/state/GameSetting.h"
#include "core/state/GoalTypes.h"
#include "core/storage/PlayerProgress.h"
#include "engine/sound/Loudspeaker.h"
#include "engine/sound/Sounds.h"
#include "engine/stage/Scenes.h"

// While the chosen level belongs to the first restaurant, its music is heard in any kitchen or shop.
std::string_view BackgroudMusic::Of(int scene) {
    const Restaurant& first = Restaurants.front();
    if (GameSetting.Num_Levels <= first.lastLevel) return first.music;
    // Only kitchen scenes match: 7 is 2 * 3 + 1, the MEXICAN kitchen, while its shop, 8, gives an
    // empty name and Begin() falls back to music_.
    const auto kitchen = std::ranges::find(Restaurants, scene, &Restaurant::KitchenScene);
    return kitchen == Restaurants.end() ? std::string_view() : kitchen->music;
}

namespace {
constexpr float kRingsOut = 0.8f;  // seconds at the end of a jingle, in which the next tune begins

std::string Arranged(std::string_view music) {
    // "music/soundBurger" becomes "music/night/soundBurger" for the night band. A name without a
    // slash is kept whole, as npos + 1 wraps to 0.
    return std::string(BackgroudMusic::IsNightBand() ? "music/night/" : "music/")
        .append(music.substr(music.find('/') + 1));
}
}  // namespace

bool BackgroudMusic::IsNightBand() {
    if (GameSetting.isEndlessLv) return true;
    const GoalType* goal = GameSetting.Goal();
    const bool hasRule = goal && goal->firstRule;
    // True if exactly one of the two holds: a rule in class 1, or no rule in a higher class. A
    // missing goal counts as no rule.
    return hasRule != (GameSetting.Num_Class > 1);
}

void BackgroudMusic::Sound_GameWin() { PlayJingle(ByThisBand("sound_gamewin"), {"music/chairs_up"}); }
void BackgroudMusic::Sound_GameLose() { PlayJingle(ByThisBand("sound_gamelose"), {"music/chairs_up", 0.45f, 2}); }

void BackgroudMusic::OnCreate() {
    if (Intance) return object.Destroy();
    Intance = *this;
    audioSouce = object.GetOrAdd<AudioSource>();
    drums_ = object.Add<AudioSource>();
    drums_->SetVolume(0.8f);  // they drive the tune without covering it
}

void BackgroudMusic::OnStart() {
    // Begin() waits for the end of the frame before it recalls the loudness, so the zero set below
    // lasts until then.
    Begin();
    Loudness::volumSound = 0;  // the scene sets itself up in silence
}

void BackgroudMusic::StayBehind() {
    constexpr float kWalksAway = 1;  // seconds
    // Otherwise a tune still due after a jingle could begin during the fade.
    if (Intance) Intance->CancelAll();
    if (const Ref<AudioSource>& music = MusicHere()) music->FadeTo(0, kWalksAway);
}

void BackgroudMusic::PlayAtDoor(Object& door, int scene, float later) {
    atDoor_ = door.AddChild("Band").Add<AudioSource>();
    StrikeUp(*atDoor_, Of(scene), later);
}

// Each evening begins with another part of the tune than the last one, also after the game was closed.
void BackgroudMusic::StrikeUp(AudioSource& band, std::string_view music, float later) {
    band.clip = Arranged(music);
    band.times = AudioSource::Loop;
    Loudspeaker::OpenAt(band.clip, PlayerProgress::evenings);
    band.Play(later);
}

Task BackgroudMusic::Begin() {
    co_await EndOfFrame();
    Loudness::Recall();
    const std::string_view own = Of(Scenes::Current());
    const std::string_view music = own.empty() ? music_ : own;
    // The voice from the door is adopted only if it plays the very arrangement that this scene
    // wants.
    if (!atDoor_ || atDoor_->clip != Arranged(music)) co_return StrikeUp(*audioSouce, music);
    // The playing voice moves here, so the tune goes on without a new start.
    atDoor_->object.MoveTo(object);
    audioSouce = std::exchange(atDoor_, {});
}

void BackgroudMusic::ClickSound() {
    Loudness::SwitchMusic();
    if (isEnableSound()) PlayMusic();
    else PauseMusic();
}

void BackgroudMusic::PauseMusic() {
    for (const Ref<AudioSource>& musicians : {audioSouce, drums_}) musicians->Pause();
}

void BackgroudMusic::PlayMusic() {
    for (const Ref<AudioSource>& musicians : {audioSouce, drums_}) musicians->Resume();
}

void BackgroudMusic::Hurry(bool on) {
    if (!on) return drums_->Stop();
    // A repeated call leaves drums that already play alone, so they don't start over.
    if (!drums_->IsPlaying()) drums_->Play(audioSouce->clip + "-hurry", AudioSource::Loop);
}

void BackgroudMusic::PlayJingle(std::string_view jingle, const Afterwards& then) {
    StopTasks();  // a tune that hasn't begun doesn't begin now
    CancelAll();  // nor does what would have followed an earlier jingle
    Hurry(false);
    const float beat = Pulse::Await(&Pulse::UntilBeat);
    // From here on audioSouce is a new voice; the old one plays on until the beat.
    MakeWay(beat);
    audioSouce->SetVolume(Loudness::volumSound);
    audioSouce->clip = jingle;
    audioSouce->times = AudioSource::Once;
    audioSouce->Play(beat);
    // A jingle of 5 seconds gives 4.2, so the next tune overlaps its end. When muted, the tune
    // follows right on the beat.
    const float length = Loudness::volumSound > 0 ? Sounds::Length(jingle) - kRingsOut : 0;
    // Captures a copy of then, because the caller's temporary is gone by the time this runs.
    After(
        beat + length, [this, then] { SoundOn(then); }, Clock::Real);
}

void BackgroudMusic::MakeWay(float seconds) {
    // The new voice is added before the old one is handed over, so audioSouce is never empty in
    // between.
    AudioSource& before = *std::exchange(audioSouce, object.Add<AudioSource>());
    before.After(
        seconds, [&before] { before.object.Remove(before); }, Clock::Real);
}

void BackgroudMusic::SoundOn(const Afterwards& then) {
    MakeWay(kRingsOut);
    audioSouce->SetVolume(then.loud);
    // Must come before Play(), which starts the tune; with 0 no place is set here.
    if (then.quarter > 0) Loudspeaker::OpenAt(then.music, then.quarter);
    audioSouce->Play(then.music, AudioSource::Loop);
}

AudioSource& PlayOwnMusic(Object& place, std::string_view music) {
    AudioSource& audio = place.AddChild("Music").Add<AudioSource>(music, AudioSource::Loop);
    audio.playsWhenShown = true;
    ownMusic = audio;
    return audio;
}

// Refers to the variable itself, so a reference kept by a caller also sees the voice that
// MakeWay() puts there.
const Ref<AudioSource>& MusicHere() { return BackgroudMusic::Intance ? BackgroudMusic::Intance->audioSouce : ownMusic; }
