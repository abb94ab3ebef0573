/*
 * Plays one recording into the mix: AddTo takes each sample from between two of the recording,
 * scales it by the gliding volume and the share of each ear, and moves on by the pitch. It takes
 * no lock itself and relies on its caller holding mixing, as Fade and Bend change the same state
 * from the game's side. Once it sets isOver_, the voice has nothing more to give.
 */
#include "engine/sound/Voice.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/time/Time.h"

namespace {
constexpr float kMusicIn = 0.3f;
constexpr float kMusicOut = 0.6f;
// A sound that is longer than this is a jingle, for which the music stops.
constexpr std::size_t kLongestEffect = std::size_t{2} * Recording::kRate;
}  // namespace

void Glide::To(float volume, float seconds) {
    constexpr float kNoClick = 0.01f;
    aim = volume;
    // The step is per sample: even 0 seconds become 0.01, so a change is spread over 441 samples.
    step = std::abs(aim - now) / (std::max(seconds, kNoClick) * Recording::kRate);
}

float Glide::Next() {
    now = now < aim ? std::min(now + step, aim) : std::max(now - step, aim);
    return now;
}

Heard Heard::From(float side) {
    // In the middle both ears get 1; at the far right the left gets 0 and the right 1.41. The
    // squares add up to 2 on every side, so the loudness stays even.
    const float angle = (side + 1) * std::numbers::pi_v<float> / 4;
    return {std::numbers::sqrt2_v<float> * std::cos(angle), std::numbers::sqrt2_v<float> * std::sin(angle)};
}

// Music starts at 0 with a step of 0, so it stays silent until Fade is called.
Voice::Voice(std::string_view itsName, const Manner& manner, std::unique_ptr<Recording> recording)
    : name(itsName),
      frame(Time::frame),
      loops(manner.loops),
      isMusic(name.starts_with("music/")),
      recording_(std::move(recording)),
      pitch_(manner.pitch),
      ears_(Heard::From(manner.side)),
      volume_{isMusic ? 0 : manner.volume, manner.volume},
      isJingle_(!loops && !isMusic && recording_->Length() > kLongestEffect),
      hush_(manner.hush),
      rest_(static_cast<std::size_t>(manner.later * Recording::kRate)) {}

void Voice::Fade(float volume, float seconds, InSilence then) {
    const std::lock_guard lock(mixing);
    // Nothing has been heard yet, so a jump can't click.
    if (!isBegun_ && !isMusic && seconds <= 0) volume_.now = volume;
    if (isMusic && isBegun_) seconds = std::max(seconds, then == InSilence::Ends ? kMusicOut : kMusicIn);
    volume_.To(volume, seconds);
    inSilence_ = then;
}

void Voice::Bend(float pitch) {
    const std::lock_guard lock(mixing);
    pitch_ = pitch;
}

std::size_t Voice::Position() {
    const std::lock_guard lock(mixing);
    // The recording is ahead by the samples that were fetched but not yet heard.
    return recording_->Position() - ready_.size();
}

float Voice::SecondsLeft() { return static_cast<float>(recording_->Length() - Position()) / Recording::kRate; }

float Voice::SecondsHeard() {
    const std::lock_guard lock(mixing);
    return static_cast<float>(heard_) / Recording::kRate;
}

// The music stops for a long jingle until its last note, and gets softer while a short one or a warning begins.
float Voice::RoomItNeeds() {
    constexpr float kLastNote = 0.8f, kBegins = 1;  // seconds
    if (rest_ > 0) return 0;
    const float loud = std::min(Volume(), 1.0f);
    if (isJingle_) return SecondsLeft() > kLastNote ? loud : 0;
    return SecondsHeard() < kBegins ? hush_ * loud : 0;
}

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
    // The last sample of a block stands in for the next one, which isn't fetched yet.
    const Sample next = ready_[ready_.size() > 1 ? 1 : 0];
    return {now.left + (next.left - now.left) * between_, now.right + (next.right - now.right) * between_};
}

void Voice::Advance() {
    between_ += pitch_;
    // At a pitch of 1.5 it moves by 1, then by 2, as between_ carries the half.
    ready_ = ready_.subspan(std::min(static_cast<std::size_t>(between_), ready_.size()));
    between_ -= std::floor(between_);
}

void Voice::AddTo(std::span<Heard> sum) {
    constexpr float kFull = 1 / 32768.0f;
    const std::size_t rest = std::min(rest_, sum.size());
    rest_ -= rest;
    isBegun_ = isBegun_ || rest < sum.size();
    heard_ += sum.size() - rest;
    for (Heard& heard : sum.subspan(rest)) {
        const float volume = volume_.Next() * kFull;
        // Leaves before Advance, so the recording stands still; with GoesOn it runs on in silence
        // and keeps its beat.
        if (volume == 0 && inSilence_ == InSilence::Waits) return;
        if ((volume == 0 && inSilence_ == InSilence::Ends) || (ready_.empty() && !Refill())) {
            isOver_ = true;
            return;
        }
        const Heard now = Now();
        heard.left += volume * ears_.left * now.left;
        heard.right += volume * ears_.right * now.right;
        Advance();
    }
}
