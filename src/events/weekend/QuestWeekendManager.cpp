#include "events/weekend/QuestWeekendManager.h"

#include "core/storage/DataSyncUtils.h"
#include "core/storage/TimeUtils.h"
#include "core/wallet/GameData.h"
#include "engine/store/Preferences.h"
#include "numbers/DataManager.h"

namespace {
constexpr const char* kWins = "TOTAL_WIN_LEVEL_QUEST_WEEKEND";
constexpr const char* kOpen = "FIRST_TIME_OPEN_QUEST_WEEKEND";
constexpr const char* kEnd = "TIME_QUEST_WEEKEND";
constexpr const char* kNext = "TIME_LEFT_NEXT_QUEST_WEEKEND";
constexpr int kThursday = 4;
constexpr double kLasts = 24 * 60 * 60;
}  // namespace

using Quest = QuestWeekendManager;

const Quest::Gift Quest::first{6, "CLAIM_QUEST_WEEKEND_1", DataManager::reward6LevelsQuestWeekend};
const Quest::Gift Quest::second{12, "CLAIM_QUEST_WEEKEND_2", DataManager::reward12LevelsQuestWeekend};

bool Quest::Gift::IsClaimed() const { return Preferences::HasKey(key); }
bool Quest::Gift::IsDue() const { return totalWinLevel() >= wins && !IsClaimed(); }

int Quest::totalWinLevel() { return Preferences::GetInt(kWins); }
void Quest::totalWinLevel(int value) { DataSyncUtils::SetInt(kWins, value); }

void Quest::CountWin() {
    if (IsRunning()) totalWinLevel(totalWinLevel() + 1);
}

bool Quest::OnCheckAndShowQuestPopup() {
    if (!OnCheckNextQuestWeekend() || !IsWeekend() || CanShowQuestWeekend()) return false;
    const DateTime now = WallClock::Now();
    DataSyncUtils::SetInt(kOpen, 1);
    DataSyncUtils::SetString(kEnd, (now + kLasts).Text());
    DataSyncUtils::SetString(kNext, TimeUtils::GetNextWeekday(now.PlusDays(1), kThursday).EndOfDay().Text());
    opened();
    return true;
}

bool Quest::OnCheckNextQuestWeekend() {
    const auto next = DateTime::Parse(Preferences::GetString(kNext));
    return !next || *next < WallClock::Now();
}

bool Quest::IsWeekend() {
    const int day = WallClock::Now().Weekday();
    return day > kThursday || day == 0;
}

bool Quest::CanShowQuestWeekend() { return Preferences::HasKey(kOpen); }

double Quest::OnGetTimeLeft() { return TimeUtils::OnGetTimeQuestWeekend() - WallClock::Now(); }

bool Quest::IsRecievedGift() { return totalWinLevel() >= second.wins && first.IsClaimed() && second.IsClaimed(); }

void Quest::onResetData() {
    for (const Gift* gift : {&second, &first})
        if (gift->IsDue()) GameData::OnRewardByModelReward(gift->reward);
    totalWinLevel(0);
    for (const char* key : {first.key, second.key, kOpen, kEnd}) DataSyncUtils::DeleteKey(key);
}
