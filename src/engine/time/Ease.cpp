/*
 * Turns a part of the time into a part of the way with tweeny's curves, apart from Linear and
 * Step. Each curve is run from 0 to 1, so the result can be used directly for mixing.
 */
#include "engine/time/Ease.h"

#include <tweeny/easing.h>

float Eased(Ease ease, float t) {
    using namespace tweeny;
    switch (ease) {
        case Ease::Linear: return t;
        case Ease::InQuad: return easing::quadraticInEasing::run(t, 0.0f, 1.0f);
        case Ease::OutQuad: return easing::quadraticOutEasing::run(t, 0.0f, 1.0f);
        case Ease::InOutQuad: return easing::quadraticInOutEasing::run(t, 0.0f, 1.0f);
        case Ease::InCubic: return easing::cubicInEasing::run(t, 0.0f, 1.0f);
        case Ease::OutCubic: return easing::cubicOutEasing::run(t, 0.0f, 1.0f);
        case Ease::InOutCubic: return easing::cubicInOutEasing::run(t, 0.0f, 1.0f);
        case Ease::OutQuart: return easing::quarticOutEasing::run(t, 0.0f, 1.0f);
        case Ease::InOutSine: return easing::sinusoidalInOutEasing::run(t, 0.0f, 1.0f);
        // The Back and Elastic curves leave the range from 0 to 1 on their way, so callers must
        // bear such values.
        case Ease::InBack: return easing::backInEasing::run(t, 0.0f, 1.0f);
        case Ease::OutBack: return easing::backOutEasing::run(t, 0.0f, 1.0f);
        case Ease::InOutBack: return easing::backInOutEasing::run(t, 0.0f, 1.0f);
        case Ease::OutElastic: return easing::elasticOutEasing::run(t, 0.0f, 1.0f);
        case Ease::OutBounce: return easing::bounceOutEasing::run(t, 0.0f, 1.0f);
        case Ease::Step: return t < 1 ? 0.0f : 1.0f;
    }
    // Reached only by a value outside the enumeration, which then moves evenly.
    return t;
}
