// A sign of the top bar that says what it means when it is tapped. Only one speaks at a time, and not for long: its
// words hang over an order.
#pragma once

#include "engine/stage/Object.h"

class GoaldInfo final : public Component {
public:
    Ref<Object> InfoCurrent;

    explicit GoaldInfo(Object& info) : InfoCurrent(info) {}

    void OnEnable() override { PutAway(); }
    void OnPress(const Touch&) override;
    void Say();

private:
    void PutAway() { InfoCurrent->Hide(); }

    static inline Ref<GoaldInfo> speaking_;
};

// The words pop open.
class animationInforGoal final : public Component {
public:
    void OnEnable() override;
};
