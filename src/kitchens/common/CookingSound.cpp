#include "kitchens/common/CookingSound.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "core/sound/Key.h"
#include "core/sound/SteadySound.h"
#include "engine/stage/Object.h"
#include "engine/time/Time.h"
#include "kitchens/common/TimeCooking.h"
#include "level/LevelState.h"
#include "level/ShiftLesson.h"

namespace {
// How loud one pan sizzles. All pans together are as loud as a single one, so that a busy cook still hears the music.
float ShareOfNoise() {
    static long frame = 0;
    static int before = 1, now = 0;
    if (std::exchange(frame, Time::frame) != Time::frame) before = std::exchange(now, 0);
    ++now;
    return 1 / std::sqrt(static_cast<float>(std::max(before, 1)));
}

// All food that is about to burn has one warning, which the pan that burns first gives. It hurries in the last moment,
// and when there are several.
std::string_view WarningOf(const TimeCooking& time) {
    constexpr float kLastMoment = 2;  // seconds
    struct Danger {
        const TimeCooking* first = nullptr;
        float left = 0;
        int pans = 0;
    };
    static long frame = 0;
    static Danger before, now;
    if (std::exchange(frame, Time::frame) != Time::frame) before = std::exchange(now, {});
    const float left = time.BurnsIn();
    if (now.pans == 0 || left < now.left) now = {&time, left, now.pans};
    ++now.pans;
    if (before.first != &time) return {};
    return before.pans > 1 || left < kLastMoment ? "burns_now" : "about_to_burn";
}
}  // namespace

void CookingSound::OnCreate() { sound_ = object.Add<SteadySound>(); }

void CookingSound::OnEnable() {
    sound_->Bend(1);
    sound_->Play(loop_);
}

void CookingSound::OnFrame() {
    constexpr float kKeptWarm = 0.35f;  // how loud food is that is done, and waits
    const bool isPlaying = LevelState::IsInPlay();
    sound_->GoOn(isPlaying || ShiftLesson::Any(&ShiftLesson::LetsPansSizzle));
    if (!isPlaying) return;
    if (time_._timeNum == TimeCooking::kNever) return sound_->Stop();  // nothing happens to it any more

    const std::string_view warning = time_.IsAboutToBurn() ? WarningOf(time_) : std::string_view();
    const std::string heard = warning.empty() ? std::string(loop_) : InKeyOfMusic(warning);
    if (sound_->Clip() != heard) sound_->Play(heard);
    if (warning.empty()) sound_->loud = ShareOfNoise() * (time_.isComplete() ? kKeptWarm : 1);
    sound_->Bend(std::lerp(1.0f, brim_, time_.fill));
}
