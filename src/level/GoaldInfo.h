// A sign of the top bar that explains itself when it is tapped. There is one explanation at a time, and not for long,
// as it covers an order.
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

// Lets the explanation pop open.
class animationInforGoal final : public Component {
public:
    void OnEnable() override;
};
