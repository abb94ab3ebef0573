/*
 * Holds the question which of two copies of the progress goes on, and carries out the answer. Ask
 * stores it as a callback, and AskIfPossible runs that on the map for as long as it is set. An
 * answer clears the callback, notes the choice in the gem log, and after a take starts the game
 * over with the new values.
 */
#include "online/OtherProgress.h"

#include <utility>

#include "core/screen/GameSupportUI.h"
#include "core/screen/SceneHandle.h"
#include "core/state/GameSetting.h"
#include "core/state/Remembered.h"
#include "core/state/SettingsList.h"
#include "core/storage/PlayerProgress.h"
#include "core/storage/SaveLimits.h"
#include "core/wallet/GameConstan.h"
#include "core/wallet/TimerHeart.h"
#include "engine/stage/Scenes.h"
#include "online/AccountSync.h"
#include "online/ChangeLogHelper.h"
#include "online/DataSyncUtils.h"
#include "online/PlayerGameData.h"
#include "online/SyncPayload.h"

namespace {
Stored<std::string> hasOffer{"HasOffer1", PreferenceKey::Travels};  // only the account reads it
}

void OtherProgress::Ask(const BasicData& there, std::function<void()> keep, std::function<bool()> take,
                        const std::function<bool()>& isOnlyBehind) {
    callBackDataAction = [there, keepHere = std::move(keep), takeThere = std::move(take), isOnlyBehind] {
        // If taking fails here, the code goes on to the question instead of dropping the matter.
        if (isOnlyBehind() && takeThere()) {
            // Moving the callback out ends the question, yet keeps this running function and its
            // captures alive until it returns.
            const auto answered = std::exchange(callBackDataAction, {});
            return BeginWithOtherProgress();
        }
        CopyChoice choice{BasicData::GetLocalBasicData(), there, {}, {}};
        // The answers hold their own copies, since clearing callBackDataAction destroys the
        // function that made them.
        choice.keep = [here = choice.here, there, keepHere] {
            callBackDataAction = {};
            keepHere();
            ChangeLogHelper::AddCopyChoice(here, there, false);
            if (!SceneHandle::live) GameSupportUI::OnLoadNextScene(GameSupportUI::kMapScene);
        };
        choice.take = [here = choice.here, there, takeThere] {
            // A copy that can't be taken leaves the callback set, so the question stays open.
            if (!takeThere()) return false;
            callBackDataAction = {};
            // Noted before the new beginning mends any numbers, so the entry shows the gems as
            // they were taken over.
            ChangeLogHelper::AddCopyChoice(here, there, true);
            BeginWithOtherProgress();
            return true;
        };
        asksPlayer(choice);
    };
    AskIfPossible();
}

void OtherProgress::AskIfPossible() {
    const bool isOnMap = Scenes::Current() == GameSupportUI::kMapScene && !Scenes::IsLoading();
    // The test for a callback comes first because calling an empty std::function throws.
    if (HasCallBackSync() && isOnMap) callBackDataAction();
}

void OtherProgress::DoChooseCloudSyncDataAction(const PlayerGameData& playerGameData) {
    const auto merge = [](const SyncPayload::Values& merged) {
        // Clearing comes before saving, so that whatever the save adds to the list of changes
        // isn't lost.
        DataSyncUtils::ClearAllKeySync();
        SyncPayload::SaveDictionaryData(merged);
        BasicData::isMerged = true;
        AccountSync::replacesAll = true;
    };
    const auto keep = [merge] { merge(SyncPayload::GetAllMergedData({}, true, true)); };
    const auto take = [merge, playerGameData] {
        // The merged values are gathered before SetGameData, because afterwards the store holds
        // the other progress. They are written only if that succeeds.
        const SyncPayload::Values merged = SyncPayload::GetAllMergedData({}, false, true);
        if (!PlayerGameData::SetGameData(playerGameData)) return false;
        merge(merged);
        return true;
    };
    Ask(BasicData::GetCloudSyncBasicData(playerGameData), keep, take);
}

void OtherProgress::BeginWithOtherProgress() {
    MendImpossibleNumbers();
    ResetTutorial();
    InitData();
    TimerHeart::updateState();
    RunningGame::LookAt(RestaurantOf(GameSetting.GetIdResOpened()));
    GameSupportUI::OnLoadNextScene(GameSupportUI::kMapScene);
}

void OtherProgress::ResetTutorial() { PlayersMemory::Forget(); }

void OtherProgress::InitData() {
    // Values that are already there stay untouched, so this can run on a progress that has been
    // played.
    if (!hasOffer.IsThere()) hasOffer = "true";
    if (!PlayerProgress::level.IsThere()) GameConstan::SetLevelOpen(1);
    SettingsList::saveContentPlist();
}
