// The parts of a popup come up one after the other while its panel opens: from the title down to the buttons, in a
// fraction of a second. A finger finds them from the first moment on. What a popup moves itself is left to it.
#pragma once

#include <vector>

#include "engine/time/Tween.h"

class Unfolding {
public:
    void Begin(Object& panel);  // in the step in which it opens

private:
    void Raise(Object& part, float wait);

    std::vector<Tween> running_;
};
