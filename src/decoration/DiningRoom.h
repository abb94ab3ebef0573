// The dining room while it is decorated. The view comes closer to the place that the player has tapped, and two
// regulars come along, who are pleased with what is new.
#pragma once

#include <array>
#include <vector>

#include "engine/picture/Figure.h"
#include "engine/stage/Object.h"
#include "engine/time/Tween.h"

class ClickDecorate;

class DiningRoom final : public Component {
public:
    static constexpr float kBeside = 116;       // from the middle of a thing to a guest beside it: halfway to the next
    static constexpr float kGuestSize = 0.62f;  // smaller than at the counter, since they stand further back
    static constexpr float kHips = -4;

    std::array<Ref<Figure>, 2> guests;  // two regulars, on both sides of what they look at
    std::vector<Ref<ClickDecorate>> spots;

    void PointOutNext();  // of all empty spots, only the cheapest calls for a tap, once the purse is full enough
    void ComeCloser(const Object& place);
    void Admire();    // the view stays close to the new piece for another moment
    void StepBack();  // slowly, until the whole room is seen again

    void OnStart() override;
    void OnFrame() override;

private:
    struct Part {
        Ref<Object> object;
        Vec2 place, size;  // as the room was drawn
    };

    void GoBack();
    void Mark(const Object* chosen);  // null: no place is marked
    void Approach(float to, float seconds);
    void SendGuestsTo(float x, float beside = kBeside);

    std::vector<Part> parts_;
    Vec2 at_;              // the place that the view comes closer to
    float closeness_ = 0;  // 0: the player sees the whole room; 1: only that place
    Tween approach_, turn_;
    double admiredUntil_ = 0;
};
