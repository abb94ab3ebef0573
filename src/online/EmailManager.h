// The mails that the account service has for the player.
#pragma once

#include "online/Account.h"

struct EmailManager {
    static void HasEmailItem(Living& asker, Answer<int> number) {
        const Answer<int> answer = AnswerTo(asker, std::move(number));
        if (Account::service) Account::service->CountMails(answer);
        else answer(0);
    }
};
