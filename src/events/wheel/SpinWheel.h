// The wheel of fortune on the map (Lucky Plate): a plate that turns below a fork. Where it will stop is drawn before it
// starts.
#pragma once

#include <array>
#include <functional>

#include "core/storage/Stored.h"
#include "engine/sound/AudioSource.h"
#include "engine/stage/Announcement.h"
#include "engine/stage/Object.h"
#include "engine/time/Task.h"
#include "engine/time/Tween.h"
#include "events/wheel/WheelSlots.h"

class SpinWheel final : public Component {
public:
    static inline Ref<SpinWheel> Instance;
    static constexpr float spinTime = 17;
    static constexpr float kSetsOff = 0.5f;  // seconds after the start from which a tap is meant to hurry the wheel

    // What the next spin costs, as WheelScene counts it. 0: nothing.
    static inline Stored<int> nextSpin{"SpinTime", PreferenceKey::Travels};

    std::array<int, kWheelSlots.size()> percent{};  // how often the wheel stops at each slot, compared with the others
    float customAngle = 0;                          // degrees that the next spin turns the wheel; 0: nothing can be won
    Ref<Object> Fork;
    Ref<AudioSource> wheelMusic;
    Announcement<> started;
    Announcement<> hurried;                  // by a tap anywhere: the wheel comes to rest soon
    Announcement<> slows;                    // the wheel turns so slowly that the last peas can be counted
    Announcement<const WheelSlot*> stopped;  // the slot at which the wheel has stopped

    void SetAngle();  // puts the wheel back to rest, and draws the next prize

    // Neither starts a wheel that turns, or whose prize isn't taken yet.
    void Spin();         // the day's free spin
    void FreeSpinAds();  // a spin for a video
    void Spin2gems(int gems, const std::function<void()>& actionOncomple);

    bool IsBusy() const { return isBusy_; }
    void PrizeIsTaken() { isBusy_ = false; }

    void OnCreate() override;

private:
    void Draw();
    Task DoSpin(float angle, bool isFreeSpin);
    void TurnTo(float degrees);

    bool isBusy_ = false;
    Tween flick_;
};
