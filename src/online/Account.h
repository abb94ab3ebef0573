// Whoever knows the player beyond this device, and has mail for them. This build has nobody; a test or a later build
// puts a service here.
#pragma once

#include <memory>

#include "core/rules/Reasons.h"
#include "core/support/Answer.h"

class Account {
public:
    static inline std::shared_ptr<Account> service;

    virtual ~Account() = default;
    virtual int UserId() const = 0;  // 0 before the first login
    virtual LOGIN_TYPE LoginType() const = 0;
    virtual void LogIn(LOGIN_TYPE with, Answer<bool> isLoggedIn) = 0;
    virtual void CountMails(Answer<int> number) = 0;
};
