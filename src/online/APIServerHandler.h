// The player's account, and what must be in order before the first scene even without one.
#pragma once

#include <functional>

#include "core/support/NotBuilt.h"
#include "online/Account.h"
#include "online/ModelConfigSync.h"

struct APIServerHandler {
    // When the game starts: a new player's settings take effect.
    static void Begin();
    // The same for progress that came from elsewhere.
    static void InitData();

    static void LoginGoogleAccount(Living& asker, Answer<bool> isLoggedIn) {
        LogIn(LOGIN_TYPE::GOOGLE, asker, std::move(isLoggedIn));
    }
    static void LoginByFacebook(Living& asker, Answer<bool> isLoggedIn) {
        LogIn(LOGIN_TYPE::FACEBOOK, asker, std::move(isLoggedIn));
    }

    static void DoLogOutAction() { NotBuilt("APIServerHandler::DoLogOutAction"); }

    static ModelConfigSync& modelConfigSync();

    // A question that the account service has for the player, such as which of two copies to keep. The boot scene asks
    // it instead of going on; the answer leads to the map.
    static inline std::function<void()> callBackDataAction;
    static bool HasCallBackSync() { return callBackDataAction != nullptr; }

private:
    static void LogIn(LOGIN_TYPE with, Living& asker, Answer<bool> isLoggedIn);
};
