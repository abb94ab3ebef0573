// The bamboo mat. What makes a roll is laid on it in any order; a tap rolls it, the next puts the roll on a plate, and
// two quick ones throw away what isn't rolled yet.
#pragma once

#include "kitchens/common/Place.h"

class Figure;

class ItemFood final : public Place {
public:
    using Place::Place;

    bool WouldTake(Foods held, Foods food) const override;
    bool isDone() const { return time.isComplete(); }  // the roll waits for a plate
    bool MayPassOn() const override;
    bool MayBeBinned() const override { return Holds() != 0 && !isDone(); }
    Object& Food() const override { return object["Roll/Tumble/Food"]; }

    void RollOrPlate();  // rolls the sushi, or puts the roll on a plate
    void RunAnimationSushi();

    void OnCreate() override;
    void OnFrame() override;
    void OnPress(const Touch&) override { ClickButton(); }

private:
    static constexpr float kQuick = 0.3f;  // seconds between two taps that throw something away

    void Press() override;
    void Received(Vec2 from) override;
    void Emptied() override;
    void RunOut() override;
    Place* Next() const override;
    void ThrowAway();

    Ref<Figure> animate_;
    Ref<Object> button_;  // the button stands on its board, also when a lesson lifts that into the light
};

// The button beside the mat rolls and plates as a tap on the mat does, and never throws anything away.
class TableSushi final : public Component {
public:
    explicit TableSushi(Kitchen& kitchen) : kitchen_(kitchen) {}

    void OnPress(const Touch&) override;

private:
    Kitchen& kitchen_;
};
