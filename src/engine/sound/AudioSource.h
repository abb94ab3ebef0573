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

    // What Play plays; changing them leaves what is being heard alone. Music has names like "music/boot".
    std::string clip;
    Times times;
    float pitch = 1;              // 2 is an octave higher, and twice as fast
    bool playsWhenShown = false;  // anew at every showing

    explicit AudioSource(std::string_view clip = {}, Times times = Once);

    // From the beginning, after so many seconds; called before its object is first shown, it waits for that.
    void Play(float later = 0);
    void Play(std::string_view newClip, Times newTimes = Once);
    void Stop();
    void Pause();
    void Resume();           // goes on only if it was paused, so both may be called at every frame
    bool IsPlaying() const;  // neither at its end nor paused

    // 0 to 1. Fades take real time, so they go on while the game is paused.
    void SetVolume(float volume) { FadeTo(volume, 0); }
    void FadeTo(float volume, float seconds);
    float Volume() const;
    float Position() const;     // seconds, in what is being heard
    float Heard() const;        // seconds since it began, all rounds of a loop together
    void Bend(float newPitch);  // changes a sound that is being heard, too: for loops

    void OnEnable() override;
    void OnDisable() override;

private:
    enum class State : unsigned char { Stopped, Playing, Paused };

    void End(float seconds);
    void Steer();

    std::shared_ptr<Voice> voice_;  // null: nothing is heard
    State state_ = State::Stopped;
    bool wasShown_ = false;
    bool isAwaited_ = false;  // asked to play before its first showing
    double end_ = 0;          // when the clip that plays ends, in real time
    double left_ = 0;         // seconds of the clip that are left, while it is paused

    float fadeFrom_ = 1;
    float fadeTo_ = 1;
    double fadeBegin_ = 0;
    double fadeEnd_ = 0;
};
