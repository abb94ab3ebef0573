/*
 * Keeps one object's sound and steers its voice in the Loudspeaker. Play begins the voice, and
 * Steer passes pauses and fades on to it. The end is reckoned here in real time, so IsPlaying also
 * works when Begin gave no voice.
 */
#include "engine/sound/AudioSource.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include "engine/sound/HeardFrom.h"
#include "engine/sound/Loudspeaker.h"
#include "engine/sound/Sounds.h"
#include "engine/stage/Object.h"
#include "engine/time/Time.h"

AudioSource::AudioSource(std::string_view itsClip, Times itsTimes) : clip(itsClip), times(itsTimes) {}

void AudioSource::Play(std::string_view newClip, Times newTimes) {
    clip = newClip;
    times = newTimes;
    Play();
}

void AudioSource::Play(float later) {
    Stop();
    if (!object.IsActive() || !IsEnabled()) {
        // Only a call before the first showing is remembered, for OnEnable; later calls on a
        // hidden object are dropped.
        isAwaited_ = !wasShown_;
        return;
    }
    const float length = Sounds::Length(clip) / pitch;
    if (length <= 0) return;
    state_ = State::Playing;
    // A clip of 3 seconds at pitch 2, begun 0.5 seconds later, ends 2 seconds from now.
    end_ = times == Loop ? std::numeric_limits<double>::infinity() : Time::real + later + length;
    const float side = clip.starts_with("music/") ? 0 : HeardFrom::Of(object.CanvasPosition().x);
    voice_ = Loudspeaker::Begin(clip, {Volume(), times == Loop, pitch, side, Sounds::HushFor(clip), later});
    Steer();
}

void AudioSource::Stop() {
    isAwaited_ = false;
    End(0);
}

void AudioSource::Pause() {
    if (state_ != State::Playing) return;
    state_ = State::Paused;
    // For a loop this stays infinite, so Resume gives it an infinite end again.
    left_ = end_ - Time::real;
    Steer();
}

void AudioSource::Resume() {
    if (state_ != State::Paused) return;
    state_ = State::Playing;
    end_ = Time::real + left_;
    Steer();
}

bool AudioSource::IsPlaying() const { return state_ == State::Playing && Time::real < end_; }

void AudioSource::FadeTo(float volume, float seconds) {
    // Read before the old fade is overwritten, so a new fade begins at the present volume without
    // a jump.
    fadeFrom_ = Volume();
    fadeTo_ = std::clamp(volume, 0.0f, 1.0f);
    fadeBegin_ = Time::real;
    fadeEnd_ = Time::real + seconds;
    Steer();
}

float AudioSource::Volume() const {
    // Also catches a fade of 0 seconds, which would divide by zero below. From 1 to 0.2 in 4
    // seconds, the volume after one second is 0.8.
    if (Time::real >= fadeEnd_) return fadeTo_;
    return std::lerp(fadeFrom_, fadeTo_, static_cast<float>((Time::real - fadeBegin_) / (fadeEnd_ - fadeBegin_)));
}

float AudioSource::Position() const { return voice_ ? static_cast<float>(voice_->Position()) / Recording::kRate : 0; }

float AudioSource::Heard() const { return voice_ ? voice_->SecondsHeard() : 0; }

void AudioSource::Bend(float newPitch) {
    pitch = newPitch;
    if (voice_) voice_->Bend(pitch);
}

void AudioSource::OnEnable() {
    wasShown_ = true;
    if (playsWhenShown || isAwaited_) Play();
}

void AudioSource::OnDisable() {
    constexpr float kDyingAway = 0.15f;
    End(kDyingAway);
}

// The Loudspeaker holds the voice too, so it can fade out after it is let go here.
void AudioSource::End(float seconds) {
    state_ = State::Stopped;
    if (voice_) voice_->Fade(0, seconds, Voice::InSilence::Ends);
    voice_.reset();
}

// Tells the voice how loud it is to be, and how soon.
void AudioSource::Steer() {
    if (!voice_) return;
    if (state_ == State::Paused) return voice_->Fade(0, 0, Voice::InSilence::Waits);
    voice_->Fade(fadeTo_, static_cast<float>(fadeEnd_ - Time::real));
}
