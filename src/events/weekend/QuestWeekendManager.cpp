#include "events/weekend/QuestWeekendManager.h"

#include "core/storage/TimeUtils.h"
#include "core/wallet/Purse.h"
#include "engine/store/Preferences.h"
#include "numbers/DataManager.h"

namespace {
constexpr const char* kOpen = "FIRST_TIME_OPEN_QUEST_WEEKEND";
constexpr int kThursday = 4;

Deadline Next() {
    const DateTime tomorrow = WallClock::Now().PlusDays(1);
    return {"TIME_LEFT_NEXT_QUEST_WEEKEND", TimeUtils::GetNextWeekday(tomorrow, kThursday).EndOfDay()};
}
}  // namespace

using Quest = QuestWeekendManager;

const Quest::Gift Quest::first{6, "CLAIM_QUEST_WEEKEND_1", DataManager::reward6LevelsQuestWeekend};
const Quest::Gift Quest::second{12, "CLAIM_QUEST_WEEKEND_2", DataManager::reward12LevelsQuestWeekend};

bool Quest::Gift::IsClaimed() const { return Preferences::HasKey(key); }
bool Quest::Gift::IsDue() const { return totalWinLevel >= wins && !IsClaimed(); }

void Quest::CountWin() {
    if (IsRunning()) totalWinLevel += 1;
}

bool Quest::OnCheckAndShowQuestPopup() {
    if (!OnCheckNextQuestWeekend() || !IsWeekend() || CanShowQuestWeekend()) return false;
    Preferences::SetInt(kOpen, 1);
    TimeUtils::OnGetTimeQuestWeekend().Begin();
    Next().Begin();
    opened();
    return true;
}

bool Quest::OnCheckNextQuestWeekend() { return Next().IsDue(); }

bool Quest::IsWeekend() {
    const int day = WallClock::Now().Weekday();
    return day > kThursday || day == 0;
}

bool Quest::CanShowQuestWeekend() { return Preferences::HasKey(kOpen); }

double Quest::OnGetTimeLeft() { return TimeUtils::OnGetTimeQuestWeekend().SecondsLeft(); }

bool Quest::IsRecievedGift() { return totalWinLevel >= second.wins && first.IsClaimed() && second.IsClaimed(); }

void Quest::onResetData() {
    for (const Gift* gift : {&second, &first})
        if (gift->IsDue()) Purse::Give(gift->reward, {});
    totalWinLevel = 0;
    for (const char* key : {first.key, second.key, kOpen}) Preferences::DeleteKey(key);
    TimeUtils::OnGetTimeQuestWeekend().Forget();
}
