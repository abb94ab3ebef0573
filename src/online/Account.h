// A service that knows the player beyond this device, keeps a copy of the progress, and has mail; the game never sees
// its secrets. This build has none; a test or a later build puts a service here.
#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "core/rules/Reasons.h"
#include "core/support/Answer.h"
#include "online/EmailData.h"

class Account {
public:
    static inline std::shared_ptr<Account> service;

    struct Copy {
        std::string all_data = {};    // the copy of the progress, as ServerCopy reads it; empty: the account is new
        std::string other_info = {};  // {"device_name": …}
        std::string last_time_sync = {};
    };
    enum Force { OnlyChanges, ReplaceAll };

    virtual ~Account() = default;
    virtual int UserId() const = 0;  // 0 before the first login
    virtual LOGIN_TYPE LoginType() const = 0;
    virtual void LogIn(LOGIN_TYPE with, Answer<bool> isLoggedIn) = 0;
    virtual void CountMails(Answer<int> number) = 0;

    // A service that can't do one of these, or can't do it now, answers with nothing.
    virtual void LogOut() {}
    virtual void Pull(const Answer<std::optional<Copy>>& copy) { copy({}); }
    virtual void Push(const std::string& /*data_sync*/, Force, const Answer<std::optional<std::string>>& acceptedAt) {
        acceptedAt({});
    }
    virtual void SendChangeLog(const std::string& /*entries*/) {}
    virtual void FetchMails(const Answer<std::vector<EmailData>>& mails) { mails({}); }
    virtual void TakeMail(int /*id*/, const Answer<bool>& isTaken) { isTaken(false); }  // true once for each letter
    virtual void LoadProfilePicture(const Answer<std::string>& picture) { picture({}); }
};
