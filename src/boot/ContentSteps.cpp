/*
 * Fetches up to three files in a chain, each started by the answer to the one before. With newer
 * numbers the chain runs through numbers, promotion and settings; otherwise it is the promotion
 * alone. Each way out ends in isDownloadDone, which also makes later answers count for nothing.
 */
#include "boot/ContentSteps.h"

#include "core/state/SettingsList.h"
#include "core/storage/GameDatabase.h"
#include "map/Promotion.h"
#include "numbers/EconomyReader.h"
#include "online/Downloads.h"

void ContentSteps::StartDownload() {
    isDownloadDone = !Downloads::service;
    if (isDownloadDone) return;
    needDownloadDB = Downloads::service->NewestNumbers() != Downloads::numbers;
    Fetch(needDownloadDB ? GameDatabase : Promotion);
}

void ContentSteps::ForgetFetched() {
    if (Downloads::service) return;
    Downloads::numbers.Forget();
    // The leading colons are needed, because inside this class the bare names mean the download
    // steps.
    for (const auto* file : {&::GameDatabase::fetched, &::Promotion::fetched, &SettingsList::fetched}) file->Forget();
}

void ContentSteps::Fetch(Step step) {
    constexpr const char* kNames[] = {"", "numbers", "promotion", "settings"};
    indexDownload = step;
    const auto found = [this](const std::string& file) {
        if (isDownloadDone) return;
        // An empty path means that nothing came: the chain ends here, and what was taken before
        // stays.
        if (file.empty()) return TakeSettings();
        OnSavedToDisk(file);
        if (!isDownloadDone) Fetch(static_cast<Step>(indexDownload + 1));
    };
    Downloads::service->Fetch(kNames[step], {}, AnswerTo<std::string>(*this, found));
}

void ContentSteps::OnSavedToDisk(const std::string& path) {
    const auto keep = [&path](Stored<std::string>& file, const char* kind) {
        if (path.find(kind) != std::string::npos) file = path;
    };
    switch (indexDownload) {
        case Nothing: break;
        case GameDatabase:
            ::GameDatabase::fetched = path;
            EconomyReader::LoadAll();
            break;
        case Promotion:
            keep(::Promotion::fetched, ".db");
            if (!needDownloadDB) TakeSettings();
            break;
        case Settings:
            keep(SettingsList::fetched, ".plist");
            TakeSettings();
            // Noted only after the last file, so a chain that broke off is fetched again at the
            // next start.
            Downloads::numbers = Downloads::service->NewestNumbers();
    }
}

void ContentSteps::TakeSettings() {
    SettingsList::saveContentPlist();
    isDownloadDone = true;
}
