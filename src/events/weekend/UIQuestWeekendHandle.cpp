#include "events/weekend/UIQuestWeekendHandle.h"

#include <fmt/format.h>

#include <algorithm>

#include "events/weekend/QuestWeekendManager.h"
#include "ui/effects/Tie.h"

UIQuestWeekendHandle::UIQuestWeekendHandle() {
    Tie(object["panelObject/btnClose"], [this] { ClosePopup(); });
}

std::string UIQuestWeekendHandle::TimeLeft() {
    constexpr long kDay = 24L * 60 * 60;
    auto seconds = static_cast<long>(std::max(QuestWeekendManager::OnGetTimeLeft(), 0.0));
    if (seconds == kDay) --seconds;  // the quest's very first moment, which would read 00:00:00
    return fmt::format("{:02}:{:02}:{:02}", seconds / 3600 % 24, seconds / 60 % 60, seconds % 60);
}
