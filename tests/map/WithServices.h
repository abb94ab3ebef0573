// The ground for tests of the map with somebody behind its seams: an account, letters, videos and pages.
#pragma once

#include "core/screen/Layer.h"
#include "core/support/Links.h"
#include "core/support/SkeletonIRVExample.h"
#include "engine/sound/Sounds.h"
#include "engine/touch/Button.h"
#include "online/APIServerHandler.h"
#include "online/PretendAccount.h"
#include "scenes/PretendVideos.h"
#include "store/PretendStore.h"
#include "tests/map/World.h"
#include "ui/popups/UIManager.h"

// The services are static and outlive a test, so the constructor puts pretend ones in place and
// the destructor takes them all out. Otherwise one test's account or opened links would leak into
// the next.
class WithServices : public World {
protected:
    WithServices() {
        Account::service = account;
        RewardedVideos::service = std::make_shared<PretendVideos>();
        InternetReachabilityVerifier::isNetworkUp = [] { return true; };
        // The network object hangs from Stage::Kept() and not from the scene, since these tests
        // move between scenes.
        Object& network = Stage::Kept().AddChild("Network");
        network.Add<InternetReachabilityVerifier>();
        network.Add<SkeletonIRVExample>();
    }
    ~WithServices() override {
        Account::service = nullptr;
        RewardedVideos::service = nullptr;
        Purchases::service = nullptr;
        InternetReachabilityVerifier::isNetworkUp = {};
        APIServerHandler::callBackDataAction = {};
        Links::opened = {};
    }

    // Presses the button directly, so something lying over it doesn't matter, unlike with TapOn.
    // Only shown objects are found. A failed ASSERT leaves just this helper; the calling test goes
    // on.
    static void Click(std::string_view name, std::string_view within = "Canvas", float wait = 0.8f) {
        Object* popup = Find(within);
        Object* button = popup ? Find(name, *popup) : nullptr;
        ASSERT_TRUE(button) << name << " in " << within;
        button->Get<Button>()->Click();
        Run(wait);
    }
    static void LogIn() {
        UIManager::Instance().CreateUILogin(*Stage::Find("Canvas"), Layer::OverPopup);
        Click("btnSocial");
    }

    // Members are initialised before the constructor's body runs, so the account already exists
    // when it is handed over as the service.
    const std::shared_ptr<PretendAccount> account = std::make_shared<PretendAccount>();
};
