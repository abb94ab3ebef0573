// One sound that is being heard: the game steers it, and the sound card's thread takes its samples. Its volume never
// jumps, as a jump is heard as a click.
#pragma once

#include <memory>
#include <mutex>
#include <span>
#include <string>

#include "engine/sound/Recording.h"

struct Heard {
    float left = 0;
    float right = 0;

    void operator*=(float volume) { left *= volume, right *= volume; }

    // How loud each ear gets a sound from that side: -1 left to 1 right.
    static Heard From(float side);
};

// A volume on its way to another.
struct Glide {
    float now = 1;
    float aim = 1;
    float step = 0;

    void To(float volume, float seconds);
    float Next();
};

// "music/song-drums" is a layer of "music/song": it joins in wherever the song is, and stays in step.
inline bool IsLayer(std::string_view name) {
    return name.starts_with("music/") && name.find('-') != std::string_view::npos;
}

// How a sound is to be played.
struct Manner {
    float volume = 1;
    bool loops = false;
    float pitch = 1;
    float side = 0;   // -1 left to 1 right
    float hush = 0;   // how much softer the music plays while the sound begins: 0 not at all, 1 it stops
    float later = 0;  // seconds until the sound begins
};

class Voice {
public:
    // What becomes of a voice when a fade has made it silent.
    enum class InSilence : unsigned char { GoesOn, Waits, Ends };

    // One lock for all voices: the sound card's thread holds it while it mixes, the game while it steers.
    static inline std::recursive_mutex mixing;

    Voice(std::string_view name, const Manner& manner, std::unique_ptr<Recording> recording);

    const std::string name;
    const long frame;  // the frame in which the voice began
    const bool loops;
    const bool isMusic;

    void Rest(std::size_t samples) { rest_ = samples; }  // samples of silence before the sound begins
    float RestLeft() const { return static_cast<float>(rest_) / Recording::kRate; }  // seconds
    void Fade(float volume, float seconds, InSilence then = InSilence::GoesOn);
    void RiseTo(float volume);  // leaves a louder voice as it is
    void Bend(float pitch);
    void AddTo(std::span<Heard> sum);
    // Its place in the recording.
    std::size_t Position();  // the sample that is heard next
    float SecondsLeft();
    float SecondsHeard();
    float RoomItNeeds();  // how much softer the music has to play for it: 0 not at all, 1 it stops
    float Volume() const { return volume_.aim; }  // where the volume is going
    bool IsHeard() const { return isBegun_ && volume_.now > 0; }
    bool IsOver() const { return isOver_; }
    bool IsLeaving() const { return inSilence_ == InSilence::Ends; }

private:
    bool Refill();
    Heard Now() const;
    void Advance();

    std::unique_ptr<Recording> recording_;
    std::span<const Sample> ready_;
    float pitch_;        // samples of the recording for one that is heard
    float between_ = 0;  // how far the place that is heard lies between two samples of the recording
    const Heard ears_;
    Glide volume_;
    InSilence inSilence_ = InSilence::GoesOn;
    const bool isJingle_;
    const float hush_;
    std::size_t rest_ = 0;
    std::size_t heard_ = 0;  // samples that were heard so far
    bool isBegun_ = false;
    bool isOver_ = false;
};
