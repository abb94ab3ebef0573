#include "ui/popups/UICountDown.h"

#include <cmath>

#include "core/screen/DataManager.h"
#include "core/storage/TimeUtils.h"
#include "engine/text/Text.h"

void UICountDown::OnEnable() {
    isComplete_ = false;
    Popup::OnEnable();
}

void UICountDown::OnStart() {
    triggerOverlay->OnInitButton([this] { OnClose(); });
    btnClose->onClick.emplace_back([this] { OnClose(); });
}

void UICountDown::OnInit(double secoundCount) {
    whole_ = secoundCount;
    dateCount_ = WallClock::Now() + whole_;
    Cancel(&UICountDown::OnCountDown);
    Every(0, 0.1f, &UICountDown::OnCountDown);
}

void UICountDown::OnCountDown() {
    if (DataManager::showPauseUI) return OnClose();  // nothing is done behind the question whether to leave
    if (*dateCount_ - WallClock::Now() > whole_) dateCount_ = WallClock::Now() + whole_;  // the clock was set back
    const double left = *dateCount_ - WallClock::Now();
    isComplete_ = left <= 0;
    if (isComplete_) return OnClose();
    if (txtTime) txtTime->Show(TimeUtils::Countdown(std::fmod(left, 3600), TimeUtils::From::Minutes));
}

void UICountDown::OnClose() {
    if (IsClosing()) return;  // a second tap, or a tap at the very end, must not pay again
    Cancel(&UICountDown::OnCountDown);
    Close();
    if (isComplete_ && onComplete) onComplete();
}
