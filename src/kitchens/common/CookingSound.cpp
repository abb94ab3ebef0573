#include "kitchens/common/CookingSound.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "core/sound/Key.h"
#include "core/sound/SteadySound.h"
#include "engine/stage/Object.h"
#include "engine/time/Time.h"
#include "kitchens/common/TimeCooking.h"
#include "level/LessonRules.h"
#include "level/LevelState.h"

namespace {
// How loud one pan sizzles. All pans together are as loud as a single one, so that a busy cook still hears the music.
float ShareOfNoise() {
    static long frame = 0;
    static int before = 1, now = 0;
    if (std::exchange(frame, Time::frame) != Time::frame) before = std::exchange(now, 0);
    ++now;
    return 1 / std::sqrt(static_cast<float>(std::max(before, 1)));
}

constexpr float kLastMoment = 2;  // seconds

struct Warning {
    std::string_view clip;  // empty: nothing burns, or another pan gives the warning
    float loud = 1;
};

// How loud the warning is: at first in full, so that the player hears it. Then it swells and fades softly, however many
// pans follow, so as not to plague a player who struggles. In the last moment it rises again.
float LoudnessOfWarning(double since, float left) {
    constexpr double kCalls = 2, kBreath = 2;  // seconds
    constexpr float kSoft = 0.5f, kSofter = 0.2f;
    if (since < kCalls) return 1;
    const float breath = std::fmod(since, kBreath) < kBreath / 2 ? kSofter : kSoft;
    return std::lerp(1.0f, breath, std::min(left / kLastMoment, 1.0f));
}

// All food that is about to burn has one warning, which the pan that burns first gives. It hurries in the last moment,
// and when there are several.
Warning WarningOf(const TimeCooking& time) {
    constexpr double kRests = 20;  // seconds; a danger that comes so soon after another one doesn't call again
    struct Danger {
        const TimeCooking* first = nullptr;
        float left = 0;
        int pans = 0;
        double began = Time::now, seen = Time::now;
    };
    static long frame = 0;
    static Danger before, now;
    if (std::exchange(frame, Time::frame) != Time::frame) {
        before = std::exchange(now, {});
        if (now.seen - before.seen < kRests) now.began = before.began;
    }
    const float left = time.BurnsIn();
    if (now.pans == 0 || left < now.left) now.first = &time, now.left = left;
    ++now.pans;
    if (before.first != &time) return {};
    return {before.pans > 1 || left < kLastMoment ? "burns_now" : "about_to_burn",
            LoudnessOfWarning(Time::now - now.began, left)};
}
}  // namespace

void CookingSound::OnCreate() { sound_ = object.Add<SteadySound>(); }

void CookingSound::OnEnable() {
    sound_->Bend(1);
    sound_->Play(loop_);
}

void CookingSound::OnFrame() {
    constexpr float kKeptWarm = 0.35f;  // how loud done food is, which is only kept warm
    const bool isPlaying = LevelState::IsInPlay();
    sound_->GoOn(isPlaying || LessonRules::Any(&LessonRules::LetsPansSizzle));
    if (!isPlaying) return;
    if (time_._timeNum == TimeCooking::kNever) return sound_->Stop();  // nothing happens to this food any more

    const Warning warning = time_.IsAboutToBurn() ? WarningOf(time_) : Warning();
    const bool warns = !warning.clip.empty();
    const std::string heard = warns ? InKeyOfMusic(warning.clip) : std::string(loop_);
    if (sound_->Clip() != heard) sound_->Play(heard, warning.loud);
    sound_->loud = warns ? warning.loud : ShareOfNoise() * (time_.isComplete() ? kKeptWarm : 1);
    sound_->Bend(std::lerp(1.0f, brim_, time_.fill));
}
