// A pan, an oven or a machine. Food cooks in it while its clock runs round; then it waits for a tap, and burns if none
// comes. A machine hands its food on by itself.
#pragma once

#include "kitchens/common/Place.h"
#include "ui/popups/Calm.h"

class CookingClock;

class Pan : public Place {
public:
    enum class State : unsigned char { Empty, Raw, Done, Burnt };

    static constexpr float kBreather = 10;  // seconds without a fire after a second chance: time to empty three

    using Place::Place;

    State Is() const { return state_; }
    CookingClock& Ring() const { return *clock_; }

    int idFood() const override;
    bool IsBusy() const override { return state_ == State::Raw; }
    bool IsBurnt() const override { return state_ == State::Burnt; }
    float BurnsIn() const override;
    void UsedBoostFastCook() override;

    void OnCreate() override;
    void OnPress(const Touch&) final { ClickButton(); }

protected:
    void Press() override;
    void Received(Vec2 from) override;
    void Emptied() override;

    // The food as it is now: the drawn picture, or the layers of a dish, with "-raw", "-done" or "-burnt".
    virtual void ShowFood();

private:
    void RunOut();
    void Cook();
    void Rest();
    void CoolDown();
    void Burn();
    void PressBurnt();
    void TakeBreath();
    void Smoulder();
    void Sizzle(float degrees);
    void Flip();
    void ShowBusy(bool on) const;

    State state_ = State::Empty;
    Calm calm_;            // whether a tap is meant for what has just become of the pan
    std::string picture_;  // without its ending; none: layers
    Vec2 at_, size_;       // of the food, as drawn
    Ref<CookingClock> clock_;
    Ref<Object> steam_, smoke_, flames_, glint_;
};
