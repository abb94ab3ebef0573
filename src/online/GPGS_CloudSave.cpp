// Brings a PlayerGameData to the cloud and back.
#include "online/GPGS_CloudSave.h"

#include "core/screen/SceneHandle.h"
#include "core/storage/SaveLimits.h"
#include "core/support/SkeletonIRVExample.h"
#include "engine/store/Log.h"
#include "engine/store/Preferences.h"
#include "online/AccountSync.h"
#include "online/DataCloudController.h"
#include "online/DataLoginUtils.h"
#include "online/OtherProgress.h"
#include "online/SyncPayload.h"

namespace {
constexpr const char* kSlot = "Vindaro_Data3";
constexpr const char* kNobody = "Not authenticated!";
}  // namespace

std::string GPGS_CloudSave::SaveToCloud() {
    if (!Authenticated()) return kNobody;
    if (!service->Write(kSlot, PlayerGameData::FromStore().ToJson())) return "The cloud did not take the progress.";
    Log::Info("SaveToCloud cuscess!");
    return std::string("Saving progress to the cloud... filename: ") + kSlot;
}

std::string GPGS_CloudSave::LoadFromCloud() {
    if (!Authenticated()) return kNobody;
    PlayerGameData::LoadSave(kSlot);
    return "Loading game progress from the cloud.";
}

void PlayerGameData::LoadSave(std::string_view name) {
    const std::string text = GPGS_CloudSave::service ? GPGS_CloudSave::service->Read(name) : "";
    Log::Info("LoadSave {}: {}", name, text);
    const std::optional<PlayerGameData> copy = text.empty() ? std::nullopt : FromJson(text);
    if (copy) DataCloudController::isDataOnCloud = 1;
    CompareProgress(DataCloudController::cloud_playerGameData.emplace(copy.value_or(PlayerGameData())));
}

void PlayerGameData::CompareProgress(const PlayerGameData& playerGameDataFromCloud) {
    if (playerGameDataFromCloud.completedLevels > FromStore().completedLevels) SetGameData();
}

void PlayerGameData::SetGameData() {
    Log::Info("SetGameData");
    const auto& held = DataCloudController::cloud_playerGameData;
    if (!held) return;
    Log::Info("SetGameData isMergedDataCloud : {}", held->isMergedDataCloud);
    Log::Info("SetGameData completedLevels : {}", held->completedLevels);
    if (held->isMergedDataCloud == 1 || held->completedLevels == 0) return;
    Log::Info("SetGameDataLevel  : {}", held->completedLevels);
    if (DataLoginUtils::SyncUserId() != 0) return OtherProgress::DoChooseCloudSyncDataAction(*held);

    Log::Info("Set CloudSync Data");
    const SyncPayload::Values paidFor = SyncPayload::GetAllMergedData({}, false, true);
    if (!SetGameData(*held)) return;
    SyncPayload::SaveDictionaryData(paidFor);
    MendImpossibleNumbers();
    BasicData::isMerged = true;
    AccountSync::replacesAll = true;  // an account that signs in later gets all of this progress
    UpDataToCloudForce();
    if (SceneHandle::live) OtherProgress::BeginWithOtherProgress();
}

void PlayerGameData::UpDataToCloudForce() {
    Log::Info("Start UpDataToCloud");
    if (!GPGS_CloudSave::service || !SkeletonIRVExample::HasInternet()) return;
    const auto save = [](bool isSignedIn) {
        if (isSignedIn) GPGS_CloudSave::SaveToCloud();
    };
    if (GPGS_CloudSave::Authenticated()) save(true);
    else GPGS_CloudSave::service->SignIn(save);
}
