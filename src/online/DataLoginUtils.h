// Who the player is to the account service.
#pragma once

#include <string>

#include "online/Account.h"

struct DataLoginUtils {
    static int SyncUserId() { return Account::service ? Account::service->UserId() : 0; }
    static std::string SyncLastTime();  // of the last push that was accepted
    static std::string GetDeviceID();   // a number that this device gave itself
    static LOGIN_TYPE SyncLoginType() { return Account::service ? Account::service->LoginType() : LOGIN_TYPE::NEVER; }
};
