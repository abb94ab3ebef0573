// The ring over a pan or a glass while something cooks or is poured. When it has run round, food is done, and the ring
// begins once more: so long it may stay on the fire before it burns.
//
// Whoever shows a clock sets _timeNum right afterwards.
#pragma once

#include "engine/sound/AudioSource.h"
#include "engine/stage/Component.h"
#include "kitchens/common/ClockRing.h"

class Station;

class CookingClock : public Component {
public:
    float _timeNum = 0;   // seconds of this round
    float _timeCook = 0;  // those that have passed
    float Time_Burn_Item = 0;
    bool isDone = false;      // it has nothing more to do until it is shown again
    bool isComplete = false;  // the food is done, and may burn

    void PopIn();              // when it was just shown
    void UsedBoostFastCook();  // fast cooking was switched on while it runs

    void OnCreate() override;
    void OnEnable() override;
    void OnStart() override;
    void OnFrame() override;

protected:
    // How the restaurants differ.
    virtual bool IsDrink() const = 0;
    virtual bool* DoneFlag() const = 0;  // its station's, for the food in this pan
    virtual float BurnWindow() const;
    virtual float FastCookFactor() const { return 0.5f; }
    virtual bool IsLesson() const { return false; }  // the restaurant's own: food waits there as long as it takes
    virtual void WhenCooked() = 0;
    virtual void WhenBurning(float /*seconds*/) {}  // it will be burnt after so many more
    virtual void WhenBurnt() = 0;
    virtual void FillGlass() = 0;
    virtual void WhenPoured() {}  // not the glasses that stand there from the beginning

    Station* Pan() const;

private:
    void RunOut();
    void Cook(bool& done);
    void Burn(bool& done);
    void Warn();

    float size_ = 1;  // as it was drawn
    Ref<ClockRing> ring_;
    Ref<AudioSource> audio_;
};
