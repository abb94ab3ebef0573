// What every chest does, whatever it holds: it bounces in, and sways until a tap opens it. Once the player has taken
// everything, it goes away.
#pragma once

#include "engine/stage/Component.h"
#include "engine/time/Task.h"

class Chest : public Component {
protected:
    enum Step : unsigned char { Closed, Opened, Claimed };

    void BounceIn();
    bool IsClosed() const { return step_ == Closed; }
    bool GoOn(Step next);  // false: that isn't the chest's next step, as after a second tap
    Task Leave();

private:
    void ScaleRuong();

    Step step_ = Closed;
};
