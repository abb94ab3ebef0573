#include "ui/bar/Counter.h"

#include <cstdlib>
#include <string>

void Counter::Show(int number) {
    counting_.Stop();
    text_.Show(number);
}

bool Counter::CountTo(int number, float seconds) {
    counting_.Stop();
    const int shown = std::atoi(text_.Shown().c_str());
    if (shown == number) return false;
    counting_ = OnPlayCountEffect(shown, number, seconds, text_);
    return true;
}

Tween Counter::OnPlayCountEffect(int countFrom, int countTo, float timeCount, Text& txtCount, std::string_view strAdd) {
    const auto show = [&txtCount, before = std::string(strAdd)](int value) {
        txtCount.Show(before + std::to_string(value));
    };
    return Tween::Count(txtCount, countFrom, countTo, timeCount, show).Real();
}
