#include "ui/bar/Counter.h"

#include <cstdlib>

void Counter::Show(int number) {
    counting_.Stop();
    text_.Show(number);
}

bool Counter::CountTo(int number, float seconds) {
    counting_.Stop();
    const int shown = std::atoi(text_.Shown().c_str());
    if (shown == number) return false;
    counting_ = Tween::Count(text_, shown, number, seconds, [this](int now) { text_.Show(now); }).Real();
    return true;
}
