// A sign of the top bar that explains itself when it is tapped. Only one explanation is there at a time, and not for
// long, as it covers an order.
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
