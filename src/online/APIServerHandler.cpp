/*
 * Passes logins and logouts to the account service if there is one, and answers by itself if there
 * is none, so that callers get on either way.
 */
#include "online/APIServerHandler.h"

#include "online/AccountSync.h"
#include "online/GPGS_CloudSave.h"
#include "online/PlayerGameData.h"

void APIServerHandler::Begin() {
    InitData();
    if (Account::service) {
        LoadLocalDataSyncConfig();
        // The result is dropped: the call is made so that the instance exists and begins its
        // regular exchanges.
        AccountSync::Instance();
    }
    if (GPGS_CloudSave::service) PlayerGameData::LoadSave();
}

void APIServerHandler::LogIn(LOGIN_TYPE with, Living& asker, Answer<bool> isLoggedIn) {
    const Answer<bool> answer = AnswerTo(asker, std::move(isLoggedIn));
    if (Account::service) Account::service->LogIn(with, answer);
    else answer(false);
}

void APIServerHandler::DoLogOutAction(Living& asker, std::function<void()> whenAnswered) {
    if (Account::service) AccountSync::Instance().LogOut(asker, std::move(whenAnswered));
    else whenAnswered();
}
