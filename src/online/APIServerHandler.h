// The player's account, and what must be in order before the first scene even without one.
#pragma once

#include <functional>

#include "engine/stage/Announcement.h"
#include "online/Account.h"
#include "online/BasicData.h"
#include "online/ModelConfigSync.h"

// Two copies of the progress, of which only one can go on.
struct CopyChoice {
    BasicData here, there;
    std::function<void()> keep;
    std::function<bool()> take;  // false: that copy is damaged, and nothing has changed
};

struct APIServerHandler {
    // When the game starts: the settings of this version take effect, and whoever keeps a copy is asked for it.
    static void Begin();
    static void InitData();

    static void LoginGoogleAccount(Living& asker, Answer<bool> isLoggedIn) {
        LogIn(LOGIN_TYPE::GOOGLE, asker, std::move(isLoggedIn));
    }
    static void LoginByFacebook(Living& asker, Answer<bool> isLoggedIn) {
        LogIn(LOGIN_TYPE::FACEBOOK, asker, std::move(isLoggedIn));
    }
    static void DoLogOutAction();

    static ModelConfigSync& modelConfigSync();
    static void LoadLocalDataSyncConfig();  // a table in the player's folder comes before the game's own

    // A question that waits for the player. The boot scene asks it instead of going on; the answer leads to the map.
    static inline std::function<void()> callBackDataAction;
    static bool HasCallBackSync() { return callBackDataAction != nullptr; }
    static inline Announcement<const CopyChoice&> asksPlayer;  // again and again, until one is chosen

    static void Ask(const BasicData& there, std::function<void()> keep, std::function<bool()> take);
    static void AskIfPossible();  // not while the game starts or a scene is on its way
    static void DoChooseCloudSyncDataAction(const PlayerGameData& playerGameData);

    // All that is stored has been replaced: the running game forgets the player before, and shows the map.
    static void BeginWithOtherProgress();
    static void ResetTutorial();

private:
    static void LogIn(LOGIN_TYPE with, Living& asker, Answer<bool> isLoggedIn);
};
