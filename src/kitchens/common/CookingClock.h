// The ring over a pan. It fills while food cooks. Once the food is done the ring may fill again, and when it is full
// the food burns. It stands still whenever the level does.
#pragma once

#include <functional>

#include "core/sound/SteadySound.h"
#include "engine/stage/Component.h"
#include "engine/time/Time.h"
#include "kitchens/common/ClockRing.h"

class CookingClock final : public Component {
public:
    enum Face : bool { Unseen, Seen };  // a glass shows by itself how full it is

    float _timeNum = 0;       // seconds that this round takes
    float _timeCook = 0;      // seconds of this round that have passed
    bool isComplete = false;  // the food is done, and may burn

    std::function<void()> runsOut;
    std::function<void()> warns;          // the last quarter before it burns has begun
    std::function<void(float)> advances;  // how far it has come, 0 to 1

    explicit CookingClock(Face face) : face_(face) {}

    void Start(float seconds, std::string_view sound);
    void StartBurning(float seconds);
    void Rest();                 // done for good: it stands still, and shows its tick
    void BurnIn(float seconds);  // food burns in so many seconds, and not sooner
    void Stop();
    bool IsRunning() const;

    // Remembers a tap that comes a moment too early, and answers it once the food is done. Another tap meanwhile
    // changes nothing. False: much too early.
    bool TakesEarly(std::function<void()> tap);
    bool TakesNext(std::function<void()> tap);  // one that needs the food follows at once. False: no tap waits here
    bool HasEarlyTap() const { return early_ || Time::now < earlyUntil_; }

    void UsedBoostFastCook(float factor);  // fast cooking was switched on while it runs

    void OnCreate() override;
    void OnFrame() override;

private:
    void StandAt(float size);  // it no longer grows or throbs
    void Warn();

    Face face_;
    float fill_ = 0;
    float size_ = 1;  // the scale that the clock was drawn with
    bool rests_ = false;
    std::function<void()> early_;
    double earlyUntil_ = 0;
    Ref<ClockRing> ring_;
    Ref<SteadySound> sound_;
    std::string_view loop_;  // how the food sounds that cooks here
};
