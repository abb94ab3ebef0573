// Logs the player in and out. Also gets settings and progress ready before the first scene, even without an account.
#pragma once

#include <functional>

#include "online/Account.h"
#include "online/ModelConfigSync.h"
#include "online/OtherProgress.h"

struct APIServerHandler : SyncTable, OtherProgress {
    // When the game starts: the settings of this version take effect, and the account is asked for its copy of the
    // progress.
    static void Begin();

    static void LoginGoogleAccount(Living& asker, Answer<bool> isLoggedIn) {
        LogIn(LOGIN_TYPE::GOOGLE, asker, std::move(isLoggedIn));
    }
    static void LoginByFacebook(Living& asker, Answer<bool> isLoggedIn) {
        LogIn(LOGIN_TYPE::FACEBOOK, asker, std::move(isLoggedIn));
    }
    // Logs out once nothing is pending. If the asker has ended by then, the player stays logged in.
    static void DoLogOutAction(
        Living& asker = Stage::Kept(), std::function<void()> whenAnswered = [] {});

private:
    static void LogIn(LOGIN_TYPE with, Living& asker, Answer<bool> isLoggedIn);
};
