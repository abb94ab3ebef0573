// The drink machine and its glasses. Each is full when the evening begins, and is poured again after each guest.
#pragma once

#include "kitchens/common/Place.h"

class Glass final : public Place {
public:
    using Place::Place;

    Object& Food() const override { return object["Full"]; }

    void OnCreate() override;
    void OnFrame() override;

private:
    void Press() override;
    void Received(Vec2 from) override;
    void Emptied() override;
    void RunOut() override;
    void Show() const;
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
