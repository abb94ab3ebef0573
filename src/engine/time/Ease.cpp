#include "engine/time/Ease.h"

#include <tweeny/easing.h>

float Eased(Ease ease, float t) {
    using namespace tweeny;
    switch (ease) {
        case Ease::Linear: return t;
        case Ease::InQuad: return easing::quadraticIn.run(t, 0.0f, 1.0f);
        case Ease::OutQuad: return easing::quadraticOut.run(t, 0.0f, 1.0f);
        case Ease::InOutQuad: return easing::quadraticInOut.run(t, 0.0f, 1.0f);
        case Ease::InCubic: return easing::cubicIn.run(t, 0.0f, 1.0f);
        case Ease::OutCubic: return easing::cubicOut.run(t, 0.0f, 1.0f);
        case Ease::InOutCubic: return easing::cubicInOut.run(t, 0.0f, 1.0f);
        case Ease::OutQuart: return easing::quarticOut.run(t, 0.0f, 1.0f);
        case Ease::InOutSine: return easing::sinusoidalInOut.run(t, 0.0f, 1.0f);
        case Ease::InBack: return easing::backIn.run(t, 0.0f, 1.0f);
        case Ease::OutBack: return easing::backOut.run(t, 0.0f, 1.0f);
        case Ease::InOutBack: return easing::backInOut.run(t, 0.0f, 1.0f);
        case Ease::OutElastic: return easing::elasticOut.run(t, 0.0f, 1.0f);
        case Ease::OutBounce: return easing::bounceOut.run(t, 0.0f, 1.0f);
        case Ease::Step: return t < 1 ? 0.0f : 1.0f;
    }
    return t;
}
