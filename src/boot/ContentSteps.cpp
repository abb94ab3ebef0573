#include "boot/ContentSteps.h"

#include "core/state/SettingsList.h"
#include "engine/store/Preferences.h"
#include "numbers/EconomyReader.h"
#include "online/Downloads.h"

void ContentSteps::StartDownload() {
    isDownloadDone = !Downloads::service;
    if (isDownloadDone) return;
    needDownloadDB = Downloads::service->NewestNumbers() != Preferences::GetInt("Database_Id_1");
    Fetch(needDownloadDB ? GameDatabase : Promotion);
}

void ContentSteps::ForgetFetched() {
    if (Downloads::service) return;
    for (const char* key : {"Database_Id_1", "PATH_DATABASE1_1_7", "PATH_DATABASE_PROMOTE", "PATH_PLIST"})
        Preferences::DeleteKey(key);
}

void ContentSteps::Fetch(Step step) {
    constexpr const char* kNames[] = {"", "numbers", "promotion", "settings"};
    indexDownload = step;
    const auto found = [this](const std::string& file) {
        if (isDownloadDone) return;
        if (file.empty()) return TakeSettings();
        OnSavedToDisk(file);
        if (!isDownloadDone) Fetch(static_cast<Step>(indexDownload + 1));
    };
    Downloads::service->Fetch(kNames[step], {}, AnswerTo<std::string>(*this, found));
}

void ContentSteps::OnSavedToDisk(const std::string& path) {
    const auto keep = [&path](const char* key, const char* kind) {
        if (path.find(kind) != std::string::npos) Preferences::SetString(key, path);
    };
    switch (indexDownload) {
        case Nothing: break;
        case GameDatabase:
            Preferences::SetString("PATH_DATABASE1_1_7", path);
            EconomyReader::LoadAll();
            break;
        case Promotion:
            keep("PATH_DATABASE_PROMOTE", ".db");
            if (!needDownloadDB) TakeSettings();
            break;
        case Settings:
            keep("PATH_PLIST", ".plist");
            TakeSettings();
            Preferences::SetInt("Database_Id_1", Downloads::service->NewestNumbers());
    }
}

void ContentSteps::TakeSettings() {
    SettingsList::saveContentPlist();
    isDownloadDone = true;
}
