#include "core/sound/SoundManager.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <vector>

#include "core/sound/BackgroudMusic.h"
#include "core/sound/Key.h"
#include "core/sound/Pulse.h"
#include "core/state/Remembered.h"
#include "engine/sound/AudioSource.h"
#include "engine/stage/Stage.h"
#include "engine/time/Time.h"

namespace {
// Sounds that call the player: food or a drink is done, guests order, are glad, or have waited too long. In a busy
// evening they would drown everything else. So only the first is heard in full, those that follow soon have a softer
// sound, and several at once sound once.
struct Call {
    std::string_view full, knock;           // the softer sound is a knock; empty: nothing is heard instead
    double rest = 6;                        // seconds from one full sound to the next
    double moment = 0.5;                    // seconds in which several calls are one
    std::vector<std::string_view> after{};  // other calls, behind which this one is softer, too
    double called = -1e9, heard = -1e9;     // when it was last heard in full, and at all
};
Remembered calls{
    std::array{Call{.full = "sound_done", .knock = "pan_knocks"},
               Call{.full = "sound_doneDrink", .knock = "glass_drips", .moment = 3, .after = {"sound_done"}},
               Call{.full = "sound_showOrder", .knock = "order_pops", .rest = 5}, Call{.full = "coin_drop", .rest = 6},
               Call{.full = "sound_Happy", .knock = "guest_served", .rest = 20},
               Call{.full = "comboX3", .knock = "order_complete", .rest = 30, .after = {"comboX4", "comboX5"}},
               Call{.full = "comboX4", .knock = "order_complete", .rest = 30, .after = {"comboX5"}},
               Call{.full = "comboX5", .knock = "order_complete", .rest = 20},
               Call{.full = "cloud_thunders", .knock = "", .rest = 20},
               Call{.full = "guest_leaves", .knock = "guest_sighs", .rest = 20},
               Call{.full = "sound_angry", .knock = "guest_grumbles", .rest = 20, .after = {"guest_leaves"}}}};
}  // namespace

std::string_view SoundManager::FullOrKnock(std::string_view clip) {
    auto* const call = std::ranges::find(*calls, clip, &Call::full);
    if (call == calls->end()) return clip;
    const auto isWithin = [](double seconds, double then) { return std::abs(Time::real - then) < seconds; };
    const bool rests = std::ranges::any_of(*calls, [&](const Call& one) {
        return (one.full == clip || std::ranges::count(call->after, one.full) > 0) && isWithin(call->rest, one.called);
    });
    if (rests && isWithin(call->moment, call->heard)) return {};
    call->heard = Time::real;
    if (rests) return call->knock;
    call->called = Time::real;
    return clip;
}

void SoundManager::OnCreate() {
    if (instance) return object.Destroy();
    instance = *this;
    Stage::Keep(object);
}

void SoundManager::OnStart() { Loudness::Recall(); }

void SoundManager::Play(std::string_view clip, int rung) {
    if (Loudness::volumSound <= 0) return;
    clip = FullOrKnock(clip);
    if (clip.empty()) return;
    const std::string take = Sounds::NextTake(clip);
    const std::string rings = InKeyOfMusic(take, rung);
    if (rings != take) return Sounds::Play(rings, Loudness::volumSound);
    constexpr std::array kHands{1.0f, 0.96f, 1.03f, 0.98f, 1.05f, 0.99f, 1.02f};  // pitches: taps don't all sound alike
    static std::size_t hand = 0;
    hand = (hand + 1) % kHands.size();
    Sounds::Play(take, Loudness::volumSound, kHands.at(hand));
}

void SoundManager::PlayOnBeat(std::string_view clip) {
    const bool isJingle = ByThisBand(clip) != clip;
    const float later = Pulse::Await(isJingle ? &Pulse::UntilJingle : &Pulse::UntilBeat);
    Sounds::Play(InKeyOfMusic(clip), Loudness::volumSound, 1, later);
}

void SoundManager::Tick(int rung, float later) {
    Sounds::Play(InKeyOfMusic("tick", rung), Loudness::volumSound, 1, later);
}

void SoundManager::SoundRecycleBin() {
    if (instance) instance->After(0.5f, [] { Play("sound_RecycleBin"); });
}

void SoundManager::PlaySound(Object& g, std::string_view s) {
    AudioSource& voice = g.Add<AudioSource>(Sounds::NextTake(s));
    voice.SetVolume(Loudness::volumSound);
    voice.Play();
    voice.After(
        Sounds::Length(voice.clip), [&voice] { voice.object.Remove(voice); }, Clock::Real);
}
