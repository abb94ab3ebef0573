// Progress from elsewhere meets that of this device: the player says which goes on, and the game begins anew with it.
#pragma once

#include <functional>

#include "engine/stage/Announcement.h"
#include "online/BasicData.h"

// Two copies of the progress, of which only one can go on.
struct CopyChoice {
    BasicData here, there;
    std::function<void()> keep;
    std::function<bool()> take;  // goes on with this copy. False: it is damaged, and nothing has changed
};

struct OtherProgress {
    // A question that waits for the player. The boot scene asks it instead of going on; the answer leads to the map.
    static inline std::function<void()> callBackDataAction;
    static bool HasCallBackSync() { return callBackDataAction != nullptr; }
    static inline Announcement<const CopyChoice&> asksPlayer;  // again and again, until the player has chosen

    // Where there is nothing to choose, the other copy is taken without a question.
    static void Ask(
        const BasicData& there, std::function<void()> keep, std::function<bool()> take,
        const std::function<bool()>& isOnlyBehind = [] { return false; });
    static void AskIfPossible();  // asks only on the map, so that no evening is interrupted
    static void DoChooseCloudSyncDataAction(const PlayerGameData& playerGameData);

    // Call it when another progress has replaced the stored one: the running game forgets the player before, and opens
    // the map.
    static void BeginWithOtherProgress();
    static void ResetTutorial();  // ends the lessons, and forgets everything Remembered
    static void InitData();       // sets up what any progress needs before it is played, also a newcomer's
};
