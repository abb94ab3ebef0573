#include "kitchens/common/CookingClock.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "core/sound/Key.h"
#include "core/sound/SoundManager.h"
#include "engine/stage/Object.h"
#include "engine/time/Tween.h"
#include "kitchens/common/Toss.h"
#include "lessons/NightHints.h"
#include "level/LevelState.h"

namespace {
constexpr float kWarning = 0.75f;  // how full the ring is when it begins to warn
constexpr float kPulse = 0.8f;
constexpr float kEarly = 0.35f;     // seconds by which fingers are quicker than the ring
constexpr float kBrim = 1.5f;       // a glass sounds higher, the fuller it is
constexpr float kKeptWarm = 0.35f;  // how loud food is that is done, and waits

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
std::string_view WarningOf(const CookingClock& clock) {
    constexpr float kLastMoment = 2;  // seconds
    struct Danger {
        const CookingClock* first = nullptr;
        float left = 0;
        int pans = 0;
    };
    static long frame = 0;
    static Danger before, now;
    if (std::exchange(frame, Time::frame) != Time::frame) before = std::exchange(now, {});
    const float left = clock._timeNum - clock._timeCook;
    if (now.pans == 0 || left < now.left) now = {&clock, left, now.pans};
    ++now.pans;
    if (before.first != &clock) return {};
    return before.pans > 1 || left < kLastMoment ? "burns_now" : "about_to_burn";
}

// The pans sizzle on while a festive or a star guest is introduced.
bool IsHeardInAHint() { return TutorialNoel::isTutorial || TutorialVipEndless::isTutorial; }
}  // namespace

void CookingClock::OnCreate() {
    size_ = object.scale.x;
    if (face_ == Seen) ring_ = object.Add<ClockRing>();
    sound_ = object.Add<SteadySound>();
}

void CookingClock::Start(float seconds, std::string_view sound) {
    object.Show();
    _timeNum = seconds;
    _timeCook = fill_ = 0;
    isComplete = rests_ = false;
    early_ = {};
    StandAt(0);
    Tween::Scale(object, size_, 0.2f).As(Ease::OutBack).Delay(kTossSeconds);  // it comes up as the food lands
    if (ring_) ring_->Begin(GameSetting.atWork[Booster::FastCooking] ? ClockRing::FastCooking : ClockRing::Cooking);
    sound_->Bend(1);
    sound_->Play(loop_ = sound);
}

void CookingClock::StartBurning(float seconds) {
    isComplete = true;
    BurnIn(seconds);
    SoundManager::Play("sound_done");
}

void CookingClock::BurnIn(float seconds) {
    _timeNum = seconds;
    _timeCook = fill_ = 0;
    StandAt(size_);
    ring_->Begin(ClockRing::Done);
    if (sound_->Clip() != loop_) sound_->Play(loop_);  // the food isn't about to burn any more
}

void CookingClock::Rest() {
    rests_ = true;
    sound_->Stop();
    StandAt(size_);
    ring_->Begin(ClockRing::Done);
}

void CookingClock::Stop() { object.Hide(); }
bool CookingClock::IsRunning() const { return object.IsShown() && !rests_; }

void CookingClock::OnFrame() {
    const bool isPlaying = LevelState::IsInPlay();
    sound_->GoOn(isPlaying || IsHeardInAHint());
    if (!isPlaying || rests_) return;
    // The player may have switched on the booster against burning after the food was done.
    if (isComplete && GameSetting.atWork[Booster::NoBurning]) return runsOut();

    // When the time is cut short, the ring goes on from where it stands, only faster.
    const float left = _timeNum - _timeCook;
    _timeCook += Time::delta;
    fill_ = left > Time::delta ? fill_ + (1 - fill_) * Time::delta / left : 1;
    if (ring_) ring_->SetFill(fill_);
    else sound_->Bend(std::lerp(1.0f, kBrim, fill_));
    if (advances) advances(fill_);
    if (sound_->Clip() == loop_) sound_->loud = ShareOfNoise() * (isComplete ? kKeptWarm : 1);
    if (isComplete && fill_ >= kWarning) Warn();
    if (_timeCook < _timeNum) return;
    runsOut();
    if (!early_) return;
    std::exchange(early_, {})();
    earlyUntil_ = Time::now + kEarly;
}

bool CookingClock::TakesEarly(std::function<void()> tap) {
    if (!IsRunning() || isComplete || _timeNum - _timeCook > kEarly) return false;
    early_ = std::move(tap);
    return true;
}

bool CookingClock::TakesNext(std::function<void()> tap) {
    if (!early_) return false;
    early_ = [first = std::move(early_), next = std::move(tap)] {
        first();
        next();
    };
    return true;
}

void CookingClock::StandAt(float size) {
    Tween::Stop(object, Tween::Size);
    object.scale = {size, size};
}

// The ring turns red and throbs until the player takes the food.
void CookingClock::Warn() {
    const std::string_view warning = WarningOf(*this);
    const std::string heard = warning.empty() ? std::string(loop_) : InKeyOfMusic(warning);
    if (sound_->Clip() != heard) sound_->Play(heard);
    if (ring_->Worn() == ClockRing::Burning) return;
    ring_->Wear(ClockRing::Burning);
    const auto large = [this](float size) { return Vec2{size_, size_} * size; };
    Tween::ScalesForever(object, {{large(1.2f), kPulse}, {large(0.9f), kPulse}}, Clock::Game);
    warns();
}

void CookingClock::UsedBoostFastCook(float factor) {
    if (!IsRunning()) return;
    _timeNum *= factor;
    if (ring_ && !isComplete) ring_->Wear(ClockRing::FastCooking);
}
