#include "engine/sound/Voice.h"

#include <algorithm>
#include <cmath>

#include "engine/time/Time.h"

namespace {
constexpr float kMusicIn = 0.3f;
constexpr float kMusicOut = 0.6f;
constexpr std::size_t kBreath = Recording::kRate;  // between two pieces, so that no two keys are heard at once
// Who has something longer to say isn't talked over.
constexpr std::size_t kLongestEffect = std::size_t{2} * Recording::kRate;
}  // namespace

void Glide::To(float volume, float seconds) {
    constexpr float kNoClick = 0.01f;
    aim = volume;
    step = std::abs(aim - now) / (std::max(seconds, kNoClick) * Recording::kRate);
}

float Glide::Next() {
    now = now < aim ? std::min(now + step, aim) : std::max(now - step, aim);
    return now;
}

Voice::Voice(std::string_view itsName, float volume, bool itLoops, float pitch, std::unique_ptr<Recording> recording)
    : name(itsName),
      frame(Time::frame),
      loops(itLoops),
      isMusic(name.starts_with("music/")),
      isJingle(!loops && !isMusic && recording->Length() > kLongestEffect),
      recording_(std::move(recording)),
      pitch_(pitch),
      volume_{isMusic ? 0 : volume, volume},
      rest_(isMusic && loops && !IsLayer(name) ? kBreath : 0) {}

void Voice::Fade(float volume, float seconds, InSilence then) {
    const std::lock_guard lock(steering_);
    if (!isBegun_ && !isMusic && seconds <= 0) volume_.now = volume;
    if (isMusic) seconds = std::max(seconds, then == InSilence::Ends ? kMusicOut : kMusicIn);
    volume_.To(volume, seconds);
    inSilence_ = then;
}

std::size_t Voice::Position() {
    const std::lock_guard lock(steering_);
    return recording_->Position() - ready_.size();
}

float Voice::SecondsLeft() { return static_cast<float>(recording_->Length() - Position()) / Recording::kRate; }

void Voice::RiseTo(float volume) {
    if (volume > volume_.aim) Fade(volume, 0);
}

bool Voice::Refill() {
    ready_ = recording_->Next();
    if (ready_.empty() && loops) {
        recording_->Seek(0);
        ready_ = recording_->Next();
    }
    return !ready_.empty();
}

Heard Voice::Now() const {
    const Sample now = ready_[0];
    const Sample next = ready_[ready_.size() > 1 ? 1 : 0];
    return {now.left + (next.left - now.left) * between_, now.right + (next.right - now.right) * between_};
}

void Voice::Advance() {
    between_ += pitch_;
    ready_ = ready_.subspan(std::min(static_cast<std::size_t>(between_), ready_.size()));
    between_ -= std::floor(between_);
}

void Voice::AddTo(std::span<Heard> sum) {
    constexpr float kFull = 1 / 32768.0f;
    const std::lock_guard lock(steering_);
    const std::size_t rest = std::min(rest_, sum.size());
    rest_ -= rest;
    isBegun_ = true;
    for (Heard& heard : sum.subspan(rest)) {
        const float volume = volume_.Next() * kFull;
        if (volume == 0 && inSilence_ == InSilence::Waits) return;
        if ((volume == 0 && inSilence_ == InSilence::Ends) || (ready_.empty() && !Refill())) {
            isOver_ = true;
            return;
        }
        const Heard now = Now();
        heard.left += volume * now.left;
        heard.right += volume * now.right;
        Advance();
    }
}
