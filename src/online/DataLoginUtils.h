// Who the player is to the account service.
#pragma once

#include <string>

#include "core/storage/Stored.h"
#include "online/Account.h"

struct DataLoginUtils {
    static int SyncUserId() { return Account::service ? Account::service->UserId() : 0; }
    // When the account last took over this device's changes.
    static inline Stored<std::string> lastTime{"SYNC_LAST_TIME", PreferenceKey::Device};
    static std::string SyncLastTime() { return lastTime; }
    static std::string GetDeviceID();  // a number that this device gave itself
    static LOGIN_TYPE SyncLoginType() { return Account::service ? Account::service->LoginType() : LOGIN_TYPE::NEVER; }
};
