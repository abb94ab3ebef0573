/*
 * Keeps shown_ equal to the number on view at each step, so that a new count starts from what the
 * player sees: if CountTo(50) interrupts a run at 140, it goes from 140 to 50.
 */
#include "ui/bar/Counter.h"

#include <string>

void Counter::Show(int number) {
    counting_.Stop();
    text_.Show(shown_ = number);
}

bool Counter::CountTo(int number, float seconds) {
    counting_.Stop();
    if (shown_ == number) return false;
    counting_ = Tween::Count(text_, shown_, number, seconds, [this](int value) { text_.Show(shown_ = value); }).Real();
    return true;
}

Tween Counter::OnPlayCountEffect(int countFrom, int countTo, float timeCount, Text& txtCount, std::string_view strAdd) {
    const auto show = [&txtCount, before = std::string(strAdd)](int value) {
        txtCount.Show(before + std::to_string(value));
    };
    return Tween::Count(txtCount, countFrom, countTo, timeCount, show).Real();
}
