#include "kitchens/common/CookingClock.h"

#include "ads/SupportTracking.h"
#include "core/sound/Loudness.h"
#include "core/state/GameSetting.h"
#include "core/wallet/GameConstan.h"
#include "engine/stage/Object.h"
#include "engine/time/Tween.h"
#include "kitchens/common/Station.h"
#include "level/Mishaps.h"

namespace {
constexpr float kWarning = 0.75f;  // of the time in which food doesn't burn yet
constexpr float kPulse = 0.8f;
}  // namespace

void CookingClock::OnCreate() {
    size_ = object.scale.x;
    ring_ = object.GetOrAdd<ClockRing>();
    audio_ = object.GetOrAdd<AudioSource>();
}

void CookingClock::OnEnable() {
    isDone = isComplete = false;
    _timeCook = 0;
    Tween::Stop(object, Tween::Size);
    object.scale = {size_, size_};
    Time_Burn_Item = BurnWindow();
    ring_->Begin(GameConstan.fastCooking ? ClockRing::FastCooking : ClockRing::Cooking);
    audio_->SetVolume(Loudness::volumSound);
    audio_->Play(IsDrink() ? "sound_pouring" : "sound_cooking", AudioSource::Loop);
}

// Every glass is full when the evening begins.
void CookingClock::OnStart() {
    if (!IsDrink()) return;
    isDone = true;
    object.Hide();
    FillGlass();
}

void CookingClock::OnFrame() {
    if (GameSetting._gameState != LevelRun::isPlaying) return audio_->Pause();
    audio_->Resume();

    const float before = ring_->Fill();
    _timeCook += Time::delta;
    ring_->SetFill(_timeNum > 0 ? before + Time::delta / _timeNum : 1);
    if (isComplete && ring_->Fill() >= kWarning && ring_->Worn() != ClockRing::Burning) Warn();
    if (ring_->Fill() >= 1 && before < 1) audio_->Play("sound_done");

    if (isDone) return;
    if (_timeCook >= _timeNum) return RunOut();
    // No burning was switched on after the food was done.
    if (GameConstan.notFire && !IsDrink() && *DoneFlag()) object.Hide();
}

void CookingClock::RunOut() {
    if (!IsDrink()) {
        if (!IsLesson()) _timeCook = 0;
        bool& done = *DoneFlag();
        return done ? Burn(done) : Cook(done);
    }
    _timeCook = 0;
    isDone = true;
    object.Hide();
    FillGlass();
    WhenPoured();
}

void CookingClock::Cook(bool& done) {
    done = true;
    if (GameConstan.notFire) {
        object.Hide();
    } else {
        isComplete = true;
        _timeNum = Time_Burn_Item;
        ring_->Begin(ClockRing::Done);
    }
    WhenCooked();
}

void CookingClock::Burn(bool& done) {
    object.Hide();
    if (IsLesson()) return;
    isDone = true;
    done = false;
    Pan()->burn = true;
    ++SupportTracking.item_fire;
    WhenBurnt();
    Mishaps::FoodBurnt(Pan()->object);
}

// The last quarter: the ring turns red and throbs until somebody comes.
void CookingClock::Warn() {
    ring_->Wear(ClockRing::Burning);
    WhenBurning(_timeNum - _timeCook);
    const auto large = [this](float size) { return Vec2{size_, size_} * size; };
    Tween::ScalesForever(object, {{large(1.2f), kPulse}, {large(0.9f), kPulse}}, Clock::Game);
}

void CookingClock::PopIn() {
    object.scale = {};
    Tween::Scale(object, size_, 0.2f).As(Ease::OutBack);
}

void CookingClock::UsedBoostFastCook() {
    if (!IsDrink() && *DoneFlag()) return;
    _timeNum *= FastCookFactor();
    ring_->Wear(ClockRing::FastCooking);
}

float CookingClock::BurnWindow() const { return GameConstan.TimeBurnItem; }

Station* CookingClock::Pan() const { return object.GetAbove<Station>(); }
