/*
 * Converts the pace of a restaurant's tune into waiting times, so that sounds can start in time
 * with it. A Pulse is built from the music's name and holds lengths in eighths; the static methods
 * build one for the band that is heard and ask it about the current position. Whenever there is
 * nothing to wait for, the answer is 0, which callers can use as a delay unchecked.
 */
#include "core/sound/Pulse.h"

#include <algorithm>
#include <cmath>

#include "core/sound/BackgroudMusic.h"
#include "core/sound/Key.h"
#include "core/sound/Recorded.h"
#include "engine/sound/Recording.h"
#include "engine/sound/Sounds.h"

namespace {
constexpr int kLeads = 2;  // eighths, from a jingle's first note to its last, as written

// Null unless the band exists, is playing and music is enabled; callers must check.
const AudioSource* HeardBand() {
    const Ref<BackgroudMusic>& band = BackgroudMusic::Intance;
    const bool isHeard = band && band->audioSouce->IsPlaying() && BackgroudMusic::isEnableSound();
    return isHeard ? band->audioSouce.Get() : nullptr;
}
}  // namespace

Pulse::Pulse(std::string_view music) {
    const Leader* leader = LeaderOf(music);
    if (!leader) return;
    const bool isNight = music.starts_with("music/night/");
    const int pace = isNight ? leader->byNight : leader->byDay;
    // A quarter note lasts 60 / pace seconds, an eighth half of that: 0.217 s at 138.
    eighth_ = 30.0f / static_cast<float>(pace);
    leads_ = kLeads * StretchAt(pace);
    beat_ = leader->beat;
}

// Looks ahead to where the last note would fall if the jingle began now. At pace 156 with beats of
// 3 eighths, a beat is 0.577 s and the last note comes 0.385 s after the first: from position 0
// the wait is 0.192 s, and the last note falls at 0.577.
float Pulse::UntilJingle(float position) const { return UntilBeat(position + ToLastNote()); }

float Pulse::Until(float position, int beats) const {
    // Without a tempo the beat would be 0, and fmod by 0 gives no number.
    if (eighth_ <= 0) return 0;
    const float beat = eighth_ * static_cast<float>(beat_ * beats);
    // Exactly on a beat, this is a whole beat and not 0.
    return beat - std::fmod(position, beat);
}

float Pulse::Await(float (Pulse::*moment)(float position) const) {
    const AudioSource* band = HeardBand();
    return band ? (Pulse(band->clip).*moment)(band->Position()) : 0;
}

float Pulse::PastFirstChord() {
    constexpr float kMeets = 0.3f, kGoesOn = static_cast<float>(Recording::kOpeningGoesOn) / Recording::kRate;
    const AudioSource* band = HeardBand();
    const std::string opening = band ? Recording::OpeningOf(band->clip, 0) : "";
    if (!Sounds::Has(opening)) return 0;  // a jingle has no opening
    // Seconds until the chord, negative once it has passed.
    const float chord = Sounds::Length(opening) - kGoesOn - band->Heard();
    // Only a voice within 0.3 s of the chord, on either side, is held back, until an eighth after
    // it. At pace 138, a chord 0.1 s away gives 0.317 s; one that passed 0.25 s ago gives 0.
    return std::abs(chord) < kMeets ? std::max(chord + Pulse(band->clip).eighth_, 0.0f) : 0;
}

bool Pulse::IsTuneSung() {
    constexpr float kStrikesUp = 3;  // seconds
    const AudioSource* band = HeardBand();
    return band && band->Heard() > kStrikesUp;
}
