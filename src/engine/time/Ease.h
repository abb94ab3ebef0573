// How a movement gathers and loses speed.
#pragma once

enum class Ease : unsigned char {
    Linear,
    InQuad,
    OutQuad,
    InOutQuad,
    InCubic,
    OutCubic,
    InOutCubic,
    OutQuart,
    InOutSine,
    InBack,
    OutBack,
    InOutBack,
    OutElastic,
    OutBounce,
    Step,  // stays, and jumps at the end
};

// The part of the way that is done after the part t of the time, both 0 to 1.
float Eased(Ease ease, float t);
