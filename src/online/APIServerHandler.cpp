#include "online/APIServerHandler.h"

#include "core/state/SetData.h"
#include "core/storage/DataSyncUtils.h"
#include "core/storage/SettingsList.h"
#include "engine/store/Preferences.h"

void APIServerHandler::Begin() {
    if (!Preferences::HasKey("KEY_CONTENT_PLIST")) InitData();
}

void APIServerHandler::InitData() {
    if (!Preferences::HasKey("HasOffer1")) DataSyncUtils::SetString("HasOffer1", "true");
    if (!Preferences::HasKey("Levels")) DataSyncUtils::SetInt("Levels", 1);
    SetData::InitValue();
    SettingsList::saveContentPlist();
}

ModelConfigSync& APIServerHandler::modelConfigSync() {
    static ModelConfigSync config;
    return config;
}

void APIServerHandler::LogIn(LOGIN_TYPE with, Living& asker, Answer<bool> isLoggedIn) {
    const Answer<bool> answer = AnswerTo(asker, std::move(isLoggedIn));
    if (Account::service) Account::service->LogIn(with, answer);
    else answer(false);
}
