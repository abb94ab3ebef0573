#include "ui/bar/Counter.h"

#include <cstdlib>

#include "core/screen/GameSupportUI.h"

void Counter::Show(int number) {
    counting_.Stop();
    text_.Show(number);
}

bool Counter::CountTo(int number, float seconds) {
    counting_.Stop();
    const int shown = std::atoi(text_.Shown().c_str());
    if (shown == number) return false;
    counting_ = GameSupportUI::OnPlayCountEffect(shown, number, seconds, text_);
    return true;
}
