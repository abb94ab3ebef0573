// A pan, an oven or a machine, in which food cooks while its clock runs round. Then the food waits for a tap, and burns
// if none comes; a machine hands it on by itself.
#pragma once

#include "kitchens/common/Place.h"
#include "ui/popups/Calm.h"

class Pan : public Place {
public:
    using State = TimeCooking::State;

    static constexpr float kBreather = 10;  // seconds in which nothing burns after a second chance

    using Place::Place;

    State Is() const { return time.state; }

    int idFood() const override;
    void BeginBooster(Booster booster, bool isUsedFromPause) override;

    void OnCreate() override;
    void OnFrame() override;
    void OnPress(const Touch&) final { ClickButton(); }

protected:
    void Press() override;
    void Received(Vec2 from) override;
    void Emptied() override;
    void RunOut() override;

    // Shows the food as it is now: the drawn picture, or the layers of a dish, with "-raw", "-done" or "-burnt".
    virtual void ShowFood();

private:
    void Cook();
    void Rest();
    void CoolDown();
    void Burn();
    void PressBurnt();
    void TakeBreath();
    void Smoulder();
    void Sizzle(float degrees);
    void Flip();
    void ShowWhatRises() const;  // the ring, steam, smoke and flames follow from how the food is

    Calm calm_;            // tells whether a tap is meant for what has just become of the pan
    std::string picture_;  // the name of the food's picture, without its ending; empty: the food is shown in layers
    Vec2 at_, size_;       // of the food, as it was drawn
    Ref<Object> busy_, clock_, steam_, smoke_, flames_, glint_;
};
