// Keeps the account's copy of the progress up to date, for as long as the game runs. Nothing is sent before it is
// settled whose progress counts, and what is sent stays pending until it was accepted.
#pragma once

#include <functional>

#include "core/storage/Stored.h"
#include "core/support/Singleton.h"
#include "engine/time/Task.h"
#include "online/Account.h"

class AccountSync final : public SingletonPersistent<AccountSync> {
public:
    static inline Stored<bool> isRewarded{"isReward5GemFB", PreferenceKey::Travels};  // had the present for a login

    // This device's progress replaces the account's copy with the next push.
    static inline Stored<bool> replacesAll{"FORCE_UPDATE_FIELD", PreferenceKey::Device};

    static bool IsSettled();  // this device's progress is that of the account

    void Sync(std::function<void(bool isUpToDate)> then = {});           // happens by itself every half minute
    Task LogOut(Ref<Living> asker, std::function<void()> whenAnswered);  // logs out once nothing is pending any more

    void OnCreate() override;
    void OnStart() override;

private:
    bool IsWaiting() const;  // an answer is awaited, and may still come
    void Watch();
    void Meet(const Account::Copy& copy);
    void KeepThisDevice(const Account::Copy& copy);  // the account's copy only fills the gaps of this device
    void Push(std::function<void(bool)> then);

    double askedAt_ = -1;  // seconds since the start; below 0: no answer is awaited
    double now_ = 0;
    bool owesAll_ = false;  // the account has never accepted all of this device's progress
};
