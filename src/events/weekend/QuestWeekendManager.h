// The rules of the weekend quest (Weekend Feast): once in a weekend, 24 hours to win six levels for a gift and twelve
// for another.
#pragma once

#include "core/rules/ModelReward.h"
#include "core/storage/Deadline.h"
#include "core/storage/Stored.h"
#include "engine/stage/Announcement.h"

struct QuestWeekendManager {
    struct Gift {
        int wins;
        StoredFamily::One claimed;
        const ModelReward& inFirstStreet;

        ModelReward Reward() const;
        bool IsClaimed() const;
        bool IsDue() const;  // the player has earned the gift, and not claimed it yet
    };
    static const Gift first, second;
    static inline Announcement<> opened;

    static inline Stored<int> totalWinLevel{"TOTAL_WIN_LEVEL_QUEST_WEEKEND", PreferenceKey::Travels};
    static void CountWin();  // counts a won level, while a quest runs

    static bool OnCheckAndShowQuestPopup();  // opens a new quest, if one is due
    static const Deadline next;              // when another quest may open
    static bool OnCheckNextQuestWeekend();
    static bool IsWeekend();
    static bool CanShowQuestWeekend();  // a quest is open, even if its time is up
    static double OnGetTimeLeft();      // seconds that are left of the quest
    static bool OnCheckQuestWeekend() { return OnGetTimeLeft() > 0; }
    static bool IsRunning() { return CanShowQuestWeekend() && OnCheckQuestWeekend(); }
    static bool IsRecievedGift();  // both gifts were claimed
    static void onResetData();     // ends the quest, and pays gifts that the player forgot
};
