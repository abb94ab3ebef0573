// A present for this very device, from a small database that the game may have fetched.
#pragma once

#include <string>

#include "core/rules/ModelReward.h"
#include "core/storage/Stored.h"
#include "ui/popups/Popup.h"

struct Promotion {
    static inline Stored<std::string> fetched{"PATH_DATABASE_PROMOTE", PreferenceKey::Device};  // the database's file

    // True: there is a present that wasn't claimed yet, and its popup is open.
    static bool LoadValueForPromoFromDB(std::string deviceId);
    static bool CheckAndUpdatePromoReward(const ModelReward& model, const std::string& uid);
    static void ShowPopupPromote(const ModelReward& model, const std::string& key);
};

class RewardPromote final : public Popup {
public:
    RewardPromote();

    std::string keySave;
    ModelReward modelReward;

    void OnRewardPromoteCode();  // gives the present, in a chest
    bool Claim();                // notes the present as claimed. False: it was claimed before

private:
    bool isClaimed_ = false;
};
