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
    Step,  // stays where it is, and jumps at the end
};

// How much of a movement is done after the part t of its time. Both go from 0 to 1.
float Eased(Ease ease, float t);
