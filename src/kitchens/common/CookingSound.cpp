#include "kitchens/common/CookingSound.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "core/sound/Key.h"
#include "core/sound/SteadySound.h"
#include "engine/stage/Object.h"
#include "engine/time/Time.h"
#include "kitchens/common/Kitchen.h"
#include "kitchens/common/TimeCooking.h"
#include "level/LessonRules.h"
#include "level/LevelState.h"

namespace {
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

// The fire of one kitchen: what is on it is heard together.
class Fire final : public Component {
public:
    // How loud one pan sizzles. All together are as loud as a single one, so that a busy cook still hears the music.
    float ShareOfNoise() {
        if (std::exchange(heard_, Time::frame) != Time::frame) pansBefore_ = std::exchange(pans_, 0);
        ++pans_;
        return 1 / std::sqrt(static_cast<float>(std::max(pansBefore_, 1)));
    }

    // All food that is about to burn has one warning, which the pan that burns first gives. It hurries in the last
    // moment, and when there are several.
    Warning WarningOf(const TimeCooking& time) {
        if (std::exchange(warned_, Time::frame) != Time::frame) {
            before_ = std::exchange(now_, {});
            if (now_.seen - before_.seen < kRests) now_.began = before_.began;
        }
        const float left = time.BurnsIn();
        if (now_.pans == 0 || left < now_.left) now_.first = &time, now_.left = left;
        ++now_.pans;
        if (before_.first != &time) return {};
        return {before_.pans > 1 || left < kLastMoment ? "burns_now" : "about_to_burn",
                LoudnessOfWarning(Time::now - now_.began, left)};
    }

private:
    static constexpr double kRests = 20;  // seconds; a danger that comes so soon after another one doesn't call again
    struct Danger {
        const TimeCooking* first = nullptr;
        float left = 0;
        int pans = 0;
        double began = Time::now, seen = Time::now;
    };

    long heard_ = 0, warned_ = 0;  // the frames in which a pan was last heard, and last gave a warning
    int pansBefore_ = 1, pans_ = 0;
    Danger before_, now_{.seen = -kRests};
};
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

    Fire& fire = object.GetAbove<Kitchen>()->object.GetOrAdd<Fire>();
    const Warning warning = time_.IsAboutToBurn() ? fire.WarningOf(time_) : Warning();
    const bool warns = !warning.clip.empty();
    const std::string heard = warns ? InKeyOfMusic(warning.clip) : std::string(loop_);
    if (sound_->Clip() != heard) sound_->Play(heard, warning.loud);
    sound_->loud = warns ? warning.loud : fire.ShareOfNoise() * (time_.isComplete() ? kKeptWarm : 1);
    sound_->Bend(std::lerp(1.0f, brim_, time_.fill));
}
