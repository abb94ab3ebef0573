/*
 * Writes the stored progress to one fixed slot of the device maker's service, or loads it from
 * there, and answers with a line of text.
 */
#include "online/GPGS_CloudSave.h"

#include "engine/store/Log.h"
#include "online/PlayerGameData.h"

namespace {
constexpr const char* kSlot = "Vindaro_Data3";
constexpr const char* kNobody = "Not authenticated!";
}  // namespace

std::string GPGS_CloudSave::SaveToCloud() {
    // This also covers a service that is null, which the next line relies on.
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
