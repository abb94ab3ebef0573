#include "engine/sound/Voice.h"

#include <algorithm>
#include <cmath>

void Glide::To(float volume, float seconds) {
    constexpr float kNoClick = 0.01f;
    aim = volume;
    step = std::abs(aim - now) / (std::max(seconds, kNoClick) * Recording::kRate);
}

float Glide::Next() {
    now = now < aim ? std::min(now + step, aim) : std::max(now - step, aim);
    return now;
}

Voice::Voice(std::unique_ptr<Recording> recording, float volume, bool loops)
    : recording_(std::move(recording)), volume_{volume, volume}, loops_(loops) {}

void Voice::Fade(float volume, float seconds, InSilence then) {
    const std::lock_guard lock(steering_);
    if (!isBegun_ && seconds <= 0) volume_.now = volume;
    volume_.To(volume, seconds);
    inSilence_ = then;
}

bool Voice::Refill() {
    ready_ = recording_->Next();
    if (ready_.empty() && loops_) {
        recording_->Rewind();
        ready_ = recording_->Next();
    }
    return !ready_.empty();
}

void Voice::AddTo(std::span<Heard> sum) {
    constexpr float kFull = 1 / 32768.0f;
    const std::lock_guard lock(steering_);
    isBegun_ = true;
    for (Heard& heard : sum) {
        const float volume = volume_.Next() * kFull;
        if (volume == 0 && inSilence_ == InSilence::Waits) return;
        if ((volume == 0 && inSilence_ == InSilence::Ends) || (ready_.empty() && !Refill())) {
            isOver_ = true;
            return;
        }
        heard.left += volume * ready_.front().left;
        heard.right += volume * ready_.front().right;
        ready_ = ready_.subspan(1);
    }
}
