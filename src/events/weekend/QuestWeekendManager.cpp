/*
 * Keeps the state of the quest in stored values. OnCheckAndShowQuestPopup opens it, CountWin adds
 * wins while its time runs, and onResetData clears it. A quest whose time is up still counts as
 * open, and blocks a new one until that reset.
 */
#include "events/weekend/QuestWeekendManager.h"

#include "core/state/GameSetting.h"
#include "core/storage/TimeUtils.h"
#include "core/wallet/Purse.h"
#include "numbers/Presents.h"

namespace {
Stored<bool> isOpen{"FIRST_TIME_OPEN_QUEST_WEEKEND", PreferenceKey::Travels};
StoredFamily claims{"CLAIM_QUEST_WEEKEND_{2}", PreferenceKey::Travels};
constexpr int kThursday = 4;
}  // namespace

using Quest = QuestWeekendManager;

// A quest opens from Friday to Sunday, and the wait then lasts to the end of the next Thursday, so
// one weekend can't bring a second quest.
const Deadline Quest::next{"TIME_LEFT_NEXT_QUEST_WEEKEND", PreferenceKey::Travels, [] {
                               const DateTime tomorrow = WallClock::Now().PlusDays(1);
                               return TimeUtils::GetNextWeekday(tomorrow, kThursday).EndOfDay();
                           }};

const Quest::Gift Quest::first{6, claims.Of(1), GameSetting.reward6LevelsQuestWeekend};
const Quest::Gift Quest::second{12, claims.Of(2), GameSetting.reward12LevelsQuestWeekend};

ModelReward Quest::Gift::Reward() const { return Presents::Grown(inFirstStreet); }
bool Quest::Gift::IsClaimed() const { return claimed.IsThere(); }
bool Quest::Gift::IsDue() const { return totalWinLevel >= wins && !IsClaimed(); }

void Quest::CountWin() {
    if (IsRunning()) totalWinLevel += 1;
}

bool Quest::OnCheckAndShowQuestPopup() {
    if (!OnCheckNextQuestWeekend() || !IsWeekend() || CanShowQuestWeekend()) return false;
    isOpen = true;
    TimeUtils::OnGetTimeQuestWeekend().Begin();
    next.Begin();
    opened();
    return true;
}

bool Quest::OnCheckNextQuestWeekend() { return next.IsDue(); }

bool Quest::IsWeekend() {
    const int day = WallClock::Now().Weekday();
    return day > kThursday || day == 0;
}

bool Quest::CanShowQuestWeekend() { return isOpen.IsThere(); }

double Quest::OnGetTimeLeft() { return TimeUtils::OnGetTimeQuestWeekend().SecondsLeft(); }

bool Quest::IsRecievedGift() { return totalWinLevel >= second.wins && first.IsClaimed() && second.IsClaimed(); }

void Quest::onResetData() {
    // Gifts that are due are paid first, since IsDue reads the wins and claims that are wiped
    // below. The wait in next is left alone.
    for (const Gift* gift : {&second, &first})
        if (gift->IsDue()) Purse::Give(gift->Reward(), Why::WeekendIsOver);
    totalWinLevel = 0;
    claims.Forget();
    isOpen.Forget();
    TimeUtils::OnGetTimeQuestWeekend().Forget();
}
