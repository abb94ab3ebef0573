#include "boot/ContentSteps.h"

#include "core/storage/SettingsList.h"
#include "engine/store/Preferences.h"
#include "map/Migration.h"
#include "numbers/EconomyReader.h"

void ContentSteps::StartDownload() {
    if (std::exchange(startdownload, true)) return;
    needDownloadDB = remoteDBVersion == 0 || remoteDBVersion != Preferences::GetInt("Database_Id_1");
    indexDownload = needDownloadDB ? GameDatabase : Promotion;
}

void ContentSteps::OnDownloadComplete() {
    if (indexDownload != GameDatabase && !(indexDownload == Promotion && needDownloadDB)) return;
    // The file that has come is still on its way to the disk.
    After(0.05f, [this, next = static_cast<Step>(indexDownload + 1)] { indexDownload = next; });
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
            UIRewardSushi::LoadRewardConvertSushi();
            break;
        case Promotion:
            keep("PATH_DATABASE_PROMOTE", ".db");
            if (!needDownloadDB) TakeSettings();
            break;
        case Settings:
            keep("PATH_PLIST", ".plist");
            TakeSettings();
            Preferences::SetInt("Database_Id_1", remoteDBVersion);
    }
}

void ContentSteps::OnError() { TakeSettings(); }

void ContentSteps::TakeSettings() {
    SettingsList::saveContentPlist();
    isDownloadDone = true;
}
