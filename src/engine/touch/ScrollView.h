// A window onto something larger, which follows the finger, glides on, and stops softly at its ends.
#pragma once

#include <functional>

#include "engine/stage/Component.h"
#include "engine/stage/Geometry.h"

// Sits on an area, and moves one object inside, whose rectangle says how far it reaches. Follows real time.
class ScrollView final : public Component {
public:
    enum Ways : unsigned char { Sideways = 1, UpAndDown = 2 };

    std::function<void()> onMove;  // called whenever the content has moved, by a finger or by code

    explicit ScrollView(Object& content, Ways ways = UpAndDown);

    void SetContent(Object& content);  // shows this content in place of the one before

    // 0 0 shows the left and lower end, 1 1 the right and upper one.
    Vec2 Position() const;
    void SetPosition(Vec2 position);
    void Stop();
    bool IsMoving() const;  // the content moves, under a finger or by itself

    void Wheel(Vec2 notches);  // up and right are positive

    void OnEnable() override;
    void OnDrag(const Touch& touch) override;
    void OnRelease(const Touch& touch) override;
    bool IsStoppedBy(const Touch& touch) override;
    void OnFrame() override;

private:
    using Axis = float Vec2::*;
    struct Reach {  // the places between which the content's lower left corner may lie
        float from;
        float to;
        float Beyond(float place) const { return place < from ? place - from : place > to ? place - to : 0; }
    };

    template <class Action>
    void ForEachWay(Action action) const;
    Reach ReachOf(const Object& content, Axis axis) const;
    void Glide(Object& content, Axis axis, float seconds);

    Ref<Object> content_;
    Ways ways_;
    bool isNew_ = true;  // the first frame puts the content within its ends
    bool isHeld_ = false;
    Vec2 speed_;
    Vec2 dragged_;  // canvas units since the last frame
    Vec2 wheel_;    // how far the mouse wheel still has to move the content
    Vec2 lastCorner_;
};
