// Lets the parts of a popup come up one after the other while its panel opens, from the title down to the buttons. A
// finger finds them from the first moment on.
#pragma once

#include <vector>

#include "engine/time/Tween.h"

class Unfolding {
public:
    void Begin(Object& panel);  // to be called in the step in which the popup opens

private:
    void Raise(Object& part, float wait);

    std::vector<Tween> running_;
};
