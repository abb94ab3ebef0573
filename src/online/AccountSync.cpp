#include "online/AccountSync.h"

#include <algorithm>

#include "core/screen/GameSupportUI.h"
#include "core/screen/Lacks.h"
#include "core/wallet/GameConstan.h"
#include "online/ChangeLogHelper.h"
#include "online/DataLoginUtils.h"
#include "online/ModelConfigSync.h"
#include "online/OtherProgress.h"
#include "online/ServerCopy.h"
#include "online/SyncPayload.h"

namespace {
constexpr int kEvery = 30;     // seconds from one exchange to the next
constexpr int kPatience = 15;  // seconds to wait for a service that doesn't answer

Stored<int> user{"SYNC_USER_ID", PreferenceKey::Device};         // the account whose progress this device has
Stored<bool> isPending{"SYNC_ALL_DATA", PreferenceKey::Device};  // the account hasn't accepted all changes yet

// Notes that this device's progress is to replace the account's copy.
void Settle(const Account::Copy& copy) {
    DataSyncUtils::ClearAllKeySync();
    AccountSync::replacesAll = true;
    user = DataLoginUtils::SyncUserId();
    DataLoginUtils::lastTime = copy.last_time_sync;
}

// A copy that can't be read counts as full: the player's progress may be in it.
bool HoldsNothing(const Account::Copy& copy) {
    try {
        return std::ranges::all_of(ServerCopy::Categories(copy.all_data),
                                   [](const std::string& category) { return ServerCopy::ValuesIn(category).empty(); });
    } catch (const std::exception&) {
        return false;
    }
}

// Whether there is nothing to choose: both copies have the same level, coins and gems, or nothing has happened to these
// here since the account last heard of this device.
bool IsOnlyBehind(const Account::Copy& copy, bool owesAll) {
    const BasicData here = BasicData::GetLocalBasicData();
    const BasicData there = BasicData::GetServerBasicData(copy);
    if (here.Level == there.Level && here.Coins == there.Coins && here.Whisks == there.Whisks) return true;
    if (!AccountSync::IsSettled()) return here.Level <= 1 && here.Whisks == 0;
    return !owesAll && std::ranges::none_of(DataSyncUtils::Changed(), [](const DataSyncUtils::Change& change) {
        return BasicData::Tells(change.key);
    });
}

// The merge may have added values that the account doesn't know yet.
bool TakeAccount(const Account::Copy& copy) {
    const SyncPayload::Values merged = SyncPayload::GetAllMergedData(copy.all_data, false, false);
    if (!SyncPayload::SaveDataFromServer(copy.all_data, true)) return false;
    SyncPayload::SaveDictionaryData(merged);
    Settle(copy);
    return true;
}
}  // namespace

bool AccountSync::IsSettled() {
    const int now = DataLoginUtils::SyncUserId();
    return now != 0 && now == user;
}

void AccountSync::OnCreate() {
    SingletonPersistent::OnCreate();
    owesAll_ = isPending.IsThere();
}

void AccountSync::OnStart() {
    Sync();
    Every(1, 1, &AccountSync::Watch, Clock::Real);
}

bool AccountSync::IsWaiting() const { return askedAt_ >= 0 && now_ < askedAt_ + kPatience; }

void AccountSync::Watch() {
    OtherProgress::AskIfPossible();
    if (IsSettled() && DataSyncUtils::IsNeedSync()) isPending = true;
    if (static_cast<int>(++now_) % kEvery == 0) Sync();
}

void AccountSync::Sync(std::function<void(bool)> then) {
    if (!then) then = [](bool) {};
    if (DataLoginUtils::SyncUserId() == 0 || IsWaiting() || OtherProgress::HasCallBackSync()) return then(false);
    if (IsSettled() && !replacesAll.IsThere() && !owesAll_ && !DataSyncUtils::IsNeedSync()) return then(true);
    askedAt_ = now_;
    Account::service->Pull(AnswerTo<std::optional<Account::Copy>>(*this, [this, then](const auto& copy) {
        askedAt_ = -1;
        if (!copy || DataLoginUtils::SyncUserId() == 0) return then(false);
        // Another device may have played on since this one was heard last.
        if (IsSettled() && copy->last_time_sync == DataLoginUtils::SyncLastTime()) return Push(then);
        Meet(*copy);
        then(false);
    }));
}

void AccountSync::KeepThisDevice(const Account::Copy& copy) {
    SyncPayload::SaveDictionaryData(SyncPayload::GetAllMergedData(copy.all_data, true, false));
    Settle(copy);
    owesAll_ = isPending = true;  // until the account has this progress, another device's may come first
}

void AccountSync::Meet(const Account::Copy& copy) {
    if (HoldsNothing(copy)) return KeepThisDevice(copy);
    OtherProgress::Ask(
        BasicData::GetServerBasicData(copy), [copy] { Instance().KeepThisDevice(copy); },
        [copy] { return TakeAccount(copy); }, [copy, owesAll = owesAll_] { return IsOnlyBehind(copy, owesAll); });
}

void AccountSync::Push(std::function<void(bool)> then) {
    // Deletions that the last run of the game hadn't sent are forgotten, so the account gets a whole new copy.
    const Account::Force force = replacesAll.IsThere() || owesAll_ ? Account::ReplaceAll : Account::OnlyChanges;
    const std::string pending = SyncPayload::GetAllKeysSyncPush();
    const std::string text = force == Account::OnlyChanges ? pending : SyncPayload::GetAllKeysSyncForceData(true);
    if (text.empty()) {  // without a table there is nothing to tell, and what is pending stays on the device
        const bool hasTable = !SyncTable::modelConfigSync().listModelItemConfigByKey.empty();
        return then(force == Account::OnlyChanges && hasTable);
    }
    askedAt_ = now_;
    const auto hear = [this, pending, force, whenOver = std::move(then)](const std::optional<std::string>& acceptedAt) {
        askedAt_ = -1;
        if (!acceptedAt) return whenOver(false);
        DataLoginUtils::lastTime = *acceptedAt;
        if (force == Account::ReplaceAll) replacesAll.Forget();
        owesAll_ = false;
        ChangeLogHelper::Upload();
        const bool isAll = pending == SyncPayload::GetAllKeysSyncPush();  // more may have changed meanwhile
        if (isAll || !DataSyncUtils::IsNeedSync()) {
            DataSyncUtils::ClearAllKeySync();
            isPending.Forget();
        }
        whenOver(!DataSyncUtils::IsNeedSync());
    };
    Account::service->Push(text, force, AnswerTo<std::optional<std::string>>(*this, hear));
}

// Progress that never was the account's stays on the device.
Task AccountSync::LogOut(Ref<Living> asker, std::function<void()> whenAnswered) {
    if (!IsSettled()) {
        whenAnswered();
        Account::service->LogOut();
        GameSupportUI::OnLoadNextScene(GameSupportUI::kMapScene);
        co_return;
    }
    if (IsWaiting()) co_await Until([this] { return !IsWaiting(); });  // an exchange that is under way ends first
    if (!asker) co_return;
    Sync([asker, tell = std::move(whenAnswered)](bool isUpToDate) {
        if (!asker) return;
        tell();
        if (OtherProgress::HasCallBackSync()) return;  // first the player must choose
        if (!isUpToDate) return PlayerLacks(Lacks::Network);
        Account::service->LogOut();
        DataSyncUtils::ClearAllKeysWithIgnore();
        user.Forget();
        DataLoginUtils::lastTime.Forget();
        OtherProgress::BeginWithOtherProgress();
    });
}
