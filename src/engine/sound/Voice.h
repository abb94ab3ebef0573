// One sound that is being heard. The game steers it, the sound card's thread takes its samples. Its volume never jumps,
// since a jump is heard as a click.
#pragma once

#include <atomic>
#include <memory>
#include <mutex>
#include <span>

#include "engine/sound/Recording.h"

struct Heard {
    float left = 0;
    float right = 0;
};

// A volume on its way to another.
struct Glide {
    float now = 1;
    float aim = 1;
    float step = 0;

    void To(float volume, float seconds);
    float Next();
};

class Voice {
public:
    // What becomes of it when a fade has made it silent.
    enum class InSilence : unsigned char { GoesOn, Waits, Ends };

    Voice(std::unique_ptr<Recording> recording, float volume, bool loops);

    void Fade(float volume, float seconds, InSilence then = InSilence::GoesOn);
    void AddTo(std::span<Heard> sum);
    bool IsOver() const { return isOver_; }

private:
    bool Refill();

    std::mutex steering_;
    std::unique_ptr<Recording> recording_;
    std::span<const Sample> ready_;
    Glide volume_;
    InSilence inSilence_ = InSilence::GoesOn;
    bool loops_;
    bool isBegun_ = false;
    std::atomic<bool> isOver_ = false;
};
