// The voice of an object: a pan that sizzles, a customer, the music of a scene. It falls silent when its object is
// hidden or destroyed.
//
//     object.Get<AudioSource>()->Play("meat_sizzle", AudioSource::Loop);
#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "engine/stage/Component.h"

class Voice;

class AudioSource final : public Component {
public:
    enum Times : bool { Once, Loop };

    // The clip that Play plays, and how. Changes leave the sound that is being heard alone. Music has names like
    // "music/boot".
    std::string clip;
    Times times;
    float pitch = 1;              // 2 is an octave higher, and twice as fast
    bool playsWhenShown = false;  // begins anew each time that the object is shown

    explicit AudioSource(std::string_view clip = {}, Times times = Once);

    // Plays the clip from its beginning, after so many seconds. A call before the object is first shown waits for that
    // moment.
    void Play(float later = 0);
    void Play(std::string_view newClip, Times newTimes = Once);
    void Stop();
    void Pause();
    void Resume();           // goes on only after a pause, so Pause and Resume may both be called in every frame
    bool IsPlaying() const;  // neither at its end nor paused

    // The volume, from 0 to 1. Fades take real time, so they go on while the game is paused.
    void SetVolume(float volume) { FadeTo(volume, 0); }
    void FadeTo(float volume, float seconds);
    float Volume() const;
    float Position() const;     // seconds of the clip that lie before the one that is heard now
    float Heard() const;        // seconds since the sound began, all rounds of a loop together
    void Bend(float newPitch);  // changes the pitch of a loop that is being heard

    void OnEnable() override;
    void OnDisable() override;

private:
    enum class State : unsigned char { Stopped, Playing, Paused };

    void End(float seconds);
    void Steer();

    std::shared_ptr<Voice> voice_;  // null: nothing is heard
    State state_ = State::Stopped;
    bool wasShown_ = false;
    bool isAwaited_ = false;  // Play was called before the object was first shown
    double end_ = 0;          // when the clip that plays ends, in real time
    double left_ = 0;         // seconds of the clip that are left, while it is paused

    float fadeFrom_ = 1;
    float fadeTo_ = 1;
    double fadeBegin_ = 0;
    double fadeEnd_ = 0;
};
