// The drink machine and its glasses. Each is full when the evening begins, and is poured again after each guest.
#pragma once

#include "kitchens/common/CookingClock.h"
#include "kitchens/common/Place.h"

class Glass final : public Place {
public:
    using Place::Place;

    bool IsBusy() const override { return Holds() == 0; }
    void UsedBoostFastCook() override;
    Object& Food() const override { return object["Full"]; }
    bool HasEarlyTap() const { return clock_ && clock_->HasEarlyTap(); }
    bool TakesEarlyTap();  // false: it won't be full soon

    void OnCreate() override;

private:
    void Press() override;
    void Received(Vec2 from) override;
    void Emptied() override;
    void Fill(float share) const;

    Ref<CookingClock> clock_;
};

// All glasses share the machine's box: a tap takes the first full one, or one that will be full in a moment.
class MachineCoke final : public Component {
public:
    MachineCoke(Kitchen& kitchen, const PlaceRow& row) : kitchen_(kitchen), row_(row) {}

    void OnPress(const Touch&) override;

private:
    Kitchen& kitchen_;
    const PlaceRow& row_;
};
