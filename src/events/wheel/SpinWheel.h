// The wheel of fortune on the map: a plate that turns below a fork. Where it will stop is drawn before it starts.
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
    static constexpr float kSetsOff = 0.5f;  // seconds after which a tap is meant to hurry it

    // What the next spin takes, as WheelScene counts it; 0: nothing.
    static inline Stored<int> nextSpin{"SpinTime", PreferenceKey::Travels};

    std::array<int, kWheelSlots.size()> percent{};  // how often it stops at each slot, compared with the others
    float customAngle = 0;                          // how far the next spin goes; 0: nothing can be won
    Ref<Object> Fork;
    Ref<AudioSource> wheelMusic;
    Announcement<> started;
    Announcement<> hurried;                  // by a tap anywhere: it comes to rest soon
    Announcement<> slows;                    // the last peas go by
    Announcement<const WheelSlot*> stopped;  // at this one

    void SetAngle();  // back to rest, with a new draw

    // Neither spin starts a wheel that turns, or whose prize isn't taken yet.
    void Spin();         // the day's free one
    void FreeSpinAds();  // for a video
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
