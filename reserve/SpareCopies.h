// Further ways to the copy of the progress at the maker of the device.
#pragma once

#include "core/support/SkeletonIRVExample.h"
#include "core/wallet/GameConstan.h"
#include "online/GPGS_CloudSave.h"
#include "online/PlayerGameData.h"

struct SpareCopies {
    static bool PushCloudSyn() { return GameConstan::GetLevelOpen() > 10; }  // there is progress worth keeping

    // False: nobody took it.
    static bool SaveData(const PlayerGameData& _playerData) {
        return GPGS_CloudSave::service && GPGS_CloudSave::service->Write("PlayerGameData", _playerData.ToJson());
    }

    static void UpDataToCloudReset() {
        if (GPGS_CloudSave::Authenticated() && SkeletonIRVExample::HasInternet()) GPGS_CloudSave::SaveToCloud();
    }
};
