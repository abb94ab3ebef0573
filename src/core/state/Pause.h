// Pauses the game as long as its object is shown; play goes on when the last Pause is gone. Nothing else writes the
// time scale.
//     popup.Add<Pause>(Pause::Time);
#pragma once

#include "engine/stage/Object.h"

class Pause final : public Component {
public:
    enum Stops : bool {
        Play,  // pans and the combo wait; people still move, and so does what explains them
        Time,  // everything that follows the game's time
    };

    explicit Pause(Stops stops) : stops_(stops) {}

    static bool IsOn() { return holders_ > 0; }

    void OnEnable() override { Count(1); }
    void OnDisable() override { Count(-1); }

private:
    void Count(int change) const;

    static inline int holders_ = 0;
    static inline int holdersOfTime_ = 0;

    Stops stops_;
};
