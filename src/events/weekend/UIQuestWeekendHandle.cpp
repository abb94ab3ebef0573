/*
 * Turns the quest's remaining seconds into the countdown of a popup on the map.
 */
#include "events/weekend/UIQuestWeekendHandle.h"

#include <algorithm>

#include "core/storage/TimeUtils.h"
#include "events/weekend/QuestWeekendManager.h"
#include "ui/effects/Tie.h"

UIQuestWeekendHandle::UIQuestWeekendHandle() {
    Tie(object["panelObject/btnClose"], [this] { ClosePopup(); });
}

std::string UIQuestWeekendHandle::TimeLeft() {
    constexpr int kDay = 24 * 60 * 60;
    // After the quest has ended this stays at 0 rather than going negative.
    auto seconds = static_cast<int>(std::max(QuestWeekendManager::OnGetTimeLeft(), 0.0));
    if (seconds == kDay) --seconds;  // a whole day would read 00:00:00
    return TimeUtils::Countdown(seconds % kDay);
}
